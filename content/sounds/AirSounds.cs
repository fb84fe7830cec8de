/*
 * Computes the samples of steady and passing noises from seeded noise and simple tones. Each
 * public method builds SoundSketch objects, runs them through filters and level curves in the
 * order of the chain, and ends with Finish, which yields the samples. Short sketches, such as a
 * crackle or a drop, are scattered over a longer one. For two sides, Finish gets a second sketch
 * that comes from the same helper with another seed. In looped sketches the curves make whole
 * turns within the length, so that the end meets the beginning.
 */
namespace GameContent;

/// <summary>Sounds of wind, fire, tyres, rain and jets.</summary>
internal static class AirSounds
{
    /// <summary>The sound of a flame that flickers and crackles, on both stereo sides.</summary>
    public static float[] Boost()
    {
        return Flame(2).Finish(-20, Flame(102), 0.36f);

        static SoundSketch Flame(ulong seed)
        {
            const float seconds = 2;
            var burst = new SoundSketch(0.05f, seed: seed + 2).Noise(Motion.Hit(0.04f, 1, 0.001f)).LowPass(1900);
            var hiss = new SoundSketch(seconds, loops: true, seed: seed + 1).Noise(0.5f).BandPass(Motion.Wobble(1500, 350, 2.5f), 0.8f);
            // The flicker makes 17 and 26 turns a second, thus 34 and 52 whole ones in 2 s, and
            // keeps the level between 0.5 and 1. The crackle and the hiss come after Drive, which
            // therefore distorts only the roar.
            return new SoundSketch(seconds, loops: true, seed: seed)
                .Noise(1).LowPass(420).LowPass(900)
                .Shape(new Motion(static t => 0.75f + 0.15f * MathF.Sin(MathF.Tau * 17 * t) + 0.1f * MathF.Sin(MathF.Tau * 26 * t)))
                .Drive(2.4f)
                .Grains(burst, 44, 0, seconds, (0.1f, 0.6f), (0.6f, 1.6f))
                .Add(hiss, level: 0.4f).LowPass(6000);
        }
    }

    public static float[] Fly() => Wind(420, 190, 900, 0.5f, 18);

    /// <summary>
    /// Higher and brighter than Fly: the low band is centred on 760 Hz instead of 420, and the
    /// upper one on 1900 instead of 900.
    /// </summary>
    public static float[] FlyWingsuit() => Wind(760, 330, 1900, 0.75f, 35);

    /// <summary>Gusts of wind that move from side to side.</summary>
    private static float[] Wind(float low, float reach, float high, float brightness, ulong seed)
    {
        // Both sides follow the same curves, but the second is shifted by a phase of 0.35. A gust
        // thus swells on one side before the other and seems to move.
        return Gusts(seed, 0).Finish(-22, Gusts(seed + 100, 0.35f), 0.4f);

        SoundSketch Gusts(ulong gusts, float phase)
        {
            var upper = new SoundSketch(4, loops: true, seed: gusts + 1)
                .Noise(1).BandPass(Motion.Wobble(high, high * 0.3f, 0.5f, 0.4f + phase), 1.3f)
                .Shape(Motion.Wobble(0.6f, 0.35f, 0.75f, 0.1f + phase));
            return new SoundSketch(4, loops: true, seed: gusts)
                .Noise(1).BandPass(Motion.Wobble(low, reach, 0.25f, phase), 1.1f)
                .Shape(Motion.Wobble(0.7f, 0.28f, 0.5f, phase))
                .Add(upper, level: brightness)
                .LowPass(4500);
        }
    }

    /// <summary>Two squealing tyres that are slightly out of tune with each other, and the rubbing of their rubber.</summary>
    public static float[] Skid() =>
        new SoundSketch(2, loops: true, seed: 9)
            .Noise(0.5f).BandPass(1250, 0.7f)
            .Add(Squeal(790, 23, 10)).Add(Squeal(928, 37, 12), level: 0.8f)
            .LowPass(6500).Finish(-15);

