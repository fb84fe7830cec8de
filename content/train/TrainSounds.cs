namespace GameContent;

/// <summary>What only trains sound like.</summary>
internal static class TrainSounds
{
    /// <summary>Four beats of steam a second at full speed.</summary>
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
}
