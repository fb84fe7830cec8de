using Game;
using GameContent;

namespace Content.Tests;

public sealed class GameSoundsTests : IDisposable
{
    private static readonly ClipType[] Loops =
    [
        ClipType.boostLoop, ClipType.skidmarksLoop, ClipType.engineLoop, ClipType.flyLoop, ClipType.engineElectricLoop,
        ClipType.enginePlaneLoop, ClipType.skateboardLoop, ClipType.flyLoopWingsuit, ClipType.rain, ClipType.engineLoopMedium,
        ClipType.bikeEngineLoop, ClipType.shredderLoop, ClipType.truckSirens, ClipType.blender, ClipType.planeCessna,
        ClipType.planeHelicopter, ClipType.burnout,
    ];

    private static readonly ClipType[] PlayedFast =
    [
        ClipType.engineLoop, ClipType.engineLoopMedium, ClipType.bikeEngineLoop, ClipType.engineElectricLoop,
        ClipType.enginePlaneLoop, ClipType.planeCessna, ClipType.planeHelicopter,
    ];

    private readonly GameRun _run = FreshRun.Start();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Every_clip_is_audible_without_clipping_or_clicks()
    {
        var faults = new List<string>();
        foreach (var type in Enum.GetValues<ClipType>())
        {
            var recording = GameSounds.Clip(type).Recording;
            for (var take = 0; take < recording.Takes; take++)
                Judge($"{type} {take}", recording.Take(take), recording.Channels, Loops.Contains(type));
            if (
                recording.Pitches.Length == 0
                && Enumerable.Range(0, recording.Takes).Select(recording.Take).Distinct(SameSamples).Count() < recording.Takes
            )
                faults.Add($"{type}: two takes are the same");
        }
        Assert.Empty(faults);

        void Judge(string name, float[] samples, int channels, bool loops)
        {
            var peak = samples.Max(Math.Abs);
            if (peak is < 0.1f or > 0.96f)
                faults.Add($"{name}: peak {peak}");
            var steps = 0.0;
            for (var i = channels; i < samples.Length; i++)
                steps += Math.Pow(samples[i] - samples[i - channels], 2);
            var usual = Math.Sqrt(steps / samples.Length);
            var seam = loops ? samples[0] - samples[^channels] : Math.Abs(samples[0]) + Math.Abs(samples[^1]);
            if (Math.Abs(seam) > 4 * usual)
                faults.Add($"{name}: a step of {seam} at its ends, {usual} elsewhere");
        }
    }

    private static readonly EqualityComparer<float[]> SameSamples = EqualityComparer<float[]>.Create(
        static (a, b) => a.AsSpan().SequenceEqual(b), static samples => samples.Length);

    /// <summary>
    /// The game plays engine sounds at up to seven times their speed. Even at that speed, they must contain hardly anything above 6 kHz,
    /// which would be unpleasantly shrill.
    /// </summary>
    [Fact]
    public void Engine_loops_keep_their_volume_and_never_whistle_at_any_pitch()
    {
        _run.Load(static _ => { });
        var heard = new List<float>();
        Sound.Tap = block => heard.AddRange(block.Span);
        foreach (var type in PlayedFast)
        {
            var motor = new SceneObject("Motor").Add<AudioSource>();
            motor.Clip = GameSounds.Clip(type);
            motor.Loop = true;
            motor.Play();
            var strengths = new List<double>();
            foreach (var pitch in (ReadOnlySpan<float>)[0.5f, 2.5f, 7])
            {
                motor.Pitch = pitch;
                _run.Step(5);
                heard.Clear();
                _run.Step(40);
                var left = heard.Where(static (_, i) => i % 2 == 0).ToArray();
                strengths.Add(Strength(left));
                Assert.True(
                    Strength(HighPart(left)) < 0.05 * strengths[^1],
                    $"{type} at {pitch}: {Strength(HighPart(left)) / strengths[^1]}"
                );
            }
            Assert.True(strengths.Max() < 2 * strengths.Min(), $"{type}: {string.Join(' ', strengths)}");
            EngineObject.Destroy(motor.Object);
            _run.Step(15);
        }
    }

    private static double Strength(float[] samples) => Math.Sqrt(samples.Average(x => (double)x * x));

    private static float[] HighPart(float[] samples)
    {
        const float keep = 0.56f;
        for (var pass = 0; pass < 4; pass++)
        {
            var high = new float[samples.Length];
            for (var i = 1; i < samples.Length; i++)
                high[i] = keep * (high[i - 1] + samples[i] - samples[i - 1]);
            samples = high;
        }
        return samples;
    }

    /// <summary>While amounts are counted up on the result screen, a tick sound is played up to every 0.05 s.</summary>
    [Fact]
    public void Counter_ticks_end_before_the_next_tick_starts()
    {
        Assert.True(GameSounds.Clip(ClipType.resultPageTick).Length <= 0.0501f);
        Assert.True(GameSounds.Clip(ClipType.resultPageTick2).Length <= 0.0501f);
    }
}
