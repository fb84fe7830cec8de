namespace Stage;

/// <summary>What notifications need to know of a collider, in 2D or 3D.</summary>
internal interface ITouching
{
    /// <summary>Counts how often the collider has left the simulation. Touches after that count as new ones.</summary>
    int Departures { get; }

    bool IsTrigger { get; }

    /// <summary>Null for level geometry.</summary>
    SceneObject? BodyObject { get; }

    /// <summary>Belongs to a body that others can push.</summary>
    bool CanBePushed { get; }
}
