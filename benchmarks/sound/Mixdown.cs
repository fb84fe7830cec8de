using System.Runtime.InteropServices;

namespace Bench;

/// <summary>Records the game's sound: stereo samples, left and right alternating.</summary>
internal sealed class Mixdown
{
    public const int Rate = 48000;

    private readonly List<float> _samples = [];

    public double Seconds => _samples.Count / 2.0 / Rate;

    public float[] All => [.. _samples];

    public void Add(ReadOnlySpan<float> block) => _samples.AddRange(block);

    public Excerpts Parts() => new(this);

    public float[] Part(double from, double to)
    {
        var start = Math.Clamp((int)(from * Rate), 0, _samples.Count / 2);
        var end = Math.Clamp((int)(to * Rate), start, _samples.Count / 2);
        return [.. CollectionsMarshal.AsSpan(_samples)[(start * 2)..(end * 2)]];
    }

    /// <summary>Writes a 16-bit wave file.</summary>
    public void Save(string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        var bytes = _samples.Count * 2;
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Rate);
        file.Write(Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        foreach (var sample in _samples)
            file.Write((short)Math.Clamp(sample * 32767, -32768, 32767));
    }
}
