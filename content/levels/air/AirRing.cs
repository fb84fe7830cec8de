namespace GameContent;

/// <summary>A ring that carries whoever flies through it farther, and pays him.</summary>
internal static class AirRing
{
    public const float Radius = 3.6f;
    private const float GoldSize = 0.75f;

    /// <summary>To each side of its middle: who passes beside it, however near, has not come through.</summary>
    private static float Inside => Levels.IsProduct ? 3.4f : 3;

    /// <summary>Of one of several, which does less than one alone: one can tell them apart.</summary>
    private const float PartSize = 0.85f;

    // Metres a second upward, and forward as a share of the speed: in the product, which has many rings, and elsewhere.
    private static readonly (float Lift, float Push) ProductBoost = (3, 0.04f);
    private static readonly (float Lift, float Push) UsualBoost = (5, 0.06f);

    public const float ArrowSize = 0.8f;

    /// <summary>Coins, and how many more for each one before it that was caught in the same flight.</summary>
    private const int Worth = 100;
    public const int Streak = 50;

    /// <returns>What it pays.</returns>
    public static CoinsTriggerAdd Build(SceneBuilder s, SceneObject parent, AirPlace place)
    {
        var isGold = place.IsGold;
        var share = place.Share;
        var ring = s.Object("Ring", parent);
        var factor = isGold ? 1.5f : 1;
        ring.Transform.LocalScale = new Vector3(isGold ? GoldSize : 1);
        ring.AddZone(new Vector3(2 * Inside * (share < 1 ? PartSize : 1), 2 * Radius, 1.5f));
        var pass = ring.Add<AirThrow>();
        pass.strength = factor * share;
        var color = isGold ? Palette.Yellow : !Daylight.IsNight ? Palette.Pink : Levels.IsProduct ? NightThings.Amber : NightThings.Golden;
        var seen = Daylight.IsNight
            ? NightThings.PutGate(s, ring, Radius, color, isGold)
            : s.Put("Rim", isGold ? AirThings.GoldRing : AirThings.Ring, isGold ? Paints.Gold : Paints.Gloss, ring);
        seen.Transform.LocalScale = new Vector3(share < 1 ? PartSize : 1);
        pass.AddRing(s, seen, color, Radius);
        pass.AddRush(s, isGold ? Palette.Gold : Palette.Cyan, Radius);
        var turn = seen.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = 1.5f * factor;
        AddLift(s, pass, seen, turn.angleSpeed);
        var worth = (int)((isGold ? 2 * Worth : Worth) * share);
        var gain = ring.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(worth, worth);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", ring)).Object.Add<ParticlesEnabler>()];
        if (place.ComesOver)
            MeetingSwing.Put(ring, parent.Transform.Position.X);
        else if (place.Swing > 0)
            ring.Add<Swaying>().GoAcross(place.Swing);
        return gain;
    }

    /// <summary>Who misses a target of the long road is mostly too low: a ring is seen to throw him up.</summary>
    /// <param name="turning">Degrees by which the rim turns in each frame.</param>
    public static void AddLift(SceneBuilder s, AirThrow pass, SceneObject rim, float turning = 0)
    {
        if (!Levels.IsProduct)
            return;
        (pass.lift, pass.push) = Levels.IsProduct ? ProductBoost : UsualBoost;
        var arrows = s.Put("Up", AirThings.Up, Paints.Shining, rim, default, default, ArrowSize).WithoutShadow();
        if (pass.Get<RingLook>() is { } look)
        {
            // Until somebody flies, the menu shows what is behind the ring.
            arrows.Transform.LocalScale = default;
            look.arrows = arrows.Transform;
        }
        // They stand upright in the ring, which turns.
        var upright = arrows.Add<RotateConstant>();
        upright.axis1 = Vector3.UnitZ;
        upright.angleSpeed = -turning;
    }
}
