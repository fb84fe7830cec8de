namespace Stage;

/// <summary>What notifications ask of a collider, flat or not.</summary>
internal interface ITouching
{
    /// <summary>Counts how often it left; what touches it afterwards touches anew.</summary>
    int Departures { get; }

    bool IsTrigger { get; }

    /// <summary>Null for level geometry.</summary>
    SceneObject? BodyObject { get; }

    /// <summary>Belongs to a body that others can push.</summary>
    bool CanBePushed { get; }
}
