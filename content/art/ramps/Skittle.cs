namespace GameContent;

/// <summary>What stands on the deck of a ramp, in rows, until somebody drives through them.</summary>
/// <param name="Name">Of the meshes.</param>
/// <param name="Kinds">How many there are of them, in turn.</param>
/// <param name="Height">In metres.</param>
/// <param name="Look">By its number.</param>
internal sealed record Skittle(string Name, int Kinds, float Height, Func<int, Mesh> Look)
{
    public static readonly Skittle Pin = new("pin", 1, 1.9f, static _ => SkittleArt.Pin);
    public static readonly Skittle Privy = new("privy", 1, 2, static _ => SkittleArt.Privy) { Sound = ClipType.woodBreak1 };
    public static readonly Skittle BeachBall = new("beach ball", 4, 1.5f, SplashThings.Ball) { Sound = ClipType.bounceCartoon };
    public static readonly Skittle Tree = new("potted tree", 2, 2, SkittleArt.Tree) { Sound = ClipType.bush1 };
    public static readonly Skittle Hen = new("hen", 1, 1.6f, static _ => SkittleArt.Hen) { Sound = ClipType.bush2 };
    public static readonly Skittle Ring = new("rubber ring", 3, 0.8f, PileThings.Ring) { Sound = ClipType.bounceCartoon };
    public static readonly Skittle Tin = new("tin", 4, 1.5f, PileThings.Tin) { Sound = ClipType.hitmetal };
    public static readonly Skittle Snowman = new("snowman", 1, 2, static _ => SkittleArt.Snowman) { Sound = ClipType.slap };
    public static readonly Skittle Star = new("star", 1, 1.9f, static _ => SkittleArt.Star) { Sound = ClipType.hitmetal };
    public static readonly Skittle Chest = new("chest", 1, 1.25f, static _ => SkittleArt.Chest) { Sound = ClipType.woodBreak2 };
    public static readonly Skittle Duck = new("duck", 2, 1.7f, SkittleArt.Duck) { Sound = ClipType.bounceCartoon };
    public static readonly Skittle Barrel = new("barrel", 3, 1.4f, Things.Barrel) { Sound = ClipType.hitmetal };
    public static readonly Skittle Sheep = new("sheep", 1, 1.7f, static _ => SkittleArt.Sheep) { Sound = ClipType.bounceCartoon };

    /// <summary>Shine by themselves.</summary>
    public static readonly Skittle Lantern = new("paper lantern", 2, 1.5f, SkittleArt.Lantern) { Paint = static () => Paints.Shining };

    public static readonly Skittle Light = new("cone of light", 2, 1.8f, SkittleArt.Light) { Paint = static () => Paints.Shining };

    public Func<Material> Paint { get; init; } = static () => Paints.Matte;

    public ClipType Sound { get; init; } = ClipType.hitbyCar;

    /// <summary>Around its middle, about which it turns as it flies.</summary>
    public Mesh Mesh(int number) => ContentStore.Shared($"mesh skittle {Name} {number % Kinds}", () =>
    {
        var look = Look(number % Kinds);
        return new MeshBuilder { Variation = 0 }.Build($"skittle {Name}", mesh => mesh.Scale(Height / look.Bounds.Size.Y).Move(-look.Bounds.Center).Add(look));
    });
}
