namespace Stage;

/// <summary>Settings that all sounds share, and their update in each frame.</summary>
public static class Sound
{
    private const int FramesPerTurn = Mixer.Rate / 60;

    private static readonly float[] Thrown = new float[FramesPerTurn * 2];
    private static AudioOutput? _output;

    /// <summary>Volume of all sources except those with <see cref="AudioSource.Direct"/>. It is kept when scenes change.</summary>
    public static float ListenerVolume { get; set; } = 1;

    internal static Vector3 ListenerPosition { get; private set; }

    internal static Vector3 ListenerRight { get; private set; } = Vector3.UnitX;

    /// <summary>Receives every block of mixed sound. Used by tests and to record runs without a window.</summary>
    internal static Action<ReadOnlyMemory<float>>? Tap { get; set; }

    /// <summary>Whether anyone receives the mixed sound: a loudspeaker, a test or a recording.</summary>
    internal static bool IsHeard => _output is not null || Tap is not null;

    internal static void Start(RunOptions options)
    {
        if (options.Window)
            _output = new AudioOutput();
    }

    /// <summary>
    /// Called once per frame. Without a window, no audio device plays the sounds, so each call advances them by one frame. That way, they
    /// end in the same frame in every run.
    /// </summary>
    internal static void Frame()
    {
        if (Camera.Main is { } camera)
        {
            ListenerPosition = camera.Transform.Position;
            ListenerRight = camera.Transform.Right;
        }
        Mixer.HandOver();
        if (_output is not null)
            return;
        Mixer.Render(Thrown, isHeard: Tap is not null);
        Tap?.Invoke(Thrown);
    }

    internal static void Reset()
    {
        _output?.Dispose();
        _output = null;
        Tap = null;
        Mixer.Reset();
        ListenerVolume = 1;
        ListenerPosition = default;
        ListenerRight = Vector3.UnitX;
    }
}