    /// <summary>A squeal whose pitch varies by a few per cent. It also flutters, because rubber sticks and slips.</summary>
    private static SoundSketch Squeal(float pitch, float flutter, ulong seed)
    {
        // Counted in turns. Seeds 10 and 12 give 1.3 and 1.56, so the two tyres don't waver in
        // step.
        var phase = seed * 0.13f;
        // The two waves add up to 3 per cent at most: 790 Hz stays between about 766 and 814. They
        // make 3 and 8 whole turns in the 2 s of the loop.
        var wander = new Motion(t =>
            pitch * (1 + 0.02f * MathF.Sin(MathF.Tau * (1.5f * t + phase)) + 0.01f * MathF.Sin(MathF.Tau * (4 * t + phase)))
        );
        return new SoundSketch(2, loops: true, seed: seed)
            .Tone(Waveform.Saw, wander, Motion.Wobble(0.24f, 0.1f, flutter))
            .Resonances(0.5f, (pitch * 2, 2, 0.5f));
    }

    public static float[] Fire()
    {
        var crackle = new SoundSketch(0.02f, seed: 85).Noise(Motion.Hit(0.012f, 1, 0.0003f)).BandPass(2300, 1.5f);
        // The flicker of 3 and 7 turns a second keeps the level between 0.4 and 1, and fits the 3
        // s of the loop with 9 and 21 turns.
        return new SoundSketch(3, loops: true, seed: 86)
            .Noise(1).BandPass(Motion.Wobble(240, 90, 1), 0.8f)
            .Shape(new Motion(static t => 0.7f + 0.2f * MathF.Sin(MathF.Tau * 3 * t) + 0.1f * MathF.Sin(MathF.Tau * 7 * t)))
            .Grains(crackle, 70, 0, 3, (0.15f, 1.1f), (0.4f, 1.6f))
            .Drive(1.5f).Finish(-21);
    }

    public static float[] Skateboard()
    {
        var joint = new SoundSketch(0.06f, seed: 33)
            .Noise(Motion.Hit(0.02f, 0.8f, 0.0005f)).BandPass(900, 1)
            .Struck(240, 0.9f, [new(1, 1, 0.05f), new(2.3f, 0.5f, 0.03f)]);
        var board = new SoundSketch(2, loops: true, seed: 34)
            .Noise(1).Resonances(0.05f, (190, 2, 1), (430, 3, 0.8f), (980, 3, 0.45f))
            .Shape(Motion.Wobble(0.5f, 0.09f, 23));
        // Joints come in pairs, as front and rear wheels cross them: the even ones at 0, 0.5, 1
        // and 1.5 s, and each odd one 0.08 s after the even one before it. The last begins at 1.58
        // s and ends well within the loop.
        for (var i = 0; i < 8; i++)
            board.Add(joint, i * 0.25f + (i % 2 == 0 ? 0 : -0.17f), 0.75f, board.Chance.Range(0.9f, 1.1f));
        return board.LowPass(3200).Finish(-20);
    }

    public static float[] Rain()
    {
        var drop = new SoundSketch(0.05f, seed: 36)
            .Tone(Waveform.Sine, Motion.Glide(1300, 2100, 0.03f), Motion.Hit(0.035f, 0.7f, 0.001f))
            .Noise(Motion.Hit(0.006f, 0.6f, 0.0003f)).LowPass(5000);
        return new SoundSketch(4, loops: true, seed: 37)
            .Noise(0.5f).BandPass(3000, 0.5f)
            .Shape(Motion.Wobble(0.5f, 0.05f, 0.5f))
            .Grains(drop, 420, 0, 4, (0.02f, 0.28f), (0.4f, 1.5f))
            .LowPass(6500).Finish(-25);
    }

    /// <summary>A light wind over grass, and birds in the trees on both sides.</summary>
    public static float[] Meadow()
    {
        // Each bird has the same pitch, notes, seed and time here and in the sketch below, so that
        // it is heard as one bird. Only its two levels place it: the second bird has a negative
        // one here, which sets it on the other side from the first and third. Change a bird in
        // both places.
        var sides = Breeze(90, 0.3f)
            .Add(Bird(3900, 5, 91), 1.2f, 0.5f)
            .Add(Bird(3300, 3, 92), 7.3f, -0.45f)
            .Add(Bird(3950, 4, 93), 9.4f, 0.3f);
        return Breeze(94, 0)
            .Add(Bird(3900, 5, 91), 1.2f, 0.3f).Add(Bird(3300, 3, 92), 7.3f, 0.3f).Add(Bird(3950, 4, 93), 9.4f, 0.2f)
            .Finish(-32, sides, 0.28f);
    }

