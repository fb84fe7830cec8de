namespace GameContent;

/// <summary>The villain at the target: his look, his poses, and the effect when he is hit.</summary>
internal static class VillainArt
{
    public const string Name = "Villain";
    public const string Hit = "Effects/VillainHit";

    private const string TargetPath = "Cars/Villain targets/";

    /// <summary>The villain's clothes when the player plays the villain.</summary>
    public static readonly Suit Suit = new("villain", Color.Hex("7A46C0"), Palette.Yellow, Color.Hex("7A46C0"), Color.Hex("4A2A86"));

    private static readonly FighterLook Look = new(
        "villain",
        Color.Hex("B8E08A"),
        Color.Hex("7A46C0"),
        Color.Hex("7A46C0"),
        Palette.Yellow,
        Color.Hex("4A2A86")
    )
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

    /// <summary>Waving with both arms up, to provoke the character.</summary>
    private static readonly BodyPose Waving = Laughing with
    {
        HipsDown = -0.08f,
        Head = new(4, 0, 6),
        LeftArm = new(-10, 0, -152),
        LeftForeArm = default,
        RightArm = new(-10, 0, -112),
        RightForeArm = new(0, 0, -40),
    };

    private static readonly BodyPose WavingMirrored = Waving.Mirrored() with { HipsDown = 0.06f };

    /// <summary>Pose with a fist in the villain's face, which lifts him off his feet.</summary>
    private static readonly BodyPose Punched = new()
    {
        HipsDown = -0.02f,
        Hips = new(-6, 0, 8),
        Chest = new(-8, 0, 6),
        Head = new(-4, 14, 16),
        LeftArm = new(-30, 0, -146),
        LeftForeArm = new(-20, 0, 0),
        RightArm = new(24, 0, -26),
        RightForeArm = new(-20, 0, 0),
        LeftLeg = new(-30, 0, -34),
        LeftTibia = new(30, 0, 0),
        RightLeg = new(0, 0, -8),
        RightTibia = new(14, 0, 0),
    };

    /// <summary>Scale of the villain's head while the fist is in his face.</summary>
    private static readonly Vector3 SquashedHead = new(0.66f, 1.16f, 1.1f);

    /// <summary>Sitting with stretched legs and a wobbling head.</summary>
    private static readonly BodyPose Dazed = new()
    {
        HipsDown = 0.63f,
        Hips = new(-8, 0, 0),
        Chest = new(10, 0, 4),
        Head = new(4, 0, 7),
        LeftArm = new(-20, 0, -27),
        LeftForeArm = new(-26, 0, 0),
        RightArm = new(-20, 0, -27),
        RightForeArm = new(-26, 0, 0),
        LeftLeg = new(-76, 0, -34),
        LeftTibia = new(8, 0, 0),
        RightLeg = new(-76, 0, -34),
        RightTibia = new(8, 0, 0),
    };

    private static readonly BodyPose DazedOtherWay = Dazed with { Chest = new(10, 0, -4), Head = new(4, 0, -7) };

    /// <summary>Editions in which the villain is a giant and the winner lands on the giant's head.</summary>
    public static readonly EditionSet Giants = new(
        MultiProjectTypeEnum.Dreskal,
        MultiProjectTypeEnum.Zumbrel,
        MultiProjectTypeEnum.Helvoro
    );

    public static void Register(ContentRegistry c)
    {
        c.Template(TargetPath + Name, static s => Build(s, FighterArt.Mesh(Look)));
        c.Template(Hit, static s =>
        {
            var effect = s.Object("VillainHit");
            foreach (var part in EffectLooks.Impact(effect, Palette.Yellow).AllBelow<ParticleSystem>(inactive: true))
                part.PlayOnActivation = true;
        });
    }

    /// <summary>Registers a hero as the target for players who play the villain.</summary>
    public static void RegisterHero(ContentRegistry c, string name, Suit suit) =>
        c.Template(TargetPath + name, s => Build(s, DriverArt.Mesh(suit)));

    private static void Build(SceneBuilder s, Mesh figure)
    {
        var root = s.Object("Figure");
        DriverPose.Take(DriverBody.Build(s, root, figure), Laughing.Limbs);
        var clips = root.Add<ClipPlayer>();
        clips.AddClip(PoseClips.Make("villain dares", ClipWrap.Loop, (0, Waving), (0.28f, WavingMirrored), (0.56f, Waving)));
        clips.AddClip(
            PoseClips
                .Make(
                    "villain beaten",
                    ClipWrap.Once,
                    [
                        (0, Punched),
                        (InClip(BeatenGiant.PunchTime), Punched),
                        (InClip(BeatenGiant.SitTime), Dazed),
                        .. Enumerable.Range(1, 12).Select(
                            static i => (InClip(BeatenGiant.SitTime + i * 0.7f), i % 2 == 0 ? Dazed : DazedOtherWay)
                        ),
                    ]
                )
                .Grow(
                    DriverBody.Paths[DriverBody.Head],
                    (0, SquashedHead),
                    (InClip(BeatenGiant.PunchTime), SquashedHead),
                    (InClip(BeatenGiant.SitTime), Vector3.One)
                ),
            "hit"
        );

        // Converts a time in seconds to a time in the animation clip, which is played at a quarter of its speed.
        static float InClip(float seconds) => seconds * 0.25f;
    }
}
