namespace GameContent;

/// <summary>
/// Sets how upgrades throw the driver in a level: a few of them are enough to meet the middle of its target with the finger down
/// to the end, and with all of them the finger has to be up for most of the flight.
/// </summary>
internal sealed class DriverThrow : Component
{
    /// <summary>The share of the speed that is enough which is there without any upgrade.</summary>
    private const float Weakest = 0.67f;

    /// <summary>Up, for each metre forward: the less pulls him down, the steeper.</summary>
    private static float Rise => 0.5f * MathF.Sqrt(Course.EarthGravity / PhysicsWorld.Gravity.Y);

    /// <summary>
    /// With all upgrades, the share of a flight that the finger has to be up, about: what he meets on his way throws him on.
    /// </summary>
    private const float Spare = 0.08f;

    /// <summary>Mean upgrades that are enough, by the number of the level.</summary>
    private static readonly Curve Enough = Curve.Lines((0, 2), (1, 8), (2, 12), (8, 22), (36, 50));

    /// <summary>Of the empty vehicle in the air: it stays behind, and the target is left to him.</summary>
    private const float EmptyDrag = 0.7f;

    /// <summary>Metres from the eye within which it is not seen any more.</summary>
    private const float Left = 16;

    private const float MostSpeed = 90;
    private const float Step = 0.05f;

    public LevelUpgrades throws = null!;

    protected override void OnCreated() => JumpTrigger.OnJumpEvent += Fit;

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= Fit;

    /// <summary>Metres a second squared that the star gives a driver who sinks.</summary>
    private static Vector3 Carried => new(0, -0.5f * PhysicsWorld.Gravity.Y, 1.5f);

    private void Fit()
    {
        if (
            SceneTarget.Ins is not { } target
            || RagdollController.Ins is not { } driver
            || LevelSelectController.Instance is not { } levels
        )
            return;
        LetOut(driver);
        // Otherwise chance would push him, and may well decide whether he arrives.
        driver.SetCustomAddTorque(default, default);
        var way = target.Transform.ToWorld(new Vector3(0, Bullseye.Middle, 0)) - driver.position;
        var enough = SpeedTo(way, Carried);
        var weakest = enough * Weakest;
        var strongest = Maths.Lerp(enough, SpeedTo(way, Vector3.Zero), Spare);
        var number = LevelSelectController.CurrentLevelIndex + levels.TotalLoopCount * levels.levelParameters.Length;
        throws.maxUpgradeLvl = CarParameterManager.MaxEngineUpgradesLevels;
        throws.curve = Curve.Lines(
            (0, 0),
            (Enough.At(number) / throws.maxUpgradeLvl, (enough - weakest) / (strongest - weakest)),
            (1, 1)
        );
        throws.startVelocityMin = new Vector3(0, Rise, 1) * weakest;
        throws.startVelocityMax = new Vector3(0, Rise, 1) * strongest;
        throws.flyingVelocityMin = throws.flyingVelocityMax = Carried * RagdollRotationHandler.StiffMass;
    }

    /// <summary>What he leaves does not hold him back.</summary>
    /// <param name="drag">Of the empty vehicle.</param>
    public static void LetOut(RagdollController driver, float drag = EmptyDrag)
    {
        if (driver.ragdollObject == null || driver.rearWheelDrive == null)
            return;
        var left = driver.rearWheelDrive.AllBelow<Collider>();
        // He sits low, and flies off flatter than the ramp rises.
        if (Search.Named("Ramp")?.Get<MeshCollider>() is { } ramp)
            left.Add(ramp);
        foreach (var limb in driver.ragdollObject.AllBelow<Collider>(inactive: true))
            foreach (var part in left)
                PhysicsWorld.Ignore(limb, part);
        driver.rearWheelDrive.rigid.Drag = drag;
        // Nor does any of it come to lie before him.
        var away = driver.rearWheelDrive.Object.Add<ClearView>();
        away.isWhole = true;
        away.near = Left;
    }

    /// <summary>Metres a second forward that lead a thrown driver there.</summary>
    /// <param name="carried">Metres a second squared that he is given while he sinks.</param>
    private static float SpeedTo(Vector3 way, Vector3 carried)
    {
        var low = 0f;
        var high = MostSpeed;
        for (var i = 0; i < 16; i++)
        {
            var middle = (low + high) / 2;
            (low, high) = HeightAt(way.Z, middle, carried) < way.Y ? (middle, high) : (low, middle);
        }
        return low;
    }

    /// <summary>Metres that somebody flies from that height to the ground.</summary>
    public static float WayOf(float height, Vector3 pace)
    {
        var place = new Vector3(0, height, 0);
        while (place.Y > 0)
            Fly(ref place, ref pace, Carried);
        return place.Z;
    }

    /// <summary>Of a driver thrown with that speed, above where he was, after so many metres.</summary>
    private static float HeightAt(float distance, float speed, Vector3 carried)
    {
        var place = Vector3.Zero;
        // Every launch adds one metre a second upward.
        var pace = new Vector3(0, Rise * speed + 1, speed);
        while (place.Z < distance && place.Y > -100)
            Fly(ref place, ref pace, carried);
        return place.Y;
    }

    private static void Fly(ref Vector3 place, ref Vector3 pace, Vector3 carried)
    {
        pace += (PhysicsWorld.Gravity + (pace.Y <= 0 ? carried : Vector3.Zero)) * Step;
        place += pace * Step;
    }
}
