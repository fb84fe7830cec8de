namespace GameContent;

/// <summary>
/// Small things on level ground, by which a flight and a landing show how fast they are. A few kinds of pieces repeat
/// along the course. Nothing of it is solid.
/// </summary>
/// <param name="draw">One piece, from 0 to <see cref="Length"/> along z.</param>
internal sealed class GroundCover(string name, Action<GroundPen> draw)
{
    public const float Length = 50;

    private const int Kinds = (int)(CloudShade.Round / Length);

    /// <summary>From its middle. Nearer than that there are one or two.</summary>
    private const float FineWithin = 66;

    /// <summary>On the sea in place of land.</summary>
    public bool Swims { get; init; }

    /// <summary>After rain.</summary>
    public bool IsWet { get; init; }

    /// <summary>Painted as it looks by night, in the light of lamps.</summary>
    public bool IsLampLit { get; init; }

    /// <summary>To each side, nothing of the land below is seen.</summary>
    public float ClosedHalf { get; init; }

    /// <summary>What only an eye near the ground sees, on a strip across the way.</summary>
    public Action<GroundPen>? Close { get; init; }

    /// <summary>Where the eye always is near the ground.</summary>
    /// <param name="isDark">See <see cref="Lay"/>.</param>
    public void LayClose(SceneBuilder s, SceneObject parent, float from, float to, bool isDark = false)
    {
        var strips = Strips();
        var paint = ClosePaint(isDark);
        var number = 0;
        for (var z = from; z < to; z += Underfoot.Length)
            s.Put("Strip", strips[number++ % strips.Length], paint, parent, new Vector3(0, 0, z)).WithoutShadow();
    }

    /// <summary>Of what an eye near the ground sees.</summary>
    /// <param name="isDark">See <see cref="Lay"/>.</param>
    public Material ClosePaint(bool isDark) => Paints.Cover(isWet: false, IsMoonlit(isDark));

    private bool IsMoonlit(bool isDark) => Daylight.IsNight && !isDark && !IsLampLit;

    /// <summary>The colour of what lies lowest, where an eye near the ground sees that.</summary>
    public Color? Ground => ClosedHalf > 0 ? Floor : Strips() is [var strip, ..] ? strip.Colors[0] : null;

    /// <summary>It is drawn last.</summary>
    private Color Floor
    {
        get
        {
            var piece = Piece(0);
            return piece.Colors[piece.Triangles[^1]];
        }
    }

    /// <param name="isDark">Painted as it looks by night.</param>
    public void Lay(SceneBuilder s, SceneObject parent, float from, float to, float height = 0, bool isDark = false)
    {
        var paint = Swims ? Paints.Afloat : Paints.Cover(IsWet, IsMoonlit(isDark), isClosed: ClosedHalf > 0);
        var number = 0;
        for (var z = from; z < to; z += Length)
            s.Put("Cover", Piece(number++ % Kinds), paint, parent, new Vector3(0, height, z)).WithoutShadow();
    }

    /// <summary>Some kinds, which take turns. Empty where it looks the same from near by.</summary>
    public Mesh[] Strips() => Close is not { } drawn ? [] : ContentStore.Shared($"mesh {name} strips", () =>
    {
        var strips = new Mesh[Kinds];
        for (var i = 0; i < Kinds; i++)
        {
            var mesh = new MeshBuilder((ulong)(821 + i)) { Variation = 0.05f, Unseen = -Vector3.UnitY };
            drawn(new GroundPen(mesh, (ulong)(831 + i)) { Length = Underfoot.Length });
            strips[i] = mesh.Build($"{name} strip {i}");
        }
        return strips;
    });

    private Mesh Piece(int kind) => ContentStore.Shared($"mesh {name} cover {kind}", () =>
    {
        var seed = (ulong)(811 + kind);
        var piece = new MeshBuilder(seed) { Variation = 0.03f, Unseen = -Vector3.UnitY }
            .Build($"{name} cover {kind}", mesh => draw(new GroundPen(mesh, seed)));
        piece.FarFrom = FineWithin;
        piece.IsFarWhenPlain = true;
        if (!Swims)
            CloudShade.Cast(piece, kind * Length);
        PutTopFirst(piece);
        if (piece.Far is { } far)
            PutTopFirst(far);
        return piece;
    });

    /// <summary>What covers other things is drawn before them: their hidden parts cost nothing then.</summary>
    private static void PutTopFirst(Mesh mesh)
    {
        var corners = mesh.Triangles;
        Array.Reverse(corners);
        // Each triangle still looks the same way.
        for (var i = 0; i < corners.Length; i += 3)
            (corners[i], corners[i + 2]) = (corners[i + 2], corners[i]);
        mesh.Triangles = corners;
    }
}
