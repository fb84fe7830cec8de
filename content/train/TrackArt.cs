/*
 * Builds the meshes for a closed TrackLine, cut into pieces of at most 40 metres. Pieces divides
 * each piece into steps of about two metres, and AddStep gives a step its rails, its sleepers and
 * either a gravel bed or a bridge, depending on the ground below. Band and AddBridge get their
 * corners from TrackLine.Beside, so heights are absolute Y values. The MeshBuilder carries the
 * current colour, so Paint has to come before the shapes it colours.
 */
namespace GameContent;

/// <summary>The meshes of a track: rails, sleepers and gravel, and a bridge where the ground is low.</summary>
internal static class TrackArt
{
    public const float Gauge = 1.5f;

    private const float PieceLength = 40;
    private const float StepLength = 2;

    /// <summary>The track gets a bridge where the ground is lower than this, in metres.</summary>
    private const float BridgeHeight = -0.5f;

    private static readonly Color Gravel = Color.Hex("B7A58E");
    private static readonly Color Rail = Color.Hex("8F97AB");
    private static readonly Color Sleeper = Color.Hex("7A4A30");

    public static Mesh[] Pieces(TrackLine line, Func<float, float, float> ground)
    {
        // Rounding up keeps each piece within PieceLength, and the pieces share the track evenly:
        // 410 metres give 11 pieces of about 37.3 metres, each with 19 steps of about 1.96 metres.
        var count = (int)MathF.Ceiling(line.Length / PieceLength);
        var pieces = new Mesh[count];
        for (var i = 0; i < count; i++)
        {
            var from = i * line.Length / count;
            var to = (i + 1) * line.Length / count;
            var steps = (int)MathF.Round((to - from) / StepLength);
            pieces[i] = new MeshBuilder((ulong)(501 + i)) { Variation = 0.05f, Unseen = -Vector3.UnitY }.Build($"track {i}", mesh =>
            {
                for (var j = 0; j < steps; j++)
                    AddStep(mesh, line, ground, from + (to - from) * j / steps, from + (to - from) * (j + 1) / steps);
            });
        }
        return pieces;
    }

    private static void AddStep(MeshBuilder mesh, TrackLine line, Func<float, float, float> ground, float from, float to)
    {
        var middle = line.At((from + to) / 2);
        var depth = ground(middle.X, middle.Z);
        // One sample at the middle decides for the whole step. The gravel's foot is at -0.5, the
        // same as BridgeHeight, so the bed reaches the sampled ground whenever there is no bridge;
        // change both together.
        if (depth < BridgeHeight)
            AddBridge(mesh, line, from, to, depth);
        else
            Band(mesh.Paint(Gravel), line, from, to, 0, 1.55f, 2.5f, TrackLine.RailTop - 0.26f, -0.5f);
        mesh.Paint(Rail);
        Band(mesh, line, from, to, -Gauge / 2, 0.09f, 0.11f, TrackLine.RailTop, TrackLine.RailTop - 0.2f);
        Band(mesh, line, from, to, Gauge / 2, 0.09f, 0.11f, TrackLine.RailTop, TrackLine.RailTop - 0.2f);
        mesh.Paint(Sleeper);
        for (var i = 0; i < 2; i++)
        {
            // At a quarter and three quarters of the step, so that the spacing stays even from one
            // step to the next.
            var at = from + (to - from) * (i + 0.5f) / 2;
            mesh.Push().Move(line.At(at) with { Y = TrackLine.RailTop - 0.24f }).Turn(0, line.TurnAt(at), 0);
            if (mesh.Coarse)
                mesh.Quad(new(-1.25f, 0.08f, -0.21f), new(-1.25f, 0.08f, 0.21f), new(1.25f, 0.08f, 0.21f), new(1.25f, 0.08f, -0.21f)).Pop();
            else
                mesh.Box(Vector3.Zero, new Vector3(2.5f, 0.16f, 0.42f)).Pop();
        }
    }

    /// <summary>Adds a strip with sloping sides along the track, such as a rail or the gravel.</summary>
    private static void Band(
        MeshBuilder mesh,
        TrackLine line,
        float from,
        float to,
        float right,
        float topHalf,
        float footHalf,
        float top,
        float foot
    )
    {
        // Corners a to d are the top, e to h the foot. The ends stay open because the next step
        // starts at the same cross-section.
        var a = line.Beside(from, right - topHalf, top);
        var b = line.Beside(to, right - topHalf, top);
        var c = line.Beside(to, right + topHalf, top);
        var d = line.Beside(from, right + topHalf, top);
        var e = line.Beside(from, right - footHalf, foot);
        var f = line.Beside(to, right - footHalf, foot);
        var g = line.Beside(to, right + footHalf, foot);
        var h = line.Beside(from, right + footHalf, foot);
        mesh.Quad(a, b, c, d);
        // Leave out the sides of the rails in the coarse mesh, because they are too thin to be seen from afar.
        if (!mesh.Coarse || footHalf > 1)
            mesh.Quad(e, f, b, a).Quad(d, c, g, h);
    }

    private static void AddBridge(MeshBuilder mesh, TrackLine line, float from, float to, float depth)
    {
        // The underside of the sleepers: their middle is 0.24 below RailTop and they are 0.16
        // high.
        const float deck = TrackLine.RailTop - 0.32f;
        Band(mesh.Paint(Palette.WoodLight), line, from, to, 0, 2, 2, deck, deck - 0.5f);
        mesh.Paint(Palette.RailRed);
        foreach (var side in (ReadOnlySpan<float>)[-2, 2])
        {
            var a = line.Beside(from, side, deck);
            var b = line.Beside(to, side, deck);
            var up = new Vector3(0, 1.15f, 0);
            // Handrail, post and diagonal. The post at the far end comes from the next step.
            mesh.Beam(a + up, b + up, 0.16f).Beam(a, a + up, 0.16f).Beam(a, b + up, 0.1f);
        }
        mesh.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<float>)[-1.3f, 1.3f])
        {
            // The pillars spread outwards and end half a metre below the sampled ground. Their
            // tops reach 0.1 into the deck, which is 0.5 thick.
            var foot = line.Beside(from, side * 1.25f, depth - 0.5f);
            mesh.Beam(foot, line.Beside(from, side, deck - 0.4f), 0.36f);
        }
    }
}
