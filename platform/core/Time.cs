namespace Stage;

/// <summary>The clocks of the game. Every frame lasts 1/60 s, every physics step 0.02 s of game time.</summary>
public static class Time
{
    public const float RealDelta = 1f / 60f;
    public const float Step = 0.02f;

    private const double Tolerance = 1e-6;
    private const double StepLength = 0.02;

    private static double _game;
    private static double _jumps;
    private static long _turns;
    private static double _loadedAt;
    private static long _stepsDone;
    private static float _frameDelta;
    private static bool _inStep;
    private static float _scale = 1;

    /// <summary>Length of the frame in game time, in seconds. During a physics step, the length of that step.</summary>
    public static float Delta => _inStep ? Step : _frameDelta;

    /// <summary>Game time since the start, in seconds. During a physics step, the time of that step.</summary>
    public static double Now => _inStep ? _stepsDone * StepLength : _game;

    /// <summary>Real time since the start, in seconds. Continues while the game is paused.</summary>
    public static double RealNow => _turns / 60.0 + _jumps;

    /// <summary>Game time since the last load that replaced all scenes.</summary>
    public static double SinceLoad => Now - _loadedAt;

    public static float SmoothDelta { get; private set; } = RealDelta;

    /// <summary>How much of the time until the next physics step has already passed, from 0 to 1.</summary>
    public static float StepFraction => (float)Math.Clamp((_game - _stepsDone * StepLength) / StepLength, 0, 1);

    public static long Frame { get; private set; }

    /// <summary>How long the previous image was displayed, in real seconds. Without a window this is the length of a frame.</summary>
    public static float PictureDelta { get; internal set; } = RealDelta;

    /// <summary>Speed of game time relative to real time: 0.5 is slow motion. A new value takes effect in the next frame.</summary>
    public static float Scale
    {
        get => _scale;
        set => _scale = float.IsFinite(value) ? Math.Max(0, value) : _scale;
    }

    internal static long StepCount => _stepsDone;

    /// <summary>Whether the given time has been reached. Allows for rounding errors in sums of frame times.</summary>
    public static bool Reached(double now, double due) => now >= due - Tolerance;

    internal static void BeginFrame()
    {
        Frame++;
        _turns++;
        _frameDelta = RealDelta * _scale;
        _game += _scale / 60.0;
        SmoothDelta += (_frameDelta - SmoothDelta) * 0.2f;
    }

    internal static bool StepIsDue => _game - (_stepsDone + 1) * StepLength >= -Tolerance;

    internal static void BeginStep()
    {
        _stepsDone++;
        _inStep = true;
    }

    internal static void EndStep() => _inStep = false;

    /// <summary>Advances only real time by the length of a frame, while the game is paused.</summary>
    internal static void PassTurn() => _turns++;

    internal static void JumpReal(double seconds) => _jumps += seconds;

    internal static void RestartLoad() => _loadedAt = _game;

    internal static void Reset()
    {
        _game = _jumps = _loadedAt = 0;
        _turns = _stepsDone = Frame = 0;
        _frameDelta = SmoothDelta = PictureDelta = RealDelta;
        _inStep = false;
        _scale = 1;
    }
}
