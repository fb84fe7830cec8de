namespace GameContent;

/// <summary>
/// Sounds of engines that keep their character at every speed. Each engine has several loops, one for each of several engine speeds.
/// Together they cover everything from half the normal pitch to seven times that pitch.
/// </summary>
internal static class EngineSounds
{
    /// <summary>
    /// Approximate length of a loop in seconds. Every loop consists of complete beats, so that the beats of two loops coincide when both
    /// are heard.
    /// </summary>
    private const float Length = 1.2f;

    private const float Loudness = -19;

    private static readonly float[] Pitches = [0.5f, 0.8f, 1.25f, 2, 3.2f, 5];

    public static Recording Car { get; } =
        Motor(
            60,
            [1, 0.82f, 0.94f, 0.78f],
            0.03f,
            11,
            (95, 1.6f, 0.6f),
            (190, 2, 0.6f),
            (410, 2.5f, 2.2f),
            (760, 3, 4),
            (1350, 3, 5),
            (2500, 3, 4)
        );

    /// <summary>
    /// The engine of a medium car: six even beats through a thin exhaust. It sounds higher and smoother than <see cref="Car"/>.
    /// </summary>
    public static Recording MediumCar { get; } = Motor(
        75, [1, 0.93f, 0.97f, 0.9f, 0.95f, 0.92f], 0, 39, (130, 2, 0.5f), (290, 2.5f, 1), (560, 4, 4.5f), (1020, 4, 4), (1900, 4, 5));

    /// <summary>The engine of a motorbike: two uneven beats.</summary>
    public static Recording Bike { get; } = Motor(
        50, [1, 0.72f], 0.3f, 41, (150, 2, 0.5f), (600, 3, 4), (1700, 3.5f, 6), (3200, 4, 4));

    /// <summary>An electric motor: the hum of the inverter, gears that whine higher the faster they turn, and tyres.</summary>
    public static Recording Electric { get; } = Loops(60, 1, static (pitch, seconds) =>
        new SoundSketch(seconds, loops: true, seed: 23)
            .Noise(0.35f + 0.12f * pitch).BandPass(520, 0.7f)
            .Tone(Waveform.Triangle, 240 * pitch, 0.2f)
            .Tone(Waveform.Sine, 420 * pitch, 0.22f)
            .Tone(Waveform.Sine, 660 * pitch, 0.12f)
            .Tone(Waveform.Sine, 1080 * pitch, 0.09f / pitch)
            .Tone(Waveform.Saw, 120, 0.05f)
            .Resonances(0.6f, (380, 2, 0.6f), (900, 2, 0.8f), (1700, 2.5f, 0.7f))
            .Drive(1.2f).LowPass(3400).LowPass(4200).Finish(Loudness - 2));

    public static Recording Propeller { get; } =
        Blades(80, 0.8f, 31, (95, 1.5f, 0.5f), (240, 2, 1), (520, 2, 1.4f), (1100, 2.5f, 1.5f), (2300, 3, 0.8f));

    public static Recording SmallPropeller { get; } =
        Blades(100, 0.5f, 74, (184, 2, 0.6f), (370, 2, 1), (880, 3, 1.8f), (1600, 3, 1.4f), (2900, 3, 0.7f));

    public static Recording Helicopter { get; } = Loops(12, 2, static (pitch, seconds) =>
    {
        var blade = new SoundSketch(0.14f, seed: 75)
            .Noise(Motion.Swell(0.11f, 0.03f)).BandPass(Motion.Glide(1150, 260, 0.12f), 0.9f)
            .Tone(Waveform.Sine, Motion.Glide(125, 62, 0.1f), Motion.Hit(0.13f, 0.42f, 0.012f));
        var perSecond = 12 * pitch;
        var rotor = new SoundSketch(seconds, loops: true, seed: 76)
            .Noise(0.5f).BandPass(900, 0.9f)
            .Shape(Motion.Wobble(0.3f, 0.14f, perSecond))
            .Tone(Waveform.Triangle, 384 * MathF.Sqrt(pitch), 0.035f)
            .Tone(Waveform.Saw, 96, 0.05f);
        for (var i = 0; i < (int)MathF.Round(seconds * perSecond); i++)
            rotor.Add(blade, i / perSecond, i % 2 == 0 ? 1 : 0.86f, rotor.Chance.Range(0.97f, 1.03f) * MathF.Max(1, MathF.Sqrt(pitch)));
        return rotor.Drive(1.8f).LowPass(2200 + 300 * pitch).LowPass(3600).Finish(Loudness);
    });

    /// <summary>
    /// Creates one loop for each pitch. A loop has a whole number of engine turns, so its length only approximates the wanted one.
    /// </summary>
    private static Recording Loops(int beats, int beatsInTurn, Func<float, float, float[]> make) =>
        new(Pitches, pitch =>
        {
            var turns = MathF.Round(Length * beats * pitch / beatsInTurn);
            return make(pitch, turns * beatsInTurn / (beats * pitch));
        })
        { Fade = 0.15f };

    /// <summary>Creates the loops of a piston engine: one beat for each cylinder in turn, each slightly different.</summary>
    private static Recording Motor(
        int beats,
        float[] cylinders,
        float unevenness,
        ulong seed,
        params (float Frequency, float Sharpness, float Level)[] pipe
    ) =>
        Loops(
            beats,
            cylinders.Length,
            (pitch, seconds) =>
            {
                var shortness = MathF.Sqrt(pitch);
                var bang = new SoundSketch(0.03f / shortness, seed: seed)
                    .Noise(Motion.Hit(0.01f / shortness, 0.9f, 0.0003f))
                    .LowPass(2200 + 700 * pitch)
                    .Tone(Waveform.Sine, Motion.Glide(230, 75, 0.02f), Motion.Hit(0.028f / shortness, 1, 0.001f));
                var motor = new SoundSketch(seconds, loops: true, seed: seed + 100);
                var perSecond = beats * pitch;
                for (var i = 0; i < (int)MathF.Round(seconds * perSecond); i++)
                {
                    var cylinder = i % cylinders.Length;
                    var late = unevenness * (cylinder % 2) + motor.Chance.Range(0f, 0.02f);
                    motor.Add(
                        bang,
                        (i + late) / perSecond,
                        cylinders[cylinder] * motor.Chance.Range(0.86f, 1.1f),
                        motor.Chance.Range(0.95f, 1.05f)
                    );
                }
                return motor
                    .Noise(0.01f + 0.01f * pitch)
                    .Resonances(0.25f, pipe)
                    .Drive(2 + 0.2f * pitch)
                    .LowPass(2600 + 500 * pitch)
                    .LowPass(5200)
                    .Finish(Loudness);
            }
        );

    private static Recording Blades(int beats, float air, ulong seed, params (float Frequency, float Sharpness, float Level)[] body) =>
        Loops(beats, 2, (pitch, seconds) =>
            new SoundSketch(seconds, loops: true, seed: seed)
                .Noise(air).BandPass(900, 0.5f)
                .Shape(Motion.Wobble(0.5f, 0.5f, beats * pitch))
                .Tone(Waveform.Saw, beats * pitch, 0.32f)
                .Tone(Waveform.Pulse, beats * pitch / 2, 0.16f)
                .Resonances(0.35f, body)
                .Drive(1.8f).LowPass(2400 + 400 * pitch).LowPass(4600).Finish(Loudness));
}
