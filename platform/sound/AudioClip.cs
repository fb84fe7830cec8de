using NVorbis;

namespace Stage;

/// <summary>Sound that can be played by any number of sources.</summary>
public sealed class AudioClip : EngineObject
{
    private readonly Task<float[]> _samples;

    /// <param name="samples">One channel, or two interleaved ones.</param>
    public AudioClip(string name, float[] samples, int rate = Mixer.Rate, int channels = 1)
        : this(name, Task.FromResult(samples), rate, channels)
    {
    }

    /// <summary>A clip that is still being made; whoever needs it earlier waits for it.</summary>
    public AudioClip(string name, Task<float[]> samples, int rate = Mixer.Rate, int channels = 1)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(rate, 1);
        if (channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(channels), channels, "A clip has one or two channels.");
        Name = name;
        Rate = rate;
        Channels = channels;
        _samples = samples;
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

    public float[] Samples => _samples.GetAwaiter().GetResult();

    public int Rate { get; }

    public int Channels { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / Rate;

    internal int Frames => Samples.Length / Channels;
}
