namespace GameContent;

/// <summary>Where only one edition jumps: the target is farther out from level to level, and each has another light.</summary>
internal abstract class OwnPlace(string name) : Course(name)
{
    /// <summary>Metres from the ramp's end.</summary>
    protected virtual float HeapsFrom => 50;

    protected abstract Daylight[] Lights { get; }

    protected override bool TellsAim => true;

    public override Daylight Light => Lights[0];

    public override Daylight LightOf(int version) => Lights[version % Lights.Length];

    /// <summary>Of the levels after the first: each begins on another ramp.</summary>
    protected virtual CourseLook[] LaterRamps => [];

    protected sealed override CourseLook RampLook => LaterRamps.ElementAtOrDefault(LevelVersion % Lights.Length - 1) ?? Look;

    public override float[] Targets => [165, 270, 330, 352, 372, 388];

    protected override float LeapRise => 27;

    protected override Gift[] Gifts { get; } = [Gift.Coins, Gift.Ring];

    protected override RampLine Line => new() { Length = 51, Drop = 11, Kicker = 30, Kick = 32 };

    protected abstract override PropKit Props { get; }

    protected override Heap[] Heaps => [Props.HeapOfBarrels, Props.HeapOfCrates];

    protected override Backstop Backstop => Pile(Props.HeapOfCrates);

    /// <summary>A few rows of them, and behind those something soft.</summary>
    protected Stack Pile(Heap things, Mire behind, int rows = 2) => Pile(things) with { Rows = rows, Behind = behind.Put };

    protected override void BuildGoal(SceneBuilder s, SceneObject goal) => LayHeaps(s, goal, HeapsFrom);

    private Vector3[]? _slope;

    /// <summary>The height of the ramp.</summary>
    protected float SlopeAbove(float z)
    {
        _slope ??= Line.Points();
        return _slope[Math.Clamp((int)MathF.Round((z - _slope[0].Z) / (_slope[1].Z - _slope[0].Z)), 0, _slope.Length - 1)].Y;
    }

    /// <summary>The same for what lies flat on it.</summary>
    protected float SlopeBetween(float z)
    {
        SlopeAbove(z);
        return Maths.OnLine(_slope!, z).Y;
    }

    /// <summary>For what stands on a wide ramp: as steep as that is there.</summary>
    /// <param name="coins">Metres to the side of those that lead past it.</param>
    /// <param name="size">Of each.</param>
    protected SceneObject AddRampRow(SceneBuilder s, SceneObject goal, float z, float coins, float size = AirCoins.Size)
    {
        var steep = MathF.Atan2(SlopeAbove(z - 3) - SlopeAbove(z + 3), 6) / Maths.ToRadians;
        var row = s.Object("Row", goal, new Vector3(0, SlopeAbove(z) + 0.05f, z - Targets[LevelVersion]), new Vector3(steep, 0, 0));
        var trail = s.Object("Coins", row);
        // Those that are left behind don't fill the picture.
        trail.Add<ClearView>().near = 6;
        for (var i = -2; i <= 2; i++)
            AirCoins.Add(s, trail, new Vector3(coins, 1.2f, i * 3.5f), 2, 6, i + 2, size);
        return row;
    }

    // Each level is steered in another rhythm. Shares of the usual way to the next thing, and its side; none: by chance.
    private static readonly (float Pitch, int Side)[][] Rhythms =
    [
        [],
        [(0.6f, 1), (1.4f, 1), (0.6f, -1), (1.4f, -1)],
        [(1, 1), (1, -1)],
    ];

    /// <summary>What only this place has in the air, all along the flight: now on one side of the way, now on the other.</summary>
    /// <param name="put">Told where, and the number of the thing.</param>
    /// <param name="sink">Metres that a slow flight loses on each metre; 0: it is thrown, and falls.</param>
    protected void HangAlong(SceneBuilder s, Spacing places, Action<SceneBuilder, SceneObject, int> put, float sink = 0)
    {
        var target = Targets[LevelVersion];
        var way = FlightWay.Begin(s, target);
        var rhythm = Rhythms[LevelVersion % Rhythms.Length];
        var side = Chance.Range(0, 2) * 2 - 1;
        var number = 0;
        for (var z = places.From; z < target - places.End; number++)
        {
            var (pitch, turn) = rhythm.Length > 0 ? rhythm[number % rhythm.Length] : (1, 1);
            var at = new Vector3(side * turn * places.Aside, Line.Lip - sink * z, z);
            put(s, sink > 0 ? way.Hang(s, at) : way.AddStop(s, at), number);
            z += places.Pitch * pitch;
            if (rhythm.Length == 0 && Chance.Value < FlightWay.Turns)
                side = -side;
        }
    }
}
