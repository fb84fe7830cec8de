namespace GameContent;

/// <summary>A column of warm air that throws a hero upward. Arrows mark it.</summary>
internal sealed class Thermal : Component
{
    private const float Radius = 3.8f;
    private const float Height = 74;
    private const int Coins = 40;

    /// <summary>Distance from which a column of warm air is visible, in metres.</summary>
    private const float VisibleFrom = 70;

    /// <summary>
    /// Height of the arrows above the hero's course, in metres. Any lower, his wide wings would cover them.
    /// </summary>
    private const float ArrowHeight = 1.8f;

    /// <summary>How far the columns of warm air move to each side in later levels, in metres.</summary>
    private const float DriftDistance = 2;

    /// <summary>Time in which the columns of warm air move to and fro once, in seconds.</summary>
    private const float DriftTime = 5;

    private List<Thermal> _all = [];
    private SceneObject _arrows = null!;
    private MeshRenderer _air = null!;
    private AirThrow _lift = null!;
    private Transform _stop = null!;

    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        var place = s.Object("Thermal", stop.Transform.Parent!.Object, stop.Transform.Position with { Y = 0 });
        var air = s.Put("Air", s.Shared("mesh thermal", Column), WaterPaints.Threads(0.2f, 0.05f), place).WithoutShadow();
        var flow = place.Add<WaterUVAnim>();
        flow.speed = new Vector2(0, -1.1f);
        flow.renderers = [air.Get<MeshRenderer>()!];
        if (LevelSelectController.CurrentLevelIndex > 0)
        {
            var drift = place.Add<Swaying>();
            drift.reach = new Vector3(DriftDistance, 0, 0);
            drift.period = DriftTime;
            drift.phase = Chance.Value;
        }
        var thermal = place.Add<Thermal>();
        thermal._stop = stop.Transform;
        thermal._air = air.Get<MeshRenderer>()!;
        thermal._arrows = s.Put("Arrows", s.Shared("mesh thermal arrows", Arrows), Paints.Shining, place).WithoutShadow();
        // Hides arrows that are close to the camera: otherwise they would fill the frame.
        thermal._arrows.Add<ClearView>().near = 15;
        var lift = thermal._lift = AirThrow.Put(s, place, new Vector3(2 * Radius, 2 * Height, 3));
        lift.lift = 6;
        lift.push = 0;
        lift.min = 9;
        lift.rim = thermal._arrows;
        lift.AddRush(s, Palette.Cyan, Radius);
        lift.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Coins, Coins);
    }

    protected override void OnFirstFrame() => _all = Above<FlightStops>()!.AllBelow<Thermal>();

    private bool IsAhead =>
        RagdollController.Ins is { IsSteered: true } hero
        && !_lift.HasThrown
        && Transform.Position.Z - hero.position.Z is > 0 and < VisibleFrom;

    /// <summary>
    /// Whether this is the next column of warm air that the hero will reach. Only the next one is shown, because several in a row would
    /// hide each other.
    /// </summary>
    private bool IsNext() =>
        IsAhead && !_all.Exists(other => other.IsAhead && other.Transform.Position.Z < Transform.Position.Z);

    protected override void FrameStep()
    {
        var isNext = IsNext();
        _air.Enabled = isNext;
        _arrows.SetActive(isNext);
        _arrows.Transform.Position = Transform.Position with { Y = _stop.Position.Y + ArrowHeight };
        _lift.Transform.Position = _arrows.Transform.Position;
    }

    /// <summary>The column of warm air, made of crossed ribbons that are visible from all sides.</summary>
    private static Mesh Column()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        Vector3[] line = [default, new(0, Height / 2, 0.01f), new(0, Height, 0.02f)];
        for (var turn = 0; turn < 180; turn += 45)
            mesh.Push().Turn(0, turn, 0).Ribbon(line, 2 * Radius).Pop();
        return mesh.Build("thermal");
    }

    private static Mesh Arrows()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = -1; i <= 1; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(i == 0 ? Palette.White : Palette.Green)
                    .Beam(new(0, 3.2f * i + 1.4f, 0), new(side * 3, 3.2f * i - 0.9f, 0), 0.4f, 1.5f);
        return mesh.Build("thermal arrows");
    }
}
