namespace GameContent;

/// <summary>Things that go to pieces, and the weather that does the same to the sky.</summary>
internal static class BreakSounds
{
    private static readonly Partial[] Wood = [new(1, 1, 0.07f), new(2.41f, 0.7f, 0.045f), new(4.1f, 0.45f, 0.03f), new(6.3f, 0.25f, 0.02f)];
    private static readonly Partial[] Glass = [new(1, 1, 0.22f), new(1.72f, 0.7f, 0.17f), new(2.83f, 0.55f, 0.12f), new(4.6f, 0.3f, 0.08f)];
    private static readonly Partial[] Stone = [new(1, 1, 0.05f), new(1.6f, 0.8f, 0.04f), new(2.7f, 0.5f, 0.025f)];

    public static float[] Barrier() => WoodBreak(0.6f, 300, 12, 20);

    public static float[] Wood1() => WoodBreak(0.75f, 250, 20, 54);

    public static float[] Wood2() => WoodBreak(0.85f, 215, 26, 55);

    private static float[] WoodBreak(float seconds, float pitch, int splinters, ulong seed)
    {
        var splinter = new SoundSketch(0.09f, seed: seed).Noise(Motion.Hit(0.008f, 0.8f, 0.0003f)).LowPass(5000).Struck(pitch * 2.2f, 0.7f, Wood);
        return new SoundSketch(seconds, seed: seed + 500)
            .Noise(Motion.Hit(0.045f, 0.7f)).LowPass(3200)
            .Struck(pitch, 1, Wood).Struck(pitch * 1.31f, 0.7f, Wood, 0.018f)
            .Grains(splinter, splinters, 0.01f, seconds * 0.75f, (0.1f, 0.7f), (0.6f, 1.9f), 2.2f)
            .Tone(Waveform.Sine, Motion.Glide(170, 75, 0.06f), Motion.Hit(0.16f, 0.8f))
            .Drive(1.8f).Room(0.2f, 0.7f).Finish(-14);
    }

    public static float[] GlassBreak(float pitch, int pieces, ulong seed)
    {
        var piece = new SoundSketch(0.24f, seed: seed).Noise(Motion.Hit(0.003f, 0.4f, 0.0002f)).Struck(2400 * pitch, 0.5f, Glass);
        return new SoundSketch(1.1f, seed: seed + 600)
            .Noise(Motion.Hit(0.07f, 0.8f)).BandPass(3600, 0.6f)
            .Struck(1250 * pitch, 0.3f, Glass)
            .Grains(piece, pieces, 0.008f, 0.85f, (0.05f, 0.42f), (0.55f, 1.8f), 2.4f)
            .Tone(Waveform.Sine, Motion.Glide(210, 110, 0.04f), Motion.Hit(0.09f, 0.6f))
            .Drive(1.4f).LowPass(9000).Room(0.15f, 0.7f).Finish(-17);
    }

    public static float[] Wall(float pitch, int stones, float dust, ulong seed)
    {
        var stone = new SoundSketch(0.08f, seed: seed)
            .Noise(Motion.Hit(0.03f, 0.8f, 0.0006f)).BandPass(850, 0.8f)
            .Struck(310 * pitch, 0.8f, Stone);
        return new SoundSketch(1.1f, seed: seed + 700)
            .Noise(Motion.Hit(0.5f, dust, 0.004f)).LowPass(Motion.Glide(2600, 420, 0.4f))
            .Grains(stone, stones, 0, 0.9f, (0.15f, 0.9f), (0.45f, 1.6f), 2)
            .Tone(Waveform.Sine, Motion.Glide(130, 42, 0.12f), Motion.Hit(0.3f, 0.8f, 0.002f))
            .Drive(2.4f).Room(0.2f).LowPass(5500).Finish(-13);
    }

    public static float[] Bush(float pitch, ulong seed)
    {
        var leaf = new SoundSketch(0.03f, seed: seed).Noise(Motion.Hit(0.022f, 1, 0.002f)).BandPass(3300 * pitch, 0.9f);
        return new SoundSketch(0.6f, seed: seed + 800)
            .Noise(Motion.Swell(0.4f, 0.05f, 0.25f)).BandPass(1900 * pitch, 0.7f)
            .Grains(leaf, 60, 0, 0.5f, (0.1f, 0.6f), (0.5f, 1.5f), 1.6f)
            .Tone(Waveform.Sine, Motion.Glide(140, 80, 0.05f), Motion.Hit(0.1f, 0.3f))
            .LowPass(7000).Finish(-19);
    }

    public static float[] Splash()
    {
        var bubble = new SoundSketch(0.07f, seed: 21)
            .Tone(Waveform.Sine, Motion.Glide(420, 900, 0.06f), Motion.Hit(0.065f, 0.7f, 0.004f));
        return new SoundSketch(1.3f, seed: 22)
            .Noise(Motion.Hit(0.9f, 1, 0.006f)).BandPass(Motion.Glide(2600, 480, 0.55f), 0.6f)
            .Noise(Motion.Swell(0.8f, 0.22f, 0.3f), 0.12f).LowPass(5200)
            .Grains(bubble, 26, 0.16f, 1.15f, (0.04f, 0.22f), (0.6f, 1.8f))
            .Tone(Waveform.Sine, Motion.Glide(150, 55, 0.12f), Motion.Hit(0.3f, 0.9f, 0.004f))
            .Drive(1.6f).Finish(-15);
    }

    public static float[] ThunderShort() => Thunder(2.5f, 1, 37);

    public static float[] ThunderLong() => Thunder(4, 0.6f, 38);

    private static float[] Thunder(float seconds, float crack, ulong seed)
    {
        var roll = new SoundSketch(0.9f, seed: seed).Noise(Motion.Swell(0.85f, 0.12f)).LowPass(Motion.Glide(420, 130, 0.8f)).LowPass(600);
        var tear = new SoundSketch(0.06f, seed: seed + 1).Noise(Motion.Hit(0.05f, 1, 0.0005f)).LowPass(4200);
        return new SoundSketch(seconds, seed: seed + 900)
            .Grains(tear, 14, 0, 0.22f, (0.2f * crack, 0.8f * crack), (0.4f, 1.3f), 1.4f)
            .Grains(roll, (int)(seconds * 7), 0.03f, seconds - 0.9f, (1, 3.2f), (0.7f, 1.5f), 1.7f)
            .Drive(2.2f).Room(0.4f, 2.2f)
            .Shape(Motion.Line((0, 1), (seconds * 0.55f, 0.8f), (seconds, 0)))
            .Finish(-16);
    }
}
