namespace GameContent;

/// <summary>
/// The joke at the end of a missed run: something falls onto the vehicle's roof. What falls depends on the place. In places without a
/// punchline, it is the thrown driver.
/// </summary>
/// <param name="Look">The mesh. It faces +z.</param>
internal sealed record Punchline(Func<Mesh> Look, float Size = 1)
{
    public static readonly Punchline Raccoon = new(static () => RoofAnimals.Raccoon, 0.8f)
    {
        Part = (static () => RoofAnimals.RaccoonTail, new(0.3f, 0.25f, -0.25f)),
        Waving = new Vector3(0, 0, 26),
        Period = 0.7f,
    };
    public static readonly Punchline Penguin = new(static () => RoofAnimals.Penguin, 0.88f)
    {
        Rocking = new Vector3(0, 0, 11),
        Period = 0.6f,
    };
    public static readonly Punchline Gull = new(static () => PunchlineArt.Gull, 0.85f) { Rocking = new Vector3(14, 0, 0), Period = 0.45f };
    public static readonly Punchline Parrot = new(static () => PunchlineArt.Parrot, 1.1f)
    {
        Rocking = new Vector3(0, 0, 12),
        Period = 0.5f,
    };
    public static readonly Punchline Dog = new(static () => RoofAnimals.Dog, 0.8f)
    {
        Part = (static () => RoofAnimals.DogTail, new(0, 0.3f, -0.42f)),
        Waving = new Vector3(0, 0, 38),
        Period = 0.3f,
    };
    public static readonly Punchline Seal = new(static () => RoofAnimals.Seal, 0.8f)
    {
        Part = (static () => RoofAnimals.SealBall, new(0, 1.84f, 0.5f)),
        Turning = 240,
    };
    public static readonly Punchline Bear = new(static () => PlayroomThings.Bear, 0.055f) { Rocking = new Vector3(0, 0, 7), Period = 0.9f };
    public static readonly Punchline Cat = new(static () => PunchlineArt.Cat, 0.8f)
    {
        Part = (static () => PunchlineArt.CatTail, new(0, 0.2f, -0.4f)),
        Waving = new Vector3(0, 0, 28),
        Period = 0.8f,
    };
    public static readonly Punchline Owl = new(static () => RoofAnimals.Owl, 0.75f) { Rocking = new Vector3(0, 24, 0), Period = 1.1f };
    public static readonly Punchline Sheep = new(static () => CastleThings.Sheep, 0.68f)
    {
        Part = (static () => CastleThings.SheepHead, new(0, 1.3f, 0.85f)),
        Waving = new Vector3(24, 0, 0),
        Period = 0.6f,
    };
    public static readonly Punchline Cherry = new(static () => PunchlineArt.Cherry) { Hop = 0.2f, IsStill = true };
    public static readonly Punchline Hen = new(static () => PunchlineArt.Hen) { Rocking = new Vector3(20, 0, 0), Period = 0.4f };
    public static readonly Punchline Halo = new(static () => PunchlineArt.Halo)
    {
        Hop = 0.2f,
        IsStill = true,
        Foot = 0.7f,
        Sound = ClipType.ticket1,
        Rocking = new Vector3(7, 0, 7),
        Period = 1.6f,
    };
    public static readonly Punchline CowboyHat = new(static () => Hats.Explorer, 3.6f) { Hop = 0.2f, IsStill = true, Foot = 0.5f };
    public static readonly Punchline Martian = new(static () => PunchlineArt.Martian) { Rocking = new Vector3(0, 0, 14), Period = 0.7f };
    public static readonly Punchline WindUpKey = new(static () => PunchlineArt.KeyFoot)
    {
        Hop = 0.2f,
        IsStill = true,
        Part = (static () => PunchlineArt.Key, new(0, 0.3f, 0)),
        Turning = 200,
        Sound = ClipType.eggTimer,
    };

    /// <summary>Distance from the origin of the falling thing's mesh down to its lowest point, in metres.</summary>
    public float Foot { get; init; }

    /// <summary>Height of the jumps that the thing makes on the vehicle's roof, in metres.</summary>
    public float Hop { get; init; } = 0.22f;

    /// <summary>True if the thing stays where it lands, false if it keeps jumping.</summary>
    public bool IsStill { get; init; }

    public ClipType Sound { get; init; } = ClipType.bounceCartoon;

    /// <summary>A part of the falling thing that moves independently, such as an animal's tail.</summary>
    public (Func<Mesh> Look, Vector3 At)? Part { get; init; }

    /// <summary>How far the whole thing rocks to each side, in degrees around each axis.</summary>
    public Vector3 Rocking { get; init; }
    public Vector3 Waving { get; init; }

    /// <summary>Time in which the thing or its moving part rocks once to and fro, in seconds.</summary>
    public float Period { get; init; } = 1;

    /// <summary>Speed at which <see cref="Part"/> spins, in degrees per second. If the speed is 0, the part rocks instead.</summary>
    public float Turning { get; init; }

    public RoofLanding Build(SceneBuilder s, SceneObject parent)
    {
        var landing = RoofLanding.Build(s, parent, Sound, Hop, !IsStill);
        var look = s.Put("Look", Look(), Paints.Matte, landing.Object, new Vector3(0, Foot, 0), default, Size);
        if (Rocking != default)
            Rock(look, Rocking);
        if (Part is not { } part)
            return landing;
        var moved = s.Put("Part", part.Look(), Paints.Matte, look, part.At);
        if (Turning > 0)
            moved.Add<Rotate>().rotateSpeed = new Vector3(0, Turning, 0);
        else
            Rock(moved, Waving);
        return landing;
    }

    private void Rock(SceneObject thing, Vector3 turn)
    {
        var rocking = thing.Add<Swaying>();
        rocking.reach = default;
        rocking.turn = turn;
        rocking.period = Period;
    }
}
