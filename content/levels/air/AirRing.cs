namespace GameContent;

/// <summary>A ring in the air that throws vehicles farther and pays coins.</summary>
internal static class AirRing
{
    public const float Radius = 3.6f;
    private const float GoldSize = 0.75f;

    /// <summary>
    /// Distance to each side of the middle within which a vehicle counts as coming through, in metres. A vehicle that passes close beside
    /// the ring doesn't count.
    /// </summary>
    private static float OpeningHalfWidth => Levels.IsProduct ? Radius : 3;

    /// <summary>
    /// Size of a ring that belongs to a group, as a multiple of a single ring's size. Rings in a group are smaller, because each of them
    /// pushes vehicles less.
    /// </summary>
    private const float GroupRingSize = 0.85f;

    /// <summary>Upward speed that a ring adds to a vehicle in the main edition, in metres per second.</summary>
    private const float LiftSpeed = 2.4f;

    /// <summary>Forward speed that a ring adds to a vehicle in the main edition, as a fraction of the vehicle's speed.</summary>
    private const float PushShare = 0.033f;

    public const float ArrowSize = 0.8f;

    /// <summary>Coins for flying through a ring.</summary>
    private const int Coins = 100;

    /// <summary>Additional coins for each ring caught earlier in the same flight.</summary>
    public const int StreakBonus = 50;

    /// <returns>The component that pays the coins.</returns>
    public static CoinsTriggerAdd Build(SceneBuilder s, SceneObject parent, AirPlace place)
    {
        var isGold = place.IsGold;
        var share = place.Share;
        var ring = s.Object("Ring", parent);
        var factor = isGold ? 1.5f : 1;
        ring.Transform.LocalScale = new Vector3(isGold ? GoldSize : 1);
        ring.AddZone(new Vector3(2 * OpeningHalfWidth * (share < 1 ? GroupRingSize : 1), 2 * Radius, 1.5f));
        var pass = ring.Add<AirThrow>();
        pass.strength = factor * share;
        var color = isGold ? Palette.Yellow : !Daylight.IsNight ? Palette.Pink : Levels.IsProduct ? NightThings.Amber : NightThings.Golden;
        var seen = Daylight.IsNight
            ? NightThings.PutGate(s, ring, Radius, color, isGold)
            : s.Put("Rim", isGold ? AirThings.GoldRing : AirThings.Ring, isGold ? Paints.Gold : Paints.Gloss, ring);
        seen.Transform.LocalScale = new Vector3(share < 1 ? GroupRingSize : 1);
        pass.AddRing(s, seen, color, Radius);
        pass.AddRush(s, isGold ? Palette.Gold : Palette.Cyan, Radius);
        var turn = seen.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = 1.5f * factor;
        AddLift(s, pass, seen, turn.angleSpeed);
        var worth = (int)((isGold ? 2 * Coins : Coins) * share);
        var gain = ring.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(worth, worth);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", ring)).Object.Add<ParticlesEnabler>()];
        if (place.ComesOver)
            TimedSwing.Put(ring, parent.Transform.Position.X);
        else if (place.Swing > 0)
            ring.Add<Swaying>().GoAcross(place.Swing);
        return gain;
    }

    /// <summary>
    /// Makes a ring lift vehicles in the main edition, and adds arrows that show this. The lift helps, because most vehicles that miss the
    /// target in the main edition are too low.
    /// </summary>
    /// <param name="turning">Rotation of the rim per frame, in degrees.</param>
    public static void AddLift(SceneBuilder s, AirThrow pass, SceneObject rim, float turning = 0)
    {
        if (!Levels.IsProduct)
            return;
        pass.lift = LiftSpeed;
        pass.push = PushShare;
        var arrows = s.Put("Up", AirThings.Up, Paints.Shining, rim, default, default, ArrowSize).WithoutShadow();
        if (pass.Get<RingLook>() is { } look)
        {
            // Hide the arrows until the flight. Otherwise they would cover the things behind the ring while the menu is open.
            arrows.Transform.LocalScale = default;
            look.arrows = arrows.Transform;
        }
        // Turn the arrows in the opposite direction to the ring's rim, so that they stay upright.
        var upright = arrows.Add<RotateConstant>();
        upright.axis1 = Vector3.UnitZ;
        upright.angleSpeed = -turning;
    }
}
