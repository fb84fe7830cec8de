namespace GameContent;

/// <summary>
/// Flowers, patterns and other decoration on level ground, by which players see how fast they fly. A few different pieces of decorated
/// ground repeat along the course. Vehicles don't collide with the decoration.
/// </summary>
/// <param name="draw">Draws one piece, from 0 to <see cref="Length"/> along z.</param>
internal sealed class GroundCover(string name, Action<GroundPen> draw)
{
    public const float Length = 50;

    private const int Kinds = (int)(CloudShade.RepeatLength / Length);

    /// <summary>
    /// A piece of ground is drawn with its details when the camera is closer to its middle than this, in metres. At any time one or two
    /// pieces are that close.
    /// </summary>
    private const float DetailDistance = 66;

    /// <summary>Whether the cover floats on the sea instead of lying on land.</summary>
    public bool Swims { get; init; }

    /// <summary>Whether the ground is wet from rain.</summary>
    public bool IsWet { get; init; }

    /// <summary>Whether the colours already look as if lamps lit the ground at night.</summary>
    public bool IsLampLit { get; init; }

    /// <summary>Up to this distance from the middle, in metres, the cover hides all of the ground below.</summary>
    public float ClosedHalf { get; init; }

    /// <summary>Draws the details that only a camera near the ground sees, on one strip across the course.</summary>
    public Action<GroundPen>? Close { get; init; }

    /// <summary>
    /// Covers a whole course with the details that only a camera near the ground sees. For scenes in which the camera always stays that
    /// low.
    /// </summary>
    /// <param name="isDark">Whether the colours are already night colours.</param>
    public void LayClose(SceneBuilder s, SceneObject parent, float from, float to, bool isDark = false)
    {
        var strips = Strips();
        var paint = ClosePaint(isDark);
        var number = 0;
        for (var z = from; z < to; z += CloseGround.Length)
            s.Put("Strip", strips[number++ % strips.Length], paint, parent, new Vector3(0, 0, z)).WithoutShadow();
    }

    /// <summary>Material of the details that only a camera near the ground sees.</summary>
    /// <param name="isDark">Whether the colours are already night colours.</param>
    public Material ClosePaint(bool isDark) => Paints.Cover(isWet: false, IsMoonlit(isDark));

    private bool IsMoonlit(bool isDark) => Daylight.IsNight && !isDark && !IsLampLit;

    /// <summary>Colour for things that must match this ground. Null if they should match the land below.</summary>
    public Color? Ground => ClosedHalf > 0 ? LowestColor : Strips() is [var strip, ..] ? strip.Colors[0] : null;

    /// <summary>Colour of the lowest layer, which is drawn last.</summary>
    private Color LowestColor
    {
        get
        {
            var piece = Piece(0);
            return piece.Colors[piece.Triangles[^1]];
        }
    }

    /// <param name="isDark">Whether the colours are already night colours.</param>
    public void Lay(SceneBuilder s, SceneObject parent, float from, float to, float height = 0, bool isDark = false)
    {
        var paint = Swims ? Paints.Floating : Paints.Cover(IsWet, IsMoonlit(isDark), isClosed: ClosedHalf > 0);
        var number = 0;
        for (var z = from; z < to; z += Length)
            s.Put("Cover", Piece(number++ % Kinds), paint, parent, new Vector3(0, height, z)).WithoutShadow();
    }

    /// <summary>
    /// Meshes of grass, pebbles and other small things that only a camera near the ground sees. Each mesh fills one strip across the
    /// course. Empty if this ground has no such things.
    /// </summary>
    public Mesh[] Strips() => Close is not { } drawn ? [] : ContentStore.Shared($"mesh {name} strips", () =>
    {
        var strips = new Mesh[Kinds];
        for (var i = 0; i < Kinds; i++)
        {
            var mesh = new MeshBuilder((ulong)(821 + i)) { Variation = 0.05f, Unseen = -Vector3.UnitY };
            drawn(new GroundPen(mesh, (ulong)(831 + i)) { Length = CloseGround.Length });
            strips[i] = mesh.Build($"{name} strip {i}");
        }
        return strips;
    });

    private Mesh Piece(int kind) => ContentStore.Shared($"mesh {name} cover {kind}", () =>
    {
        var seed = (ulong)(811 + kind);
        var piece = new MeshBuilder(seed) { Variation = 0.03f, Unseen = -Vector3.UnitY }
            .Build($"{name} cover {kind}", mesh => draw(new GroundPen(mesh, seed)));
        piece.FarFrom = DetailDistance;
        piece.IsFarWhenPlain = true;
        if (!Swims)
            CloudShade.Cast(piece, kind * Length);
        PutTopFirst(piece);
        if (piece.Far is { } far)
            PutTopFirst(far);
        return piece;
    });

    /// <summary>
    /// Moves the upper layers to the start of the mesh, so that they are drawn first and hidden parts cost nothing.
    /// </summary>
    private static void PutTopFirst(Mesh mesh)
    {
        var corners = mesh.Triangles;
        Array.Reverse(corners);
        // `Reverse` has also reversed the corners within each triangle, so that the triangles face down. Swap two corners of each triangle
        // to make it face up again.
        for (var i = 0; i < corners.Length; i += 3)
            (corners[i], corners[i + 2]) = (corners[i + 2], corners[i]);
        mesh.Triangles = corners;
    }
}
