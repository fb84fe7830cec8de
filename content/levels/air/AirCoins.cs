namespace GameContent;

/// <summary>Coins that hang along a flight. Whoever flies through them has them.</summary>
internal static class AirCoins
{
    public const float Size = 1.7f;

    /// <summary>Metres from its middle to its edge.</summary>
    public const float HalfSize = 1.1f;

    /// <summary>Generous: nobody steers to the hand's breadth.</summary>
    public const float Reach = 2.6f;

    /// <summary>Degrees.</summary>
    private const float TowardSun = 30;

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

    /// <summary>One of a line. All show their faces, and turn to and fro one after the other.</summary>
    /// <returns>What holds its look.</returns>
    public static Transform AddFacing(SceneBuilder s, SceneObject parent, int worth, int number, float size)
    {
        var gain = AddGain(s, parent, default, Reach, worth);
        var holder = s.Object("Seen", gain.Object);
        var seen = s.Put("Model", Things.ClearCoin, Paints.Gold, holder, default, new Vector3(0, TowardSun, 0), size).WithoutShadow();
        var turn = seen.Add<Swaying>();
        (turn.reach, turn.turn, turn.period, turn.phase) = (Vector3.Zero, new Vector3(0, TowardSun, 0), 2.4f, number * 0.16f);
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
