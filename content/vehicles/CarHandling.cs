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

    /// <summary>Of each driven wheel until the ramp has given the car its parameters: nobody waits for it to get going.</summary>
    public float StartTorque { get; init; } = 2000;

    /// <summary>Factor of the speed at which it leaves a ramp.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>Degrees of the front wheels while braking to a stop. The brakes grow with it.</summary>
    public float SteerAngle { get; init; } = 70;

    /// <summary>Damage by the speed of a hit: 2 tears a front wheel off at 57 m/s.</summary>
    public float Fragility { get; init; } = 2;

    /// <summary>Out of the pipes, while it waits for its start.</summary>
    public bool SpitsFire { get; init; }

    /// <summary>Its engine with the pitch of idling at the top of the ramp and of full revs at its end.</summary>
    public (ClipType Clip, float Idle, float Full) Engine { get; init; } = (ClipType.engineLoop, 0.5f, 3.2f);

    /// <summary>Honks now and then as it leaves the ramp.</summary>
    public bool Honks { get; init; }

    /// <summary>Degrees by which it leans when the finger steers it through the air; 0: it cannot be steered.</summary>
    public float Lean { get; init; } = 32;

    /// <summary>Metres a second to the side.</summary>
    public float Drift { get; init; } = 13;

    /// <summary>How soon it follows the finger.</summary>
    public float AirGrip { get; init; } = 5;

    /// <summary>For each wheel and each loose part at the landing; one of them comes off in any case.</summary>
    public float LossChance { get; init; } = 0.1f;
}
