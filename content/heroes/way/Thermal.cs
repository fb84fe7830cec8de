namespace GameContent;

/// <summary>Warm air that rises over a rock. Who falls into it with closed wings is carried up the higher.</summary>
internal sealed class Thermal : Component
{
    private const float Radius = 3.8f;
    private const float Height = 74;
    private const int Worth = 40;

    // Metres a second: what it gives everybody, for each that he falls by, and at most.
    private const float Rise = 3;
    private const float Swoop = 0.6f;
    private const float Most = 6;

    // Metres before the eye. Nearer arrows would fill the picture, and of many columns one sees none.
    private const float Nearest = 17;
    private const float Farthest = 66;

    // Metres to each side, and seconds, of those in later levels.
    private const float Drift = 3;
    private const float DriftTime = 5;

    private SceneObject _arrows = null!;
    private MeshRenderer _air = null!;
    private bool _isUsed;

    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        var at = stop.Transform.Position;
        var thermal = s.Object("Thermal", stop.Transform.Parent!.Object, at with { Y = 0 });
        var air = s.Put("Air", s.Shared("mesh thermal", Column), WaterPaints.Threads(0.9f, 0.05f), thermal).WithoutShadow().Get<MeshRenderer>()!;
        var flow = thermal.Add<WaterUVAnim>();
        (flow.speed, flow.renderers) = (new Vector2(0, -1.1f), [air]);
        var arrows = s.Put("Arrows", s.Shared("mesh thermal arrows", Arrows), Paints.Shining, thermal).WithoutShadow();
        var rise = arrows.Add<Swaying>();
        (rise.way, rise.period) = (new Vector3(0, 1.6f, 0), 0.9f);
        if (LevelSelectController.CurrentLevelIndex > 0)
        {
            var drift = thermal.Add<Swaying>();
            (drift.way, drift.period, drift.phase) = (new Vector3(Drift, 0, 0), DriftTime, Chance.Value);
        }
        thermal.AddZone(new Vector3(2 * Radius, 2 * Height, 3));
        var column = thermal.Add<Thermal>();
        (column._arrows, column._air) = (arrows, air);
        thermal.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    protected override void FrameStep()
    {
        if (Camera.Main is not { } eye)
            return;
        var ahead = Transform.Position.Z - eye.Transform.Position.Z;
        _air.Enabled = ahead < Farthest;
        _arrows.SetActive(ahead is > Nearest and < Farthest);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_isUsed || AirThrow.FlierOf(other) is not { } flier)
            return;
        _isUsed = true;
        var rise = Math.Min(Rise - Math.Min(flier.Velocity.Y, 0) * Swoop, Most) * MathF.Sqrt(HeroWay.Strength);
        flier.Velocity = flier.Velocity with { Y = rise };
        flier.Get<Flap>()?.Rest();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    /// <summary>Seen from all sides.</summary>
    private static Mesh Column()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        Vector3[] way = [default, new(0, Height / 2, 0.01f), new(0, Height, 0.02f)];
        for (var turn = 0; turn < 180; turn += 45)
            mesh.Push().Turn(0, turn, 0).Ribbon(way, 2 * Radius).Pop();
        return mesh.Build("thermal");
    }

    /// <summary>They tell where it leads.</summary>
    private static Mesh Arrows()
    {
        const float pitch = 7;
        var mesh = new MeshBuilder { Variation = 0 };
        for (var y = pitch; y < Height; y += pitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Cyan).Beam(new(0, y + 2, 0), new(side * 2.6f, y, 0), 0.3f, 1.3f);
        return mesh.Build("thermal arrows");
    }
}
