using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class TapTimeTests
{
    /// <summary>As long as a finger takes to answer what is seen.</summary>
    private const float Answer = 0.35f;

    /// <summary>After the lessons, in which time waits for the finger.</summary>
    [Theory]
    [InlineData("Ulvestra", 0)]
    [InlineData("Ulvestra", 1)]
    [InlineData("Ulvestra", 2)]
    [InlineData("Zumbrel", 0)]
    [InlineData("Zumbrel", 1)]
    [InlineData("Zumbrel", 2)]
    [InlineData("Varnoque", 0)]
    [InlineData("Varnoque", 1)]
    [InlineData("Varnoque", 2)]
    public void The_first_green_ring_waits_for_a_finger_that_sees_it(string edition, int level)
    {
        using var run = WaitingRun.Start(edition, level, 4 * level, runs: 9);
        run.Pointer.Down(540, 1000);
        run.Step();
        run.Pointer.Up();
        Assert.True(run.StepUntil(IsGreen, seconds: 10));
        var seconds = 0f;
        Assert.True(run.StepUntil(
            () =>
            {
                seconds += Time.RealDelta;
                return !IsGreen();
            },
            seconds: 5));
        Assert.InRange(seconds, Answer, 1);
    }

    /// <summary>Where the stairs end, too.</summary>
    [Fact]
    public void A_ring_that_closes_gets_green()
    {
        using var run = WaitingRun.Start("Ulvestra", upgrades: 1, runs: 9);
        Tap(run);
        Assert.True(run.StepUntil(static () => IsGreen() && TapHint.SecondsToBest < 0.17f, seconds: 10));
        Tap(run);
        Assert.True(run.StepUntil(IsSeen, seconds: 5));
        Assert.True(run.StepUntil(static () => IsGreen() || !IsSeen(), seconds: 5));
        Assert.True(IsGreen());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Who_sets_off_each_bomb_in_the_green_needs_no_upgrades(int level)
    {
        using var run = WaitingRun.Start("Varnoque", level, runs: 9);
        Tap(run);
        for (
            var taps = 0;
            taps < 10
                && run.StepUntil(
                    static () => !GameManager.inGameplay || GameManager.win || IsGreen() && TapHint.SecondsToBest < 0.17f,
                    seconds: 10
                )
                && IsGreen();
            taps++
        )
            Tap(run);
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 5));
    }

    [Fact]
    public void Who_misses_the_first_ring_over_the_water_gets_another_one()
    {
        using var run = WaitingRun.Start("Zumbrel", runs: 9);
        Tap(run);
        Assert.True(run.StepUntil(IsGreen, seconds: 5));
        Assert.True(run.StepUntil(static () => !IsGreen(), seconds: 5));
        Assert.True(run.StepUntil(IsGreen, seconds: 5));
        Assert.False(TapAnswer.IsShown);
    }

    [Fact]
    public void Who_has_skipped_and_misses_the_next_ring_gets_another_one()
    {
        using var run = WaitingRun.Start("Zumbrel", runs: 9);
        Tap(run);
        Assert.True(run.StepUntil(static () => IsGreen() && TapHint.SecondsToBest < 0.17f, seconds: 5));
        Tap(run);
        Assert.True(run.StepUntil(IsGreen, seconds: 5));
        Assert.True(run.StepUntil(static () => !IsGreen(), seconds: 5));
        Assert.True(run.StepUntil(IsGreen, seconds: 5));
    }

    [Fact]
    public void After_a_lesson_time_runs_as_fast_as_before()
    {
        using var run = WaitingRun.Start("Varnoque");
        Tap(run);
        var lesson = Search.First<SlowLesson>()!;
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 5));
        var usual = Time.Scale;
        Assert.True(run.StepUntil(() => lesson.IsSlow, seconds: 10));
        Tap(run);
        Assert.True(run.StepUntil(() => !lesson.IsSlow, seconds: 1));
        Assert.Equal(usual, Time.Scale);
        Assert.True(usual > 1);
    }

    private static void Tap(GameRun run)
    {
        run.Pointer.Down(540, 1000);
        run.Step(5);
        run.Pointer.Up();
    }

    private static bool IsSeen() => Search.All<ClosingRings>().Exists(static rings => rings.Object.Active);

    private static bool IsGreen() => Search.All<ClosingRings>().Exists(static rings => rings.IsNow);
}
