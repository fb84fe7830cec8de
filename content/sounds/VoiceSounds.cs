namespace GameContent;

/// <summary>
/// The few words that the driver says. To sound human, the voice wavers in pitch, breathes, and keeps changing its vowels.
/// </summary>
internal static class VoiceSounds
{
    // The two lowest resonances of the mouth in hertz, which make the vowel.
    private static readonly (float First, float Second) Ah = (780, 1250);
    private static readonly (float First, float Second) Oh = (460, 860);
    private static readonly (float First, float Second) Oo = (340, 760);
    private static readonly (float First, float Second) Uh = (610, 1180);
    private static readonly (float First, float Second) Ee = (300, 2250);
    private static readonly (float First, float Second) Eh = (540, 1750);

    /// <summary>
    /// Factor for the pitch of a recording ("take"). In each recording the driver says the same word at a different pitch, as if the driver
    /// were in a different mood.
    /// </summary>
    private static float Mood(int take) => take switch { 0 => 1, 1 => 1.12f, _ => 0.9f };

    public static float[] Ugh(int take) =>
        new SoundSketch(0.42f, seed: 42)
            .Add(
                Say(
                    0.42f,
                    Motion.Line((0, 150), (0.06f, 172), (0.42f, 92)) * Mood(take),
                    Motion.Swell(0.4f, 0.05f),
                    Uh,
                    Oh,
                    0.3f,
                    42 + (ulong)take
                )
            )
            .Drive(1.3f)
            .Finish(-17);

    public static float[] Pizza() =>
        new SoundSketch(0.62f, seed: 43)
            .Noise(Motion.Hit(0.018f, 0.25f), 0.15f)
            .Noise(Motion.Swell(0.1f, 0.03f, 0.2f), 0.205f).HighPass(2600).LowPass(6200)
            .Noise(Motion.Hit(0.02f, 0.35f)).LowPass(5600)
            .Add(Say(0.17f, Motion.Line((0, 165), (0.17f, 205)), Motion.Swell(0.17f, 0.05f), Ee, Ee, 0.1f, 143), 0.015f, 1.1f)
            .Add(Say(0.26f, Motion.Line((0, 190), (0.26f, 128)), Motion.Swell(0.26f, 0.05f), Ah, Uh, 0.1f, 144), 0.3f)
            .Drive(1.2f).Room(0.08f, 0.4f).Finish(-17);

    /// <summary>The driver's cheer: "Woo-hoo" from inside a helmet.</summary>
    public static float[] Cheer(int take)
    {
        var mood = Mood(take);
        var first = Say(0.26f, Motion.Line((0, 230), (0.26f, 350)) * mood, Motion.Swell(0.26f, 0.1f), Oo, Oo, 0.1f, 45 + (ulong)take);
        var second = Say(
            0.5f,
            Motion.Line((0, 430), (0.12f, 470), (0.5f, 290)) * mood,
            Motion.Swell(0.5f, 0.08f),
            Oo,
            Oh,
            0.15f,
            55 + (ulong)take
        );
        return new SoundSketch(0.95f, seed: 44)
            .Noise(Motion.Swell(0.09f, 0.05f, 0.16f), 0.27f).BandPass(1100, 0.7f)
            .Add(first, 0.01f).Add(second, 0.34f, 1.1f)
            .Drive(1.2f).LowPass(4500).Room(0.06f, 0.3f).Finish(-17);
    }

    /// <summary>The driver's cry of pain: "Ow". His mouth closes while the pitch falls.</summary>
    public static float[] Ow(int take) =>
        new SoundSketch(0.5f, seed: 45)
            .Add(
                Say(
                    0.46f,
                    Motion.Line((0, 285), (0.06f, 330), (0.46f, 165)) * Mood(take),
                    Motion.Swell(0.46f, 0.05f),
                    Ah,
                    (360, 760),
                    0.15f,
                    65 + (ulong)take
                ),
                0.01f
            )
            .Drive(1.3f)
            .Finish(-17);

    /// <summary>
    /// People on the stands: calls of all kinds and clapping hands, in waves that move around the stands.
    /// </summary>
    public static float[] Crowd()
    {
        return Stand(46, 0).Finish(-24, Stand(146, 0.4f), 0.4f);

        static SoundSketch Stand(ulong seed, float phase)
        {
            const float seconds = 7;
            var crowd = new SoundSketch(seconds, loops: true, seed: seed).Noise(0.16f).BandPass(620, 0.5f);
            ReadOnlySpan<(float, float)> vowels = [Ah, Oh, Oo, Uh, Ee, Eh];
            for (var i = 0; i < vowels.Length; i++)
            {
                var call = Say(
                    0.55f,
                    Motion.Line((0, 190 + 15 * i), (0.12f, 285), (0.55f, 180)),
                    Motion.Swell(0.55f, 0.14f),
                    vowels[i],
                    vowels[i],
                    0.2f,
                    seed + (ulong)i
                );
                crowd.Grains(call, 15, 0, seconds, (0.04f, 0.4f), (0.65f, 1.7f));
            }
            foreach (var tone in (ReadOnlySpan<float>)[850, 1400, 2300])
            {
                var clap = new SoundSketch(0.04f, seed: seed + 7).Noise(Motion.Hit(0.016f, 1, 0.0004f)).BandPass(tone, 1);
                crowd.Grains(clap, 260, 0, seconds, (0.1f, 0.75f), (0.75f, 1.4f));
            }
            return crowd.Shape(Motion.Wobble(0.75f, 0.25f, 1 / seconds, phase)).LowPass(5000).Room(0.08f, 0.9f);
        }
    }

    /// <summary>Says a vowel that changes into another one.</summary>
    private static SoundSketch Say(
        float seconds,
        Motion pitch,
        Motion level,
        (float First, float Second) from,
        (float First, float Second) to,
        float breath,
        ulong seed
    )
    {
        var tremble = new Motion(t =>
            1 + 0.007f * MathF.Sin(MathF.Tau * 5.7f * t + seed) + 0.005f * MathF.Sin(MathF.Tau * 13.1f * t + 2 * seed)
        );
        var mouth = new SoundSketch(seconds);
        AddBand(new Motion(t => from.First + (to.First - from.First) * t / seconds), 6, 1);
        AddBand(new Motion(t => from.Second + (to.Second - from.Second) * t / seconds), 8, 0.6f);
        AddBand(2600, 9, 0.3f);
        AddBand(3500, 10, 0.2f);
        return mouth;

        void AddBand(Motion middle, float sharpness, float share) =>
            mouth.Add(
                new SoundSketch(seconds, seed: seed)
                    .Tone(Waveform.Saw, pitch * tremble, level)
                    .Noise(level * breath)
                    .BandPass(middle, sharpness),
                level: share
            );
    }
}
