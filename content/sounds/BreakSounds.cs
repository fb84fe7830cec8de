/*
 * Computes the samples of short sounds that play once, without a loop. Each method makes a small
 * piece, such as a splinter, a stone or a drop, and scatters copies of it over a longer sketch
 * that holds the first blow; glass is instead struck piece by piece. Room and Drive blend the
 * layers where they are used, and Finish yields the samples. Takes and seeds only choose between
 * variants: nothing is kept from one call to the next but the constant tables of partials.
 */
namespace GameContent;

/// <summary>Sounds of things that break, of splashes and of thunder.</summary>
internal static class BreakSounds
{
    /// <summary>
    /// Each partial has a multiple of the struck pitch, a level and a time to ring. The multiples
    /// aren't whole numbers, so the blow has no clear note: at 300 Hz wood also sounds at 723, 1230
    /// and 1890 Hz, ever weaker and shorter.
    /// </summary>
    private static readonly Partial[] Wood = [new(1, 1, 0.07f), new(2.41f, 0.7f, 0.045f), new(4.1f, 0.45f, 0.03f), new(6.3f, 0.25f, 0.02f)];
    private static readonly Partial[] Clay = [new(1, 1, 0.05f), new(2.73f, 0.8f, 0.035f), new(5.1f, 0.6f, 0.025f), new(8.2f, 0.4f, 0.015f)];
    private static readonly Partial[] Stone = [new(1, 1, 0.05f), new(1.6f, 0.8f, 0.04f), new(2.7f, 0.5f, 0.025f)];

    public static float[] Barrier(int take) => WoodBreak(0.6f, 300, 12, 20, take);

    public static float[] Wood1(int take) => WoodBreak(0.75f, 250, 20, 54, take);

    public static float[] Wood2(int take) => WoodBreak(0.85f, 215, 26, 55, take);

    /// <summary>Wood that creaks, gives way and splinters. Each take sounds a little different.</summary>
    private static float[] WoodBreak(float seconds, float pitch, int splinters, ulong seed, int take)
    {
        const float creak = 0.04f;
        // The step of 1000 exceeds the offsets added to the seed below, so no take shares its
        // noise with another.
        seed += (ulong)take * 1000;
        // Take 0 keeps the pitch, take 1 is higher, and any other is lower: 300 Hz becomes 366 or
        // 252.
        pitch *= take switch { 0 => 1, 1 => 1.22f, _ => 0.84f };
        var splinter = new SoundSketch(0.09f, seed: seed)
            .Noise(Motion.Hit(0.008f, 0.8f, 0.0003f))
            .LowPass(6500)
            .Struck(pitch * 2.2f, 0.7f, Wood);
        var fibre = new SoundSketch(0.012f, seed: seed + 1)
            .Noise(Motion.Hit(0.004f, 0.8f, 0.0002f))
            .Struck(pitch * 4, 0.5f, [new(1, 1, 0.01f), new(1.9f, 0.7f, 0.008f)]);
        var board = new SoundSketch(seconds, seed: seed + 500);
        // Seven fibres tear before the break, ever closer together and louder: the gaps shrink
        // from 7.5 to about 5.5 ms, and the level grows from 0.2 to 0.55.
        for (var at = 0f; at < creak; at += 0.0075f - at * 0.06f)
            board.Add(fibre, at, 0.2f + at * 9);
        // The break itself starts when the creak ends. A second board, 1.31 times as high, follows
        // 14 ms later, and 12 ms more with each take. Each take also has 4 splinters fewer: a
        // barrier has 12, 8 and 4, and a take of 3 would leave none.
        return board
            .Noise(Motion.Hit(0.045f, 0.8f, 0.0004f), creak).LowPass(5200)
            .Struck(pitch, 1, Wood, creak).Struck(pitch * 1.31f, 0.7f, Wood, creak + 0.014f + 0.012f * take)
            .Grains(splinter, splinters - 4 * take, creak, seconds * 0.75f, (0.1f, 0.7f), (0.6f, 1.9f), 2.2f)
            .Tone(Waveform.Sine, Motion.Glide(170, 75, 0.06f), Motion.Hit(0.16f, 0.8f), creak)
            .Drive(1.8f).Room(0.12f, 0.7f).Finish(-14);
    }

    /// <summary>The sound of breaking glass: a crack and a rain of pieces. No two pieces sound alike, and small ones fade first.</summary>
    public static float[] GlassBreak(float pitch, int pieces, ulong seed)
    {
        // The low thud joins after the high-pass at 1500 Hz, which would otherwise remove it.
        var glass = new SoundSketch(1.1f, seed: seed + 600)
            .Noise(Motion.Hit(0.03f, 1.4f, 0.0002f)).HighPass(1500).LowPass(13000)
            .Tone(Waveform.Sine, Motion.Glide(210, 110, 0.04f), Motion.Hit(0.09f, 0.4f));
        for (var i = 0; i < pieces; i++)
        {
            // The power crowds the pieces toward the start: a draw of 0.5 gives 0.22, thus a piece
            // at about 0.19 s. Later pieces are also quieter. The draws share one generator, so
            // changing their order or number changes the whole sound.
            var share = MathF.Pow(glass.Chance.Value, 2.2f);
            var smallness = glass.Chance.Value;
            // Goes from 2200 * pitch for the largest piece to 9020 Hz for the smallest, whatever
            // the pitch. The pitch must be above zero.
            var tone = 2200 * pitch * MathF.Pow(4.1f / pitch, smallness);
            var ring = (0.16f - 0.11f * smallness) * glass.Chance.Range(0.7f, 1f);
            var level = glass.Chance.Range(0.04f, 0.3f) * (1 - 0.7f * share);
            glass.Struck(
                tone,
                level,
                [
                    new(1, 1, ring),
                    new(glass.Chance.Range(1.3f, 1.9f), 0.7f, ring * 0.7f),
                    new(glass.Chance.Range(2.1f, 3.1f), 0.5f, ring * 0.5f),
                ],
                0.006f + share * 0.85f
            );
        }
        return glass.Drive(1.3f).Finish(-17);
    }

