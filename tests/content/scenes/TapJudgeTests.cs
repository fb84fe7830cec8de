using GameContent;

namespace Content.Tests.Scenes;

public class TapJudgeTests
{
    /// <summary>Seconds.</summary>
    private const float Green = 0.12f;

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void A_tap_answers_the_picture_before_it(int frames, bool isGood)
    {
        using var run = FreshRun.Start();
        run.Load(static _ => { });
        run.Step(2);
        var judge = new TapJudge(Green);
        Assert.Null(judge.Judge(-0.99f * Green));
        run.Step(frames - 1);
        run.Pointer.Down(540, 900);
        run.Step(1);
        Assert.Equal(isGood ? TapTiming.Great : TapTiming.Late, judge.Judge(-1.1f * Green));
    }
}
