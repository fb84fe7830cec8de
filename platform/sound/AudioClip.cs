using NVorbis;

namespace Stage;

/// <summary>Sound that can be played by any number of sources.</summary>
public sealed class AudioClip : EngineObject
{
    private int _take = -1;

    /// <param name="samples">Samples of one channel, or of two interleaved channels.</param>
    public AudioClip(string name, float[] samples, int rate = Mixer.Rate, int channels = 1)
        : this(name, new Recording(samples) { Rate = rate, Channels = channels })
    {
    }

    public AudioClip(string name, Recording recording)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(recording.Rate, 1);
        if (recording.Channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(recording), recording.Channels, "A clip has one or two channels.");
        Name = name;
        Recording = recording;
    }

    /// <summary>Reads an Ogg Vorbis file to its end.</summary>
    public static AudioClip FromOgg(string name, Stream file)
    {
        using var reader = new VorbisReader(file, closeOnDispose: false);
        var samples = new List<float>();
        var block = new float[reader.SampleRate * reader.Channels];
        for (int count; (count = reader.ReadSamples(block, 0, block.Length)) > 0;)
            samples.AddRange(block.AsSpan(0, count));
        return new AudioClip(name, [.. samples], reader.SampleRate, reader.Channels);
    }

    public Recording Recording { get; }

    /// <summary>Length of the clip in seconds when it is played at pitch 1.</summary>
    public float Length => (float)Recording.Frames / Recording.Rate;

    /// <summary>
    /// Number of the next take, which is one of several recordings of the same sound. They are played in turn and not at random, because
    /// sounds must not change the game's random numbers.
    /// </summary>
    internal int NextTake() => _take = (_take + 1) % Recording.Takes;
}