    /// <summary>The sound of a target that bursts: a loud crack, and then the clatter of the flying tiles.</summary>
    public static float[] Tiles()
    {
        var tile = new SoundSketch(0.09f, seed: 730)
            .Noise(Motion.Hit(0.012f, 1, 0.0002f)).LowPass(7500)
            .Struck(620, 0.5f, Clay);
        // The first 16 tiles come before Drive and are distorted together with the crack. The 48
        // that clatter afterwards come after it and stay distinct. They start by 1.3 s, so that a
        // tile of 0.09 s still fits.
        return new SoundSketch(1.4f, seed: 731)
            .Noise(Motion.Hit(0.11f, 1.5f, 0.0003f)).LowPass(Motion.Glide(12000, 2500, 0.1f))
            .Grains(tile, 16, 0, 0.12f, (0.4f, 1), (0.5f, 1.5f))
            .Drive(2)
            .Grains(tile, 48, 0.1f, 1.3f, (0.2f, 1), (0.6f, 1.9f), 1.7f)
            .Tone(Waveform.Sine, Motion.Glide(160, 55, 0.12f), Motion.Hit(0.3f, 0.7f, 0.002f))
            .Room(0.1f, 0.7f).Finish(-9);
    }

    /// <summary>
    /// The pitch changes only the stones, not the deep thud. The dust is the level of the long
    /// noise under them.
    /// </summary>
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

    /// <summary>
    /// The pitch moves the leaves and the rustle alike, but not the soft thud at the start.
    /// </summary>
    public static float[] Bush(float pitch, ulong seed)
    {
        var leaf = new SoundSketch(0.03f, seed: seed).Noise(Motion.Hit(0.022f, 1, 0.002f)).BandPass(3300 * pitch, 0.9f);
        return new SoundSketch(0.6f, seed: seed + 800)
            .Noise(Motion.Swell(0.4f, 0.05f, 0.25f)).BandPass(1900 * pitch, 0.7f)
            .Grains(leaf, 60, 0, 0.5f, (0.1f, 0.6f), (0.5f, 1.5f), 1.6f)
            .Tone(Waveform.Sine, Motion.Glide(140, 80, 0.05f), Motion.Hit(0.1f, 0.3f))
            .LowPass(7000).Finish(-19);
    }

    /// <summary>A splash: a slap on the surface, the water that closes behind the fallen object, and falling drops.</summary>
    public static float[] Splash(int take)
    {
        var seed = 21 + (ulong)take * 1000;
        var drop = new SoundSketch(0.05f, seed: seed)
            .Noise(Motion.Hit(0.006f, 0.5f, 0.0005f)).HighPass(1200)
            .Tone(Waveform.Sine, Motion.Glide(900, 1900, 0.035f), Motion.Hit(0.045f, 0.8f, 0.002f));
        // The layers follow each other: the slap at once, the rush from 0.03 s, the rising tone of
        // the closing water from 0.1 s, and the drops from 0.3 s. A higher take shifts the rush
        // and the tone upward: take 2 starts them at 3000 and 106 Hz. The drops come after Drive,
        // so it doesn't distort them.
        return new SoundSketch(1.3f, seed: seed + 1)
            .Noise(Motion.Hit(0.05f, 1.5f, 0.0005f))
            .Noise(Motion.Swell(0.75f, 0.1f, 0.5f), 0.03f).BandPass(Motion.Glide(2400 + 300 * take, 700, 0.6f), 0.5f)
            .Tone(Waveform.Triangle, Motion.Glide(90 + 8 * take, 250 + 20 * take, 0.2f), Motion.Swell(0.24f, 0.09f, 0.55f), 0.1f)
            .Drive(1.4f)
            .Grains(drop, 60, 0.3f, 1.24f, (0.04f, 0.32f), (0.55f, 1.9f), 1.7f)
            .LowPass(9000).Finish(-15);
    }

    public static float[] ThunderShort() => Thunder(2.5f, 1, 37);

    public static float[] ThunderLong() => Thunder(4, 0.6f, 38);

    /// <summary>
    /// The crack scales only the tearing at the start: 0.6 makes it sound farther off than 1.
    /// </summary>
    private static float[] Thunder(float seconds, float crack, ulong seed)
    {
        var roll = new SoundSketch(0.9f, seed: seed).Noise(Motion.Swell(0.85f, 0.12f)).LowPass(Motion.Glide(420, 130, 0.8f)).LowPass(600);
        var tear = new SoundSketch(0.06f, seed: seed + 1).Noise(Motion.Hit(0.05f, 1, 0.0005f)).LowPass(4200);
        // The number of rolls grows with the length and is cut to a whole number: 17 for 2.5 s, 28
        // for 4 s. None starts in the last 0.9 s, the length of a roll. The closing curve comes
        // after Room, so that the echo also fades to zero.
        return new SoundSketch(seconds, seed: seed + 900)
            .Grains(tear, 14, 0, 0.22f, (0.2f * crack, 0.8f * crack), (0.4f, 1.3f), 1.4f)
            .Grains(roll, (int)(seconds * 7), 0.03f, seconds - 0.9f, (1, 3.2f), (0.7f, 1.5f), 1.7f)
            .Drive(2.2f).Room(0.4f, 2.2f)
            .Shape(Motion.Line((0, 1), (seconds * 0.55f, 0.8f), (seconds, 0)))
            .Finish(-16);
    }
}
