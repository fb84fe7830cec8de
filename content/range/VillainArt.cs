namespace GameContent;

/// <summary>The villain who stands at the target, and what is seen when he is hit.</summary>
internal static class VillainArt
{
    public const string Name = "Villain";
    public const string Hit = "Effects/VillainHit";

    private const string Targets = "Cars/Villain targets/";

    /// <summary>For the player.</summary>
    public static readonly Suit Suit = new("villain", Color.Hex("7A46C0"), Palette.Yellow, Color.Hex("7A46C0"), Color.Hex("4A2A86"));

    private static readonly FighterLook Look = new("villain", Color.Hex("B8E08A"), Color.Hex("7A46C0"), Color.Hex("7A46C0"), Palette.Yellow, Color.Hex("4A2A86"))
    {
        HasMask = true,
    };

    private static readonly BodyPose Laughing = new()
    {
        Hips = new(-4, 0, 0),
        Chest = new(-12, 0, 0),
        Head = new(-14, 0, 0),
        LeftArm = new(-8, 0, -44),
        LeftForeArm = new(-14, 0, 92),
        RightArm = new(-8, 0, -44),
        RightForeArm = new(-14, 0, 92),
        LeftLeg = new(0, 0, -14),
        RightLeg = new(0, 0, -14),
    };

    private static readonly BodyPose Struck = Laughing with
    {
        Low = 0.55f,
        Ahead = -0.5f,
        Hips = new(-76, 0, 0),
        LeftArm = new(-120, 0, -50),
        LeftForeArm = default,
        RightArm = new(-120, 0, -50),
        RightForeArm = default,
        LeftLeg = new(-50, 0, -20),
        RightLeg = new(-30, 0, -20),
    };

    /// <summary>He dares whoever comes, with both arms up.</summary>
    private static readonly BodyPose Daring = Laughing with
    {
        Low = -0.08f,
        Head = new(4, 0, 6),
        LeftArm = new(-10, 0, -152),
        LeftForeArm = default,
        RightArm = new(-10, 0, -112),
        RightForeArm = new(0, 0, -40),
    };

    private static readonly BodyPose DaringToo = Daring.Mirrored() with { Low = 0.06f };

    /// <summary>Editions in which he is a giant, and flies aside when he is hit: as he lay there he would cover the winner.</summary>
    private static readonly EditionSet Giant = new(MultiProjectTypeEnum.Dreskal, MultiProjectTypeEnum.Zumbrel, MultiProjectTypeEnum.Helvoro);

    public static void Register(ContentRegistry c)
    {
        c.Template(Targets + Name, static s => Build(s, FighterArt.Mesh(Look)));
        c.Template(Hit, static s =>
        {
            var effect = s.Object("VillainHit");
            foreach (var part in EffectLooks.Impact(effect, Palette.Yellow).AllBelow<ParticleSystem>(inactive: true))
                part.PlayOnActivation = true;
        });
    }

    /// <summary>Stands there when the player is the villain.</summary>
    public static void RegisterHero(ContentRegistry c, string name, Suit suit) => c.Template(Targets + name, s => Build(s, DriverArt.Mesh(suit)));

    private static void Build(SceneBuilder s, Mesh figure)
    {
        var root = s.Object("Figure");
        DriverPose.Take(DriverBody.Build(s, root, figure), Laughing.Limbs);
        var clips = root.Add<ClipPlayer>();
        clips.AddClip(PoseClips.Make("villain laugh", ClipWrap.Loop, [.. Enumerable.Range(0, 3).SelectMany(static i => new[] { (i * 0.36f, Laughing), (i * 0.36f + 0.18f, Laughing with { Chest = new(-4, 0, 0), Head = new(-4, 0, 0) }) }), (1.08f, Laughing), .. Enumerable.Range(0, 6).Select(static i => (1.3f + i * 0.2f, i % 2 == 0 ? Daring : DaringToo)), (2.6f, Laughing)]));
        clips.AddClip(Giant.HasCurrent
            ? PoseClips.Make("villain sticks", ClipWrap.Once, [(0, Laughing), (0.02f, Sticks(-90, 0)), (0.05f, Sticks(-170, 0)), .. Enumerable.Range(0, 16).Select(static i => (0.1f + i * 0.16f, Sticks(-170, i % 2 == 0 ? 30 : -30)))])
            : PoseClips.Make("villain hit", ClipWrap.Once, (0, Laughing), (0.1f, Struck), (0.3f, Struck)), "hit");

        // Head down, his face to who has hit him, and he kicks.
        static BodyPose Sticks(float turned, float kick) => Struck with { Low = 0, Ahead = 0, Hips = new(0, 0, turned), LeftLeg = new(-24 + kick, 0, -30), RightLeg = new(-24 - kick, 0, -30) };
    }
}
