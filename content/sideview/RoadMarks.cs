namespace GameContent;

/// <summary>
/// Marks that make speed and distance visible: a striped kerb in front of the road, and boards behind the road that show the distance.
/// </summary>
internal static class RoadMarks
{
    private const float StripeLength = 2.5f;
    private const float BoardDepth = 3.8f;

    /// <summary>Distance between two boards that show the distance, in metres.</summary>
    private const int BoardInterval = 25;

    public static void AddKerb(SceneBuilder s, string name, Func<float, float> roadHeight, float start, float end) =>
        s.Put("Kerb", s.Shared("mesh kerb " + name, () => Kerb(name, roadHeight, start, end)), Paints.Matte);

    public static void AddDistances(SceneBuilder s, Func<float, float> roadHeight, float start, float end)
    {
        for (var metres = BoardInterval; start + metres < end - 6; metres += BoardInterval)
            s.Put("Distance", Board(metres), Paints.Matte, null, new Vector3(start + metres, roadHeight(start + metres), BoardDepth));
    }

    private static Mesh Kerb(string name, Func<float, float> roadHeight, float start, float end)
    {
        var mesh = new MeshBuilder(471) { Variation = 0.03f };
        var number = 0;
        for (var x = start; x < end; x += StripeLength)
            mesh.Paint(number++ % 2 == 0 ? Palette.RailRed : Palette.White).Beam(At(x), At(x + StripeLength), 0.5f, 0.3f, 0.05f);
        return mesh.Build("kerb " + name);

        Vector3 At(float x) => new(x, roadHeight(x) + 0.06f, -SideLand.RoadHalfWidth);
    }

    private static Mesh Board(int metres) => ContentStore.Shared($"mesh distance board {metres}", () =>
    {
        const float height = 3.3f;
        var width = metres < 100 ? 3.6f : 4.9f;
        var mesh = new MeshBuilder(472) { Variation = 0.02f };
        foreach (var x in (ReadOnlySpan<float>)[-width * 0.36f, width * 0.36f])
            mesh.Paint(Palette.Steel).Box(new(x, height / 2 - 0.6f, 0.1f), new(0.24f, height + 1.2f, 0.24f), 0.04f);
        mesh.Paint(Palette.White).Box(new(0, height, 0), new(width + 0.3f, 2.7f, 0.2f), 0.1f);
        mesh.Paint(Palette.SteelBlue).Box(new(0, height, -0.08f), new(width, 2.4f, 0.2f), 0.08f);
        mesh.Paint(Palette.White).Push().Move(0, height, -0.2f).Turn(-90, 0, 0).Scale(0.25f);
        Signs.AddNumber(mesh, metres, Vector3.Zero, 0);
        mesh.Pop();
        return mesh.Build($"distance board {metres}");
    });
}