    /// <summary>The sound of a light wind without birds.</summary>
    public static float[] Breeze() => Breeze(95, 0).Finish(-32, Breeze(96, 0.3f), 0.28f);

    private static SoundSketch Breeze(ulong seed, float phase)
    {
        // The curves below divide by this length, so they still make two turns and one turn per
        // loop if it changes. The birds of Meadow need more than 10.2 s, as the last one starts at
        // 9.4 s and takes 0.74 s.
        const float seconds = 12;
        return new SoundSketch(seconds, loops: true, seed: seed)
            .Noise(1).BandPass(Motion.Wobble(520, 180, 2 / seconds, phase), 0.6f)
            .Shape(Motion.Wobble(0.6f, 0.3f, 1 / seconds, phase)).LowPass(3200);
    }

    /// <summary>The air of a large room: a soft rushing noise over the hum of machines.</summary>
    public static float[] Room()
    {
        return Air(97).Finish(-32, Air(98), 0.3f);

        // The hum is added after the band-pass, which would otherwise weaken it. Its 100 and 150
        // Hz fit a whole number of times into 8 s.
        static SoundSketch Air(ulong seed) =>
            new SoundSketch(8, loops: true, seed: seed)
                .Noise(1).BandPass(Motion.Wobble(240, 40, 0.25f), 0.5f)
                .Tone(Waveform.Sine, 100, 0.05f).Tone(Waveform.Sine, 150, 0.03f)
                .LowPass(900);
    }

    /// <summary>Birdsong: a few notes, each of which slides up and down again.</summary>
    private static SoundSketch Bird(float pitch, int notes, ulong seed)
    {
        // Notes start every 0.16 s and last 0.1 s, which leaves a short rest between them. Five
        // notes take 0.9 s.
        var song = new SoundSketch(notes * 0.16f + 0.1f, seed: seed);
        for (var i = 0; i < notes; i++)
        {
            // Drawn anew for each note from the song's own seeded chance, so a seed gives the same
            // song each time. The ranges overlap: with 1.1 here and 0.95 below, a note falls from
            // its start.
            var from = pitch * song.Chance.Range(0.85f, 1.1f);
            var to = pitch * song.Chance.Range(0.95f, 1.25f);
            song.Tone(Waveform.Sine, Motion.Line((0, from), (0.05f, to), (0.1f, from * 0.92f)), Motion.Swell(0.1f, 0.03f), i * 0.16f);
        }
        return song;
    }

    /// <summary>Waves that run up a beach, big and small waves in turn, and at different times on each side.</summary>
    public static float[] Surf()
    {
        return Waves(38, 0).Finish(-26, Waves(138, 0.6f), 0.3f);

        // The same wave drives pitch and level: at its crest the band is at 1000 Hz with full
        // level, at its lowest at 380 Hz with 0.16.
        static SoundSketch Waves(ulong seed, float late) =>
            new SoundSketch(10, loops: true, seed: seed)
                .Noise(1).BandPass(new Motion(t => 380 + 620 * Wave(t - late)), 0.5f)
                .Shape(new Motion(t => 0.16f + 0.84f * Wave(t - late)))
                .LowPass(2600);

        // Stays between 0 and 1, because the two sines can take away no more than the 0.5 they are
        // added to. The slower one makes every other wave small: about 0.9 at 1.25 s, but 0.48 at
        // 6.25 s. Periods of 5 and 10 s fit the loop of 10 s.
        static float Wave(float t) => MathF.Pow(0.5f + 0.32f * MathF.Sin(MathF.Tau * t / 5) + 0.18f * MathF.Sin(MathF.Tau * t / 10), 2);
    }

    public static float[] BoostStart() => Ignite(1.1f, 1, 1, -15);

    public static float[] BoostStartWingsuit() => Ignite(1, 0.25f, 1.6f, -19);

