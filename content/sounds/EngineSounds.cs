namespace GameContent;

/// <summary>
/// Motors, tuned to sound right at pitch 1. The game plays them up to seven times faster,
/// so nothing above 3 kHz may be left that could whistle.
/// </summary>
internal static class EngineSounds
{
    private const float Length = 2;
    private const float Loud = -19;

    public static float[] Car() =>
        Fire(56, [1, 0.82f, 0.94f, 0.78f], 0.03f, 11)
            .Resonances(0.3f, (84, 1.6f, 0.8f), (175, 2, 0.6f), (345, 2.5f, 1.2f), (640, 2.5f, 2.4f), (1180, 2.5f, 3))
            .Drive(2.4f).LowPass(2000).LowPass(2600).Finish(Loud);

    public static float[] MediumCar() =>
        Fire(76, [1, 0.9f, 0.96f, 0.88f], 0.02f, 39)
            .Resonances(0.3f, (114, 1.8f, 0.9f), (235, 2, 0.6f), (470, 2.5f, 1.3f), (880, 2.5f, 2.2f), (1500, 2.5f, 2.4f))
            .Drive(2).LowPass(2200).LowPass(2700).Finish(Loud);

    public static float[] Bike() =>
        Fire(96, [1, 0.7f], 0.12f, 41)
            .Resonances(0.35f, (96, 2, 0.7f), (280, 2, 0.8f), (590, 2.5f, 2), (1060, 2.5f, 3.2f), (1700, 2.5f, 3))
            .Drive(3).LowPass(2300).LowPass(2800).Finish(Loud);

    public static float[] Electric() =>
        new SoundSketch(Length, loops: true, seed: 23)
            .Noise(0.5f).BandPass(Motion.Wobble(420, 60, 1.5f), 1.2f)
            .Tone(Waveform.Triangle, Motion.Wobble(210, 1.2f, 3), Motion.Wobble(0.16f, 0.03f, 5))
            .Tone(Waveform.Sine, Motion.Wobble(420, 2.4f, 3), Motion.Wobble(0.2f, 0.04f, 4, 0.3f))
            .Tone(Waveform.Sine, Motion.Wobble(634, 3.6f, 3), 0.09f)
            .Tone(Waveform.Sine, Motion.Wobble(1052, 6, 3), Motion.Wobble(0.05f, 0.02f, 7))
            .Tone(Waveform.Sine, 70, 0.15f)
            .Drive(1.2f).LowPass(1700).LowPass(2400).Finish(Loud - 2);

    public static float[] Propeller() => Blades(80, 0.55f, 31)
        .Resonances(0.4f, (80, 1.5f, 0.3f), (240, 2, 0.9f), (520, 2, 1.3f), (1100, 2, 1.5f))
        .Drive(2).LowPass(1900).LowPass(2600).Finish(Loud);

    public static float[] SmallPropeller() => Blades(92, 0.4f, 74)
        .Resonances(0.4f, (184, 2, 0.6f), (370, 2, 0.9f), (760, 2, 1.3f), (1400, 2, 1.2f))
        .HighPass(110).Drive(1.6f).LowPass(2300).LowPass(2800).Finish(Loud);

    public static float[] Helicopter()
    {
        const int beats = 24;
        var blade = new SoundSketch(0.14f, seed: 75)
            .Noise(Motion.Swell(0.11f, 0.03f)).BandPass(Motion.Glide(1150, 260, 0.12f), 0.9f)
            .Tone(Waveform.Sine, Motion.Glide(125, 62, 0.1f), Motion.Hit(0.13f, 0.42f, 0.012f));
        var rotor = new SoundSketch(Length, loops: true, seed: 76)
            .Noise(0.5f).BandPass(900, 0.9f)
            .Shape(Motion.Wobble(0.3f, 0.14f, 12))
            .Tone(Waveform.Triangle, Motion.Wobble(388, 2, 1), 0.035f)
            .Tone(Waveform.Saw, 97, 0.05f);
        for (var i = 0; i < beats; i++)
            rotor.Add(blade, i * Length / beats, i % 2 == 0 ? 1 : 0.86f, rotor.Chance.Range(0.97f, 1.03f));
        return rotor.Drive(1.8f).LowPass(2200).LowPass(2800).Finish(Loud);
    }

    /// <summary>One beat for each cylinder in turn, never twice quite the same.</summary>
    private static SoundSketch Fire(int perSecond, float[] cylinders, float uneven, ulong seed)
    {
        var pulse = new SoundSketch(0.03f, seed: seed)
            .Noise(Motion.Hit(0.012f, 0.9f, 0.0004f)).LowPass(2800)
            .Tone(Waveform.Sine, Motion.Glide(210, 70, 0.02f), Motion.Hit(0.028f, 1, 0.0012f));
        var motor = new SoundSketch(Length, loops: true, seed: seed + 100);
        for (var i = 0; i < perSecond * Length; i++)
        {
            var cylinder = i % cylinders.Length;
            var late = uneven * (cylinder % 2) + motor.Chance.Range(0f, 0.02f);
            var level = cylinders[cylinder] * motor.Chance.Range(0.86f, 1.1f);
            motor.Add(pulse, (i + late) / perSecond, level, motor.Chance.Range(0.95f, 1.05f));
        }
        return motor.Noise(0.02f);
    }

    private static SoundSketch Blades(int perSecond, float air, ulong seed)
    {
        var wind = new SoundSketch(Length, loops: true, seed: seed)
            .Noise(air).BandPass(700, 0.6f)
            .Shape(Motion.Wobble(0.6f, 0.4f, perSecond / 2f));
        return wind
            .Tone(Waveform.Saw, Motion.Wobble(perSecond, 0.5f, 1.5f), Motion.Wobble(0.35f, 0.06f, 6))
            .Tone(Waveform.Pulse, Motion.Wobble(perSecond / 2f, 0.25f, 1.5f), 0.18f);
    }
}
