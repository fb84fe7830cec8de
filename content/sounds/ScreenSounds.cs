namespace GameContent;

/// <summary>
/// Sounds of buttons, counters and coins, and little tunes. All of them are in D major, so that they sound good together.
/// </summary>
internal static class ScreenSounds
{
    private const float D5 = 587.33f;
    private const float FSharp5 = 739.99f;
    private const float A5 = 880;
    private const float B5 = 987.77f;
    private const float D6 = 1174.66f;
    private const float FSharp6 = 1479.98f;
    private const float A6 = 1760;

    private static readonly Partial[] Marimba = [new(1, 1, 0.16f), new(3.93f, 0.28f, 0.05f), new(9.2f, 0.1f, 0.02f)];
    private static readonly Partial[] Vibes = [new(1, 1, 0.7f), new(2, 0.12f, 0.4f), new(3.98f, 0.25f, 0.22f), new(9.1f, 0.06f, 0.05f)];
    private static readonly Partial[] CoinBell =
    [
        new(1, 1, 0.42f),
        new(2.01f, 0.25f, 0.2f),
        new(2.74f, 0.32f, 0.16f),
        new(5.2f, 0.14f, 0.07f),
    ];

    private static readonly Partial[] ShortBell = [new(1, 1, 0.17f), new(2.01f, 0.4f, 0.1f), new(2.74f, 0.5f, 0.08f)];

    public static float[] ButtonDown() =>
        new SoundSketch(0.16f, seed: 3)
            .Noise(Motion.Hit(0.006f, 0.25f, 0.0003f)).LowPass(4200)
            .Struck(D5, 0.8f, Marimba)
            .Tone(Waveform.Sine, Motion.Glide(260, 150, 0.03f), Motion.Hit(0.06f, 0.35f))
            .Finish(-20);

    public static float[] ButtonInactive() =>
        new SoundSketch(0.17f, seed: 22)
            .Struck(196, 0.9f, [new(1, 1, 0.09f), new(2.6f, 0.35f, 0.04f)])
            .Struck(175, 0.7f, [new(1, 1, 0.08f), new(2.6f, 0.35f, 0.04f)], 0.065f)
            .LowPass(1600).Finish(-22);

    public static float[] Slide() =>
        new SoundSketch(0.22f, seed: 13)
            .Noise(Motion.Swell(0.21f, 0.08f)).BandPass(Motion.Glide(700, 2300, 0.2f), 1.3f)
            .LowPass(5000).Finish(-25);

    /// <summary>A tick of a counter. It is shorter than the time between two ticks, so that each tick can be heard.</summary>
    public static float[] Tick(float pitch, ulong seed) =>
        new SoundSketch(0.05f, seed: seed)
            .Noise(Motion.Hit(0.003f, 0.2f, 0.0002f)).LowPass(6000)
            .Struck(pitch, 0.8f, [new(1, 1, 0.04f), new(3.9f, 0.2f, 0.015f)])
            .Finish(-25);

    public static float[] LowTick() => Tick(D6, 5);

    public static float[] HighTick() => Tick(FSharp6, 19);

    /// <summary>The two notes of a coin's sound. Each variant of the sound ("take") has its own two notes, all of the same chord.</summary>
    private static (float Low, float High) CoinNotes(int take) =>
        take switch
        {
            0 => (D6, A6),
            1 => (FSharp6, A6),
            2 => (A5, FSharp6),
            _ => (D6, FSharp6),
        };

    public static float[] PickupCoin(int take) =>
        new SoundSketch(0.5f, seed: 32)
            .Struck(CoinNotes(take).Low, 0.7f, CoinBell).Struck(CoinNotes(take).High, 0.8f, CoinBell, 0.07f)
            .Finish(-19);

    public static float[] PickupCoinShort() =>
        new SoundSketch(0.24f, seed: 40)
            .Struck(FSharp6, 0.7f, CoinBell).Struck(A6, 0.8f, CoinBell, 0.04f)
            .Shape(Motion.Line((0, 1), (0.12f, 0.8f), (0.24f, 0))).Finish(-20);

    public static float[] Coin(int take)
    {
        var note = take switch { 0 => A6, 1 => FSharp6, 2 => B5 * 2, _ => D6 * 2 };
        return new SoundSketch(0.32f, seed: 66)
            .Noise(Motion.Hit(0.003f, 0.2f, 0.0002f)).LowPass(7000)
            .Struck(note, 0.8f, CoinBell).Struck(note * 1.335f, 0.3f, CoinBell, 0.012f)
            .Finish(-20);
    }

    /// <summary>
    /// A knock, and two coins that jump out of the object that was hit. Each variant of the sound ("take") has different notes, because a
    /// crash has many coins.
    /// </summary>
    public static float[] CrashCoins(int take)
    {
        // A crash plays this sound many times. Its six variants together use all twelve notes of the octave, so that the player doesn't
        // hear one note again and again.
        var first = A6 * MathF.Pow(2, take * 2 / 12f);
        var second = A6 * MathF.Pow(2, (take * 2 + 7) % 12 / 12f);
        return new SoundSketch(0.65f, seed: 5 + (ulong)take)
            .Noise(Motion.Hit(0.035f, 1.2f, 0.0004f)).BandPass(1500 + 180 * take, 0.9f)
            .Struck(first, 0.24f, ShortBell, 0.03f).Struck(second, 0.24f, ShortBell, 0.085f + 0.012f * (take % 3))
            .Finish(-22);
    }

