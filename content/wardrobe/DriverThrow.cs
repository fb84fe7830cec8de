namespace GameContent;

/// <summary>
/// Sets how far upgrades throw the driver in a level. While the player holds the screen, the driver spreads his arms and legs and flies
/// farther. With a few upgrades, he only reaches the middle of the target if the player holds the screen to the end. With all upgrades, he
/// would then fly too far.
/// </summary>
internal sealed class DriverThrow : Component
{
    /// <summary>Speed without any upgrade, as a fraction of the speed that is just enough to reach the target.</summary>
    private const float WeakestShare = 0.67f;

    /// <summary>Upward speed for each metre per second forward. The weaker the gravity, the steeper the throw.</summary>
    private static float RisePerMetre => 0.5f * MathF.Sqrt(Course.EarthGravity / PhysicsWorld.Gravity.Y);

    /// <summary>
    /// Speed of a throw with all upgrades, on a scale from 0 to 1. At 0, the driver just reaches the target if he spreads his arms and
    /// legs, which gives lift. At 1, he reaches it without that. This value is near 0, because flying into giant shirts also makes him
    /// faster.
    /// </summary>
    private const float FullUpgradesBlend = 0.04f;

    /// <summary>
    /// The average level of the player's upgrades at which the throw reaches the target, for each <see cref="LevelNumber"/>.
    /// </summary>
    private static readonly Curve EnoughUpgrades = Curve.Lines((0, 2), (1, 8), (2, 12), (8, 22), (36, 50));

    /// <summary>The empty vehicle is hidden when the camera is nearer to it than this, in metres.</summary>
    private const float VehicleHideDistance = 16;

    private const float MaxSpeed = 90;

    /// <summary>Time step of the flight prediction, in seconds.</summary>
    private const float TimeStep = 0.05f;

    public LevelUpgrades throws = null!;

    /// <summary>Index of the current level. It keeps rising when the player goes through all levels again.</summary>
    public static int LevelNumber =>
        LevelSelectController.Instance is { } levels
            ? LevelSelectController.CurrentLevelIndex + levels.TotalLoopCount * levels.levelParameters.Length
            : 0;

    protected override void OnCreated() => JumpTrigger.OnJumpEvent += Fit;

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= Fit;

    /// <summary>Acceleration that a sinking driver gets by spreading his arms and legs like a star, in m/s².</summary>
    private static Vector3 StarLift => new(0, -0.5f * PhysicsWorld.Gravity.Y, 1.5f);

    private void Fit()
    {
        if (SceneTarget.Ins is not { } target || RagdollController.Ins is not { } driver)
            return;
        LetOut(driver);
        // Leave out the random torque: otherwise it could decide whether the driver reaches the target.
        driver.SetCustomAddTorque(default, default);
        var toTarget = target.Transform.ToWorld(new Vector3(0, Bullseye.Middle, 0)) - driver.position;
        var enough = SpeedTo(toTarget, StarLift);
        var weakest = enough * WeakestShare;
        var strongest = Maths.Lerp(enough, SpeedTo(toTarget, Vector3.Zero), FullUpgradesBlend);
        throws.maxUpgradeLvl = CarParameterManager.MaxEngineUpgradesLevels;
        throws.curve = Curve.Lines(
            (0, 0),
            (EnoughUpgrades.At(LevelNumber) / throws.maxUpgradeLvl, (enough - weakest) / (strongest - weakest)),
            (1, 1)
        );
        throws.startVelocityMin = new Vector3(0, RisePerMetre, 1) * weakest;
        throws.startVelocityMax = new Vector3(0, RisePerMetre, 1) * strongest;
        throws.flyingVelocityMin = throws.flyingVelocityMax = StarLift * RagdollRotationHandler.StiffMass;
    }

    /// <summary>Lets the driver fly out without touching the vehicle or the ramp.</summary>
    public static void LetOut(RagdollController driver)
    {
        if (driver.ragdollObject == null || driver.rearWheelDrive == null)
            return;
        var left = driver.rearWheelDrive.AllBelow<Collider>();
        // Let the driver pass through the ramp, too. He sits low and flies off at a flatter angle than the ramp's.
        if (Search.Named("Ramp")?.Get<MeshCollider>() is { } ramp)
            left.Add(ramp);
        foreach (var limb in driver.ragdollObject.AllBelow<Collider>(inactive: true))
            foreach (var part in left)
                PhysicsWorld.Ignore(limb, part);
        // Hides the empty vehicle where it would come between the camera and the driver.
        var away = driver.rearWheelDrive.Object.Add<ClearView>();
        away.isWhole = true;
        away.near = VehicleHideDistance;
    }

    /// <summary>Forward speed with which a thrown driver reaches a point, in metres per second.</summary>
    /// <param name="lift">Acceleration that the driver gets while he sinks, in m/s².</param>
    private static float SpeedTo(Vector3 toTarget, Vector3 lift)
    {
        var low = 0f;
        var high = MaxSpeed;
        for (var i = 0; i < 16; i++)
        {
            var middle = (low + high) / 2;
            (low, high) = HeightAt(toTarget.Z, middle, lift) < toTarget.Y ? (middle, high) : (low, middle);
        }
        return low;
    }

    /// <summary>Length of a flight that starts at this height with this velocity, in metres.</summary>
    public static float FlightDistance(float height, Vector3 velocity)
    {
        var place = new Vector3(0, height, 0);
        while (place.Y > 0)
            Fly(ref place, ref velocity, StarLift);
        return place.Z;
    }

    /// <summary>Height of a thrown driver above his start after the given distance, in metres.</summary>
    private static float HeightAt(float distance, float speed, Vector3 lift)
    {
        var place = Vector3.Zero;
        // Every launch adds an upward speed of one metre per second.
        var velocity = new Vector3(0, RisePerMetre * speed + 1, speed);
        while (place.Z < distance && place.Y > -100)
            Fly(ref place, ref velocity, lift);
        return place.Y;
    }

    private static void Fly(ref Vector3 place, ref Vector3 velocity, Vector3 lift)
    {
        velocity += (PhysicsWorld.Gravity + (velocity.Y <= 0 ? lift : Vector3.Zero)) * TimeStep;
        place += velocity * TimeStep;
    }
}
