namespace GameContent;

/// <summary>
/// A jump level: a ramp, a valley with things to crash into, and a flag pole. The higher the car hits the pole, the better.
/// </summary>
internal sealed class HillCourse(string name, float finish, float drop)
{
    public const float Gravity = -12;
    private const float LandStart = -120;
    private const float LandBehindFinish = 110;

    /// <summary>Height of the brick walls that cars crash into, in metres.</summary>
    private const float WallHeight = 5;

    /// <summary>Length of the slope that rises to an edge where the car jumps again, in metres.</summary>
    private const float RunUp = 24;

    /// <summary>Height of an edge where the car jumps again. Measured from the level ground, in metres.</summary>
    private const float EdgeHeight = 4.6f;

    /// <summary>Length of the steep drop behind an edge where the car jumps again, in metres.</summary>
    private const float DropLength = 2.5f;

    /// <summary>The hollow behind an edge ends this far from the edge, in metres.</summary>
    private const float HollowEnd = 11;

    /// <summary>Depth of the hollow behind an edge, in metres.</summary>
    private const float HollowDepth = 2;

    /// <summary>The ground behind an edge is level again at this distance from the edge, in metres.</summary>
    private const float LevelAgain = 22;

    /// <summary>Factor for the speed of the jump, compared with a ramp that is 21 metres high. Higher ramps throw farther.</summary>
    private readonly float _strength = MathF.Sqrt(drop / 21);

    private RampLine Ramp => new() { Pad = 12, Length = 66, Drop = drop, Kicker = 34, KickerAngle = RampAngle, Lip = 9 };

    public string Name => name;

    public Daylight Light { get; init; } = Daylight.Noon;

    /// <summary>Height of the hills along the road, in metres.</summary>
    public float HillHeight { get; init; } = 2.4f;

    public float[] Crates { get; init; } = [];

    public float[] Walls { get; init; } = [];

    /// <summary>Positions of the edges where the car jumps again. There is a hollow behind each.</summary>
    public float[] Edges { get; init; } = [];

    /// <summary>Angle of the ramp's end, in degrees.</summary>
    public float RampAngle { get; init; } = 33;

    /// <summary>Key of the text that tells the player what to do on this level.</summary>
    public string Aim { get; init; } = "land_on_wheels";

    /// <summary>True if the level has falling rocks, and a lift in front of the pole.</summary>
    public bool IsWild { get; init; }

    /// <summary>The picture on the button of the level.</summary>
    public Sprite Picture => Draw(isPoster: false);

    public Sprite Poster => Draw(isPoster: true);

    private Sprite Draw(bool isPoster) =>
        HillPicture.Of(name, GroundHeight, finish, drop, Color.Lerp(Palette.Grass, Light.Middle, 0.3f), Crates, Walls, IsWild, isPoster);

    private float[] Heaps => field ??= [.. Crates, .. Walls];

    /// <summary>The ground is level under the heaps of crates and the flag pole. Behind the pole a slope stops cars that roll on.</summary>
    private float GroundHeight(float x)
    {
        foreach (var spot in Heaps)
            if (Math.Abs(x - spot) < 8)
                x = Maths.Lerp(spot, x, (Math.Abs(x - spot) - 3) / 5);
        var hills = (MathF.Sin(x * 0.085f) + MathF.Sin(x * 0.043f + 1.3f)) * HillHeight;
        var hilliness = Maths.Clamp01((x + 2) / 24) * Maths.Clamp01((finish - (IsWild ? PoleLift.LevelGround : 9) - x) / 22);
        var end = Maths.Clamp01((x - finish - 32) / 34);
        return hills * hilliness + Edges.Sum(edge => EdgeShape(x - edge)) + 36 * end * end;
    }

    /// <param name="x">Distance from an edge where the car jumps again, in metres.</param>
    private static float EdgeShape(float x) => x switch
    {
        < -RunUp or > LevelAgain => 0,
        <= 0 => EdgeHeight * (1 + x / RunUp) * (1 + x / RunUp),
        <= DropLength => Maths.Lerp(EdgeHeight, -HollowDepth, x / DropLength),
        <= HollowEnd => -HollowDepth,
        _ => -HollowDepth * Maths.Soften((LevelAgain - x) / (LevelAgain - HollowEnd)),
    };

    public void Build(SceneBuilder s)
    {
        SideView.LetPartsPass();
        var land = new SideLand(name, GroundHeight, LandStart, finish + LandBehindFinish);
        land.Build(s);
        var ramp = new SideRamp(name, Ramp, land.Height);
        ramp.Build(s);
        SideDressing.Build(s, name, land, LandStart, finish + LandBehindFinish, finish);
        SideDressing.AddFans(s, land);
        RoadMarks.AddKerb(s, name, GroundHeight, 0, finish + 25);
        RoadMarks.AddDistances(s, GroundHeight, 0, finish);
        var jump = SideVolumes.Add<JumpTrigger>(s, ramp.Lip + new Vector2(0.5f, 3), new Vector2(1, 9));
        SceneEffects.AddRampConfetti(s, jump.Transform.Position, 0);
        for (var i = 0; i < Crates.Length; i++)
            Breakables.AddCrates(s, new Vector2(Crates[i], GroundHeight(Crates[i])), 4 + i % 2);
        foreach (var x in Walls)
            Breakables.AddWall(s, new Vector2(x, GroundHeight(x)), WallHeight);
        // Two rows of coins along the flights of cars: one for a player's first jumps, one for jumps with a stronger boost.
        var (up, ahead) = MathF.SinCos(RampAngle * Maths.ToRadians);
        ReadOnlySpan<Vector2> flights = [new Vector2(ahead, up) * (28.7f * _strength), new Vector2(ahead, up) * (35.8f * _strength)];
        foreach (var speed in flights)
            FlightCoin.AddArc(s, ramp.Lip, speed, Gravity, x => GroundHeight(x) + 2.5f, 3, jump.OnTriggeredEvent);
        FlagPole.Build(s, finish, GroundHeight);
        if (IsWild)
        {
            MeteorRain.Build(s, ramp.Lip, flights, GroundHeight, jump.OnTriggeredEvent);
            PoleLift.Build(s, new Vector2(finish, GroundHeight(finish)));
        }
        SideCar.BuildDriven(s, CarShapes.Rally, ramp.Start + new Vector2(0, 0.1f));
        AddCamera(s, ramp.Start);
        s.Object("Aim").Add<LevelAim>().key = Aim;
    }

    private void AddCamera(SceneBuilder s, Vector2 at)
    {
        var view = SideView.AddCamera(s, at, ChaseCamera.StartShot.Position, ChaseCamera.StartShot.Position);
        view.Object.Add<ChaseCamera>();
        view.maxDeltaSpeedMagnitude = 3.5f;
        view.minBounds0 = view.minBounds1 = new Vector2(LandStart + 40, 0);
        view.maxBounds = new Vector2(finish + LandBehindFinish - 40, 200);
    }
}
