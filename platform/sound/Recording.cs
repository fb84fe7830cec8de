namespace Stage;

/// <summary>
/// The samples of a clip: one or several takes of the same sound, or the loops of an engine from slow to fast. They are generated when
/// first needed. Clips that are created later can use the same recording.
/// </summary>
public sealed class Recording
{
    private readonly Lazy<float[]>[] _takes;

    /// <param name="samples">Samples of one channel, or of two interleaved channels.</param>
    public Recording(float[] samples) => _takes = [new(samples)];

    public Recording(Func<float[]> make) => _takes = [new(make)];

    /// <summary>
    /// Creates a recording of several takes of equal length that are played in turn. The function gets the number of the take to
    /// create.
    /// </summary>
    public Recording(int takes, Func<int, float[]> make) =>
        _takes = [.. Enumerable.Range(0, takes).Select(i => new Lazy<float[]>(() => make(i)))];

    /// <summary>
    /// Creates one engine loop for each of these pitches, in rising order. Each loop should hold a whole number of engine beats, so
    /// that the beats of two loops coincide when both are heard.
    /// </summary>
    public Recording(float[] pitches, Func<float, float[]> make)
    {
        Pitches = pitches;
        _takes = [.. pitches.Select(pitch => new Lazy<float[]>(() => make(pitch)))];
    }

    public int Rate { get; init; } = Mixer.Rate;

    public int Channels { get; init; } = 1;

    /// <summary>Time in seconds in which the sound fades out when it is stopped or started again.</summary>
    public float Fade { get; init; } = 0.06f;

    /// <summary>Pitches of an engine's loops. Empty for all other recordings.</summary>
    internal float[] Pitches { get; } = [];

    internal int Takes => _takes.Length;

    /// <summary>Length in samples of one channel, at pitch 1. Asking for it generates the first take.</summary>
    internal int Frames
    {
        get
        {
            var frames = Take(0).Length / Channels;
            return Pitches is [var lowest, ..] ? (int)(frames * lowest) : frames;
        }
    }

    public float[] Take(int number) => _takes[number].Value;

    /// <summary>Generates all takes that have not been needed yet, so that playing them later does not have to wait.</summary>
    public void Make()
    {
        foreach (var take in _takes)
            _ = take.Value;
    }
}
