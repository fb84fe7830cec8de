namespace GameContent;

/// <summary>A ramp, a valley with things to crash into, and a flag pole behind it: the higher the car hits that, the better.</summary>
internal sealed class HillCourse(string name, float finish, float drop)
{
    public const float Gravity = -12;

    private const float Back = -120;
    private const float Beyond = 110;

    /// <summary>Higher ramps throw further.</summary>
    private readonly float _strength = MathF.Sqrt(drop / 21);

    private RampLine Ramp => new() { Pad = 12, Length = 66, Drop = drop, Kicker = 34, KickerAngle = Steep, Lip = 9 };

    public string Name => name;

    public Daylight Light { get; init; } = Daylight.Noon;

    /// <summary>Height of the hills on the way.</summary>
    public float Roll { get; init; } = 2.4f;

    /// <summary>Metres.</summary>
    private const float WallHeight = 5;

    public float[] Crates { get; init; } = [];

    public float[] Walls { get; init; } = [];

    /// <summary>Edges over which one leaps once more, with a hollow behind each.</summary>
    public float[] Edges { get; init; } = [];

    /// <summary>Degrees of the ramp's end.</summary>
    public float Steep { get; init; } = 33;

    /// <summary>The text that tells what is to be done on this level.</summary>
    public string Aim { get; init; } = "land_on_wheels";

    // Metres: the way up to an edge and its height, and behind it the way down, the hollow's end and depth, and where it is level again.
    private const float RunUp = 24, EdgeHeight = 4.6f;
    private const float Fall = 2.5f, HollowEnd = 11, Hollow = 2, Level = 22;

    /// <summary>Rocks rain, and a lift stands before the pole.</summary>
    public bool IsWild { get; init; }

    /// <summary>On the button of the level.</summary>
    public Sprite Picture => Draw(isPoster: false);

    public Sprite Poster => Draw(isPoster: true);

    private Sprite Draw(bool isPoster) =>
        HillPicture.Of(name, Way, finish, drop, Color.Lerp(Palette.Grass, Light.Middle, 0.3f), Crates, Walls, IsWild, isPoster);

    private float[] Heaps => field ??= [.. Crates, .. Walls];

    /// <summary>Level under the heaps and the pole; behind that a slope stops whoever rolls on.</summary>
    private float Way(float x)
    {
        foreach (var spot in Heaps)
            if (Math.Abs(x - spot) < 8)
                x = Maths.Lerp(spot, x, (Math.Abs(x - spot) - 3) / 5);
        var hills = (MathF.Sin(x * 0.085f) + MathF.Sin(x * 0.043f + 1.3f)) * Roll;
        var open = Maths.Clamp01((x + 2) / 24) * Maths.Clamp01((finish - (IsWild ? PoleLift.Room : 9) - x) / 22);
        var end = Maths.Clamp01((x - finish - 32) / 34);
        return hills * open + Edges.Sum(edge => LeapAt(x - edge)) + 36 * end * end;
    }

    /// <param name="x">Seen from the edge.</param>
    private static float LeapAt(float x) => x switch
    {
        < -RunUp or > Level => 0,
        <= 0 => EdgeHeight * (1 + x / RunUp) * (1 + x / RunUp),
        <= Fall => Maths.Lerp(EdgeHeight, -Hollow, x / Fall),
        <= HollowEnd => -Hollow,
        _ => -Hollow * Maths.Soften((Level - x) / (Level - HollowEnd)),
    };

    public void Build(SceneBuilder s)
    {
        SideView.LetPartsPass();
        var land = new SideLand(name, Way, Back, finish + Beyond);
        land.Build(s);
        var ramp = new SideRamp(name, Ramp, land.Height);
        ramp.Build(s);
        SideDressing.Build(s, name, land, Back, finish + Beyond, finish);
        SideDressing.AddFans(s, land);
        WayMarks.AddKerb(s, name, Way, 0, finish + 25);
        WayMarks.AddDistances(s, Way, 0, finish);
        var jump = SideVolumes.Add<JumpTrigger>(s, ramp.Lip + new Vector2(0.5f, 3), new Vector2(1, 9));
        SceneEffects.AddRampConfetti(s, jump.Transform.Position, 0);
        for (var i = 0; i < Crates.Length; i++)
            Breakables.AddCrates(s, new Vector2(Crates[i], Way(Crates[i])), 4 + i % 2);
        foreach (var x in Walls)
            Breakables.AddWall(s, new Vector2(x, Way(x)), WallHeight);
        // One way for the first jumps, one for a stronger boost.
        var (up, ahead) = MathF.SinCos(Steep * Maths.ToRadians);
        ReadOnlySpan<Vector2> flights = [new Vector2(ahead, up) * (28.7f * _strength), new Vector2(ahead, up) * (35.8f * _strength)];
        foreach (var speed in flights)
            FlightCoin.AddArc(s, ramp.Lip, speed, Gravity, x => Way(x) + 2.5f, 3, jump.OnTriggeredEvent);
        FlagPole.Build(s, new Vector2(finish, Way(finish)));
        if (IsWild)
        {
            MeteorRain.Build(s, ramp.Lip, flights, Way, jump.OnTriggeredEvent);
            PoleLift.Build(s, new Vector2(finish, Way(finish)));
        }
        SideCar.BuildDriven(s, CarShapes.Rally, ramp.Start + new Vector2(0, 0.1f));
        AddCamera(s, ramp.Start);
        s.Object("Aim").Add<LevelAim>().key = Aim;
    }

    private void AddCamera(SceneBuilder s, Vector2 at)
    {
        var view = SideView.AddCamera(s, at, Chase.Start.Eye, Chase.Start.Eye);
        view.Object.Add<Chase>();
        view.maxDeltaSpeedMagnitude = 3.5f;
        view.minBounds0 = view.minBounds1 = new Vector2(Back + 40, 0);
        view.maxBounds = new Vector2(finish + Beyond - 40, 200);
    }
}
