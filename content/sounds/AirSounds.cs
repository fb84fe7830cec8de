namespace GameContent;

/// <summary>Everything that rushes, rubs, burns or rains.</summary>
internal static class AirSounds
{
    public static float[] Boost()
    {
        var flame = new SoundSketch(2, loops: true, seed: 2)
            .Noise(1).LowPass(420).LowPass(900)
            .Shape(new Motion(static t => 0.75f + 0.15f * MathF.Sin(MathF.Tau * 17 * t) + 0.1f * MathF.Sin(MathF.Tau * 31 * t)))
            .Drive(2.6f);
        var hiss = new SoundSketch(2, loops: true, seed: 3).Noise(0.5f).BandPass(Motion.Wobble(1500, 250, 2.5f), 0.9f);
        return flame.Add(hiss, level: 0.35f).Tone(Waveform.Saw, 58, 0.08f).LowPass(5200).Finish(-18);
    }

    public static float[] Fly() => Wind(420, 190, 900, 0.5f, 18);

    public static float[] FlyWingsuit() => Wind(760, 330, 1900, 0.75f, 35);

    /// <summary>Two gusts that never swell together.</summary>
    private static float[] Wind(float low, float reach, float high, float brightness, ulong seed)
    {
        var upper = new SoundSketch(4, loops: true, seed: seed + 1)
            .Noise(1).BandPass(Motion.Wobble(high, high * 0.3f, 0.5f, 0.4f), 1.3f)
            .Shape(Motion.Wobble(0.6f, 0.35f, 0.75f, 0.1f));
        return new SoundSketch(4, loops: true, seed: seed)
            .Noise(1).BandPass(Motion.Wobble(low, reach, 0.25f), 1.1f)
            .Shape(Motion.Wobble(0.75f, 0.2f, 0.5f))
            .Add(upper, level: brightness)
            .LowPass(4500).Finish(-22);
    }

    public static float[] Skid()
    {
        var rubber = new SoundSketch(2, loops: true, seed: 9).Noise(1).BandPass(1150, 0.8f);
        var squeal = Squeal(880, 4, 10);
        return rubber.Shape(0.5f)
            .Add(squeal, level: 0.5f)
            .Add(Squeal(1190, 3, 12), level: 0.32f)
            .LowPass(4600).Finish(-21);
    }

    /// <summary>Noise through a narrow gap: a tone that trembles by itself.</summary>
    private static SoundSketch Squeal(float pitch, float perSecond, ulong seed) =>
        new SoundSketch(2, loops: true, seed: seed)
            .Noise(1).BandPass(Motion.Wobble(pitch, pitch * 0.03f, perSecond), 45)
            .Drive(4).Resonances(0.6f, (pitch * 3, 3, 0.9f));

    public static float[] Fire()
    {
        var crackle = new SoundSketch(0.02f, seed: 85).Noise(Motion.Hit(0.012f, 1, 0.0003f)).BandPass(2300, 1.5f);
        return new SoundSketch(3, loops: true, seed: 86)
            .Noise(1).BandPass(Motion.Wobble(240, 90, 1), 0.8f)
            .Shape(new Motion(static t => 0.7f + 0.2f * MathF.Sin(MathF.Tau * 3 * t) + 0.1f * MathF.Sin(MathF.Tau * 7 * t)))
            .Grains(crackle, 70, 0, 3, (0.15f, 1.1f), (0.4f, 1.6f))
            .Drive(1.5f).Finish(-21);
    }

    public static float[] Skateboard()
    {
        var joint = new SoundSketch(0.06f, seed: 33)
            .Noise(Motion.Hit(0.02f, 0.8f, 0.0005f)).BandPass(900, 1)
            .Struck(240, 0.9f, [new(1, 1, 0.05f), new(2.3f, 0.5f, 0.03f)]);
        var board = new SoundSketch(2, loops: true, seed: 34)
            .Noise(1).Resonances(0.05f, (190, 2, 1), (430, 3, 0.8f), (980, 3, 0.45f))
            .Shape(Motion.Wobble(0.5f, 0.09f, 23));
        for (var i = 0; i < 8; i++)
            board.Add(joint, i * 0.25f + (i % 2 == 0 ? 0 : -0.17f), 0.75f, board.Chance.Range(0.9f, 1.1f));
        return board.LowPass(3200).Finish(-20);
    }

