namespace GameContent;

/// <summary>A neon heart in a ring of panels, as large as a house front. It breaks into four pieces.</summary>
internal static class NeonHeart
{
    private const int Panels = 16;
    private const int InnerPanels = 10;

    private static readonly Color Glass = Color.Hex("232A5C");
    private static readonly Color White = Palette.White.WithAlpha(0);

    /// <summary>Outline of the lower piece of the heart's right half.</summary>
    private static readonly Vector2[] Lower = [new(0, -1), new(0.62f, -0.38f), new(0.92f, 0), new(0, 0)];

    /// <summary>Outline of the upper piece of the heart's right half.</summary>
    private static readonly Vector2[] Upper = [new(0, 0), new(0.92f, 0), new(1, 0.5f), new(0.78f, 0.82f), new(0.4f, 0.84f), new(0, 0.5f)];

    public static Landmark InRing => new(AddPieces)
    {
        GrowsAfar = false,
        Shout = "zap",
        Sound = ClipType.glassBreak2,
        Inside = static place => PartyLooks.Firework(place, NeonThings.Pink.WithAlpha(1)),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        for (var i = 0; i < Panels; i++)
            Around(i, Panels, 6.3f, Panel(i % 2 == 0 ? NeonThings.Cyan : NeonThings.Yellow, i % 2, Panels, 5.2f, 7.4f));
        for (var i = 0; i < InnerPanels; i++)
            Around(i, InnerPanels, 4, Panel(Glass, 2, InnerPanels, 2.9f, 5));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var part in (ReadOnlySpan<Vector2[]>)[Lower, Upper])
                Landmark.Put(s, pieces, Part(part, side), new Vector3(0, 0, -0.7f), default, Paints.Shining);

        void Around(int i, int of, float radius, Mesh mesh)
        {
            var turn = i * 360f / of;
            Landmark.Put(
                s,
                pieces,
                mesh,
                Vector3.Transform(new Vector3(0, radius, 0), Maths.FromEuler(0, 0, turn)),
                new Vector3(0, 0, turn),
                Paints.Shining
            );
        }
    }

    /// <summary>A piece of the ring: a light in a dark frame.</summary>
    private static Mesh Panel(Color light, int kind, int of, float from, float to) => ContentStore.Shared($"mesh neon panel {kind}", () =>
    {
        var wide = MathF.Tan(MathF.PI / of);
        var high = (to - from) / 2;
        Vector2[] outline = [new(-from * wide, -high), new(from * wide, -high), new(to * wide, high), new(-to * wide, high)];
        var mesh = new MeshBuilder { Variation = 0 }.Paint(Glass).Push().Scale(0.98f, 0.98f, 1).Plate(outline, 0.7f).Pop();
        mesh.Paint(light).Push().Move(0, 0, -0.3f).Scale(0.84f, 0.8f, 1).Plate(outline, 0.3f);
        return mesh.Pop().Build($"neon panel {kind}");
    });

    private static Mesh Part(Vector2[] part, int side) => ContentStore.Shared($"mesh neon heart {part.Length} {side}", () =>
    {
        // The corners must be in counter-clockwise order in the heart's mirrored left half, too.
        var outline = Array.ConvertAll(part, at => at with { X = at.X * side });
        if (side < 0)
            Array.Reverse(outline);
        var mesh = new MeshBuilder { Variation = 0 }.Paint(White).Push().Scale(3.7f, 3.7f, 1).Plate(outline, 0.5f).Pop();
        // The pink plate is thicker than its white border and stands out on both sides. Players see the back, too, when the pieces of the
        // broken heart fly over the winner.
        mesh.Paint(NeonThings.Pink).Push().Scale(3.1f, 3.1f, 1).Plate(outline, 1);
        return mesh.Pop().Build("neon heart");
    });
}
