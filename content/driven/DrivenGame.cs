namespace GameContent;

/// <summary>A game of jumps with a place of its own, and a vehicle that belongs there.</summary>
internal sealed record DrivenGame(Course Place, OwnVehicle Vehicle)
{
    /// <summary>Adds to the camera of the runs.</summary>
    public Action<SceneBuilder, Camera>? View { get; init; }

    /// <summary>The text that tells what the finger steers for; none: only that it steers.</summary>
    public string? SteersFor { get; init; }

    /// <summary>A gauge tells what is left of the boost.</summary>
    public bool HasGauge { get; init; } = true;

    /// <inheritdoc cref="MainParts.Strengths"/>
    public Action<CarParameterManager>? Strengths { get; init; }

    /// <summary>
    /// Vehicles keep the attitude in which they leave the ramp. A nose that drops would have the boost push them into the ground.
    /// </summary>
    public bool FliesLevel { get; init; }

    /// <summary>The third run starts only when the player has bought an engine and a boost upgrade.</summary>
    public bool WaitsForUpgrades { get; init; }

    /// <summary>Builds what is on the screen during a run only.</summary>
    public Func<SceneObject>? Overlay { get; init; }
}
