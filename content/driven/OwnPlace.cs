namespace GameContent;

/// <summary>Where only one edition jumps: the target is farther out from level to level, and each has another light.</summary>
internal abstract class OwnPlace(string name) : Course(name)
{
    /// <summary>Metres from the ramp's end.</summary>
    protected virtual float HeapsFrom => 50;

    protected abstract Daylight[] Lights { get; }

    public override Daylight Light => Lights[0];

    public override Daylight LightOf(int version) => Lights[version % Lights.Length];

    public override float[] Targets => [165, 270, 330, 352, 372, 388];

    protected override float LeapRise => 27;

    protected override bool IsFastByEngine => true;

    protected override float MostSpeed => IsFastByEngine ? FlightWay.SpeedTo(Targets[LevelVersion]) : float.PositiveInfinity;

    protected override Gift[] Gifts { get; } = [Gift.Coins, Gift.Ring];

    protected override RampLine Line => new() { Length = 75, Drop = 24, Kick = 16 };

    protected abstract override PropKit Props { get; }

    protected override Heap[] Heaps => [Props.HeapOfBarrels, Props.HeapOfCrates];

    protected override Backstop Backstop => Pile(Props.HeapOfCrates);

    /// <summary>A few rows of them, and behind those something soft.</summary>
    protected Stack Pile(Heap things, Mire behind, int rows = 2) => Pile(things) with { Rows = rows, Behind = behind.Put };

    protected override void BuildGoal(SceneBuilder s, SceneObject goal) => LayHeaps(s, goal, HeapsFrom);

    /// <summary>What only this place has in the air, all along the flight: now on one side of the way, now on the other.</summary>
    /// <param name="put">Told where, and the number of the thing.</param>
    protected void HangAlong(SceneBuilder s, Spacing places, Action<SceneBuilder, SceneObject, int> put)
    {
        var target = Targets[LevelVersion];
        var way = FlightWay.Begin(s, target);
        var (side, number) = (Chance.Range(0, 2) * 2 - 1, 0);
        for (var z = places.From; z < target - places.End; z += places.Pitch)
        {
            put(s, way.AddStop(s, new Vector3(side * places.Aside, Line.Lip, z)), number++);
            side = Chance.Value < FlightWay.Turns ? -side : side;
        }
    }
}
