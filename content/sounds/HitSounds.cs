namespace GameContent;

/// <summary>Blows on metal and on bodies. Each has a blow, a body that answers, and weight below.</summary>
internal static class HitSounds
{
    private static readonly Partial[] Sheet =
    [
        new(1, 0.8f, 0.34f), new(1.47f, 0.6f, 0.3f), new(2.09f, 0.7f, 0.24f), new(2.56f, 0.45f, 0.2f),
        new(3.39f, 0.4f, 0.16f), new(4.08f, 0.34f, 0.13f), new(5.21f, 0.28f, 0.1f), new(6.7f, 0.2f, 0.08f),
    ];

    private static readonly Partial[] Bar =
    [
        new(1, 1, 0.55f), new(2.76f, 0.7f, 0.4f), new(5.4f, 0.45f, 0.25f), new(8.93f, 0.25f, 0.12f),
    ];

    public static float[] CarHit1() => Crash(0.75f, 168, 1, 14, -12);

    public static float[] CarHit2() => Crash(0.85f, 139, 1.25f, 15, -12);

    public static float[] CarHit3() => Crash(0.9f, 196, 1.1f, 16, -12);

    public static float[] HitByCar() => Crash(0.7f, 118, 1.5f, 72, -12);

    public static float[] Universal1() => Crash(0.5f, 150, 1.2f, 77, -14);

    public static float[] Universal2() => Crash(0.55f, 180, 1, 78, -14);

    public static float[] Universal3() => Crash(0.6f, 128, 1.4f, 79, -14);

    /// <summary>Sheet metal that gives way: one heavy blow, then the folds that follow it.</summary>
    private static float[] Crash(float seconds, float pitch, float weight, ulong seed, float loud, float brightness = 8500)
    {
        var fold = new SoundSketch(0.2f, seed: seed + 200)
            .Noise(Motion.Hit(0.04f, 0.5f)).BandPass(1900, 0.7f)
            .Struck(pitch * 2.1f, 0.35f, Sheet);
        return new SoundSketch(seconds, seed: seed)
            .Noise(Motion.Hit(0.14f, 0.9f)).LowPass(Motion.Glide(7500, 1100, 0.12f))
            .Struck(pitch, 0.5f, Sheet).Struck(pitch * 2.63f, 0.4f, Sheet, 0.006f)
            .Grains(fold, 11, 0.02f, seconds * 0.6f, (0.3f, 0.9f), (0.7f, 1.5f), 1.6f)
            .Drive(3)
            .Tone(Waveform.Sine, Motion.Glide(165, 55, 0.1f), Motion.Hit(0.26f, 0.75f * weight, 0.002f))
            .Drive(1.5f).Room(0.35f).LowPass(brightness).Finish(loud);
    }

    public static float[] Metal() =>
        new SoundSketch(0.7f, seed: 44)
            .Noise(Motion.Hit(0.02f, 0.5f)).BandPass(2600, 0.8f)
            .Struck(310, 0.6f, Bar)
            .Tone(Waveform.Sine, Motion.Glide(140, 70, 0.06f), Motion.Hit(0.12f, 0.6f))
            .Drive(1.3f).Room(0.25f).Finish(-16);

    public static float[] Spikes() =>
        new SoundSketch(0.6f, seed: 56)
            .Noise(Motion.Hit(0.03f, 0.7f)).BandPass(3200, 0.8f)
            .Struck(520, 0.35f, Bar).Struck(655, 0.25f, Bar, 0.03f)
            .Tone(Waveform.Sine, Motion.Glide(160, 60, 0.08f), Motion.Hit(0.2f, 1.1f))
            .Drive(1.8f).Room(0.2f).Finish(-15);

    /// <summary>Something is torn and swallowed.</summary>
    public static float[] ShredderHit(ulong seed)
    {
        var tear = new SoundSketch(0.07f, seed: seed)
            .Noise(Motion.Hit(0.05f, 0.8f)).BandPass(1500, 0.9f)
            .Struck(290, 0.4f, Sheet);
        return new SoundSketch(0.8f, seed: seed + 300)
            .Grains(tear, 16, 0, 0.55f, (0.3f, 1), (0.55f, 1.5f), 1.3f)
            .Tone(Waveform.Saw, Motion.Glide(95, 60, 0.6f), Motion.Swell(0.7f, 0.08f, 0.35f))
            .Tone(Waveform.Sine, Motion.Glide(130, 50, 0.1f), Motion.Hit(0.3f, 1))
            .Drive(2.6f).LowPass(6000).Finish(-14);
    }

    /// <summary>A heavy landing, for riders and for what they ride: as dull as a body, with a crunch in it.</summary>
    public static float[] Landing(float pitch, ulong seed) => Crash(0.55f, pitch, 1.3f, seed, -13, 3000);

    /// <summary>A body on the ground: dull, with cloth around it.</summary>
    public static float[] Body(float depth, float cloth, ulong seed)
    {
        var shirt = new SoundSketch(0.34f, seed: seed)
            .Noise(Motion.Hit(0.12f, 1, 0.0015f)).BandPass(Motion.Glide(1300 * cloth, 420, 0.08f), 0.7f)
            .Noise(Motion.Hit(0.1f, 0.12f, 0.012f), 0.08f);
        return shirt
            .Tone(Waveform.Sine, Motion.Glide(depth * 2.1f, depth, 0.05f), Motion.Hit(0.14f, 0.28f, 0.002f))
            .Tone(Waveform.Triangle, Motion.Glide(depth * 4, depth * 2.2f, 0.04f), Motion.Hit(0.1f, 0.5f, 0.0015f))
            .Drive(1.7f).LowPass(3400).Room(0.12f, 0.5f).Finish(-15);
    }

    public static float[] Bone(float pitch, ulong seed)
    {
        var crack = new SoundSketch(0.05f, seed: seed)
            .Noise(Motion.Hit(0.006f, 1, 0.0002f))
            .Struck(pitch, 0.8f, [new(1, 1, 0.03f), new(1.83f, 0.8f, 0.022f), new(3.1f, 0.5f, 0.014f)]);
        return new SoundSketch(0.3f, seed: seed + 400)
            .Add(crack, 0.004f).Add(crack, 0.03f, 0.7f, 1.25f).Add(crack, 0.046f, 0.9f, 0.86f).Add(crack, 0.09f, 0.3f, 1.5f)
            .Tone(Waveform.Sine, Motion.Glide(190, 90, 0.05f), Motion.Hit(0.1f, 0.5f))
            .Drive(1.4f).LowPass(5200).Room(0.15f, 0.5f).Finish(-16);
    }

    public static float[] Slap() =>
        new SoundSketch(0.25f, seed: 71)
            .Noise(Motion.Hit(0.05f, 1, 0.0004f)).Resonances(0.25f, (1150, 1.2f, 1), (2500, 1.5f, 0.7f))
            .Tone(Waveform.Sine, Motion.Glide(320, 170, 0.03f), Motion.Hit(0.05f, 0.5f))
            .Drive(1.5f).LowPass(6500).Room(0.22f, 0.6f).Finish(-15);
}
