namespace GameContent;

/// <summary>
/// How far the driver is thrown: with all the strength that a level has use for, and the finger down to the end, he just
/// meets the middle of its target. Nobody buys himself beyond it.
/// </summary>
internal sealed class DriverThrow : Component
{
    /// <summary>The shares of the strongest speed that are there without any upgrade.</summary>
    private const float Weakest = 0.67f;

    /// <summary>
    /// The share of what he lacks that the tries make up for which were lost, and of what the needle takes: who buys nothing gets
    /// there, too, but late.
    /// </summary>
    private static readonly Curve OfTries = Curve.Lines((1, 0), (4, 0.5f), (6, 1));

    /// <summary>Up, for each metre forward: the less pulls him down, the steeper.</summary>
    private static float Rise => 0.5f * MathF.Sqrt(Course.EarthGravity / PhysicsWorld.Gravity.Y);

    /// <summary>Mean upgrades that have a use, by the number of the level.</summary>
    private static readonly Curve Useful = Curve.Lines((0, 2), (1, 8), (2, 12), (8, 22), (36, 50));

    /// <summary>Mean upgrades beyond them that make up for the worst reading of the needle.</summary>
    private const float Spare = 1;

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
        var low = 0f;
        var high = MostSpeed;
        for (var i = 0; i < 16; i++)
        {
            var middle = (low + high) / 2;
            (low, high) = HeightAt(way.Z, middle) < way.Y ? (middle, high) : (low, middle);
        }
        throws.maxUpgradeLvl = MostUseful(Useful, levels);
        var spare = Maths.Clamp01(((CarParameterManager.Instance?.AvgUpgradesLvl ?? 0) - throws.maxUpgradeLvl) / Spare);
        var learned = OfTries.At(Levels.LostTries);
        var strongest = low * Maths.Lerp(1, 1 / PowerIndicator.power, Math.Max(spare, learned));
        throws.startVelocityMax = new Vector3(0, Rise, 1) * strongest;
        throws.startVelocityMin = new Vector3(0, Rise, 1) * Maths.Lerp(low * Weakest, strongest, learned);
        throws.flyingVelocityMin = throws.flyingVelocityMax = Carried * RagdollRotationHandler.StiffMass;
    }

    /// <param name="useful">Mean upgrades that have a use, by the number of the level.</param>
    public static float MostUseful(Curve useful, LevelSelectController levels) =>
        useful.At(LevelSelectController.CurrentLevelIndex + levels.TotalLoopCount * levels.levelParameters.Length);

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

    /// <summary>Of what throws him on in the air: nobody needs more than leads him into the middle of the target.</summary>
    public static float UsefulShare(Vector3 at, Vector3 pace, Vector3 gain)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return 1;
        var way = Bullseye.MiddleOf(target) - at;
        var low = 0f;
        var high = 1f;
        for (var i = 0; i < 6; i++)
        {
            var middle = (low + high) / 2;
            (low, high) = HeightAt(way.Z, pace + gain * middle) < way.Y ? (middle, high) : (low, middle);
        }
        return high;
    }

    /// <summary>Metres that somebody flies from that height to the ground.</summary>
    public static float WayOf(float height, Vector3 pace)
    {
        var place = new Vector3(0, height, 0);
        while (place.Y > 0)
            Fly(ref place, ref pace);
        return place.Z;
    }

    /// <summary>Every launch adds the one metre a second.</summary>
    private static float HeightAt(float distance, float speed) => HeightAt(distance, new Vector3(0, Rise * speed + 1, speed));

    /// <summary>Of a driver thrown with that speed, above where he was, after so many metres.</summary>
    private static float HeightAt(float distance, Vector3 pace)
    {
        var place = Vector3.Zero;
        while (place.Z < distance && place.Y > -100)
            Fly(ref place, ref pace);
        return place.Y;
    }

    private static void Fly(ref Vector3 place, ref Vector3 pace)
    {
        pace += (PhysicsWorld.Gravity + (pace.Y <= 0 ? Carried : Vector3.Zero)) * Step;
        place += pace * Step;
    }
}
