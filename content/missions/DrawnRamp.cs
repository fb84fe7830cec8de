namespace GameContent;

/// <summary>
/// The pieces of a ramp that take the shape of the player's drawing. Each piece is attached to the end of the previous one.
/// </summary>
internal static class DrawnRamp
{
    public const float Length = 5;
    private const float Width = 9;

    /// <summary>
    /// Added to the angle of a drawn line segment to get the slope of its piece of the ramp, in degrees. A segment that points straight to
    /// the right has an angle of 270 and becomes a level piece.
    /// </summary>
    private const float LevelAngle = -270;

    public static DrawedRampController Build(SceneBuilder s, Vector3 at, CourseLook colors)
    {
        var ramp = Piece(s, null, at, 0, colors).Add<DrawedRampController>();
        ramp.partsCount = CarParameterManager.MaxDrawRampChunksWithVideo;
        ramp.angleDiff = LevelAngle;
        ramp.Object.Add<RampRetry>();
        var last = ramp.Object;
        for (var i = 1; i < ramp.partsCount; i++)
            last = Piece(s, last, new Vector3(0, 0, Length), i, colors);
        return ramp;
    }

    /// <summary>The end of each piece of the ramp, in the order in which the pieces were drawn.</summary>
    public static IEnumerable<Vector3> EndsOf(DrawedRampController ramp)
    {
        for (var piece = ramp.Transform; piece is { Object.ActiveSelf: true }; piece = piece.ChildCount > 0 ? piece.Child(0) : null)
            yield return piece.Position + piece.Forward * Length;
    }

    private static SceneObject Piece(SceneBuilder s, SceneObject? before, Vector3 at, int number, CourseLook colors)
    {
        var piece = s.Put("Piece", Look(number % 2, colors), Paints.Matte, before, at);
        AddBox(piece, new Vector3(0, -0.5f, Length / 2), new Vector3(Width, 1, Length));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddBox(piece, new Vector3(side * Width / 2, 0.4f, Length / 2), new Vector3(0.5f, 1.6f, Length));
        return piece;
    }

    private static void AddBox(SceneObject piece, Vector3 center, Vector3 size)
    {
        piece.AddSolid(center, size);
    }

    private static Mesh Look(int kind, CourseLook colors) => ContentStore.Shared($"mesh drawn piece {kind} {colors.Deck}", () =>
    {
        var mesh = new MeshBuilder((ulong)(611 + kind)) { Variation = 0.02f };
        mesh.Paint(kind == 0 ? colors.DeckLight : colors.Deck).Box(new(0, -0.25f, Length / 2), new(Width, 0.5f, Length));
        mesh.Paint(colors.Arrow);
        const float reach = Width * 0.3f;
        mesh.Quad(new(0, 0.03f, 2.4f), new(0, 0.03f, 3.6f), new(reach, 0.03f, 2.2f), new(reach, 0.03f, 1.2f));
        mesh.Quad(new(-reach, 0.03f, 1.2f), new(-reach, 0.03f, 2.2f), new(0, 0.03f, 3.6f), new(0, 0.03f, 2.4f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var half = 0; half < 2; half++)
                mesh.Paint(half == 0 ? colors.Rail : colors.RailLight)
                    .Box(new(side * Width / 2, 0.15f, Length * (0.25f + 0.5f * half)), new(0.55f, 1.2f, Length / 2));
            mesh.Paint(colors.Brace).Beam(new(side * 3.4f, -0.9f, 0), new(side * 3.4f, -0.9f, Length), 0.3f);
        }
        mesh.Paint(colors.Post).Box(new(0, -0.8f, Length / 2), new(Width * 0.9f, 0.5f, 0.4f));
        return mesh.Build("drawn piece");
    });
}
