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
    public void Every_clip_is_heard_and_none_clips_or_clicks()
    {
        var faults = new List<string>();
        foreach (var type in Enum.GetValues<ClipType>())
        {
            var samples = GameSounds.Clip(type).Samples;
            var peak = samples.Max(Math.Abs);
            if (peak is < 0.1f or > 0.96f)
                faults.Add($"{type}: peak {peak}");
            var steps = 0.0;
            for (var i = 1; i < samples.Length; i++)
                steps += Math.Pow(samples[i] - samples[i - 1], 2);
            var usual = Math.Sqrt(steps / samples.Length);
            var seam = Loops.Contains(type) ? samples[0] - samples[^1] : Math.Abs(samples[0]) + Math.Abs(samples[^1]);
            if (Math.Abs(seam) > 4 * usual)
                faults.Add($"{type}: a step of {seam} at its ends, {usual} elsewhere");
        }
        Assert.Empty(faults);
    }

    /// <summary>At seven times its pitch whatever lies above 3.3 kHz would pierce.</summary>
    [Fact]
    public void Motors_leave_nothing_that_could_whistle()
    {
        foreach (var type in PlayedFast)
        {
            var samples = GameSounds.Clip(type).Samples;
            Assert.True(Strength(HighPart(samples)) < 0.02 * Strength(samples), type.ToString());
        }
    }

    private static double Strength(float[] samples) => Math.Sqrt(samples.Average(x => (double)x * x));

    private static float[] HighPart(float[] samples)
    {
        const float keep = 0.7f;
        for (var pass = 0; pass < 4; pass++)
        {
            var high = new float[samples.Length];
            for (var i = 1; i < samples.Length; i++)
                high[i] = keep * (high[i - 1] + samples[i] - samples[i - 1]);
            samples = high;
        }
        return samples;
    }

    /// <summary>The counters restart them every 0.05 s and more.</summary>
    [Fact]
    public void Ticks_are_shorter_than_the_counter_s_step()
    {
        Assert.True(GameSounds.Clip(ClipType.resultPageTick).Length <= 0.0501f);
        Assert.True(GameSounds.Clip(ClipType.resultPageTick2).Length <= 0.0501f);
    }
}
