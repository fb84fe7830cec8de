namespace GameContent;

/// <summary>Two words of the driver: a buzz in the throat, shaped by the mouth.</summary>
internal static class VoiceSounds
{
    public static float[] Ugh()
    {
        var breath = new SoundSketch(0.42f, seed: 42).Noise(Motion.Swell(0.4f, 0.12f, 0.5f)).BandPass(1300, 0.7f);
        return Throat(0.42f, Motion.Line((0, 150), (0.06f, 172), (0.42f, 92)), Motion.Swell(0.4f, 0.05f))
            .Resonances(0.04f, (610, 6, 1), (1180, 8, 0.6f), (2450, 9, 0.22f))
            .Add(breath, level: 0.12f).Drive(1.3f).LowPass(4200).Finish(-17);
    }

    public static float[] Pizza()
    {
        const float seconds = 0.62f;
        var first = Throat(0.17f, Motion.Line((0, 165), (0.17f, 205)), Motion.Swell(0.17f, 0.05f))
            .Resonances(0.02f, (300, 6, 1), (2250, 10, 0.45f), (3000, 10, 0.25f));
        var second = Throat(0.26f, Motion.Line((0, 190), (0.26f, 128)), Motion.Swell(0.26f, 0.05f))
            .Resonances(0.02f, (760, 6, 1), (1220, 8, 0.65f), (2550, 9, 0.2f));
        return new SoundSketch(seconds, seed: 43)
            .Noise(Motion.Hit(0.018f, 0.25f), 0.15f)
            .Noise(Motion.Swell(0.1f, 0.03f, 0.2f), 0.205f).HighPass(2600).LowPass(6200)
            .Noise(Motion.Hit(0.02f, 0.35f)).LowPass(5600)
            .Add(first, 0.015f, 1.1f).Add(second, 0.3f)
            .Drive(1.2f).Room(0.08f, 0.4f).Finish(-17);
    }

    private static SoundSketch Throat(float seconds, Motion pitch, Motion level) =>
        new SoundSketch(seconds, seed: 7).Tone(Waveform.Saw, pitch, level).LowPass(1500, 0.6f);
}
