namespace GameContent;

/// <summary>Coins that hang along a flight. Whoever flies through them has them.</summary>
internal static class AirCoins
{
    public const float Size = 1.7f;

    /// <summary>Metres from its middle to its edge.</summary>
    public const float HalfSize = 1.1f;

    /// <summary>Generous: nobody steers to the hand's breadth.</summary>
    public const float Reach = 2.6f;

    public static CoinsTriggerAdd Add(SceneBuilder s, SceneObject parent, Vector3 at, float reach, int worth, int number, float size = Size)
    {
        var coin = s.Object("Coin", parent, at);
        var ball = coin.Add<SphereCollider>();
        ball.Radius = reach;
        ball.IsTrigger = true;
        var seen = s.Put("Model", Things.Coin, Paints.Gold, coin, default, new Vector3(0, number * 24, 0), size);
        var turn = seen.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitY, 2.5f);
        var gain = coin.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(worth, worth);
        gain.disableOnCollect = [seen];
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", coin)).Object.Add<ParticlesEnabler>()];
        return gain;
    }
}
