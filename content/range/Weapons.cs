namespace GameContent;

/// <summary>The weapons that throw the stuntman at the villain. Each weapon appears to his right, draws back and hits him.</summary>
internal static class Weapons
{
    private const string Arm = "Arm";

    // Indices of each weapon's animation clips. The clips must be added in this order.
    private const int ShowClip = 0;
    private const int HideClip = 1;
    private const int AimClip = 2;
    private const int ShootClip = 3;

    /// <summary>Time from the tap to the hit, in seconds.</summary>
    private const float HitTime = 0.19f;

    /// <summary>Scale of the hammer. It is limited, so that the hammer doesn't hide the stuntman.</summary>
    private const float HammerScale = 1.2f;

    /// <summary>Scale of all weapons, so that they fit into the frame beside the villain.</summary>
    private const float Scale = 0.6f;

    /// <summary>Index of the hammer in the list of weapons. Players have to find the hammer again on each level.</summary>
    public const int Hammer = 2;

    /// <summary>The weapons from weak to strong, in the order of the buttons.</summary>
    public static readonly (string Name, Func<Sprite> Picture)[] All =
    [
        ("Glove", static () => FightIcons.Glove),
        ("Boot", static () => FightIcons.Boot),
        ("Hammer", static () => StrikerArt.HammerIcon),
    ];

    /// <param name="at">Position of the stuntman's back.</param>
    public static void Put(SceneBuilder s, Vector3 at)
    {
        var sled = PowerScale.Put(s, at with { Y = RangeLevel.PlatformHeight });
        var burst = LaunchBurst.Put(s, at);
        // A glove that moves along the rail, and a leg and a hammer that swing.
        Add(s, sled, burst, 0, at, Glove, new(0, 0, -0.5f), new(0, -7, -0.5f), new(0, 0, -0.75f), new(0, 0, 0.1f), default, default);
        Add(
            s,
            sled,
            burst,
            1,
            at + new Vector3(0, 4.6f * Scale, -0.3f),
            Leg,
            default,
            new(0, -12, 0),
            default,
            default,
            new(62, 0, 0),
            new(-24, 0, 0)
        );
        Add(
            s,
            sled,
            burst,
            Hammer,
            at + new Vector3(0, 4.6f * Scale, -0.3f),
            HammerOf(HammerScale),
            default,
            new(0, -12, 0),
            default,
            default,
            new(96, 0, 0),
            new(-30, 0, 0)
        );
    }

    private static void Add(
        SceneBuilder s,
        SceneObject sled,
        ParticleSystem burst,
        int index,
        Vector3 at,
        Mesh mesh,
        Vector3 ready,
        Vector3 hidden,
        Vector3 drawn,
        Vector3 hit,
        Vector3 drawnTurn,
        Vector3 hitTurn
    )
    {
        var root = s.Object(All[index].Name, sled, at);
        root.Transform.LocalScale = new Vector3(Scale);
        s.Put(Arm, mesh, Paints.Gloss, root, hidden);
        var readyTurn = drawnTurn * 0.6f;
        var clips = root.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(Clip("show", (0, hidden, readyTurn), (0.4f, ready + new Vector3(0, 0.25f, 0), readyTurn), (0.55f, ready, readyTurn)));
        clips.AddClip(Clip("hide", (0, ready, readyTurn), (0.3f, hidden, readyTurn)));
        clips.AddClip(Clip("aim", (0, ready, readyTurn), (0.5f, drawn, drawnTurn)));
        clips.AddClip(
            Clip(
                "shoot",
                (0, ready, readyTurn),
                (HitTime - 0.16f, drawn, drawnTurn),
                (HitTime + 0.04f, hit, hitTurn),
                (HitTime + 0.5f, hit, hitTurn),
                (HitTime + 1.2f, ready, readyTurn)
            )
        );
        root.Add<AudioSource>();
        var weapon = root.Add<WeaponAnimationController>();
        weapon.myIndex = index;
        weapon.awakeAnimLastFrame = HideClip;
        weapon.hitDelay = HitTime;
        weapon.showAnimInfo = new() { animSequence = [ShowClip], sfxSequence = [GameSounds.Clip(ClipType.bounceCartoon)] };
        weapon.hideAnimInfo = new() { animSequence = [HideClip] };
        weapon.aimAnimInfo = new() { animSequence = [AimClip] };
        weapon.shootAnimInfo = new()
        {
            animSequence = [ShootClip],
            sfxSequence = [GameSounds.Clip(ClipType.gear1), GameSounds.Clip(ClipType.hitbyCar)],
            particle = burst,
            particleDelay = HitTime,
        };

        AnimationClip Clip(string name, params ReadOnlySpan<(float Time, Vector3 At, Vector3 Turn)> keys)
        {
            var clip = new AnimationClip(name);
            var places = new (float, Vector3)[keys.Length];
            var turns = new (float, Vector3)[keys.Length];
            for (var i = 0; i < keys.Length; i++)
            {
                places[i] = (keys[i].Time, keys[i].At);
                turns[i] = (keys[i].Time, keys[i].Turn);
            }
            return clip.Move(Arm, places).Turn(Arm, turns);
        }
    }

