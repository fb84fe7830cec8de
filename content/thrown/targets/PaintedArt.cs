namespace GameContent;

/// <summary>
/// Meshes of the painted pictures that serve as targets, through which characters break. Each consists of small squares, looks the same
/// from both sides, and has its origin where the character hits it.
/// </summary>
internal static class PaintedArt
{
    /// <summary>Size of one of the small squares that form the picture, in metres.</summary>
    private const float SquareSize = 0.16f;

    /// <summary>Half the width of the whole picture, in metres.</summary>
    private const float HalfWidth = 2.6f;

    /// <summary>Thickness of the picture, in metres.</summary>
    private const float Thickness = 0.26f;

    /// <summary>Number of points of the star-shaped hole that a character leaves in the picture.</summary>
    private const int HolePoints = 7;

    /// <summary>Makes the picture glow a little, so that it can also be seen in shadow.</summary>
    private const float Glow = 0.55f;

    private static readonly Color Gold = Color.Hex("FFC22E");
    private static readonly Color Blue = Color.Hex("2456C8");
    private static readonly Color Slate = Color.Hex("26335E");
    private static readonly Color Throat = Color.Hex("8E1420");

    /// <summary>A film clapper with its striped arm open, and rings to aim at.</summary>
    public static Mesh Clapper(bool torn) => ContentStore.Shared($"mesh painted clapper {torn}", () =>
    {
        const float upper = 2;
        var mesh = new MeshBuilder(961) { Variation = 0 };
        AddSquares(mesh, torn, static at =>
        {
            if (at.Y > upper)
                return null;
            if (Math.Abs(at.X) > HalfWidth - 0.2f || at.Y < -PaintedTarget.BottomEdge + 0.2f || at.Y > upper - 0.2f)
                return Palette.White;
            return at.Length() switch
            {
                < 0.5f => Palette.Yellow,
                < 0.9f => Palette.White,
                < 1.25f => Palette.Yellow,
                < 1.55f => Palette.White,
                _ => Slate,
            };
        });
        AddPosts(mesh, Palette.Yellow);
        if (torn)
        {
            AddFlash(mesh, Palette.ConeOrange, Palette.Yellow);
            AddPieces(mesh, Palette.White, Palette.Yellow, Slate);
        }
        // Add the lower bar and the open arm, with slanting stripes.
        AddBar(mesh.Push().Move(-HalfWidth, upper + 0.3f, 0));
        AddBar(mesh.Pop().Push().Move(-HalfWidth, upper + 0.62f, 0).Turn(0, 0, 13));
        return mesh.Pop().Build("clapper");

        static void AddBar(MeshBuilder mesh)
        {
            const int stripes = 8;
            const float wide = 2 * HalfWidth / stripes;
            for (var i = 0; i < stripes; i++)
                mesh.Paint((i % 2 == 0 ? Palette.White : Palette.Dark).WithAlpha(Glow))
                    .Push()
                    .Move((i + 0.5f) * wide, 0, 0)
                    .Box(default, new(wide, 0.56f, 0.34f))
                    .Pop();
        }
    });

    /// <summary>The golden face of a king with his mouth wide open.</summary>
    public static Mesh King(bool torn) => ContentStore.Shared($"mesh painted king {torn}", () =>
    {
        var mesh = new MeshBuilder(962) { Variation = 0 };
        AddSquares(mesh, torn, static at =>
        {
            var side = Math.Abs(at.X);
            // The king's mouth, with teeth and lips.
            var mouth = new Vector2(at.X / 0.95f, at.Y / 0.72f).Length();
            if (mouth < 1)
                return at.Y > 0.32f ? Palette.White : Throat;
            if (mouth < 1.25f)
                return Palette.CarRed;
            if (at.Y < -1 && side < 0.35f)
                return Blue;
            if (new Vector2(at.X / 1.75f, (at.Y - 0.85f) / 1.95f).Length() < 1)
            {
                var fromEye = new Vector2((side - 0.72f) / 0.56f, (at.Y - 1.5f) / 0.5f).Length();
                if (fromEye < 1)
                    return new Vector2(side - 0.62f, at.Y - 1.4f).Length() < 0.27f ? Palette.Dark : Palette.White;
                return fromEye < 1.3f ? Palette.Dark : Gold;
            }
            // The striped cloth over the king's head, wider at the bottom.
            var edge =
                at.Y > 1.6f
                    ? 2.2f * MathF.Sqrt(Math.Max(1 - (at.Y - 1.6f) * (at.Y - 1.6f) / 3.4f, 0))
                    : 2.2f + (1.6f - at.Y) * 0.12f;
            return side > edge ? null : (int)MathF.Floor((at.Y + 8) / 0.48f) % 2 == 0 ? Blue : Gold;
        });
        AddPosts(mesh, Palette.CarRed);
        if (torn)
        {
            AddFlash(mesh, Palette.White, Throat);
            AddPieces(mesh, Gold, Blue, Palette.CarRed);
        }
        return mesh.Build("king");
    });

