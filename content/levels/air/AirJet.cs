namespace GameContent;

/// <summary>A column of water that shoots up from the ground, and takes up whoever flies through it.</summary>
internal static class AirJet
{
    private const float Width = 4;
    private const float Height = 46;
    private const int Worth = 100;

    /// <summary>Of the column, by the height above who flies through it. It comes out of the ground.</summary>
    private static readonly Vector2[] Trunk = [new(0.95f, -36), new(1.05f, 0), new(1.2f, 7), new(1.9f, 10.2f), new(2.9f, 11.4f)];

    /// <summary>There the water falls.</summary>
    private static readonly Vector2[] Plume = [new(2.4f, 11), new(3.6f, 11.2f), new(4.5f, 9.6f), new(5.1f, 6.4f), new(5.4f, 2)];

    /// <param name="at">Where vehicles fly through.</param>
    public static SceneObject Build(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var jet = s.Put("Jet", s.Shared("mesh jet basin", Basin), Paints.Matte, parent, at with { Y = 0 });
        var flow = jet.Add<WaterUVAnim>();
        flow.speed = new Vector2(0, -1.6f);
        flow.renderers = [Show("Column", Trunk, WaterPaints.Stream(0.9f, 0.07f))];
        flow.renderers2 = [Show("Plume", Plume, WaterPaints.Threads(1, 0.1f))];
        var pass = AirThrow.Put(s, jet, new Vector3(Width + 3, 2 * Height, 3));
        (pass.lift, pass.push, pass.sound) = (8, 0.05f, ClipType.waterSplash);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
        return jet;

        // Its own middle is up there: that is where it must not stand before the eye.
        MeshRenderer Show(string name, Vector2[] profile, Material paint) =>
            s.Put(name, s.Shared("mesh jet " + name, () => Tube(profile)), paint, jet, new Vector3(0, at.Y, 0)).WithoutShadow().Get<MeshRenderer>()!;
    }

    /// <summary>Water runs along it: the second coordinate is the way it has come.</summary>
    private static Mesh Tube(Vector2[] profile)
    {
        const int sides = 10;
        var mesh = new MeshBuilder { Variation = 0, Lit = Vector3.UnitY };
        var gone = 0f;
        for (var i = 0; i + 1 < profile.Length; i++)
        {
            var next = gone + Vector2.Distance(profile[i], profile[i + 1]);
            for (var side = 0; side < sides; side++)
            {
                var (a, b, c, d) = (At(i, side), At(i + 1, side), At(i + 1, side + 1), At(i, side + 1));
                mesh.TextureMap = at => new Vector2((at == a || at == b ? side : side + 1f) / sides, at == a || at == d ? gone : next);
                mesh.Quad(a, b, c, d);
            }
            gone = next;
        }
        return mesh.Build("jet");

        Vector3 At(int ring, int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new Vector3(cos * profile[ring].X, profile[ring].Y, sin * profile[ring].X);
        }
    }

    private static Mesh Basin()
    {
        var mesh = new MeshBuilder(193) { Variation = 0.03f };
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Cyan).Blob(new(cos * 3, 0.3f, sin * 3), 0.75f, 0, 1);
        }
        return mesh.Build("jet basin");
    }
}
