/*
 * Synthesizes machine sounds as arrays of samples. Each method layers noise, tones and struck
 * partials in a SoundSketch, filters them, and gets the samples from Finish. The order of the
 * calls matters, because an effect works on what has been added before it. Shredder, Blender and
 * Sirens are loops of two seconds, and their wobbles complete whole cycles in that time, so that
 * the end meets the start.
 */
namespace GameContent;

/// <summary>Sounds of machines, horns and gears.</summary>
internal static class MachineSounds
{
    public static float[] Shredder()
    {
        var tooth = new SoundSketch(0.05f, seed: 57)
            .Noise(Motion.Hit(0.03f, 0.8f)).BandPass(1300, 0.9f)
            .Struck(330, 0.5f, [new(1, 1, 0.045f), new(2.2f, 0.6f, 0.03f)]);
        // The low pass dulls only the two saws, because the teeth are added after it and keep
        // their brightness until the final filter.
        var drum = new SoundSketch(2, loops: true, seed: 58)
            .Tone(Waveform.Saw, Motion.Wobble(62, 1.2f, 2), 0.3f)
            .Tone(Waveform.Saw, Motion.Wobble(186, 3, 3), 0.3f)
            .LowPass(1400);
        // The 32 teeth at 16 per second fill the two seconds evenly: the last starts at 1.9375,
        // and the next would fall on the start of the loop. Change the count, the rate and the
        // length together.
        for (var i = 0; i < 32; i++)
            drum.Add(tooth, i / 16f, drum.Chance.Range(0.6f, 1.2f), drum.Chance.Range(0.75f, 1.2f));
        return drum.Drive(2.2f).LowPass(3600).Finish(-19);
    }

    /// <summary>
    /// The triangle has twice the pitch and twice the wobble of the saw at the same rate, so it
    /// stays an octave above it.
    /// </summary>
    public static float[] Blender() =>
        new SoundSketch(2, loops: true, seed: 62)
            .Noise(0.5f).BandPass(Motion.Wobble(900, 260, 2.5f), 1)
            .Tone(Waveform.Saw, Motion.Wobble(186, 7, 2.5f), Motion.Wobble(0.3f, 0.07f, 5))
            .Tone(Waveform.Triangle, Motion.Wobble(372, 14, 2.5f), 0.18f)
            .Drive(1.5f).LowPass(2600).LowPass(3800).Finish(-21);

    /// <summary>The sound of a siren: high and low tones in turn, half a second each.</summary>
    public static float[] Sirens()
    {
        // The factor 14 drives the tanh to its limits, which turns the sine into a nearly square
        // wave with short slides. The pitch is about 515 Hz in the first half of each second and
        // 645 Hz in the second half.
        var pitch = new Motion(static t => 580 - 65 * MathF.Tanh(14 * MathF.Sin(MathF.Tau * t)));
        return new SoundSketch(2, loops: true, seed: 61)
            .Tone(Waveform.Pulse, pitch, 0.35f)
            .Tone(Waveform.Saw, pitch * 0.5f, 0.2f)
            .Resonances(0.2f, (620, 1.5f, 1), (1500, 2, 0.5f))
            .LowPass(2800).Room(0.3f, 1.6f).Finish(-21);
    }

    public static float[] Horn()
    {
        var level = Motion.Line((0, 0), (0.015f, 1), (0.5f, 0.95f), (0.62f, 0));
        // These are factors, not frequencies. Both notes are multiplied by them, so they bend
        // together and keep their interval: the upper one starts at about 427 Hz, holds 440 and
        // sags to 409.
        var pitch = Motion.Line((0, 0.97f), (0.04f, 1), (0.45f, 1), (0.62f, 0.93f));
        return new SoundSketch(0.7f, seed: 17)
            .Tone(Waveform.Saw, pitch * 349, level).Tone(Waveform.Saw, pitch * 440, level)
            .Resonances(0.3f, (700, 1.5f, 1), (1600, 2, 0.6f))
            .Drive(1.6f).LowPass(4200).Room(0.2f).Finish(-16);
    }

    /// <summary>The sound of a gear change: a click of the lever, and a click of the cogs behind it. Higher gears sound higher.</summary>
    public static float[] Gear(int gear)
    {
        // Eight gears would make an octave: gear 1 gives 1, gear 5 about 1.41 and gear 6 about
        // 1.54. The divisor must be a float, as integer division would give 0 for gears 1 to 8.
        var pitch = MathF.Pow(2, (gear - 1) / 8f);
        Partial[] steel = [new(1, 1, 0.05f), new(2.32f, 0.6f, 0.035f), new(4.25f, 0.35f, 0.02f)];
        // The second click consists of a noise, a strike and a thump at about 0.07 seconds, so
        // move these three together.
        return new SoundSketch(0.22f, seed: 44 + (ulong)gear)
            .Noise(Motion.Hit(0.008f, 0.5f, 0.0003f)).Noise(Motion.Hit(0.012f, 0.7f, 0.0003f), 0.07f).BandPass(1900 * pitch, 0.8f)
            .Struck(410 * pitch, 0.5f, steel, 0.001f).Struck(300 * pitch, 0.9f, steel, 0.071f)
            .Tone(Waveform.Sine, Motion.Glide(170 * pitch, 95, 0.03f), Motion.Hit(0.08f, 0.7f), 0.07f)
            .Drive(1.3f).LowPass(5500).Finish(-20);
    }

    public static float[] EggTimer()
    {
        var tick = new SoundSketch(0.03f, seed: 76)
            .Noise(Motion.Hit(0.004f, 0.5f, 0.0002f))
            .Struck(1450, 0.6f, [new(1, 1, 0.02f), new(2.7f, 0.5f, 0.012f)]);
        // The last bell strike comes at 0.62 + 13 * 0.034 = 1.062 seconds, which leaves over 0.4
        // seconds for it to fade.
        var timer = new SoundSketch(1.5f, seed: 77);
        for (var i = 0; i < 5; i++)
            timer.Add(tick, 0.002f + i * 0.12f, 0.8f, i % 2 == 0 ? 1 : 0.88f);
        // The clapper of the egg timer strikes the bell again and again until its spring has run down.
        for (var i = 0; i < 14; i++)
            timer.Struck(
                1760,
                0.3f * (1 - i * 0.03f),
                [new(1, 0.7f, 0.4f), new(2.41f, 0.6f, 0.25f), new(3.9f, 0.2f, 0.15f)],
                0.62f + i * 0.034f
            );
        return timer.LowPass(7000).Finish(-20);
    }
}
