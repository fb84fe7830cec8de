namespace GameContent;

/// <summary>The few words of the driver: a buzz in the throat, shaped by the mouth.</summary>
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

    /// <summary>Woo-hoo, from inside a helmet.</summary>
    public static float[] Cheer()
    {
        (float, float, float) low = (330, 6, 1), middle = (820, 8, 0.4f), high = (2300, 9, 0.1f);
        var first = Throat(0.26f, Motion.Line((0, 230), (0.26f, 350)), Motion.Swell(0.26f, 0.1f)).Resonances(0.03f, low, middle, high);
        var second = Throat(0.5f, Motion.Line((0, 430), (0.12f, 470), (0.5f, 290)), Motion.Swell(0.5f, 0.08f)).Resonances(0.03f, low, middle, high);
        return new SoundSketch(0.95f, seed: 44)
            .Noise(Motion.Swell(0.1f, 0.05f, 0.12f), 0.27f).BandPass(900, 0.8f)
            .Add(first, 0.01f).Add(second, 0.34f, 1.1f)
            .Drive(1.2f).LowPass(3000).Room(0.06f, 0.3f).Finish(-17);
    }

    /// <summary>Ow: the mouth closes while the pitch falls.</summary>
    public static float[] Ow()
    {
        var open = Throat(0.24f, Motion.Line((0, 290), (0.05f, 330), (0.24f, 250)), Motion.Swell(0.24f, 0.04f))
            .Resonances(0.04f, (760, 6, 1), (1180, 8, 0.6f), (2500, 9, 0.2f));
        var closed = Throat(0.26f, Motion.Line((0, 255), (0.26f, 160)), Motion.Swell(0.26f, 0.06f)).Resonances(0.03f, (380, 6, 1), (860, 8, 0.4f));
        return new SoundSketch(0.5f, seed: 45).Add(open, 0.01f).Add(closed, 0.17f, 0.9f).Drive(1.3f).LowPass(3200).Finish(-17);
    }

    /// <summary>People on the stands: a murmur, calls and clapping hands.</summary>
    public static float[] Crowd()
    {
        const float seconds = 7;
        var call = Throat(0.55f, Motion.Line((0, 210), (0.12f, 285), (0.55f, 190)), Motion.Swell(0.55f, 0.14f))
            .Resonances(0.02f, (430, 5, 1), (930, 7, 0.4f), (2400, 9, 0.1f));
        var clap = new SoundSketch(0.04f, seed: 46).Noise(Motion.Hit(0.014f, 1, 0.0005f)).BandPass(1250, 1.1f);
        return new SoundSketch(seconds, loops: true, seed: 47)
            .Noise(0.3f).BandPass(520, 0.6f)
            .Grains(call, 90, 0, seconds, (0.03f, 0.3f), (0.65f, 1.7f))
            .Grains(clap, 900, 0, seconds, (0.03f, 0.22f), (0.7f, 1.5f))
            .LowPass(3400).Room(0.12f, 0.9f).Finish(-24);
    }

    private static SoundSketch Throat(float seconds, Motion pitch, Motion level) =>
        new SoundSketch(seconds, seed: 7).Tone(Waveform.Saw, pitch, level).LowPass(1500, 0.6f);
}