    public static float[] Ticket(bool second) =>
        new SoundSketch(0.5f, seed: 64)
            .Tone(Waveform.Sine, Motion.Glide(320, 760, 0.045f), Motion.Hit(0.07f, 0.8f))
            .Struck(second ? A5 : FSharp5, 0.45f, Vibes, 0.05f).Struck(second ? D6 : A5, 0.5f, Vibes, 0.11f)
            .Shape(Motion.Line((0, 1), (0.3f, 0.8f), (0.5f, 0))).Finish(-19);

    /// <summary>A flag that is put up: its pole hits the ground, and its cloth flaps unevenly in the wind.</summary>
    public static float[] Flag(int take)
    {
        var seed = 1 + (ulong)take * 1000;
        var flap = new SoundSketch(0.09f, seed: seed).Noise(Motion.Swell(0.085f, 0.012f)).BandPass(Motion.Glide(1700, 420, 0.08f), 0.8f);
        var flag = new SoundSketch(0.8f, seed: seed + 1)
            .Struck(180, 0.8f, [new(1, 1, 0.12f), new(2.4f, 0.5f, 0.07f), new(4.3f, 0.25f, 0.04f)]);
        for (var at = 0.04f; at < 0.68f; at += flag.Chance.Range(0.045f, 0.13f))
            flag.Add(flap, at, (1 - at) * flag.Chance.Range(0.5f, 1f), flag.Chance.Range(0.7f, 1.4f));
        return flag.LowPass(6000).Finish(-19);
    }

    public static float[] ResultPage() => Chord(1.3f, 0.045f, -18, D5 / 2, A5 / 2, D5, FSharp5, A5, D6);

    public static float[] PointsShow() => Chord(0.45f, 0.08f, -21, D6, FSharp6);

    public static float[] PointsHide() => Chord(0.4f, 0.08f, -23, FSharp6, D6);

    public static float[] Upgrade() =>
        new SoundSketch(0.95f, seed: 12)
            .Noise(Motion.Swell(0.5f, 0.35f, 0.12f)).BandPass(Motion.Glide(900, 5200, 0.5f), 1.5f)
            .Add(Notes(0.95f, 0.07f, [D5, FSharp5, A5, D6, FSharp6, A6]))
            .Room(0.2f, 0.8f).Finish(-18);

    public static float[] MultiplierStop() =>
        new SoundSketch(0.9f, seed: 63)
            .Noise(Motion.Hit(0.01f, 0.3f)).LowPass(5000)
            .Struck(A5, 0.8f, Vibes).Struck(D6, 0.55f, Vibes, 0.004f).Struck(A6, 0.25f, CoinBell, 0.008f)
            .Tone(Waveform.Sine, Motion.Glide(200, 110, 0.05f), Motion.Hit(0.12f, 0.5f))
            .Room(0.2f, 0.8f).Finish(-18);

    /// <summary>The sound of a bounce: a ruler that twangs at the edge of a table.</summary>
    public static float[] Bounce() =>
        new SoundSketch(0.75f, seed: 69)
            .Tone(
                Waveform.Triangle,
                new Motion(static t => 170 + 210 * t + 75 * MathF.Exp(-4 * t) * MathF.Sin(MathF.Tau * (13 + 9 * t) * t)),
                Motion.Hit(0.72f, 1, 0.004f)
            )
            .Tone(
                Waveform.Sine,
                new Motion(static t => 340 + 420 * t + 150 * MathF.Exp(-4 * t) * MathF.Sin(MathF.Tau * (13 + 9 * t) * t)),
                Motion.Hit(0.6f, 0.35f, 0.004f)
            )
            .LowPass(2600)
            .Finish(-18);

    public static float[] Fanfare()
    {
        var fanfare = new SoundSketch(1.8f, seed: 70);
        Blow(0, 0.13f, A5 / 2, FSharp5 / 2);
        Blow(0.15f, 0.13f, A5 / 2, FSharp5 / 2);
        Blow(0.3f, 0.13f, A5 / 2, FSharp5 / 2);
        Blow(0.45f, 1.2f, D5, A5 / 2, FSharp5 / 2, D5 / 4);
        return fanfare.Room(0.3f, 1.3f).Finish(-17);

        void Blow(float at, float seconds, params ReadOnlySpan<float> notes)
        {
            foreach (var note in notes)
            {
                var level = new Motion(t =>
                    Math.Min(1, t / 0.025f) * Maths.Clamp01((seconds - t) / 0.09f) * (0.75f + 0.25f * MathF.Exp(-t * 9))
                );
                var brass = new SoundSketch(seconds + 0.05f)
                    .Tone(Waveform.Saw, new Motion(t => note * (1 + 0.004f * Math.Min(1, t * 3) * MathF.Sin(MathF.Tau * 5.2f * t))), level)
                    .Tone(Waveform.Saw, note * 1.003f, level)
                    // The harder a brass instrument is blown, the brighter it sounds. So each note starts dull and gets brighter.
                    .LowPass(new Motion(t => note * (1.5f + 3.5f * Math.Min(1, t / 0.05f))), 0.8f);
                fanfare.Add(brass, at, 0.3f);
            }
        }
    }

    private static float[] Chord(float seconds, float apart, float loud, params float[] notes) =>
        Notes(seconds, apart, notes).Room(0.2f, 0.8f).Finish(loud);

    private static SoundSketch Notes(float seconds, float apart, float[] notes)
    {
        var sketch = new SoundSketch(seconds);
        for (var i = 0; i < notes.Length; i++)
            sketch.Struck(notes[i], 0.5f, Vibes, i * apart);
        return sketch.Shape(Motion.Line((0, 1), (seconds * 0.6f, 0.9f), (seconds, 0)));
    }
}
