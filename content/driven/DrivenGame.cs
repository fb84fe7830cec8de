namespace GameContent;

/// <summary>An edition of the jumping game with scenery and a vehicle of its own.</summary>
internal sealed record DrivenGame(Course Place, EditionVehicle Vehicle)
{
    /// <summary>Adds this game's own camera views.</summary>
    public Action<SceneBuilder, Camera>? View { get; init; }

    /// <summary>Key of the text that tells what to steer for. If null, the text only says how to drive.</summary>
    public string? SteersFor { get; init; }

    /// <summary>Whether a gauge shows how much boost is left.</summary>
    public bool HasGauge { get; init; } = true;

    /// <summary>Changes the effects of upgrades on vehicles. Null keeps the usual effects.</summary>
    public Action<CarParameterManager>? Strengths { get; init; }

    /// <summary>
    /// Whether vehicles keep the angle at which they leave the ramp. If the nose dropped, the boost would push them into the ground.
    /// </summary>
    public bool FliesLevel { get; init; }

    /// <summary>Whether the third run starts only after the player has bought an engine and a boost upgrade.</summary>
    public bool WaitsForUpgrades { get; init; }

    /// <summary>Builds the part of the user interface that is visible only during a run.</summary>
    public Func<SceneObject>? Overlay { get; init; }
}
