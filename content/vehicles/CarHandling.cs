namespace GameContent;

/// <summary>How a car feels: what upgrades leave alone.</summary>
internal sealed record CarHandling
{
    /// <summary>The whole way of a spring; the car rests in its middle.</summary>
    public float Travel { get; init; } = 0.35f;

    /// <summary>Swings a second, as radians.</summary>
    public float Frequency { get; init; } = 9;

    public float Damping { get; init; } = 0.7f;

    /// <summary>Above the ground, and before the middle.</summary>
    public Vector2 CenterOfMass { get; init; } = new(0.5f, 0.05f);

    public float AngularDrag { get; init; } = 0.6f;

    public float WheelMass { get; init; } = 20;

    /// <summary>How easily its parts come off; 1 is normal.</summary>
    public float Fragility { get; init; } = 1;
}
