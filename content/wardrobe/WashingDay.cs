namespace GameContent;

/// <summary>Where the driver flies, everybody has washed: giant clothes dry over fields of lavender.</summary>
internal static class WashingDay
{
    public static readonly Season Fields = new(
        Daylight.Evening,
        new()
        {
            Deck = Color.Hex("F1DFC6"),
            DeckLight = Color.Hex("FFF1DC"),
            Arrow = Color.Hex("F0567E"),
            Rail = Color.Hex("12A5A0"),
            Post = Palette.WoodLight,
            Brace = Color.Hex("F0567E"),
            Heart = Palette.Pink,
        })
    {
        Grass = new("lavender fields", (Color.Hex("5C4CB0"), Color.Hex("B49CF0")), (Color.Hex("8C4CB0"), Color.Hex("DCA6F0"))),
        Leaves = new("olive trees", (Color.Hex("4E7A6A"), Color.Hex("A8CFA8"))),
        Giant = static number => Lines(number, hasHouse: true),
        GiantSize = 3.2f,
        Calm = Heap.Suds,
    };

    public static readonly Season Town = Fields with { Weather = Daylight.Rose };

    public static readonly Season Coast = Fields with { Weather = Daylight.Dusk, Giant = static number => Lines(number, hasHouse: false) };

    /// <summary>One between two posts, or two above each other. The house they belong to stands on the side away from the flight.</summary>
    private static Mesh Lines(int number, bool hasHouse) => ContentStore.Shared($"mesh washing lines {number % 12} {hasHouse}", () =>
    {
        const float half = 3.5f;
        const float lowest = 2.3f;
        const float pitch = 2.7f;
        var (outward, lines) = (number % 2 * 2 - 1, 1 + number % 4 / 2);
        var top = lowest + 1.7f + (lines - 1) * pitch;
        var mesh = new MeshBuilder((ulong)(1732 + number % 12)) { Variation = 0.03f };
        if (hasHouse)
            mesh.Push().Move(outward * (half + 1.5f), -0.2f, 0).Scale(0.5f, 0.5f + 0.2f * lines, 0.5f).Add(Things.House(number % 3)).Pop();
        mesh.Paint(Palette.WoodLight);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(new(side * half, -0.5f, 0), new(side * half, top, 0), 0.2f);
        for (var i = 0; i < lines; i++)
            mesh.Push().Move(0, lowest + i * pitch, 0).Turn(0, i * 180, 0).Add(WashingLine.Washing).Pop();
        return mesh.Build("washing lines");
    });
}