    /// <summary>A boxing glove with its front at the origin.</summary>
    public static Mesh Glove => ContentStore.Shared("mesh range glove", static () =>
    {
        var mesh = new MeshBuilder(312) { Variation = 0.03f };
        mesh.Paint(Palette.RailRed)
            .Blob(new(0, 0.02f, -0.6f), new Vector3(0.6f, 0.58f, 0.6f), 0, 3)
            .Blob(new(0, -0.04f, -1.1f), new Vector3(0.45f, 0.43f, 0.5f), 0, 2);
        // The thumb and the fold below it are on the side that the camera sees.
        mesh.Paint("FF6A5E").Push().Move(-0.5f, 0.2f, -0.72f).Turn(14, 0, 0).Blob(default, new Vector3(0.2f, 0.2f, 0.46f), 0, 2).Pop();
        mesh.Paint("9E1018").Push().Move(-0.5f, -0.1f, -0.7f).Turn(10, 0, 0).Blob(default, new Vector3(0.1f, 0.06f, 0.44f), 0, 1).Pop();
        mesh.Push()
            .Move(0, 0, -1.42f)
            .Turn(90, 0, 0)
            .Paint(Palette.White)
            .Cylinder(default, 0.46f, 0.16f, 16)
            .Paint(Palette.Yellow)
            .Cylinder(new(0, -0.14f, 0), 0.5f, 0.16f, 16)
            .Paint(Palette.White)
            .Cylinder(new(0, -0.28f, 0), 0.46f, 0.16f, 16)
            .Pop();
        // A zigzag spring.
        mesh.Paint(Palette.Steel);
        for (var i = 0; i < 9; i++)
            mesh.Beam(new(i % 2 == 0 ? -0.3f : 0.3f, 0, -1.5f - i * 0.3f), new(i % 2 == 0 ? 0.3f : -0.3f, 0, -1.8f - i * 0.3f), 0.1f);
        mesh.Paint(Palette.SteelBlue).Box(new(0, -0.1f, -4.8f), new(1.6f, 1.5f, 1.2f), 0.15f);
        return mesh.Build("range glove");
    });

    /// <summary>A leg that hangs down from the origin.</summary>
    public static Mesh Leg => ContentStore.Shared("mesh range leg", static () =>
    {
        var mesh = new MeshBuilder(313) { Variation = 0.03f };
        mesh.Paint(Palette.SteelBlue).Rod(new(0, 0.4f, 0), new(0, -2.9f, 0), 0.5f, 10, 0.4f);
        mesh.Paint(Palette.White).Rod(new(0, -2.7f, 0), new(0, -3.5f, 0), 0.44f, 10, 0.4f);
        mesh.Paint(Palette.ConeOrange)
            .Box(new(0, -3.9f, 0), new(0.95f, 0.9f, 0.95f), 0.2f)
            .Box(new(0, -4.35f, 0.4f), new(0.95f, 0.75f, 1.9f), 0.25f);
        mesh.Paint(Palette.Dark).Box(new(0, -4.75f, 0.4f), new(1.02f, 0.18f, 2), 0.06f);
        return mesh.Build("range leg");
    });

    /// <summary>A hammer that hangs down from the origin.</summary>
    public static Mesh HammerOf(float size) => ContentStore.Shared($"mesh hammer {size}", () =>
    {
        var mesh = new MeshBuilder(314) { Variation = 0.03f };
        mesh.Paint(Palette.Wood).Rod(new(0, 0.3f, 0), new(0, -4.1f, 0), 0.07f * size, 8).Push().Move(0, -4.1f, 0).Scale(size);
        AddHammer(mesh);
        return mesh.Pop().Build("hammer");
    });

    /// <summary>The hammer that can be found in a level. It is larger, and its head is at the origin.</summary>
    public static Mesh HangingHammer => ContentStore.Shared("mesh range gift", static () =>
    {
        var mesh = new MeshBuilder(315) { Variation = 0.03f };
        mesh.Scale(2);
        AddHammer(mesh);
        return mesh.Build("range gift");
    });

    /// <summary>Adds a hammer with its head at the origin, hitting along z.</summary>
    public static void AddHammer(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Wood).Rod(new(0, 0, 0), new(0, 2.2f, 0), 0.07f, 8);
        mesh.Push().Turn(90, 0, 0).Paint(Palette.Yellow).Cylinder(new(0, -0.5f, 0), 0.4f, 1, 14);
        mesh.Paint(Palette.RailRed).Cylinder(new(0, -0.6f, 0), 0.44f, 0.18f, 14).Cylinder(new(0, 0.42f, 0), 0.44f, 0.18f, 14).Pop();
    }
}
