namespace Stage;

/// <summary>
/// What a clip plays, made when it is first wanted: one or several takes of the same sound, or a motor's loops from slow
/// to fast. Plain samples, so that it may outlive a run.
/// </summary>
public sealed class Recording
{
    private readonly Lazy<float[]>[] _takes;

    /// <param name="samples">One channel, or two interleaved ones.</param>
    public Recording(float[] samples) => _takes = [new(samples)];

    public Recording(Func<float[]> make) => _takes = [new(make)];

    /// <summary>Takes of one length that are played in turn. The number tells the maker which one it is.</summary>
    public Recording(int takes, Func<int, float[]> make) =>
        _takes = [.. Enumerable.Range(0, takes).Select(i => new Lazy<float[]>(() => make(i)))];

    /// <summary>
    /// One loop for each of these pitches, in rising order, as it sounds at that pitch. Their beats fall together where
    /// each holds a whole number of them.
    /// </summary>
    public Recording(float[] pitches, Func<float, float[]> make)
    {
        Pitches = pitches;
        _takes = [.. pitches.Select(pitch => new Lazy<float[]>(() => make(pitch)))];
    }

    public int Rate { get; init; } = Mixer.Rate;

    public int Channels { get; init; } = 1;

    /// <summary>Seconds in which it dies away when it is stopped or started anew.</summary>
    public float Fade { get; init; } = 0.06f;

    /// <summary>Empty for all but motors.</summary>
    internal float[] Pitches { get; } = [];

    internal int Takes => _takes.Length;

    public float[] Take(int number) => _takes[number].Value;

    /// <summary>Makes what nobody has wanted yet.</summary>
    public void Make()
    {
        foreach (var take in _takes)
            _ = take.Value;
    }
}
