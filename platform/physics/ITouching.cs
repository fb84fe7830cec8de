namespace Stage;

/// <summary>What notifications need to know about a 2D or 3D collider.</summary>
internal interface ITouching
{
    /// <summary>Counts how often the collider has left the simulation. Touches after that count as new ones.</summary>
    int Departures { get; }

    bool IsTrigger { get; }

    /// <summary>Object of the collider's body. Null for level geometry.</summary>
    SceneObject? BodyObject { get; }

    /// <summary>Whether the collider belongs to a body that others can push.</summary>
    bool CanBePushed { get; }
}
