namespace GameContent;

/// <summary>The driving properties of a car. Upgrades don't change them.</summary>
internal sealed record CarHandling
{
    /// <summary>Length of the suspension's travel, in metres. The car rests in the middle of it.</summary>
    public float Travel { get; init; } = 0.35f;

    /// <summary>Frequency of the suspension, in radians per second.</summary>
    public float Frequency { get; init; } = 9;

    public float Damping { get; init; } = 0.7f;

    /// <summary>The car's centre of mass: its height above the ground, and its distance in front of the car's middle, in metres.</summary>
    public Vector2 CenterOfMass { get; init; } = new(0.5f, 0.05f);

    public float AngularDrag { get; init; } = 0.6f;

    public float WheelMass { get; init; } = 20;

    /// <summary>
    /// Torque of each driven wheel before the ramp sets the car's parameters. It is high, so that the car gets going at once.
    /// </summary>
    public float StartTorque { get; init; } = 2000;

    /// <summary>Multiplier for the car's speed at the end of a ramp.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>
    /// Angle of the front wheels while the car brakes to a stop, in degrees. The larger this angle, the harder the car brakes.
    /// </summary>
    public float SteerAngle { get; init; } = 70;

    /// <summary>Damage per unit of impact speed. With 2, a hit at 57 m/s tears off a front wheel.</summary>
    public float Fragility { get; init; } = 2;

    /// <summary>Whether the exhaust pipes spit fire while the car waits for the start.</summary>
    public bool SpitsFire { get; init; }

    /// <summary>The engine's sound, with its pitch when idling and at full revs.</summary>
    public (ClipType Clip, float Idle, float Full) Engine { get; init; } = (ClipType.engineLoop, 0.5f, 3.2f);

    /// <summary>Whether the car sometimes honks when it leaves the ramp.</summary>
    public bool Honks { get; init; }

    /// <summary>How far the car leans when it is steered in the air, in degrees. With 0 it can't be steered.</summary>
    public float Lean { get; init; } = 32;

    /// <summary>Largest sideways speed of the steered car in the air, in metres per second.</summary>
    public float Drift { get; init; } = 13;

    /// <summary>How quickly the car follows the finger in the air. A car with a higher value reaches its sideways speed sooner.</summary>
    public float AirGrip { get; init; } = 5;
}
