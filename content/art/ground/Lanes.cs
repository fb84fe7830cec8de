namespace GameContent;

/// <summary>Ropes with floats that mark a course on the sea, and what else swims there.</summary>
internal static class Lanes
{
    public static readonly GroundCover Ropes = new("lanes", static pen =>
    {
        var count = pen.IsFar ? 12 : 24;
        for (var i = 0; i < count; i++)
            foreach (var x in (ReadOnlySpan<float>)[-13, 13])
                AddFloat(pen, new Vector3(x, 0.1f, (i + 0.5f) * GroundCover.Length / count), i % 2 == 0 ? Palette.RailRed : Palette.White, 0.42f);
        for (var i = 0; i < 3; i++)
            foreach (var x in (ReadOnlySpan<float>)[-6.6f, 6.6f])
                AddFloat(pen, new Vector3(x, 0.1f, (i + 0.5f) * GroundCover.Length / 3), Palette.Yellow, 0.85f);
        pen.ScatterBeside(5, 8, 28, at => AddGull(pen, at));
    })
    { Swims = true };

    private static void AddFloat(GroundPen pen, Vector3 at, Color color, float size) =>
        pen.Mesh.Paint(color).Blob(at, new Vector3(size, size * 0.8f, size), 0, 0);

    /// <summary>One that rests.</summary>
    private static void AddGull(GroundPen pen, Vector2 at)
    {
        if (pen.IsFar)
            return;
        pen.Mesh.Push().Move(at.X, 0.25f, at.Y).Turn(0, pen.Chance(0f, 360f), 0);
        pen.Mesh.Paint(Palette.White).Blob(Vector3.Zero, new Vector3(0.3f, 0.26f, 0.6f), 0, 0).Blob(new Vector3(0, 0.38f, 0.42f), 0.2f, 0, 0);
        pen.Mesh.Paint(Color.Hex("8C97AC")).Box(new Vector3(0, 0.16f, -0.2f), new Vector3(0.5f, 0.14f, 0.7f));
        pen.Mesh.Paint(Palette.ConeOrange).Box(new Vector3(0, 0.36f, 0.66f), new Vector3(0.08f, 0.07f, 0.2f)).Pop();
    }
}
