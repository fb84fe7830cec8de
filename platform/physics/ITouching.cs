namespace Stage;

/// <summary>The properties of a 2D or 3D collider that are needed to notify touching objects.</summary>
internal interface ITouching
{
    /// <summary>
    /// Number of times that the collider has left the simulation. When the collider returns, everything that it touches counts as a new
    /// contact.
    /// </summary>
    int Departures { get; }

    bool IsTrigger { get; }

    /// <summary>Object of the collider's body. Null for level geometry.</summary>
    SceneObject? BodyObject { get; }

    /// <summary>Whether the collider belongs to a body that others can push.</summary>
    bool CanBePushed { get; }
}
