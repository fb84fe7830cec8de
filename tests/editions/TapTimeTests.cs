/*
 * Checks the closing rings that show when to tap in the Ulvestra, Zumbrel and Varnoque editions. A
 * test gets a run from WaitingRun, starts it with a first tap and then waits on IsGreen, IsSeen or
 * TapHint.SecondsToBest to tap at a chosen moment or to miss it. Passing nine earlier runs keeps
 * the lessons away, and only the slow motion test leaves that out.
 */
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class TapTimeTests
{
    /// <summary>A player's reaction time, in seconds.</summary>
    private const float ReactionTime = 0.35f;

    /// <summary>Skips the lessons of the first runs, which pause the game until the player taps.</summary>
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
    public void First_ring_stays_green_long_enough_to_react(string edition, int level)
    {
        // Higher levels are played with more upgrades: 0, 4 and 8 for levels 0, 1 and 2.
        using var run = WaitingRun.Start(edition, level, 4 * level, runs: 9);
        run.Pointer.Down(540, 1000);
        run.Step();
        run.Pointer.Up();
        Assert.True(run.StepUntil(IsGreen, seconds: 10));
        var seconds = 0f;
        Assert.True(run.StepUntil(
            () =>
            {
                // StepUntil calls this condition once per frame, so it can add up how long the
                // ring is green. It uses real time, because a player reacts no faster when the
                // game runs in slow motion.
                seconds += Time.RealDelta;
                return !IsGreen();
            },
            seconds: 5));
        Assert.InRange(seconds, ReactionTime, 1);
    }

    /// <summary>The ring that shows when to tap must turn green each time, even at the end of the stairs.</summary>
    [Fact]
    public void Closing_ring_always_turns_green()
    {
        using var run = WaitingRun.Start("Ulvestra", upgrades: 1, runs: 9);
        Tap(run);
        Assert.True(run.StepUntil(static () => IsGreen() && TapHint.SecondsToBest < 0.17f, seconds: 10));
        Tap(run);
        Assert.True(run.StepUntil(IsSeen, seconds: 5));
        // Stops on green or as soon as the ring is gone, so a ring that closes without turning
        // green fails in the next check.
        Assert.True(run.StepUntil(static () => IsGreen() || !IsSeen(), seconds: 5));
        Assert.True(IsGreen());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Exploding_every_bomb_in_the_green_wins_without_upgrades(int level)
    {
        using var run = WaitingRun.Start("Varnoque", level, runs: 9);
        Tap(run);
        // Taps late in each green phase, at most ten times. The wait also stops when the game is
        // won or over, and the IsGreen check after it then ends the loop without another tap.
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
    public void Another_ring_follows_when_the_first_one_over_water_is_missed()
    {
        using var run = WaitingRun.Start("Zumbrel", runs: 9);
        Tap(run);
        Assert.True(run.StepUntil(IsGreen, seconds: 5));
        Assert.True(run.StepUntil(static () => !IsGreen(), seconds: 5));
        Assert.True(run.StepUntil(IsGreen, seconds: 5));
        // A missed ring must not bring up an answer either, because the player hasn't tapped.
        Assert.False(TapAnswer.IsShown);
    }

    [Fact]
    public void Another_ring_follows_when_the_second_one_over_water_is_missed()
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
    public void Game_speed_is_restored_after_the_slow_motion_lesson()
    {
        using var run = WaitingRun.Start("Varnoque");
        Tap(run);
        var lesson = Search.First<SlowLesson>()!;
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 5));
        // Measured in play but before the lesson slows the game. It must be above 1, as checked at
        // the end, or a lesson that simply reset the speed to 1 would pass.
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
