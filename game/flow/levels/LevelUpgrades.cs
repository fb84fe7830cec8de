namespace Game;

/// <summary>Turns the player's upgrade level into speed and power in this level.</summary>
public sealed class LevelUpgrades : Component
{
    /// <summary>The instance of this component in the loaded level.</summary>
    public static LevelUpgrades? Ins { get; private set; }

    /// <summary>Minimum upgrade level. Lower upgrade levels are treated as this one.</summary>
    public float minUpgradeLvl;

    /// <summary>Maximum upgrade level. Higher upgrade levels are treated as this one.</summary>
    public float maxUpgradeLvl;

    /// <summary>Velocity at the start with the minimum upgrade level, in metres per second.</summary>
    public Vector3 startVelocityMin = new(0, 0, 5);

    /// <summary>Velocity at the start with the maximum upgrade level, in metres per second.</summary>
    public Vector3 startVelocityMax = new(0, 0, 15);

    /// <summary>Velocity in the air with the minimum upgrade level, in metres per second.</summary>
    public Vector3 flyingVelocityMin;

    /// <summary>Velocity in the air with the maximum upgrade level, in metres per second.</summary>
    public Vector3 flyingVelocityMax;

    /// <summary>How the velocity depends on the upgrade level. Both are given as 0 (minimum) to 1 (maximum).</summary>
    public Curve curve = Curve.Flat((0, 0), (1, 1));

    /// <summary>Whether the character lands without an animation after a win.</summary>
    public bool noLandingAnimation;

    /// <summary>Whether a lost run ends only when the ragdoll has stopped hitting things.</summary>
    public bool ragdollHitEndDelay;

    public bool changeCameraDeltaVector1;
    public Vector3 DeltaVector1;
    public bool changeCameraDeltaVector2;
    public Vector3 DeltaVector2;
    public bool showResultAfterSkip;
    public bool changeVehicleTorque;

    /// <summary>Engine torque with the minimum (X) and the maximum (Y) upgrade level.</summary>
    public Vector2 minMaxTorque;

    public Vector3 GetStartingVelocity(float upgradelvl) => Maths.Lerp(startVelocityMin, startVelocityMax, Shape(upgradelvl));

    public Vector3 GetFlyingVelocity(float upgradelvl) => Maths.Lerp(flyingVelocityMin, flyingVelocityMax, Shape(upgradelvl));

    protected override void OnCreated() => Ins = this;

    protected override void OnFirstFrame()
    {
        if (CameraMove.Instance is { } camera)
        {
            if (changeCameraDeltaVector1)
                camera.deltaVector1 = DeltaVector1;
            if (changeCameraDeltaVector2)
                camera.deltaVector2 = DeltaVector2;
        }
        if (changeVehicleTorque)
            RearWheelDrive.AdditionalEvents.OnStartGameEvent += SetTorque;
    }

    protected override void OnDestroyed()
    {
        RearWheelDrive.AdditionalEvents.OnStartGameEvent -= SetTorque;
        if (ReferenceEquals(Ins, this))
            Ins = null;
    }

    /// <summary>
    /// Sets the engine's torque in proportion to the upgrade level. The curve for the velocity does not affect it.
    /// </summary>
    private void SetTorque()
    {
        var level = CarParameterManager.Instance?.MaxUpgradesLvl ?? 0;
        RearWheelDrive.SetMaxTorque(Maths.Lerp(minMaxTorque.X, minMaxTorque.Y, Ratio(level)));
    }

    private float Shape(float upgradelvl) => Maths.Clamp01(curve.At(Ratio(upgradelvl)));

    /// <summary>
    /// Position of an upgrade level between the minimum and the maximum, 0 to 1. Returns 0 if minimum and maximum are equal.
    /// </summary>
    private float Ratio(float upgradelvl) =>
        maxUpgradeLvl == minUpgradeLvl ? 0 : (upgradelvl - minUpgradeLvl) / (maxUpgradeLvl - minUpgradeLvl);
}
