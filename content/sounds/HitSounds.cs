namespace GameContent;

/// <summary>
/// Sounds of hits on metal and on bodies. Each consists of the impact, the ringing of the object that is hit, and a
/// deep thump.
/// </summary>
internal static class HitSounds
{
    /// <summary>The tones of a metal panel. There are many, and the high ones fade first.</summary>
    private static readonly Partial[] Sheet =
    [
        new(1, 0.8f, 0.26f),
        new(1.47f, 0.6f, 0.24f),
        new(2.09f, 0.7f, 0.2f),
        new(2.56f, 0.5f, 0.17f),
        new(3.39f, 0.5f, 0.14f),
        new(4.08f, 0.45f, 0.12f),
        new(5.21f, 0.45f, 0.1f),
        new(6.7f, 0.42f, 0.08f),
        new(8.9f, 0.4f, 0.065f),
        new(11.3f, 0.36f, 0.055f),
        new(14.1f, 0.3f, 0.045f),
    ];

    /// <summary>The tones of a drum of thin steel. The tones come in pairs of nearly equal pitch, so that the sound wavers.</summary>
    private static readonly Partial[] Shell =
    [
        new(1, 0.5f, 0.4f),
        new(1.04f, 0.45f, 0.38f),
        new(1.78f, 0.5f, 0.34f),
        new(1.86f, 0.45f, 0.32f),
        new(2.91f, 0.5f, 0.28f),
        new(3.02f, 0.5f, 0.27f),
        new(4.6f, 0.5f, 0.22f),
        new(4.74f, 0.5f, 0.21f),
        new(7.3f, 0.5f, 0.16f),
        new(7.52f, 0.5f, 0.15f),
        new(11.2f, 0.45f, 0.1f),
        new(15.7f, 0.4f, 0.07f),
    ];

    private static readonly Partial[] Bar =
    [
        new(1, 1, 0.55f), new(2.76f, 0.7f, 0.4f), new(5.4f, 0.45f, 0.25f), new(8.93f, 0.25f, 0.12f),
    ];

    public static float[] CarHit1(int take) => Crash(0.75f, 168, 1.1f, 14 + TakeSeed(take), -9, Loose.Glass);

    public static float[] CarHit2(int take) => Crash(0.85f, 139, 1.35f, 15 + TakeSeed(take), -9, Loose.Trim);

    public static float[] CarHit3(int take) => Crash(0.9f, 196, 1.2f, 16 + TakeSeed(take), -9, Loose.Glass);

    public static float[] HitByCar() => Crash(0.7f, 118, 1.6f, 72, -9, Loose.Trim);

    public static float[] Universal1() => Crash(0.5f, 150, 1.2f, 77, -14);

    public static float[] Universal2() => Crash(0.55f, 180, 1, 78, -14);

    public static float[] Universal3() => Crash(0.6f, 128, 1.4f, 79, -14);

    /// <summary>A heavy landing, for riders and for their vehicles.</summary>
    public static float[] Landing(float pitch, ulong seed, int take) => Crash(0.72f, pitch, 1.3f, seed + TakeSeed(take), -9.5f);

    private static ulong TakeSeed(int take) => (ulong)take * 1000;

    private enum Loose
    {
        Chips,
        Glass,
        Trim,
    }

    /// <summary>
    /// The crash of a vehicle whose sheet metal gives way: one heavy impact, then the noise of folding metal, and then loose parts.
    /// </summary>
    private static float[] Crash(float seconds, float pitch, float weight, ulong seed, float loud, Loose loose = Loose.Chips)
    {
        var fold = new SoundSketch(0.14f, seed: seed + 200)
            .Noise(Motion.Hit(0.03f, 0.7f, 0.0004f)).BandPass(2900, 0.6f)
            .Struck(pitch * 2.1f, 0.24f, Sheet);
        var chip = loose switch
        {
            Loose.Glass => new SoundSketch(0.09f, seed: seed + 201)
                .Noise(Motion.Hit(0.004f, 0.7f, 0.0002f))
                .Struck(3300, 0.2f, [new(1, 1, 0.06f), new(1.72f, 0.8f, 0.05f), new(2.6f, 0.6f, 0.04f)]),
            Loose.Trim => new SoundSketch(0.09f, seed: seed + 201)
                .Noise(Motion.Hit(0.012f, 0.9f, 0.0003f))
                .BandPass(2700, 0.8f)
                .Struck(1150, 0.4f, [new(1, 1, 0.05f), new(2.3f, 0.8f, 0.04f), new(3.9f, 0.6f, 0.03f)]),
            _ => new SoundSketch(0.07f, seed: seed + 201)
                .Noise(Motion.Hit(0.009f, 0.9f, 0.0002f))
                .BandPass(3400, 0.7f)
                .Struck(1900, 0.3f, [new(1, 1, 0.04f), new(1.63f, 0.8f, 0.03f), new(2.41f, 0.6f, 0.02f)]),
        };
        return new SoundSketch(seconds, seed: seed)
            .Noise(Motion.Hit(0.09f, 1.6f, 0.0003f)).LowPass(Motion.Glide(11000, 3000, 0.08f))
            .Struck(pitch, 0.45f, Sheet).Struck(pitch * 2.63f, 0.35f, Sheet, 0.004f)
            .Grains(fold, 9, 0.015f, 0.2f, (0.3f, 0.8f), (0.7f, 1.6f), 1.4f)
            .Drive(2.6f)
            .Grains(chip, 14, 0.16f, seconds - 0.12f, (0.12f, 0.48f), (0.6f, 1.6f), 1.3f)
            // Add the thump after the distortion, so that the thump itself isn't distorted.
            .Tone(Waveform.Sine, Motion.Glide(150, 58, 0.1f), Motion.Hit(0.24f, 0.6f * weight, 0.002f))
            .Room(0.12f, 0.7f).Finish(loud);
    }

