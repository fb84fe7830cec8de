namespace GameContent;

/// <summary>Something soft and as large as a house: whoever comes down on it is thrown up again, and flies on.</summary>
/// <param name="Look">By a number; about 12 across.</param>
internal sealed record Cushion(Func<int, Mesh> Look)
{
    private const float Radius = 6.2f;
    private const float Height = 4.4f;

    /// <summary>Metres a second that each of them costs.</summary>
    public float Toll { get; init; } = 5;

    /// <summary>Metres a second upward.</summary>
    public float Hop { get; init; } = 10;

    /// <summary>Metres beside it in which nobody crashes who grazes the ground.</summary>
    public float Mercy { get; init; } = 1.5f;

    /// <summary>Throws up to the target.</summary>
    public bool IsLast { get; init; }

    public void Put(SceneBuilder s, SceneObject parent, Vector3 at, int number)
    {
        var cushion = s.Object("Cushion", parent, at);
        SpringySkin.Put(s, cushion, Look(number), number * 29 % 50 - 25, Radius + 2);
        var skin = s.Object("Bounce", cushion);
        skin.AddZone(new Vector3(0, Height / 2, 0), new Vector3(2.1f * Radius, Height, 1.8f * Radius));
        var bounce = skin.Add<TrampolineTrigger>();
        bounce.trampolinePower = 0.3f;
        bounce.constantVelocityToAdd = Hop;
        bounce.trampolineForwardFactor = -Toll;
        bounce.clipsOnTrigger = [ClipType.bounceCartoon];
        if (IsLast)
        {
            var hop = skin.Add<LastHop>();
            (hop.bounce, hop.radius, bounce.trampolinePower) = (bounce, Radius, 0);
        }
        var soft = s.Object("Soft", cushion);
        soft.AddZone(new Vector3(0, Height / 2, 0), new Vector3(2 * (Radius + Mercy), Height + 4, 2 * (Radius + Mercy)));
        soft.Add<UndestroyTrigger>();
    }
}
