/*
 * Synthesizes the clinic's sound effects from waves and noise. Each property gives GameSounds.Clip
 * a name and a static recipe, which layers its sources in a SoundSketch with a fixed seed and ends
 * with Finish.
 */
namespace GameContent;

internal static class ClinicSounds
{
    /// <summary>
    /// The note D6, in hertz. Beep and Pick both derive their pitch from it, so they stay in tune
    /// when it changes.
    /// </summary>
    private const float BaseFrequency = 1174.66f;

    private static readonly Partial[] Glass = [new(1, 1, 0.12f), new(2.76f, 0.3f, 0.05f)];

    /// <summary>A heartbeat on the monitor.</summary>
    public static AudioClip Beep =>
        GameSounds.Clip(
            "clinic beep",
            static () =>
                new SoundSketch(0.16f, seed: 101)
                    .Tone(Waveform.Sine, BaseFrequency, Motion.Line((0, 0), (0.005f, 0.8f), (0.1f, 0.75f), (0.15f, 0)))
                    .Finish(-24)
        );

    public static AudioClip Shock => GameSounds.Clip("clinic shock", static () =>
        new SoundSketch(0.5f, seed: 102)
            .Tone(Waveform.Saw, Motion.Glide(190, 55, 0.2f), Motion.Hit(0.25f, 0.8f))
            .Noise(Motion.Hit(0.08f, 0.9f, 0.0005f)).Drive(2).LowPass(5200)
            .Finish(-17));

    /// <summary>
    /// Two strikes an octave apart, 587.33 Hz and then 1174.66 Hz, the higher one 0.05 later and
    /// softer.
    /// </summary>
    public static AudioClip Pick => GameSounds.Clip("clinic pick", static () =>
        new SoundSketch(0.2f, seed: 103).Struck(BaseFrequency / 2, 0.8f, Glass).Struck(BaseFrequency, 0.6f, Glass, 0.05f).Finish(-21));

    /// <summary>The defibrillator charging.</summary>
    public static AudioClip Charge =>
        GameSounds.Clip(
            "clinic charge",
            static () =>
                new SoundSketch(1.1f, seed: 104)
                    .Tone(Waveform.Triangle, Motion.Glide(240, 1300, 0.5f), Motion.Swell(1.05f, 0.8f))
                    .LowPass(3000)
                    .Finish(-25)
        );
}