    public static float[] Rain()
    {
        var drop = new SoundSketch(0.05f, seed: 36)
            .Tone(Waveform.Sine, Motion.Glide(1300, 2100, 0.03f), Motion.Hit(0.035f, 0.7f, 0.001f))
            .Noise(Motion.Hit(0.006f, 0.6f, 0.0003f)).LowPass(5000);
        return new SoundSketch(4, loops: true, seed: 37)
            .Noise(0.5f).BandPass(3000, 0.5f)
            .Shape(Motion.Wobble(0.5f, 0.05f, 0.5f))
            .Grains(drop, 420, 0, 4, (0.02f, 0.28f), (0.4f, 1.5f))
            .LowPass(6500).Finish(-25);
    }

    /// <summary>Waves that run up a beach, one big and one small.</summary>
    public static float[] Surf()
    {
        const float seconds = 10;
        return new SoundSketch(seconds, loops: true, seed: 38)
            .Noise(1).BandPass(new Motion(static t => 380 + 620 * Wave(t)), 0.5f)
            .Shape(new Motion(static t => 0.16f + 0.84f * Wave(t)))
            .LowPass(2600).Finish(-26);

        static float Wave(float t) => MathF.Pow(0.5f + 0.32f * MathF.Sin(MathF.Tau * t / 5) + 0.18f * MathF.Sin(MathF.Tau * t / 10), 2);
    }

    public static float[] BoostStart() => Ignite(1.1f, 1, 1, -15);

    public static float[] BoostStartWingsuit() => Ignite(1, 0.25f, 1.6f, -19);

    private static float[] Ignite(float seconds, float thump, float height, float loud)
    {
        var rush = new SoundSketch(seconds, seed: 101)
            .Noise(Motion.Swell(seconds, 0.28f)).BandPass(Motion.Glide(260 * height, 2100 * height, seconds * 0.6f), 0.9f);
        return rush
            .Tone(Waveform.Sine, Motion.Glide(150, 45, 0.25f), Motion.Hit(0.45f, 0.8f * thump, 0.003f))
            .Noise(Motion.Hit(0.06f, 0.25f * thump))
            .Tone(Waveform.Saw, Motion.Glide(70, 190, seconds), Motion.Swell(seconds, 0.3f, 0.1f * thump))
            .Drive(1.8f).LowPass(6000).Finish(-22);
    }

    public static float[] EngineStart()
    {
        var crank = new SoundSketch(0.11f, seed: 110)
            .Noise(Motion.Swell(0.1f, 0.04f, 0.7f)).BandPass(700, 1.2f)
            .Tone(Waveform.Saw, Motion.Glide(118, 92, 0.1f), Motion.Swell(0.11f, 0.03f, 0.5f));
        var beat = new SoundSketch(0.04f, seed: 111)
            .Noise(Motion.Hit(0.014f, 0.9f)).LowPass(2800)
            .Tone(Waveform.Sine, Motion.Glide(220, 65, 0.03f), Motion.Hit(0.038f, 1, 0.0012f));
        var start = new SoundSketch(1.7f, seed: 112);
        for (var i = 0; i < 5; i++)
            start.Add(crank, i * 0.115f, 0.55f, 1 + 0.02f * i);
        // The motor catches, howls up once and settles.
        for (var time = 0.56f; time < 1.62f;)
        {
            var since = time - 0.56f;
            var revolutions = 34 + 75 * MathF.Exp(-MathF.Pow((since - 0.32f) / 0.22f, 2)) + 18 * Math.Min(1, since);
            start.Add(beat, time, (0.8f + 0.4f * start.Chance.Value) * Math.Min(1, (1.7f - time) * 2.2f));
            time += 1 / revolutions;
        }
        return start.Resonances(0.35f, (90, 1.6f, 0.8f), (185, 2, 0.7f), (360, 2.5f, 1.2f), (680, 2.5f, 2.2f), (1250, 2.5f, 2.6f))
            .Drive(2.2f).LowPass(3200).Finish(-17);
    }

    public static float[] JetPass()
    {
        const float seconds = 2.5f;
        const float nearest = 1.1f;
        var roar = new SoundSketch(seconds, seed: 73).Noise(1).LowPass(Motion.Glide(1500, 260, seconds)).Drive(2);
        return new SoundSketch(seconds, seed: 74)
            .Noise(0.8f).BandPass(new Motion(static t => 1700 - 750 * MathF.Tanh((t - nearest) * 4)), 1.6f)
            .Add(roar, level: 1.1f)
            .Tone(Waveform.Saw, new Motion(static t => 640 - 170 * MathF.Tanh((t - nearest) * 4)), 0.05f)
            .Shape(new Motion(static t => t < nearest
                ? MathF.Exp(-MathF.Pow((t - nearest) / 0.5f, 2))
                : MathF.Exp(-(t - nearest) / 0.55f)))
            .Shape(Motion.Line((0, 0), (0.1f, 1), (2.1f, 1), (2.5f, 0)))
            .LowPass(5500).Finish(-16);
    }
}
