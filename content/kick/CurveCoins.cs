namespace GameContent;

/// <summary>Coins in the air along a curved shot: out past the wall of players, and back in toward the post.</summary>
internal sealed class CurveCoins : Component
{
    private const int Count = 7;
    private const int CoinValue = 15;
    private const float ZoneSize = 1.5f;
    private const float Scale = 0.42f;

    /// <summary>Position of the first coin, as a fraction of the distance to the goal.</summary>
    private const float FirstShare = 0.44f;

    /// <summary>
    /// Position of the last coin, as a fraction of the distance to the goal. Any closer, the coin would hide the goal while the player
    /// aims.
    /// </summary>
    private const float LastShare = 0.86f;

    /// <summary>Height of the coins, as a fraction of the height at which the strongest ball flies. Other balls fly lower.</summary>
    private const float HeightShare = 0.8f;

    /// <param name="kick">Speed of the strongest kick.</param>
    /// <param name="corner">Distance from the middle at which a straight shot crosses the goal line, in metres.</param>
    /// <param name="bend">How much nearer to the middle a fully curved shot crosses the goal line, in metres.</param>
    public static void Put(SceneBuilder s, SceneObject? parent, Vector3 kick, float distance, float corner, float bend)
    {
        var coins = s.Object("Coins", parent);
        coins.Add<ClearView>().near = 3.4f;
        for (var i = 0; i < Count; i++)
        {
            var share = Maths.Lerp(FirstShare, LastShare, i / (Count - 1f));
            var seconds = share * distance / kick.Z;
            var height = Balls.Radius + (kick.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;
            var place = s.Object(
                "Place",
                coins,
                new Vector3((corner - bend * share) * share, Math.Max(0.8f, height * HeightShare), share * distance)
            );
            place.Transform.LocalScale = new Vector3(Scale);
            AirCoins.Add(s, place, default, ZoneSize / Scale, CoinValue, i).Object.Add<CurveCoins>();
        }
    }

    protected override void TriggerBegan(Collider other)
    {
        if (GameManager.inGameplay && other.Object.Layer == DriverSeat.CharacterLayer && Get<CoinsTriggerAdd>() is { Enabled: true } gain)
            gain.Collect(Transform.Position);
    }
}
