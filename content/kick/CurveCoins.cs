namespace GameContent;

/// <summary>Coins in the air on a way that a ball can be bent along: out past the wall, and back in before the post.</summary>
internal sealed class CurveCoins : Component
{
    private const int Count = 7;
    private const int Worth = 15;
    private const float Reach = 1.5f;
    private const float Size = 0.42f;

    // Shares of the way to the goal. Nearer, one would cover that for who takes aim.
    private const float First = 0.44f;
    private const float Last = 0.86f;

    /// <summary>Below the way of the strongest ball: the others fly lower.</summary>
    private const float Lower = 0.8f;

    /// <param name="kick">The strongest.</param>
    /// <param name="corner">Metres aside where a ball that is not bent crosses the line.</param>
    /// <param name="bend">By how much less it does so that is bent back all the way.</param>
    public static void Put(SceneBuilder s, SceneObject? parent, Vector3 kick, float distance, float corner, float bend)
    {
        var coins = s.Object("Coins", parent);
        coins.Add<ClearView>().near = 3.4f;
        for (var i = 0; i < Count; i++)
        {
            var share = Maths.Lerp(First, Last, i / (Count - 1f));
            var seconds = share * distance / kick.Z;
            var height = Balls.Radius + (kick.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;
            var place = s.Object(
                "Place",
                coins,
                new Vector3((corner - bend * share) * share, Math.Max(0.8f, height * Lower), share * distance)
            );
            place.Transform.LocalScale = new Vector3(Size);
            AirCoins.Add(s, place, default, Reach / Size, Worth, i).Object.Add<CurveCoins>();
        }
    }

    protected override void TriggerBegan(Collider other)
    {
        if (GameManager.inGameplay && other.Object.Layer == DriverSeat.CharacterLayer && Get<CoinsTriggerAdd>() is { Enabled: true } gain)
            gain.Collect(Transform.Position);
    }
}
