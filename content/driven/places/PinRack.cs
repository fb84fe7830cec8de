namespace GameContent;

/// <summary>
/// Snowmen that stand as pins do. Each that falls takes those behind it along: who meets the foremost has them all. The more
/// of them fall, the faster one goes on.
/// </summary>
internal sealed class PinRack : Component
{
    private const float Size = 1.9f;
    private const float Mass = 10;
    private const int Worth = 12;

    public const int Rows = 3;

    // Metres, from one to the next and from row to row.
    private const float Pitch = 2.1f;
    public const float RowPitch = 2.4f;

    /// <summary>Metres a second, for all of them.</summary>
    private const float Gain = 4.5f;

    /// <summary>Metres a second upward in the air, for all of them.</summary>
    private const float Lift = 2;

    /// <summary>Seconds from the first that is touched to the last.</summary>
    private const float Falling = 0.2f;

    // Metres to each side of their place, and seconds there and back, for those who ski.
    private const float SkiReach = 2.6f;
    private const float SkiPeriod = 2.6f;

    /// <summary>Metres below who flies into them.</summary>
    private const float Below = 1.7f;

    public List<KinematicRigid> pins = [];
    public AirThrow pass = null!;

    private int _fallen;
    private float _time;

    /// <param name="at">Of the foremost.</param>
    /// <param name="slope">Degrees downward.</param>
    public static PinRack Put(SceneBuilder s, SceneObject hill, Vector3 at, float slope) =>
        Build(s, s.Object("Rack", hill, at, new Vector3(slope, 0, 0)));

    /// <summary>On skis, to and fro beside the middle: one has to look where they will be.</summary>
    /// <param name="number">Every other group comes the other way.</param>
    public void Ski(SceneBuilder s, int number)
    {
        s.Put("Skis", WinterThings.Skis, Paints.Gloss, Object);
        var run = Object.Add<Swaying>();
        run.reach = new Vector3(SkiReach, 0, 0);
        run.period = SkiPeriod;
        run.phase = number * 0.5f;
        foreach (var pin in pins)
            pin.TriggerEnteredEvent.Bind(run, static r => r.Enabled = false);
    }

    /// <summary>On a floe that balloons carry.</summary>
    public static PinRack Hang(SceneBuilder s, SceneObject stop)
    {
        var rack = Build(s, s.Object("Rack", stop, new Vector3(0, -Below, 0)));
        rack.pass.lift = Lift;
        var floe = s.Put("Floe", WinterThings.Floe, Paints.Matte, rack.Object, new Vector3(0, 0, RowPitch));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            s.Put("Balloons", AirThings.Balloons, Paints.Gloss, floe, new Vector3(side * 4.2f, 0, 2));
        // Nobody looks through it at what he drives.
        var view = floe.Add<ClearView>();
        view.near = 12;
        view.untilPassed = true;
        var rising = floe.Add<Rising>();
        rising.Enabled = false;
        foreach (var pin in rack.pins)
            pin.TriggerEnteredEvent.Bind(rising, static r => r.Enabled = true);
        return rack;
    }

    private static PinRack Build(SceneBuilder s, SceneObject group)
    {
        group.Add<ClearView>();
        var effects = new SmashEffects(s, group);
        var rack = group.Add<PinRack>();
        for (var row = 0; row < Rows; row++)
            for (var i = 0; i <= row; i++)
            {
                var place = new Vector3((i - row / 2f) * Pitch, Size * 0.5f, row * RowPitch);
                var pin = s.Put("Snowman", WinterThings.Snowman, Paints.Matte, group, place, new Vector3(0, place.X * 9, 0), Size);
                pin.Add<BoxCollider>().Size = new Vector3(1.3f, 1.4f, 1);
                pin.AddBody(Mass);
                var prop = pin.Add<KinematicRigid>();
                prop.ignoreCollisionsWithCar = true;
                prop.addCarVelocityMultiplier = 0.9f + row * 0.12f;
                prop.pointsToAdd = new PointsRange(Worth, Worth);
                prop.playSoundClips = [ClipType.bush1];
                prop.TriggerEnteredEvent.Bind(rack, static r => r._fallen++);
                effects.AddTo(prop, WinterThings.Props.Pieces);
                // The two before it, of which those at the edges have only one behind them.
                if (i < row)
                    rack.pins[^row].relatedKinematics.Add(prop);
                if (i > 0)
                    rack.pins[^(row + 1)].relatedKinematics.Add(prop);
                rack.pins.Add(prop);
            }
        rack.pass = group.Add<AirThrow>();
        rack.pass.lift = 0;
        rack.pass.push = 0;
        rack.pass.least = Gain;
        rack.pass.AddRush(s, Palette.Snow, Pitch);
        return rack;
    }

    protected override void FrameStep()
    {
        if (_fallen == 0)
            return;
        _time += Time.Delta;
        if (_time < Falling)
            return;
        Enabled = false;
        if (NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false } vehicle)
            return;
        pass.strength = MathF.Sqrt(_fallen / (float)pins.Count);
        pass.Throw(vehicle.Rigid);
        Search.First<PinScore>()?.Add(_fallen, isStrike: _fallen == pins.Count);
    }
}