    /// <summary>
    /// The height multiplies only the band of the rushing noise: 1.6 lets it rise from 416 to 3360
    /// Hz. The thump scales the other three layers, which join after the band-pass so that it
    /// doesn't remove their low tones.
    /// </summary>
    private static float[] Ignite(float seconds, float thump, float height, float loud)
    {
        var rush = new SoundSketch(seconds, seed: 101)
            .Noise(Motion.Swell(seconds, 0.28f)).BandPass(Motion.Glide(260 * height, 2100 * height, seconds * 0.6f), 0.9f);
        return rush
            .Tone(Waveform.Sine, Motion.Glide(150, 45, 0.25f), Motion.Hit(0.45f, 0.8f * thump, 0.003f))
            .Noise(Motion.Hit(0.06f, 0.25f * thump))
            .Tone(Waveform.Saw, Motion.Glide(70, 190, seconds), Motion.Swell(seconds, 0.3f, 0.1f * thump))
            .Drive(1.8f).LowPass(6000).Finish(-22);
    }

    public static float[] EngineStart()
    {
        var crank = new SoundSketch(0.11f, seed: 110)
            .Noise(Motion.Swell(0.1f, 0.04f, 0.7f)).BandPass(700, 1.2f)
            .Tone(Waveform.Saw, Motion.Glide(118, 92, 0.1f), Motion.Swell(0.11f, 0.03f, 0.5f));
        var beat = new SoundSketch(0.04f, seed: 111)
            .Noise(Motion.Hit(0.014f, 0.9f)).LowPass(2800)
            .Tone(Waveform.Sine, Motion.Glide(220, 65, 0.03f), Motion.Hit(0.038f, 1, 0.0012f));
        // Five turns of the starter, each 2 per cent higher than the one before. The last begins
        // at 0.46 s and just overlaps the first beat of the engine at 0.56 s.
        var start = new SoundSketch(1.7f, seed: 112);
        for (var i = 0; i < 5; i++)
            start.Add(crank, i * 0.115f, 0.55f, 1 + 0.02f * i);
        // The engine starts, revs up once and settles.
        for (var time = 0.56f; time < 1.62f;)
        {
            var since = time - 0.56f;
            // Beats per second: about 43 at first, 115 at the peak after 0.32 s, and 52 at the
            // end. The value never falls below 34, so the step of 1 / revolutions always moves the
            // loop on.
            var revolutions = 34 + 75 * MathF.Exp(-MathF.Pow((since - 0.32f) / 0.22f, 2)) + 18 * Math.Min(1, since);
            // Beats vary at random in strength. From about 1.25 s on they fade, down to less than
            // a fifth at 1.62 s, so that the engine doesn't break off.
            start.Add(beat, time, (0.8f + 0.4f * start.Chance.Value) * Math.Min(1, (1.7f - time) * 2.2f));
            time += 1 / revolutions;
        }
        return start.Resonances(0.35f, (90, 1.6f, 0.8f), (185, 2, 0.7f), (360, 2.5f, 1.2f), (680, 2.5f, 2.2f), (1250, 2.5f, 2.6f))
            .Drive(2.2f).LowPass(3200).Finish(-17);
    }

    public static float[] JetPass()
    {
        const float seconds = 2.5f;
        // Seconds until the jet is closest. Pitch and level both turn on this moment, so they stay
        // together if it is moved. It must be a constant, as the static lambdas can't capture a
        // variable.
        const float nearest = 1.1f;
        var roar = new SoundSketch(seconds, seed: 73).Noise(1).LowPass(Motion.Glide(1500, 260, seconds)).Drive(2);
        // The pitch falls as the jet passes: the noise from 2450 to 950 Hz, the whine from 810 to
        // 470 Hz, both fastest at the nearest point. The level rises steeply and fades slowly, and
        // both branches give 1 where they meet. It would still be at 0.08 at the end, so the
        // second Shape brings it to zero.
        return new SoundSketch(seconds, seed: 74)
            .Noise(0.8f).BandPass(new Motion(static t => 1700 - 750 * MathF.Tanh((t - nearest) * 4)), 1.6f)
            .Add(roar, level: 1.1f)
            .Tone(Waveform.Saw, new Motion(static t => 640 - 170 * MathF.Tanh((t - nearest) * 4)), 0.05f)
            .Shape(new Motion(static t => t < nearest
                ? MathF.Exp(-MathF.Pow((t - nearest) / 0.5f, 2))
                : MathF.Exp(-(t - nearest) / 0.55f)))
            .Shape(Motion.Line((0, 0), (0.1f, 1), (2.1f, 1), (2.5f, 0)))
            .LowPass(5500).Finish(-16);
    }
}
