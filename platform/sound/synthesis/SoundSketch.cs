/*
 * Holds one channel of samples in a buffer of fixed length, which the chained methods add to or
 * rework in place. Order matters: filters, Shape, Drive and Room act only on what is already in
 * the buffer, so a layer added later stays untouched by them. Level and pitch curves are read once
 * per block of Stride samples, and levels move in a straight line in between. Finish comes last:
 * it cuts rumble, sets the loudness, limits the peaks and hands out the buffer itself.
 */
namespace Stage;

/// <summary>
/// Builds up a sound layer by layer. A looping sound is seamless: tones get whole cycles, filters and reverberation start in the state
/// in which they end, and whatever sounds beyond the end continues at the start.
/// </summary>
public sealed class SoundSketch
{
    /// <summary>Number of samples after which levels, pitches and filters are updated.</summary>
    private const int Stride = 16;

    private readonly float[] _samples;
    private readonly bool _loops;
    private readonly ChanceSource _chance;

    public SoundSketch(float seconds, bool loops = false, ulong seed = 1)
    {
        // Rounds instead of truncating, so that the stereo Finish gets the same number of samples
        // back when it passes a length in seconds.
        _samples = new float[(int)MathF.Round(seconds * Mixer.Rate)];
        _loops = loops;
        _chance = new ChanceSource(seed);
    }

    /// <summary>Random numbers that only this sound uses.</summary>
    public ChanceSource Chance => _chance;

    private static float TimeOf(int sample) => (float)sample / Mixer.Rate;

    public SoundSketch Tone(Waveform wave, Motion pitch, Motion level, float at = 0)
    {
        var start = Math.Clamp((int)(at * Mixer.Rate), 0, _samples.Length);
        var correction = _loops ? WholeCycles(pitch) : 1;
        var phase = 0.0;
        var loud = level.At(0);
        for (var block = start; block < _samples.Length; block += Stride)
        {
            var time = TimeOf(block - start);
            // Cycles per sample. The limit keeps the tone below half the sample rate, lets a
            // single subtraction wrap the phase, and keeps the two zones in Corner apart.
            var step = Math.Clamp(pitch.At(time) * correction / Mixer.Rate, 0, 0.45);
            var next = level.At(time + (float)Stride / Mixer.Rate);
            var end = Math.Min(block + Stride, _samples.Length);
            // Silent blocks are skipped and leave the phase where it was.
            if (loud != 0 || next != 0)
            {
                var rise = (next - loud) / Stride;
                for (var i = block; i < end; i++)
                {
                    _samples[i] += loud * Value(wave, (float)phase, (float)step);
                    loud += rise;
                    phase += step;
                    if (phase >= 1)
                        phase -= 1;
                }
            }
            // Drops the rounding error that the ramp has gathered.
            loud = next;
        }
        return this;
    }

    /// <summary>
    /// Returns the factor that makes the pitch curve fill the whole length with complete cycles. A
    /// curve that gives 10.4 cycles is slowed by 10 / 10.4; one that gives 0.3 is raised to a
    /// single cycle.
    /// </summary>
    private double WholeCycles(Motion pitch)
    {
        var cycles = 0.0;
        for (var block = 0; block < _samples.Length; block += Stride)
            cycles += pitch.At(TimeOf(block)) / Mixer.Rate * Math.Min(Stride, _samples.Length - block);
        return Math.Max(1, Math.Round(cycles)) / cycles;
    }

