namespace GameContent;

/// <summary>A kind of thing that stands in rows on the deck of a ramp, for vehicles to knock over.</summary>
/// <param name="Name">Name of its meshes.</param>
/// <param name="Kinds">Number of variants, which are used in turn.</param>
/// <param name="Height">Height in metres.</param>
/// <param name="Look">Makes the variant with a given number.</param>
internal sealed record Skittle(string Name, int Kinds, float Height, Func<int, Mesh> Look)
{
    public static readonly Skittle Pin = new("pin", 1, 1.9f, static _ => SkittleArt.Pin) { Tumbles = true };
    public static readonly Skittle Cone = new("road cone", 1, 1.8f, static _ => SkittleArt.Cone) { Sound = ClipType.bounceCartoon };
    public static readonly Skittle BeachBall = new("beach ball", 4, 1.5f, SplashThings.Ball)
    {
        Tumbles = true,
        Sound = ClipType.bounceCartoon,
    };
    public static readonly Skittle Gnome = new("garden gnome", 1, 2.3f, static _ => SkittleArt.Gnome)
    {
        Spacing = 2.7f,
        Sound = ClipType.slap,
    };
    public static readonly Skittle Hen = new("hen", 1, 1.8f, static _ => SkittleArt.Hen)
    {
        Spacing = 2.7f,
        Sound = ClipType.bush2,
        Pieces = [Palette.White],
    };
    public static readonly Skittle Chick = new("chick", 1, 1.1f, static _ => SkittleArt.Chick)
    {
        Sound = ClipType.bush2,
        Pieces = [Palette.White],
    };
    public static readonly Skittle Ring = new("rubber ring", 3, 0.68f, PileThings.Ring)
    {
        Spacing = 2.7f,
        ExtraSideways = 3,
        Tumbles = true,
        Sound = ClipType.bounceCartoon,
    };
    public static readonly Skittle Tin = new("tin", 4, 1.8f, PileThings.Tin) { Spacing = 3.7f, Tumbles = true, Sound = ClipType.hitmetal };
    public static readonly Skittle Snowman = new("snowman", 1, 2.9f, static _ => SkittleArt.Snowman)
    {
        Spacing = 5,
        Sound = ClipType.slap,
        Pieces = [Palette.White, Palette.Snow],
    };
    public static readonly Skittle Popcorn = new("popcorn", 1, 2.2f, static _ => SkittleArt.Popcorn)
    {
        Spacing = 3.7f,
        Sound = ClipType.bush2,
    };
    public static readonly Skittle Pineapple = new("pineapple", 1, 1.9f, static _ => SkittleArt.Pineapple) { Sound = ClipType.bush1 };
    public static readonly Skittle Duck = new("duck", 1, 1.9f, static _ => SkittleArt.Duck)
    {
        Spacing = 2.7f,
        Sound = ClipType.bounceCartoon,
    };
    public static readonly Skittle Barrel = new("barrel", 1, 1.9f, static _ => Things.Barrel(1))
    {
        Spacing = 3.7f,
        Tumbles = true,
        Sound = ClipType.hitmetal,
    };
    public static readonly Skittle Shield = new("shield", 1, 2.1f, static _ => SkittleArt.Shield)
    {
        Spacing = 2.7f,
        Sound = ClipType.hitmetal,
    };

    public static readonly Skittle Sundae = new("sundae", 3, 2.1f, RoadThings.Sundae)
    {
        Spacing = 3.6f,
        Sound = ClipType.slap,
        Pieces = [Palette.Pink, Palette.White, Color.Hex("8FE8D0"), Color.Hex("E3A65C")],
    };

    /// <summary>Paper lanterns that glow.</summary>
    public static readonly Skittle Lantern = new("paper lantern", 2, 2, SkittleArt.Lantern)
    {
        Spacing = 3.7f,
        Paint = static () => Paints.Shining,
    };

    public static readonly Skittle TrafficLight = new("traffic light", 1, 2.3f, static _ => SkittleArt.TrafficLight)
    {
        Spacing = 5.2f,
        Paint = static () => Paints.Shining,
        Sound = ClipType.hitmetal,
    };

    public Func<Material> Paint { get; init; } = static () => Paints.Matte;

    /// <summary>
    /// Whether the thing somersaults in flight. Things that players recognise by their upper end only rock from side to side.
    /// </summary>
    public bool Tumbles { get; init; }

    public ClipType Sound { get; init; } = ClipType.hitbyCar;

    /// <summary>Length of the longest side in metres.</summary>
    public float Longest
    {
        get
        {
            var size = Mesh(0).Bounds.Size;
            return Math.Max(size.X, Math.Max(size.Y, size.Z));
        }
    }

    /// <summary>Colours of the pieces when the thing bursts. Null if the thing doesn't burst.</summary>
    public Color[]? Pieces { get; init; }

    /// <summary>Distance between two of these things, in metres.</summary>
    public float Spacing { get; init; } = 2.6f;

    /// <summary>
    /// How much farther to the side this thing flies than others, in metres. A wide thing would otherwise fly above the vehicle's roof,
    /// where it would hide the view.
    /// </summary>
    public float ExtraSideways { get; init; }

    /// <summary>The mesh, moved so that its middle is at the origin. The thing turns around this point in flight.</summary>
    public Mesh Mesh(int number) => ContentStore.Shared($"mesh skittle {Name} {number % Kinds}", () =>
    {
        var look = Look(number % Kinds);
        return new MeshBuilder { Variation = 0 }.Build(
            $"skittle {Name}",
            mesh => mesh.Scale(Height / look.Bounds.Size.Y).Move(-look.Bounds.Center).Add(look)
        );
    });
}
