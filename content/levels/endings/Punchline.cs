namespace GameContent;

/// <summary>
/// What comes down last, onto the roof of a vehicle that has missed the target: each place has its own. Where there is none, it
/// is the driver who was thrown out.
/// </summary>
/// <param name="Look">Looks toward +z.</param>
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

    /// <summary>Of the look below its own origin.</summary>
    public float Foot { get; init; }

    /// <summary>Metres that it jumps up.</summary>
    public float Hop { get; init; } = 0.22f;

    /// <summary>It has come down once, and stays there.</summary>
    public bool IsStill { get; init; }

    public ClipType Sound { get; init; } = ClipType.bounceCartoon;

    /// <summary>Moves by itself.</summary>
    public (Func<Mesh> Look, Vector3 At)? Part { get; init; }

    /// <summary>Degrees to each side, of all and of the part.</summary>
    public Vector3 Rocking { get; init; }
    public Vector3 Waving { get; init; }

    /// <summary>Seconds.</summary>
    public float Period { get; init; } = 1;

    /// <summary>Degrees a second, of the part.</summary>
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
