namespace Game;

/// <summary>How the player's upgrade level turns into speed and power in this level.</summary>
public sealed class LevelUpgrades : Component
{
    /// <summary>The one of the loaded level.</summary>
    public static LevelUpgrades? Ins { get; private set; }

    /// <summary>Upgrades below this level count as it.</summary>
    public float minUpgradeLvl;

    /// <summary>Upgrades above this level count as it.</summary>
    public float maxUpgradeLvl;

    /// <summary>Velocity at the start with the least level, in metres a second.</summary>
    public Vector3 startVelocityMin = new(0, 0, 5);

    /// <summary>Velocity at the start with the greatest level, in metres a second.</summary>
    public Vector3 startVelocityMax = new(0, 0, 15);

    /// <summary>Velocity in the air with the least level, in metres a second.</summary>
    public Vector3 flyingVelocityMin;

    /// <summary>Velocity in the air with the greatest level, in metres a second.</summary>
    public Vector3 flyingVelocityMax;

    /// <summary>The share between the two over the share of the levels.</summary>
    public Curve curve = Curve.Flat((0, 0), (1, 1));

    /// <summary>After a win the ragdoll does not act a landing.</summary>
    public bool noLandingAnimation;

    /// <summary>Braking waits for the ragdoll's hit.</summary>
    public bool ragdollHitEndDelay;

    public bool changeCameraDeltaVector1;
    public Vector3 DeltaVector1;
    public bool changeCameraDeltaVector2;
    public Vector3 DeltaVector2;
    public bool showResultAfterSkip;
    public bool changeVehicleTorque;

    /// <summary>x is the least, y the most.</summary>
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

    /// <summary>By the plain ratio, not by the curve.</summary>
    private void SetTorque()
    {
        var level = CarParameterManager.Instance?.MaxUpgradesLvl ?? 0;
        RearWheelDrive.SetMaxTorque(Maths.Lerp(minMaxTorque.X, minMaxTorque.Y, Ratio(level)));
    }

    private float Shape(float upgradelvl) => Maths.Clamp01(curve.At(Ratio(upgradelvl)));

    /// <summary>A range without width counts as its beginning.</summary>
    private float Ratio(float upgradelvl) =>
        maxUpgradeLvl == minUpgradeLvl ? 0 : (upgradelvl - minUpgradeLvl) / (maxUpgradeLvl - minUpgradeLvl);
}
