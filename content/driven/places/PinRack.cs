namespace GameContent;

/// <summary>
/// A rack of snowmen that stand like bowling pins. Each snowman that falls knocks over the snowmen behind it. The more of them fall, the
/// faster the vehicle gets.
/// </summary>
internal sealed class PinRack : Component
{
    private const float PinSize = 1.9f;
    private const float PinMass = 10;
    private const int CoinsPerPin = 12;

    public const int Rows = 3;

    /// <summary>Distance between two snowmen in a row, in metres.</summary>
    private const float PinSpacing = 2.1f;

    /// <summary>Distance between two rows of snowmen, in metres.</summary>
    public const float RowSpacing = 2.4f;

    /// <summary>Speed that a strike adds, in metres per second.</summary>
    private const float StrikeGain = 4.5f;

    /// <summary>Upward speed that a strike in the air adds, in metres per second.</summary>
    private const float StrikeLift = 2;

    /// <summary>Time from the first hit until the fallen snowmen are counted, in seconds.</summary>
    private const float FallTime = 0.2f;

    /// <summary>How far skiing snowmen move to each side, in metres.</summary>
    private const float SkiReach = 2.6f;

    /// <summary>Time in which skiing snowmen move to and fro once, in seconds.</summary>
    private const float SkiPeriod = 2.6f;

    /// <summary>How far the rack hangs below the vehicle's flight path, in metres.</summary>
    private const float Depth = 1.7f;

    public List<KinematicRigid> pins = [];
    public AirThrow pass = null!;

    private int _fallen;
    private float _time;

    /// <param name="at">Position of the foremost snowman.</param>
    /// <param name="slope">Slope of the ground, in degrees downward.</param>
    public static PinRack Put(SceneBuilder s, SceneObject hill, Vector3 at, float slope) =>
        Build(s, s.Object("Rack", hill, at, new Vector3(slope, 0, 0)));

    /// <summary>Lets the snowmen ski from side to side, so that players have to aim at the place where the snowmen will be.</summary>
    /// <param name="number">Number of the rack. Racks with an odd number ski to the left while the others ski to the right.</param>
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

    /// <summary>Puts a rack on an ice floe that hangs from balloons.</summary>
    public static PinRack Hang(SceneBuilder s, SceneObject stop)
    {
        var rack = Build(s, s.Object("Rack", stop, new Vector3(0, -Depth, 0)));
        rack.pass.lift = StrikeLift;
        var floe = s.Put("Floe", WinterThings.Floe, Paints.Matte, rack.Object, new Vector3(0, 0, RowSpacing));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            s.Put("Balloons", AirThings.Balloons, Paints.Gloss, floe, new Vector3(side * 4.2f, 0, 2));
        // Hide the floe when it is close, so that it doesn't cover the vehicle.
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
                var place = new Vector3((i - row / 2f) * PinSpacing, PinSize * 0.5f, row * RowSpacing);
                var pin = s.Put("Snowman", WinterThings.Snowman, Paints.Matte, group, place, new Vector3(0, place.X * 9, 0), PinSize);
                pin.Add<BoxCollider>().Size = new Vector3(1.3f, 1.4f, 1);
                pin.AddBody(PinMass);
                var prop = pin.Add<KinematicRigid>();
                prop.ignoreCollisionsWithCar = true;
                prop.addCarVelocityMultiplier = 0.9f + row * 0.12f;
                prop.pointsToAdd = new PointsRange(CoinsPerPin, CoinsPerPin);
                prop.playSoundClips = [ClipType.bush1];
                prop.TriggerEnteredEvent.Bind(rack, static r => r._fallen++);
                effects.AddTo(prop, WinterThings.Props.Pieces);
                // A falling snowman also knocks over the snowmen in its `relatedKinematics`, which stand directly behind it. So add this
                // snowman to the lists of the one or two in front of it.
                if (i < row)
                    rack.pins[^row].relatedKinematics.Add(prop);
                if (i > 0)
                    rack.pins[^(row + 1)].relatedKinematics.Add(prop);
                rack.pins.Add(prop);
            }
        rack.pass = group.Add<AirThrow>();
        rack.pass.lift = 0;
        rack.pass.push = 0;
        rack.pass.min = StrikeGain;
        rack.pass.AddRush(s, Palette.Snow, PinSpacing);
        return rack;
    }

    protected override void FrameStep()
    {
        if (_fallen == 0)
            return;
        _time += Time.Delta;
        if (_time < FallTime)
            return;
        Enabled = false;
        if (NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false } vehicle)
            return;
        pass.strength = MathF.Sqrt(_fallen / (float)pins.Count);
        pass.Throw(vehicle.Rigid);
        Search.First<PinScore>()?.Add(_fallen, isStrike: _fallen == pins.Count);
    }
}