    /// <summary>A hockey goal, kept by a snowman with his mouth wide open.</summary>
    public static Mesh Keeper(bool torn) => ContentStore.Shared($"mesh painted keeper {torn}", () =>
    {
        var mesh = new MeshBuilder(963) { Variation = 0 };
        AddSquares(mesh, torn, static at =>
        {
            var side = Math.Abs(at.X);
            if (side > HalfWidth - 0.3f || at.Y > PaintedTarget.TopEdge - 0.3f)
                return Palette.CarRed;
            // The snowman's mouth, with rings to aim at.
            if (at.Length() < 1.3f)
                return at.Length() switch { < 0.42f => Palette.Yellow, < 0.72f => Blue, < 1 => Palette.Yellow, _ => Blue };
            // The snowman's hat and its brim.
            if (at.Y is > 2.35f and < 2.65f && side < 1.75f || at.Y >= 2.65f && side < 1.1f)
                return at.Y is > 2.65f and < 2.9f ? Palette.Yellow : Palette.Dark;
            if (new Vector2(at.X, (at.Y - 1.55f) * 1.3f).Length() < 0.3f)
                return Palette.ConeOrange;
            var fromEye = new Vector2(side - 0.85f, at.Y - 1.75f).Length();
            if (fromEye < 0.4f)
                return Palette.Dark;
            return new Vector2(at.X / 2.05f, (at.Y - 0.55f) / 2.1f).Length() < 1 ? Palette.White : at.Y < -1.2f ? Palette.CarRed : Blue;
        });
        if (torn)
        {
            AddFlash(mesh, Palette.ConeOrange, Palette.Yellow);
            AddPieces(mesh, Palette.CarRed, Blue, Palette.Yellow);
        }
        return mesh.Build("keeper");
    });

    /// <summary>The painted picture, moved up so that it stands on the ground. Used for the images of levels in the menu.</summary>
    public static Mesh Standing(Mesh art) =>
        ContentStore.Shared(
            "mesh standing " + art.Name,
            () => new MeshBuilder().Move(0, PaintedTarget.BottomEdge, 0).Add(art).Build("standing " + art.Name)
        );

    /// <summary>Adds posts under the picture. They are long, because the picture moves up to where the character will hit it.</summary>
    private static void AddPosts(MeshBuilder mesh, Color color)
    {
        const float length = 9;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(color.WithAlpha(Glow)).Box(new(side * 1.7f, -PaintedTarget.BottomEdge - length / 2, 0), new(0.34f, length, 0.24f));
    }

    /// <summary>Builds the picture row by row. Neighbouring squares of the same colour become one box.</summary>
    private static void AddSquares(MeshBuilder mesh, bool torn, Func<Vector2, Color?> paint)
    {
        for (var y = -PaintedTarget.BottomEdge + SquareSize / 2; y < PaintedTarget.TopEdge; y += SquareSize)
        {
            var from = -HalfWidth;
            var last = (Color?)null;
            // A box is added when the colour changes. Go one square past the end of the row, where there is no colour, to add the row's
            // last box.
            for (var x = -HalfWidth + SquareSize / 2; x < HalfWidth + 1.5f * SquareSize; x += SquareSize)
            {
                var at = new Vector2(x, y);
                var color = x > HalfWidth || torn && at.Length() < Hole(at) ? null : paint(at);
                if (color == last)
                    continue;
                if (last is { } one)
                    mesh.Paint(one.WithAlpha(Glow)).Box(
                        new((from + x - SquareSize / 2) / 2, y, 0),
                        new(x - SquareSize / 2 - from, SquareSize, Thickness)
                    );
                from = x - SquareSize / 2;
                last = color;
            }
        }
    }

    /// <summary>Distance from the middle to the edge of the star-shaped hole, in metres.</summary>
    private static float Hole(Vector2 at) => 1.05f + 0.32f * MathF.Cos(HolePoints * MathF.Atan2(at.Y, at.X));

    /// <summary>Adds torn pieces that lie in front of the picture, on both sides of the winner.</summary>
    private static void AddPieces(MeshBuilder mesh, params ReadOnlySpan<Color> colors)
    {
        var source = new ChanceSource(964);
        for (var i = 0; i < 20; i++)
        {
            var size = source.Range(0.3f, 0.75f);
            // Some of the torn pieces lie near the camera.
            var (x, z) = (i % 4) switch
            {
                0 => (source.Range(-4f, -2.9f), source.Range(0.5f, 5)),
                1 => (source.Range(-0.7f, 1.2f), source.Range(5, 6.6f)),
                _ => (source.Range(-0.6f, 2.4f), source.Range(0.5f, 5.6f)),
            };
            mesh.Paint(colors[i % colors.Length].WithAlpha(Glow))
                .Push()
                .Move(x, PaintedTarget.TornBottomEdge + size * 0.3f, z)
                .Turn(source.Range(-25f, 25f), source.Range(0f, 90f), source.Range(-25f, 25f))
                .Box(default, new(size, size, size * 0.6f), 0.04f)
                .Pop();
        }
    }

    /// <summary>Adds light behind the hole in the picture, so that the winner stands out against any background.</summary>
    private static void AddFlash(MeshBuilder mesh, Color rays, Color core)
    {
        AddStar(1.5f, 0.9f, -0.2f, rays);
        AddStar(1.1f, 0.7f, -0.12f, core);

        void AddStar(float tips, float dents, float z, Color color)
        {
            var outline = new Vector2[2 * HolePoints];
            for (var i = 0; i < outline.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / HolePoints);
                outline[i] = new Vector2(cos, sin) * (i % 2 == 0 ? tips : dents);
            }
            mesh.Paint(color.WithAlpha(Glow)).Push().Move(0, 0, z).Plate(outline, 0.06f).Pop();
        }
    }
}
