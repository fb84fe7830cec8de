namespace GameContent;

/// <summary>A course that only one edition has. Each of its levels has different daylight and a target farther away.</summary>
internal abstract class EditionCourse(string name) : Course(name)
{
    /// <summary>Where the first heap of obstacles lies, in metres from the ramp's end.</summary>
    protected virtual float HeapsFrom => 50;

    protected abstract Daylight[] Lights { get; }

    protected override bool TellsAim => true;

    public override Daylight Light => Lights[0];

    public override Daylight LightOf(int version) => Lights[version % Lights.Length];

    /// <summary>What the ramps look like in the levels after the first.</summary>
    protected virtual CourseLook[] LaterRamps => [];

    protected sealed override CourseLook RampLook => LaterRamps.ElementAtOrDefault(LevelVersion % Lights.Length - 1) ?? Look;

    public override float[] Targets => [165, 270, 330, 352, 372, 388];

    protected override float JumpRise => 27;

    protected override Gift[] Gifts { get; } = [Gift.Coins, Gift.Ring];

    protected override RampLine Line => new() { Length = 51, Drop = 11, Kicker = 30, Kick = 32 };

    protected abstract override PropKit Props { get; }

    protected override Heap[] Heaps => [Props.HeapOfBarrels, Props.HeapOfCrates];

    protected override Backstop Backstop => Pile(Props.HeapOfCrates);

    /// <summary>
    /// Makes the obstacle for vehicles that fall short of the target: a few rows of things with a soft layer behind them.
    /// </summary>
    protected Stack Pile(Heap things, SoftLayer behind, int rows = 2) => Pile(things) with { Rows = rows, Behind = behind.Put };

    protected override void BuildGoal(SceneBuilder s, SceneObject goal) => LayHeaps(s, goal, HeapsFrom);

    private Vector3[]? _rampPoints;

    /// <summary>Height of the ramp at the given z, taken from the nearest of the points that describe the ramp.</summary>
    protected float SlopeAbove(float z)
    {
        _rampPoints ??= Line.Points();
        var nearest = (int)MathF.Round((z - _rampPoints[0].Z) / (_rampPoints[1].Z - _rampPoints[0].Z));
        return _rampPoints[Math.Clamp(nearest, 0, _rampPoints.Length - 1)].Y;
    }

    /// <summary>
    /// Exact height of the ramp at the given z, for things that lie flat on it. It is interpolated between the points that describe the
    /// ramp.
    /// </summary>
    protected float SlopeBetween(float z)
    {
        SlopeAbove(z);
        return Maths.OnLine(_rampPoints!, z).Y;
    }

    /// <summary>Adds a place for things that stand on a wide ramp, tilted like the ramp, and coins that lead past them.</summary>
    /// <param name="coins">How far the coins are from the middle of the ramp, in metres.</param>
    /// <param name="size">Size of each coin.</param>
    protected SceneObject AddRampRow(SceneBuilder s, SceneObject goal, float z, float coins, float size = AirCoins.Size)
    {
        var steep = MathF.Atan2(SlopeAbove(z - 3) - SlopeAbove(z + 3), 6) / Maths.ToRadians;
        var row = s.Object("Row", goal, new Vector3(0, SlopeAbove(z) + 0.05f, z - Targets[LevelVersion]), new Vector3(steep, 0, 0));
        var trail = s.Object("Coins", row);
        // Hide coins close to the camera, which would fill the frame.
        trail.Add<ClearView>().near = 6;
        for (var i = -2; i <= 2; i++)
            AirCoins.Add(s, trail, new Vector3(coins, 1.2f, i * 3.5f), 2, 6, i + 2, size);
        return row;
    }

    // Where things hang in the air, by level. For each thing: the distance to the next thing, as a multiple of the usual distance, and the
    // side of the course. If a level's list is empty, the things change sides at random.
    private static readonly (float Pitch, int Side)[][] Rhythms =
    [
        [],
        [(0.6f, 1), (1.4f, 1), (0.6f, -1), (1.4f, -1)],
        [(1, 1), (1, -1)],
    ];

    /// <summary>Puts things along the whole flight, some on the left and some on the right. Each edition has its own things.</summary>
    /// <param name="put">A function that puts one thing. Its arguments are the scene, the thing's place and the thing's number.</param>
    /// <param name="sink">
    /// Height that a gliding vehicle loses per metre of distance. 0 if the vehicle flies in an arc instead of gliding.
    /// </param>
    protected void HangAlong(SceneBuilder s, Spacing places, Action<SceneBuilder, SceneObject, int> put, float sink = 0)
    {
        var target = Targets[LevelVersion];
        var flight = FlightStops.Begin(s, target);
        var rhythm = Rhythms[LevelVersion % Rhythms.Length];
        var side = Chance.Range(0, 2) * 2 - 1;
        var number = 0;
        for (var z = places.From; z < target - places.End; number++)
        {
            var (pitch, turn) = rhythm.Length > 0 ? rhythm[number % rhythm.Length] : (1, 1);
            var at = new Vector3(side * turn * places.Sideways, Line.Lip - sink * z, z);
            put(s, sink > 0 ? flight.Hang(s, at) : flight.AddStop(s, at), number);
            z += places.Pitch * pitch;
            if (rhythm.Length == 0 && Chance.Value < FlightStops.SideChangeChance)
                side = -side;
        }
    }
}
