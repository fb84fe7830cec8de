namespace GameContent;

/// <summary>Pictures to break through, the same on both sides: small squares around the place where they are hit.</summary>
internal static class PaintedArt
{
    // Metres: of a square, and of the board.
    private const float Square = 0.16f, Half = 2.6f, Thick = 0.26f;

    /// <summary>Of what is seen in the shade, too.</summary>
    private const float Lit = 0.55f;

    private static readonly Color Gold = Color.Hex("FFC22E"), Blue = Color.Hex("2456C8"), Slate = Color.Hex("26335E");

    /// <summary>What tells a scene's number, its striped arm open, with rings to jump at.</summary>
    public static Mesh Clapper(bool torn) => ContentStore.Shared($"mesh painted clapper {torn}", () =>
    {
        const float upper = 2;
        var mesh = new MeshBuilder(961) { Variation = 0 };
        AddSquares(mesh, torn, static at =>
        {
            if (at.Y > upper)
                return null;
            if (Math.Abs(at.X) > Half - 0.2f || at.Y < -PaintedTarget.Low + 0.2f || at.Y > upper - 0.2f)
                return Palette.White;
            return at.Length() switch { < 0.5f => Palette.Yellow, < 0.9f => Palette.White, < 1.25f => Palette.Yellow, < 1.55f => Palette.White, _ => Slate };
        });
        AddPosts(mesh, Palette.Yellow);
        // The lower bar and the open arm, with slanting stripes.
        AddBar(mesh.Push().Move(-Half, upper + 0.3f, 0));
        AddBar(mesh.Pop().Push().Move(-Half, upper + 0.62f, 0).Turn(0, 0, 13));
        return mesh.Pop().Build("clapper");

        static void AddBar(MeshBuilder mesh)
        {
            const int stripes = 8;
            const float wide = 2 * Half / stripes;
            for (var i = 0; i < stripes; i++)
                mesh.Paint((i % 2 == 0 ? Palette.White : Palette.Dark).WithAlpha(Lit)).Push().Move((i + 0.5f) * wide, 0, 0).Box(default, new(wide, 0.56f, 0.34f)).Pop();
        }
    });

    /// <summary>The golden face of a king, his mouth wide open.</summary>
    public static Mesh King(bool torn) => ContentStore.Shared($"mesh painted king {torn}", () =>
    {
        var mesh = new MeshBuilder(962) { Variation = 0 };
        AddSquares(mesh, torn, static at =>
        {
            var side = Math.Abs(at.X);
            // His mouth, teeth and lips.
            var mouth = new Vector2(at.X / 0.95f, at.Y / 0.72f).Length();
            if (mouth < 1)
                return at.Y > 0.32f ? Palette.White : Color.Hex("8E1420");
            if (mouth < 1.25f)
                return Palette.CarRed;
            if (at.Y < -1 && side < 0.35f)
                return Blue;
            if (new Vector2(at.X / 1.75f, (at.Y - 0.85f) / 1.95f).Length() < 1)
            {
                var eye = new Vector2((side - 0.72f) / 0.56f, (at.Y - 1.5f) / 0.5f).Length();
                if (eye < 1)
                    return new Vector2(side - 0.62f, at.Y - 1.4f).Length() < 0.27f ? Palette.Dark : Palette.White;
                return eye < 1.3f ? Palette.Dark : Gold;
            }
            // The striped cloth over his head, wider below.
            var edge = at.Y > 1.6f ? 2.2f * MathF.Sqrt(Math.Max(1 - (at.Y - 1.6f) * (at.Y - 1.6f) / 3.4f, 0)) : 2.2f + (1.6f - at.Y) * 0.12f;
            return side > edge ? null : (int)MathF.Floor((at.Y + 8) / 0.48f) % 2 == 0 ? Blue : Gold;
        });
        AddPosts(mesh, Palette.CarRed);
        return mesh.Build("king");
    });

    /// <summary>On the ground, for the picture of a place.</summary>
    public static Mesh Standing(Mesh art) => ContentStore.Shared("mesh standing " + art.Name, () => new MeshBuilder().Move(0, PaintedTarget.Low, 0).Add(art).Build("standing " + art.Name));

    /// <summary>It stands on them wherever it is hit.</summary>
    private static void AddPosts(MeshBuilder mesh, Color color)
    {
        const float length = 9;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(color.WithAlpha(Lit)).Box(new(side * 1.7f, -PaintedTarget.Low - length / 2, 0), new(0.34f, length, 0.24f));
    }

    /// <summary>Row by row; neighbours of one colour are one piece.</summary>
    private static void AddSquares(MeshBuilder mesh, bool torn, Func<Vector2, Color?> paint)
    {
        for (var y = -PaintedTarget.Low + Square / 2; y < PaintedTarget.High; y += Square)
        {
            var (from, last) = (-Half, (Color?)null);
            // One more than there are: it ends the last piece.
            for (var x = -Half + Square / 2; x < Half + 1.5f * Square; x += Square)
            {
                var at = new Vector2(x, y);
                var color = x > Half || torn && at.Length() < Hole(at) ? null : paint(at);
                if (color == last)
                    continue;
                if (last is { } one)
                    mesh.Paint(one.WithAlpha(Lit)).Box(new((from + x - Square / 2) / 2, y, 0), new(x - Square / 2 - from, Square, Thick));
                (from, last) = (x - Square / 2, color);
            }
        }
    }

    /// <summary>Metres to its edge: a star.</summary>
    private static float Hole(Vector2 at) => 1.05f + 0.32f * MathF.Cos(7 * MathF.Atan2(at.Y, at.X));
}
