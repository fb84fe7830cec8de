namespace GameContent;

/// <summary>A soft thing as large as a house. A vehicle that lands on it is thrown up again and flies on.</summary>
/// <param name="Look">The mesh for a number, some 12 metres wide.</param>
internal sealed record Cushion(Func<int, Mesh> Look)
{
    private const float Radius = 6.2f;
    private const float Height = 4.4f;

    /// <summary>Distance from the cushion's side within which touching the ground doesn't destroy a vehicle, in metres.</summary>
    private const float SafeDistance = 2;

    /// <summary>Upward speed of the bounce, in metres per second.</summary>
    public float Hop { get; init; }

    public void Put(SceneBuilder s, SceneObject parent, Vector3 at, int number)
    {
        var cushion = s.Object("Cushion", parent, at);
        SpringySkin.Put(s, cushion, Look(number), number * 29 % 50 - 25, Radius + 2);
        var skin = s.Object("Bounce", cushion);
        skin.AddZone(new Vector3(0, Height / 2, 0), new Vector3(2.1f * Radius, Height, 1.8f * Radius));
        var bounce = skin.Add<TrampolineTrigger>();
        bounce.trampolinePower = 0;
        bounce.constantVelocityToAdd = Hop;
        bounce.trampolineForwardFactor = 0;
        bounce.clipsOnTrigger = [ClipType.bounceCartoon];
        var soft = s.Object("Soft", cushion);
        soft.AddZone(new Vector3(0, Height / 2, 0), new Vector3(2 * (Radius + SafeDistance), Height + 4, 2 * (Radius + SafeDistance)));
        soft.Add<UndestroyTrigger>();
    }
}