    /// <summary>The sound of a hit barrel: the air inside, its steel, and a lid that rattles.</summary>
    public static float[] Metal(int take)
    {
        var lid = new SoundSketch(0.06f, seed: 45)
            .Noise(Motion.Hit(0.006f, 0.8f, 0.0002f))
            .BandPass(4200, 0.8f)
            .Struck(2150, 0.3f, [new(1, 1, 0.05f), new(1.37f, 0.8f, 0.04f), new(2.2f, 0.7f, 0.03f)]);
        var pitch = 263 * (take switch { 0 => 1, 1 => 1.09f, _ => 0.94f });
        return new SoundSketch(0.7f, seed: 44 + TakeSeed(take))
            .Noise(Motion.Hit(0.016f, 0.9f, 0.0003f)).BandPass(3000, 0.6f)
            .Struck(pitch, 0.4f, Shell)
            .Grains(lid, 6, 0.03f, 0.34f, (0.15f, 0.5f), (0.85f, 1.2f), 1.3f)
            .Tone(Waveform.Sine, Motion.Glide(150, 118, 0.03f), Motion.Hit(0.2f, 0.45f, 0.001f))
            .Drive(1.3f).Room(0.12f, 0.7f).Finish(-16);
    }

    /// <summary>A drum roll on a huge drum: one deep beat, then quick beats with sticks, and a final beat.</summary>
    public static float[] DrumRoll()
    {
        const int sticks = 9;
        var stick = new SoundSketch(0.16f, seed: 967)
            .Noise(Motion.Hit(0.03f, 0.7f, 0.0004f)).BandPass(1500, 0.6f)
            .Struck(168, 0.7f, [new(1, 1, 0.12f), new(1.59f, 0.7f, 0.09f), new(2.14f, 0.5f, 0.07f), new(2.65f, 0.3f, 0.05f)]);
        var roll = new SoundSketch(1, seed: 968)
            .Tone(Waveform.Sine, Motion.Glide(150, 62, 0.06f), Motion.Hit(0.3f, 1.1f, 0.001f))
            .Add(stick, 0, 1, 0.7f);
        for (var i = 0; i < sticks; i++)
            roll.Add(stick, 0.12f + i * 0.052f, 0.3f + 0.05f * i, i % 2 == 0 ? 1 : 1.08f);
        return roll.Add(stick, 0.66f, 1.1f, 0.85f).Drive(1.4f).Room(0.2f, 1).Finish(-15);
    }

    /// <summary>The sound of spikes that pierce something one after another.</summary>
    public static float[] Spikes(int take)
    {
        var spike = new SoundSketch(0.2f, seed: 55).Noise(Motion.Hit(0.012f, 0.9f, 0.0002f)).BandPass(3800, 0.7f).Struck(610, 0.3f, Bar);
        var hit = new SoundSketch(0.6f, seed: 56 + TakeSeed(take));
        for (var i = 0; i < 4; i++)
            hit.Add(spike, i * 0.028f + hit.Chance.Range(0f, 0.014f), hit.Chance.Range(0.5f, 1f), hit.Chance.Range(0.8f, 1.35f));
        return hit.Drive(1.8f)
            .Tone(Waveform.Sine, Motion.Glide(160, 60, 0.08f), Motion.Hit(0.2f, 0.9f))
            .Room(0.15f).Finish(-15);
    }

    /// <summary>The sound of a shredder that tears up an object and swallows it.</summary>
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

    /// <summary>A body that falls to the ground: a thump, and then the slap of the cloth.</summary>
    public static float[] Body(float depth, float cloth, ulong seed) => Fall(depth, cloth, seed).Finish(-15);

    /// <summary>The fall of a body in a helmet and a suit with buckles.</summary>
    public static float[] GearedBody(float depth, float cloth, ulong seed)
    {
        var buckle = new SoundSketch(0.05f, seed: seed + 7)
            .Noise(Motion.Hit(0.008f, 0.9f, 0.0003f))
            .BandPass(2600, 0.9f)
            .Struck(1250, 0.4f, [new(1, 1, 0.035f), new(2.1f, 0.7f, 0.025f)]);
        return Fall(depth, cloth, seed).Grains(buckle, 5, 0.03f, 0.24f, (0.2f, 0.55f), (0.7f, 1.4f)).Finish(-15);
    }

    private static SoundSketch Fall(float depth, float cloth, ulong seed) =>
        new SoundSketch(0.34f, seed: seed)
            .Noise(Motion.Hit(0.06f, 1.2f, 0.0008f)).Noise(Motion.Hit(0.05f, 0.5f, 0.004f), 0.055f)
            .Resonances(0.1f, (900 * cloth, 1.2f, 1), (2100 * cloth, 1.4f, 0.7f))
            .Tone(Waveform.Sine, Motion.Glide(depth * 2.1f, depth, 0.05f), Motion.Hit(0.14f, 0.28f, 0.002f))
            .Tone(Waveform.Triangle, Motion.Glide(depth * 4, depth * 2.2f, 0.04f), Motion.Hit(0.1f, 0.5f, 0.0015f))
            .Drive(1.7f).LowPass(5000).Room(0.1f, 0.5f);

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
