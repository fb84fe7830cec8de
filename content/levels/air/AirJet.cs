namespace GameContent;

/// <summary>A column of water that shoots up from the ground, and takes up whoever flies through it.</summary>
internal static class AirJet
{
    private const float Width = 4;
    private const float Height = 46;
    private const int Worth = 100;

    public static void Build(SceneBuilder s, SceneObject parent, Vector3 foot)
    {
        var jet = s.Put("Jet", s.Shared("mesh jet basin", Basin), Paints.Matte, parent, foot);
        var column = s.Put("Column", s.Shared("mesh jet", Column), WaterPaints.Threads(0.8f, 0.07f), jet).WithoutShadow().Get<MeshRenderer>()!;
        var flow = jet.Add<WaterUVAnim>();
        (flow.speed, flow.renderers) = (new Vector2(0, -1.6f), [column]);
        var pass = AirThrow.Put(s, jet, new Vector3(Width + 3, 2 * Height, 3));
        (pass.lift, pass.push, pass.sound) = (8, 0.05f, ClipType.waterSplash);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    /// <summary>Seen from all sides.</summary>
    private static Mesh Column()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        Vector3[] way = [default, new(0, Height / 2, 0.01f), new(0, Height, 0.02f)];
        for (var turn = 0; turn < 180; turn += 60)
            mesh.Push().Turn(0, turn, 0).Ribbon(way, Width).Pop();
        return mesh.Build("jet");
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
