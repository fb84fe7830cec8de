namespace GameContent;

/// <summary>A soft thing as large as a house. A vehicle that lands on it is thrown up again and flies on.</summary>
/// <param name="Look">Returns the mesh of the cushion with the given index, some 12 metres wide.</param>
internal sealed record Cushion(Func<int, Mesh> Look)
{
    private const float Radius = 6.2f;
    private const float Height = 4.4f;

    /// <summary>Forward speed that a vehicle loses at each bounce, in metres per second.</summary>
    public float Toll { get; init; } = 5;

    /// <summary>Upward speed that every bounce gives a vehicle, in metres per second. <see cref="Bounce"/> adds to it.</summary>
    public float Hop { get; init; } = 10;

    /// <summary>A vehicle that touches the ground this close to the cushion, in metres, isn't destroyed.</summary>
    public float Mercy { get; init; } = 1.5f;

    /// <summary>Share of the vehicle's falling speed that the cushion gives back as upward speed.</summary>
    public float Bounce { get; init; } = 0.3f;

    public void Put(SceneBuilder s, SceneObject parent, Vector3 at, int number)
    {
        var cushion = s.Object("Cushion", parent, at);
        SpringySkin.Put(s, cushion, Look(number), number * 29 % 50 - 25, Radius + 2);
        var skin = s.Object("Bounce", cushion);
        skin.AddZone(new Vector3(0, Height / 2, 0), new Vector3(2.1f * Radius, Height, 1.8f * Radius));
        var bounce = skin.Add<TrampolineTrigger>();
        bounce.trampolinePower = Bounce;
        bounce.constantVelocityToAdd = Hop;
        bounce.trampolineForwardFactor = -Toll;
        bounce.clipsOnTrigger = [ClipType.bounceCartoon];
        var soft = s.Object("Soft", cushion);
        soft.AddZone(new Vector3(0, Height / 2, 0), new Vector3(2 * (Radius + Mercy), Height + 4, 2 * (Radius + Mercy)));
        soft.Add<UndestroyTrigger>();
    }
}
