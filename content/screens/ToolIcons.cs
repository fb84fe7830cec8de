namespace GameContent;

/// <summary>The pictures of tools, prizes and the places where they are won.</summary>
internal static class ToolIcons
{
    public static Sprite Undo => Portrait.Of("undo", Vector3.Zero, static mesh =>
    {
        mesh.Paint(Palette.White);
        var before = At(-50);
        for (var angle = -35; angle <= 150; angle += 15)
        {
            var at = At(angle);
            mesh.Rod(before, at, 0.17f, 8);
            before = at;
        }
        mesh.Push().Move(before).Turn(0, 0, 62).Plate([new(0, 0.72f), new(0.52f, -0.2f), new(-0.52f, -0.2f)], 0.3f).Pop();

        static Vector3 At(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
            return new Vector3(cos * 0.8f, sin * 0.8f, 0);
        }
    });

    public static Sprite Bin => Portrait.Of("bin", new Vector3(-14, 18, 0), static mesh =>
    {
        mesh.Paint(Palette.Steel).Cylinder(new(0, -0.95f, 0), 0.58f, 1.45f, 14, 0.72f);
        mesh.Paint(Palette.SteelBlue);
        for (var i = 0; i < 14; i += 2)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 14);
            mesh.Rod(new(cos * 0.6f, -0.85f, sin * 0.6f), new(cos * 0.72f, 0.42f, sin * 0.72f), 0.06f, 5);
        }
        mesh.Paint(Palette.White).Cylinder(new(0, 0.52f, 0), 0.84f, 0.18f, 14).Box(new(0, 0.8f, 0), new(0.5f, 0.2f, 0.2f), 0.05f);
    });

    /// <summary>A ramp, and the pencil that drew it.</summary>
    public static Sprite Sketch => Portrait.Of("sketch", Vector3.Zero, static mesh =>
    {
        mesh.Paint(Palette.RampDark);
        Vector3[] line = [new(-0.95f, 0.55f, 0), new(-0.7f, 0.05f, 0), new(-0.35f, -0.35f, 0), new(0.1f, -0.5f, 0), new(0.5f, -0.4f, 0)];
        for (var i = 0; i + 1 < line.Length; i++)
            mesh.Rod(line[i], line[i + 1], 0.16f, 8);
        mesh.Push().Move(0.9f, 0.3f, -0.4f).Turn(0, 0, -30).Scale(0.78f);
        AddPencil(mesh);
        mesh.Pop();
    });

    /// <summary>Draws from the lower left.</summary>
    public static Sprite Pencil => Portrait.Of("pencil", new Vector3(0, 0, -42), AddPencil);

    private static void AddPencil(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Yellow).Cylinder(new(0, -0.5f, 0), 0.3f, 1.3f, 6);
        mesh.Paint(Palette.Steel).Cylinder(new(0, 0.8f, 0), 0.32f, 0.16f, 10);
        mesh.Paint(Palette.Pink).Cylinder(new(0, 0.96f, 0), 0.3f, 0.26f, 10);
        mesh.Paint(Palette.Sand).Cone(new(0, -0.5f, 0), 0.3f, -0.55f, 6);
        mesh.Paint(Palette.Dark).Cone(new(0, -0.85f, 0), 0.11f, -0.2f, 6);
    }
}
