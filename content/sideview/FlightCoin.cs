namespace GameContent;

/// <summary>A coin in the air of a side view. A car collects it by flying through it.</summary>
internal sealed class FlightCoin : Component
{
    private const float Scale = 1.5f;

    /// <summary>Diameter of a coin, in metres.</summary>
    private const float Diameter = 1.28f * Scale;

    public int worth;

    /// <summary>Places coins along the flight of a car that jumps at the given speed, down to a height above the ground.</summary>
    /// <param name="jump">The coins appear with this event. Before take-off they would hide the targets.</param>
    public static void AddArc(
        SceneBuilder s,
        Vector2 from,
        Vector2 speed,
        float gravity,
        Func<float, float> floor,
        int worth,
        SceneEvent jump
    )
    {
        const float firstTime = 0.45f;
        const float interval = 0.17f;
        var arc = s.Object("Coins");
        arc.SetActive(false);
        jump.Bind(arc, static coins => coins.SetActive(true));
        for (var (time, number) = (firstTime, 0); number < 40; time += interval, number++)
        {
            var at = from + speed * time + new Vector2(0, gravity * time * time / 2);
            if (at.Y < floor(at.X))
                return;
            var coin = SideVolumes.Add<FlightCoin>(s, at, new Vector2(Diameter), arc);
            coin.worth = worth;
            var seen = s.Put("Model", Things.Coin, Paints.Gold, coin.Object, default, new Vector3(0, number * 24, 0), Scale);
            var turn = seen.Add<RotateConstant>();
            turn.axis1 = Vector3.UnitY;
            turn.angleSpeed = 2.5f;
        }
    }

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (!GameManager.inGameplay || other.Object.Layer != CarController.CarLayerValue)
            return;
        ResultScreenManager.Instance?.AddTotalReward(worth);
        CoinsManager.Instance?.AddAirCoins(worth);
        ParticleController.Instance?.ShowParticle(Transform.Position, ParticleController.Type.sparkles, 14);
        SfxManager.Instance?.PlaySound(ClipType.coin);
        Object.SetActive(false);
    }
}