    /// <summary>
    /// Phase runs from 0 to 1. The pulse jumps up at 0 and down at 0.5, so its second corner is
    /// shifted by half a cycle and subtracted.
    /// </summary>
    private static float Value(Waveform wave, float phase, float step) => wave switch
    {
        Waveform.Sine => MathF.Sin(MathF.Tau * phase),
        Waveform.Triangle => 1 - 4 * Math.Abs((phase + 0.25f) % 1 - 0.5f),
        Waveform.Saw => 2 * phase - 1 - Corner(phase, step),
        _ => (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner((phase + 0.5f) % 1, step),
    };

    /// <summary>Rounds off the sudden jumps of sawtooth and square waves, because sharp jumps would add false notes.</summary>
    private static float Corner(float phase, float step)
    {
        // Just after a jump, the result climbs from -1 to 0 within one step. A saw at phase 0 thus
        // gives -1 + 1 = 0, the middle of its jump.
        if (phase < step)
        {
            var x = phase / step;
            return x + x - x * x - 1;
        }
        // Just before a jump, the result climbs from 0 to 1. With a step of 0, neither branch is
        // entered, so nothing is divided by 0.
        if (phase > 1 - step)
        {
            var x = (phase - 1) / step;
            return x * x + x + x + 1;
        }
        return 0;
    }

    public SoundSketch Noise(Motion level, float at = 0)
    {
        var start = Math.Clamp((int)(at * Mixer.Rate), 0, _samples.Length);
        var loud = level.At(0);
        for (var block = start; block < _samples.Length; block += Stride)
        {
            var next = level.At(TimeOf(block - start + Stride));
            var rise = (next - loud) / Stride;
            // Silent blocks draw no random numbers, so a changed level curve can alter the noise
            // that follows.
            if (loud != 0 || next != 0)
            {
                for (var i = block; i < Math.Min(block + Stride, _samples.Length); i++)
                {
                    _samples[i] += loud * (2 * _chance.Value - 1);
                    loud += rise;
                }
            }
            loud = next;
        }
        return this;
    }

    /// <summary>Adds the ringing of a wooden, glass or metal body after it was struck.</summary>
    public SoundSketch Struck(float pitch, float level, ReadOnlySpan<Partial> body, float at = 0)
    {
        var start = (int)(at * Mixer.Rate);
        foreach (var partial in body)
        {
            // Angle per sample. Partials from 45% of the sample rate upwards are left out, where
            // Tone would lower them to that limit.
            var turn = MathF.Tau * pitch * partial.Ratio / Mixer.Rate;
            if (turn >= MathF.PI * 0.9f)
                continue;
            // A looping sound isn't cut here: a long decay wraps round, several times if
            // necessary. Otherwise a start beyond the end makes the count negative, and nothing is
            // added.
            var count = (int)(partial.Decay * Mixer.Rate);
            if (!_loops)
                count = Math.Min(count, _samples.Length - start);
            // Each value of a decaying sine is calculated from the previous two.
            var fall = MathF.Exp(-7f / (partial.Decay * Mixer.Rate));
            // The fall reaches e^-7, about 0.0009 of the level, after the decay time, so stopping
            // there leaves no audible click.
            var a = 2 * fall * MathF.Cos(turn);
            var b = -fall * fall;
            var before = 0f;
            var value = level * partial.Level * fall * MathF.Sin(turn);
            for (var i = 0; i < count; i++)
            {
                // Writes the older value, so the ringing begins at exactly 0. The start must not
                // be negative, or the index would be too.
                _samples[(start + i) % _samples.Length] += before;
                (before, value) = (value, a * value + b * before);
            }
        }
        return this;
    }

    /// <summary>
    /// Mixes in a copy of another sound. The pitch is also its speed, so 2 halves the length; it
    /// must be above 0. What passes the end wraps round in a looping sound and is cut off in
    /// others.
    /// </summary>
    public SoundSketch Add(SoundSketch other, float at = 0, float level = 1, float pitch = 1)
    {
        var start = (int)(at * Mixer.Rate);
        var source = other._samples;
        // At pitch 1, the last sample is added too. Without it, a looping sound would have a gap between its end and its start.
        var count = pitch == 1 ? source.Length : (int)((source.Length - 1) / pitch);
        if (!_loops)
            count = Math.Min(count, _samples.Length - start);
        if (pitch == 1)
        {
            for (var i = 0; i < count; i++)
                _samples[(start + i) % _samples.Length] += level * source[i];
            return this;
        }
        for (var i = 0; i < count; i++)
        {
            // Reads between two samples: at pitch 1.5, i = 3 gives 4.5, halfway between samples 4
            // and 5. The count was taken from Length - 1 so that whole + 1 stays inside the
            // source.
            var position = i * pitch;
            var whole = (int)position;
            _samples[(start + i) % _samples.Length] +=
                level * (source[whole] + (position - whole) * (source[whole + 1] - source[whole]));
        }
        return this;
    }

    /// <summary>Adds many copies of a short sound at random times. With a bunching above 1, more of them are at the beginning.</summary>
    public SoundSketch Grains(
        SoundSketch grain,
        int count,
        float from,
        float to,
        (float Low, float High) level,
        (float Low, float High) pitch,
        float bunching = 1
    )
    {
        for (var i = 0; i < count; i++)
        {
            // A power above 1 pulls values towards 0: with a bunching of 2, 0.5 becomes 0.25.
            var share = MathF.Pow(_chance.Value, bunching);
            // Bunched grains also get quieter with time, down to 30% at the end of the range.
            var loud = _chance.Range(level.Low, level.High) * (bunching > 1 ? 1 - 0.7f * share : 1);
            Add(grain, from + (to - from) * share, loud, _chance.Range(pitch.Low, pitch.High));
        }
        return this;
    }

    public SoundSketch LowPass(Motion frequency, float sharpness = 0.7f) =>
        Filter(frequency, sharpness, static (ref BandFilter filter, float x) => filter.Low(x));

    public SoundSketch BandPass(Motion frequency, float sharpness) =>
        Filter(frequency, sharpness, static (ref BandFilter filter, float x) => filter.Band(x));

    public SoundSketch HighPass(Motion frequency, float sharpness = 0.7f) =>
        Filter(frequency, sharpness, static (ref BandFilter filter, float x) => filter.High(x));

    /// <summary>
    /// Func can't pass an argument by reference, so the filter methods need their own delegate.
    /// </summary>
    private delegate float Step(ref BandFilter filter, float sample);

    private SoundSketch Filter(Motion frequency, float sharpness, Step step)
    {
        var filter = new BandFilter();
        filter.Tune(frequency.At(0), sharpness);
        // Runs a copy of the second half through the filter first. The real pass then starts in
        // the state that the end of the loop leaves behind, and the buffer is still unfiltered.
        if (_loops)
            Run(_samples.AsSpan(_samples.Length / 2).ToArray(), _samples.Length / 2);
        Run(_samples, 0);
        return this;

        void Run(float[] samples, int offset)
        {
            for (var block = 0; block < samples.Length; block += Stride)
            {
                // A steady frequency keeps the tuning made before the first run.
                if (!frequency.IsSteady)
                    filter.Tune(frequency.At(TimeOf(offset + block)), sharpness);
                for (var i = block; i < Math.Min(block + Stride, samples.Length); i++)
                    samples[i] = step(ref filter, samples[i]);
            }
        }
    }

    /// <summary>Adds several parallel resonances, like those of a pipe, a box or a mouth.</summary>
    public SoundSketch Resonances(float dry, params ReadOnlySpan<(float Frequency, float Sharpness, float Level)> bands)
    {
        // Collected separately, so that each band hears the unchanged input and not the output of
        // the band before.
        var sum = new float[_samples.Length];
        foreach (var (frequency, sharpness, level) in bands)
        {
            var filter = new BandFilter();
            filter.Tune(frequency, sharpness);
            // Only warms up the filter for the seam; the output is dropped.
            if (_loops)
                for (var i = _samples.Length / 2; i < _samples.Length; i++)
                    filter.Band(_samples[i]);
            for (var i = 0; i < sum.Length; i++)
                sum[i] += level * filter.Band(_samples[i]);
        }
        for (var i = 0; i < sum.Length; i++)
            _samples[i] = dry * _samples[i] + sum[i];
        return this;
    }

    /// <summary>
    /// Multiplies the sound by a level curve. In a looping sound the curve has to end at the level
    /// at which it starts, or the seam jumps.
    /// </summary>
    public SoundSketch Shape(Motion level)
    {
        var loud = level.At(0);
        for (var block = 0; block < _samples.Length; block += Stride)
        {
            var next = level.At(TimeOf(block + Stride));
            var rise = (next - loud) / Stride;
            for (var i = block; i < Math.Min(block + Stride, _samples.Length); i++)
            {
                _samples[i] *= loud;
                loud += rise;
            }
            loud = next;
        }
        return this;
    }

    /// <summary>Distorts the sound. It gets fuller and rougher, and never exceeds 1.</summary>
    public SoundSketch Drive(float amount)
    {
        // Sets the peak first, so that the distortion depends on the amount and not on earlier
        // levels. A peak of 0.1 passes almost unchanged, while 3 is pressed to 0.995.
        Normalise(amount);
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] = MathF.Tanh(_samples[i]);
        return this;
    }

