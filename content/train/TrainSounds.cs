namespace GameContent;

internal static class TrainSounds
{
    /// <summary>A steam engine with four beats per second at full speed.</summary>
    public static AudioClip Engine => ContentStore.Shared("sound steam engine", static () =>
    {
        var beat = new SoundSketch(0.24f, seed: 601)
            .Noise(Motion.Hit(0.09f, 0.9f, 0.012f)).BandPass(620, 0.8f)
            .Tone(Waveform.Sine, Motion.Glide(120, 70, 0.08f), Motion.Hit(0.09f, 0.5f));
        var loop = new SoundSketch(1, loops: true, seed: 602);
        for (var i = 0; i < 4; i++)
            loop.Add(beat, i / 4f, i % 4 == 0 ? 1 : 0.75f, i % 2 == 0 ? 1 : 0.93f);
        return new AudioClip("steam engine", loop.LowPass(3200).Finish(-22));
    });

    /// <summary>The pattern of the whistle: two short blows and a long one. It blows where the value is above 0.5.</summary>
    public static Curve WhistlePattern { get; } =
        Curve.Lines(
            (0, 1),
            (0.2f, 1),
            (0.26f, 0),
            (0.34f, 0),
            (0.4f, 1),
            (0.6f, 1),
            (0.66f, 0),
            (0.76f, 0),
            (0.82f, 1),
            (1.7f, 1),
            (1.9f, 0)
        );

    public static AudioClip Whistle(float pitch) => ContentStore.Shared($"sound steam whistle {pitch}", () =>
    {
        var level = new Motion(WhistlePattern.At);
        return new AudioClip(
            "steam whistle",
            new SoundSketch(2, seed: 603)
                .Tone(Waveform.Triangle, 587 * pitch, level)
                .Tone(Waveform.Triangle, 740 * pitch, level)
                .Tone(Waveform.Triangle, 880 * pitch, level)
                .Noise(new Motion(static t => WhistlePattern.At(t) * 0.25f))
                .LowPass(3600)
                .Room(0.35f, 1.5f)
                .Finish(-17)
        );
    });
}
