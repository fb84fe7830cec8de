using System.Numerics;

namespace Bench;

/// <summary>Measures properties of a sound as the ear perceives them, in decibels.</summary>
internal static class Analysis
{
    private const int Rate = Mixdown.Rate;
    private const int Window = 4096;

    /// <summary>Loudness by ITU-R BS.1770, which leaves out quiet passages.</summary>
    public static double Loudness(float[] stereo)
    {
        var blocks = Blocks(stereo, 0.4, 0.1);
        var loud = blocks.Where(static energy => Decibels(energy) > -70).ToArray();
        if (loud.Length == 0)
            return blocks.Length == 0 ? double.NaN : Decibels(blocks.Average());
        var gate = Decibels(loud.Average()) - 10;
        return Decibels(loud.Where(energy => Decibels(energy) > gate).Average());
    }

    public static double Loudest(float[] stereo, double seconds) => Decibels(Blocks(stereo, seconds, 0.05).DefaultIfEmpty().Max());

    /// <summary>Loudness on a small loudspeaker that plays nothing below 300 Hz.</summary>
    public static double SmallLoudness(float[] stereo)
    {
        var heard = (float[])stereo.Clone();
        for (var pass = 0; pass < 2; pass++)
            Filter(heard, HighPass(300));
        return Loudness(heard);
    }

    private static double Decibels(double energy) => -0.691 + 10 * Math.Log10(energy + 1e-12);

    /// <summary>
    /// Splits the sound into overlapping blocks and returns the energy of each block, weighted by the sensitivity of the ear.
    /// </summary>
    private static double[] Blocks(float[] stereo, double seconds, double apart)
    {
        var heard = (float[])stereo.Clone();
        Filter(heard, [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585]);
        Filter(heard, [1, -2, 1, -1.99004745483398, 0.99007225036621]);
        var length = (int)(seconds * Rate) * 2;
        var blocks = new List<double>();
        for (var start = 0; start + length <= heard.Length; start += (int)(apart * Rate) * 2)
            blocks.Add(Energy(heard.AsSpan(start, length)) * 2);
        return [.. blocks];
    }

    private static double Energy(ReadOnlySpan<float> samples)
    {
        var sum = 0.0;
        foreach (var sample in samples)
            sum += sample * sample;
        return sum / Math.Max(1, samples.Length);
    }

    private static double[] HighPass(double frequency)
    {
        var turn = Math.Tau * frequency / Rate;
        var width = Math.Sin(turn) / Math.Sqrt(2);
        var middle = Math.Cos(turn);
        var whole = 1 + width;
        return [(1 + middle) / 2 / whole, -(1 + middle) / whole, (1 + middle) / 2 / whole, -2 * middle / whole, (1 - width) / whole];
    }

    private static void Filter(float[] stereo, double[] by)
    {
        for (var ear = 0; ear < 2; ear++)
        {
            var x1 = 0.0;
            var x2 = 0.0;
            var y1 = 0.0;
            var y2 = 0.0;
            for (var i = ear; i < stereo.Length; i += 2)
            {
                var y = by[0] * stereo[i] + by[1] * x1 + by[2] * x2 - by[3] * y1 - by[4] * y2;
                x2 = x1;
                x1 = stereo[i];
                y2 = y1;
                y1 = y;
                stereo[i] = (float)y;
            }
        }
    }

    /// <summary>The difference in loudness between loud and quiet moments. It is small for constant noise.</summary>
    public static double Liveliness(float[] stereo)
    {
        const int length = Rate / 100 * 2;
        var levels = new List<double>();
        for (var start = 0; start + length <= stereo.Length; start += length)
            levels.Add(Decibels(Energy(stereo.AsSpan(start, length))));
        levels.Sort();
        return levels[levels.Count * 9 / 10] - levels[levels.Count / 10];
    }

    public static double Width(float[] stereo)
    {
        var middle = 0.0;
        var side = 0.0;
        for (var i = 0; i + 1 < stereo.Length; i += 2)
        {
            middle += Math.Pow(stereo[i] + stereo[i + 1], 2);
            side += Math.Pow(stereo[i] - stereo[i + 1], 2);
        }
        return 10 * Math.Log10((side + 1e-12) / (middle + 1e-12));
    }

    /// <summary>The share of energy between 2 and 5 kHz, where metal and splinters sound.</summary>
    public static double Presence(float[] stereo)
    {
        var spectrum = Spectrum(stereo);
        return 10 * Math.Log10(spectrum[Bin(2000)..Bin(5000)].Sum() / spectrum.Sum());
    }

    /// <summary>How much stronger the strongest single tone is than the frequencies within a third of an octave around it.</summary>
    public static double StrongestLine(float[] stereo)
    {
        var spectrum = Spectrum(stereo);
        var strongest = 0.0;
        for (var i = Bin(700); i < Bin(6000); i++)
        {
            var around = spectrum[(int)(i / 1.26)..(int)(i * 1.26)];
            Array.Sort(around);
            strongest = Math.Max(strongest, spectrum[i] / around[around.Length / 2]);
        }
        return 10 * Math.Log10(strongest);
    }

    private static int Bin(double frequency) => (int)(frequency * Window / Rate);

    private static double[] Spectrum(float[] stereo)
    {
        var sum = new double[Window / 2];
        var part = new Complex[Window];
        for (var start = 0; start + Window * 2 <= stereo.Length; start += Window)
        {
            for (var i = 0; i < Window; i++)
                part[i] = (stereo[start + i * 2] + stereo[start + i * 2 + 1]) * (0.5 - 0.5 * Math.Cos(Math.Tau * i / Window));
            Transform(part);
            for (var i = 0; i < sum.Length; i++)
                sum[i] += part[i].Real * part[i].Real + part[i].Imaginary * part[i].Imaginary;
        }
        return sum;
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    private static void Transform(Span<Complex> values)
    {
        if (values.Length == 1)
            return;
        var half = values.Length / 2;
        var even = new Complex[half];
        var odd = new Complex[half];
        for (var i = 0; i < half; i++)
        {
            even[i] = values[i * 2];
            odd[i] = values[i * 2 + 1];
        }
        Transform(even);
        Transform(odd);
        for (var i = 0; i < half; i++)
        {
            var turned = Complex.FromPolarCoordinates(1, -Math.Tau * i / values.Length) * odd[i];
            values[i] = even[i] + turned;
            values[i + half] = even[i] - turned;
        }
    }
}