    private void Normalise(float peak)
    {
        // Above 0, so that a silent sound stays silent instead of being divided by 0.
        var top = 1e-9f;
        foreach (var sample in _samples)
            top = Math.Max(top, Math.Abs(sample));
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] *= peak / top;
    }

    /// <summary>Adds the reverberation of a room. A size of 1 sounds like a garage.</summary>
    public SoundSketch Room(float level, float size = 1)
    {
        // Four echo lines run side by side. Their lengths differ so that their echoes don't
        // coincide. The size must leave each line at least one sample.
        Span<int> delays = [1557, 1617, 1491, 1422];
        var wet = new float[_samples.Length];
        foreach (var delay in delays)
        {
            var line = new float[(int)(delay * size)];
            var at = 0;
            var damped = 0f;
            // In a looping sound, the first pass only fills the line, so that the recorded pass
            // starts with the reverberation of the end.
            for (var pass = _loops ? 0 : 1; pass < 2; pass++)
            {
                for (var i = 0; i < wet.Length; i++)
                {
                    var echo = line[at];
                    // Smooths the echo, so high notes die away sooner. Feeding back 0.76 of it,
                    // less than 1, makes the echoes fade.
                    damped += 0.45f * (echo - damped);
                    line[at] = _samples[i] + 0.76f * damped;
                    at = at + 1 == line.Length ? 0 : at + 1;
                    if (pass == 1)
                        wet[i] += echo;
                }
            }
        }
        for (var i = 0; i < wet.Length; i++)
            _samples[i] += level * 0.25f * wet[i];
        return this;
    }

    /// <summary>
    /// Returns the finished samples. Their loudest 150 ms have the given loudness, in decibels relative to full scale. Deep notes that
    /// small loudspeakers can't play don't count.
    /// </summary>
    public float[] Finish(float decibels)
    {
        // Comes before the fades, because a filter run after them could move the ends away from 0.
        // The loudness is measured after both.
        HighPass(25);
        if (!_loops)
            FadeEnds();
        // -20 decibels give 0.1. The lower limit avoids a division by 0 for silence.
        var factor = MathF.Pow(10, decibels / 20) / Math.Max(1e-6f, Loudness());
        const float top = 0.95f;
        // Bends peaks so that they stay within 0.95, while quiet samples hardly change: 0.1
        // becomes 0.0996.
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] = top * MathF.Tanh(_samples[i] * factor / top);
        return _samples;
    }

    /// <summary>
    /// Returns the finished sound in stereo. The sound for the sides is added to the left channel and subtracted from the right one. A
    /// width of 1 uses it fully.
    /// </summary>
    public float[] Finish(float decibels, SoundSketch sides, float width)
    {
        // The left channel needs its own copy and must be finished first, because the right one is
        // then made in this sketch's own buffer.
        var left = new SoundSketch(TimeOf(_samples.Length), _loops).Add(this).Add(sides, level: width).Finish(decibels);
        var right = Add(sides, level: -width).Finish(decibels);
        var both = new float[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
            (both[i * 2], both[i * 2 + 1]) = (left[i], right[i]);
        return both;
    }

    private void FadeEnds()
    {
        // The first and last samples become exactly 0. The fade-out takes 10 ms, but at most a
        // quarter of the sound.
        var fadeIn = Math.Min(24, _samples.Length);
        var fadeOut = Math.Min(Mixer.Rate / 100, _samples.Length / 4);
        for (var i = 0; i < fadeIn; i++)
            _samples[i] *= (float)i / fadeIn;
        for (var i = 0; i < fadeOut; i++)
            _samples[^(i + 1)] *= (float)i / fadeOut;
    }

    private float Loudness()
    {
        // Energy is summed in parts of 25 ms, and six of them make up the 150 ms window.
        const int part = Mixer.Rate / 40;
        const int parts = 6;
        var filter = new BandFilter();
        filter.Tune(150, 0.7f);
        var energies = new double[_samples.Length / part + 1];
        for (var i = 0; i < _samples.Length; i++)
        {
            var heard = filter.High(_samples[i]);
            energies[i / part] += heard * heard;
        }
        var loudest = 0.0;
        for (var i = 0; i < energies.Length; i++)
        {
            var sum = 0.0;
            for (var j = i; j < Math.Min(i + parts, energies.Length); j++)
                sum += energies[j];
            loudest = Math.Max(loudest, sum);
        }
        // Divides by the full window even if the sound is shorter, so a steady 0.5 that lasts 75
        // ms counts as about 0.35.
        return (float)Math.Sqrt(loudest / (part * parts));
    }
}
