namespace GameContent;

/// <summary>Coins that hang in the air along a flight. The player collects them by flying through them.</summary>
internal static class AirCoins
{
    public const float Size = 1.7f;

    /// <summary>Distance from a coin's middle to its edge, in metres.</summary>
    public const float HalfSize = 1.1f;

    /// <summary>
    /// Radius of the trigger in metres. It is much larger than the coin, because players can't steer exactly enough to hit the coin itself.
    /// </summary>
    public const float Reach = 2.6f;

    /// <summary>Angle by which the coins' faces turn toward the sun, in degrees.</summary>
    private const float FaceAngle = 30;

    public static CoinsTriggerAdd Add(SceneBuilder s, SceneObject parent, Vector3 at, float reach, int worth, int number, float size = Size)
    {
        var gain = AddGain(s, parent, at, reach, worth);
        var seen = s.Put("Model", Things.Coin, Paints.Gold, gain.Object, default, new Vector3(0, number * 24, 0), size);
        var turn = seen.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitY;
        turn.angleSpeed = 2.5f;
        gain.disableOnCollect = [seen];
        return gain;
    }

    /// <summary>
    /// Adds one coin to a line of coins. The coins' flat sides face the player, and the coins swing back and forth one after the other.
    /// </summary>
    /// <returns>The parent of the visible coin.</returns>
    public static Transform AddFacing(SceneBuilder s, SceneObject parent, int worth, int number, float size)
    {
        var gain = AddGain(s, parent, default, Reach, worth);
        var holder = s.Object("Seen", gain.Object);
        var seen = s.Put("Model", Things.ClearCoin, Paints.Gold, holder, default, new Vector3(0, FaceAngle, 0), size).WithoutShadow();
        var turn = seen.Add<Swaying>();
        turn.reach = Vector3.Zero;
        turn.turn = new Vector3(0, FaceAngle, 0);
        turn.period = 2.4f;
        turn.phase = number * 0.16f;
        gain.disableOnCollect = [seen];
        return holder.Transform;
    }

    private static CoinsTriggerAdd AddGain(SceneBuilder s, SceneObject parent, Vector3 at, float reach, int worth)
    {
        var coin = s.Object("Coin", parent, at);
        var ball = coin.Add<SphereCollider>();
        ball.Radius = reach;
        ball.IsTrigger = true;
        var gain = coin.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(worth, worth);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", coin)).Object.Add<ParticlesEnabler>()];
        return gain;
    }
}
