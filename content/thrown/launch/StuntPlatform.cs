namespace GameContent;

/// <summary>
/// The high platform from which a character is thrown: striped, on steel legs, and without a railing toward +z. Arrows point at the open
/// edge, 2 m in front of the character.
/// </summary>
internal static class StuntPlatform
{
    private const float FrontEdge = 2;

    public static void Put(SceneBuilder s, SceneObject parent, float height, int length)
    {
        s.Put("Platform", s.Shared($"mesh stunt platform {height} {length}", () => Build(height, length)), Paints.Matte, parent);
        s.Object("Floor", parent, new Vector3(0, height - 0.3f, FrontEdge - length / 2f)).AddSolid(new Vector3(7, 0.6f, length));
    }

    private static Mesh Build(float height, int length)
    {
        var mesh = new MeshBuilder(321) { Variation = 0.03f };
        var back = FrontEdge - length;
        for (var i = 0; i < length; i++)
        {
            var z = back + i + 0.5f;
            mesh.Paint(i % 2 == 0 ? Palette.RampDark : Palette.RampLight).Box(new(0, height - 0.3f, z), new(7, 0.6f, 1));
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White);
            foreach (var x in (ReadOnlySpan<float>)[-3.5f, 3.5f])
                mesh.Box(new(x, height - 0.1f, z), new(0.3f, 0.8f, 1));
        }
        mesh.Paint(Palette.Arrow);
        var top = height + 0.012f;
        for (var z = back + 1.4f; z < -4; z += 2.4f)
            foreach (var x in (ReadOnlySpan<float>)[-2, 2])
                mesh.Face(-Vector3.UnitY, new(0, top, z + 1), new(0, top, z + 1.7f), new(x, top, z + 0.7f), new(x, top, z));
        Sunburst.Add(mesh, new Vector3(0, top, 0), 0, 1.95f, 20, Palette.SteelBlue, Palette.Cyan);
        for (var i = 0; i < 10; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow)
                .Box(new((i - 4.5f) * 0.7f, height - 0.3f, FrontEdge + 0.05f), new(0.7f, 0.64f, 0.14f));
        AddLegs(mesh, height, back + 0.6f, FrontEdge - 0.6f);
        return mesh.Build("stunt platform");
    }

    private static void AddLegs(MeshBuilder mesh, float height, float back, float front)
    {
        const float storey = 9;
        mesh.Paint(Palette.Steel);
        foreach (var x in (ReadOnlySpan<float>)[-3, 3])
            foreach (var z in (ReadOnlySpan<float>)[back, front])
                mesh.Beam(new(x, height - 0.5f, z), new(x * 1.15f, 0, z), 0.4f);
        mesh.Paint(Palette.SteelBlue);
        var storeys = Math.Max(1, (int)MathF.Round(height / storey));
        for (var i = 0; i < storeys; i++)
        {
            var low = height * i / storeys + 0.4f;
            var high = height * (i + 1) / storeys - 0.8f;
            foreach (var z in (ReadOnlySpan<float>)[back, front])
                mesh.Beam(new(-3, low, z), new(3, high, z), 0.24f).Beam(new(3, low, z), new(-3, high, z), 0.24f);
            foreach (var x in (ReadOnlySpan<float>)[-3.2f, 3.2f])
                mesh.Beam(new(x, low, back), new(x, high, front), 0.24f).Beam(new(x, high, back), new(x, low, front), 0.24f);
        }
    }
}
