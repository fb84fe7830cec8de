using GameContent;

namespace Content.Tests.Scenes;

public class TapJudgeTests
{
    /// <summary>How many seconds a tap may be too early or too late and still turn the ring green.</summary>
    private const float GreenTime = 0.12f;

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void Tap_is_judged_by_the_frame_that_the_player_saw(int frames, bool isGood)
    {
        using var run = FreshRun.Start();
        run.Load(static _ => { });
        run.Step(2);
        var judge = new TapJudge(GreenTime);
        Assert.Null(judge.Judge(-0.99f * GreenTime));
        run.Step(frames - 1);
        run.Pointer.Down(540, 900);
        run.Step(1);
        Assert.Equal(isGood ? TapTiming.Great : TapTiming.Late, judge.Judge(-1.1f * GreenTime));
    }

    /// <param name="taps">Times of the taps, in seconds before the best moment.</param>
    [Theory]
    [InlineData(true, 1.1f, 0.55f)]
    [InlineData(true, 3f, 2.9f, 2.8f, 2.7f, 2.6f, 2.5f, 2.4f, 2.3f, 2.2f, 2.1f)]
    [InlineData(false, 0.9f, 0.8f, 0.7f, 0.6f)]
    public void Well_timed_tap_counts_after_early_taps_but_not_during_constant_tapping(bool isGood, params float[] taps)
    {
        const float frame = 1 / 60f;
        using var run = FreshRun.Start();
        run.Load(static _ => { });
        run.Step(2);
        var judge = new TapJudge(GreenTime);
        var next = 0;
        for (var left = 3.1f; left > frame / 2; left -= frame)
        {
            var isTap = next < taps.Length && left <= taps[next];
            if (isTap)
                next++;
            Assert.Null(Judge(left, isTap));
        }
        Assert.Equal(isGood ? TapTiming.Perfect : null, Judge(0, isTap: true));

        TapTiming? Judge(float left, bool isTap)
        {
            if (isTap)
                run.Pointer.Down(540, 900);
            run.Step(1);
            var how = judge.Judge(left);
            if (isTap)
                run.Pointer.Up();
            return how;
        }
    }
}
