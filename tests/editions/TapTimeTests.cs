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
        using var run = WaitingRun.Start("Ulvestra", upgrades: 3, runs: 9);
        Tap();
        Assert.True(run.StepUntil(static () => IsGreen() && TapHint.Moment < 0.17f, seconds: 10));
        Tap();
        Assert.True(run.StepUntil(IsSeen, seconds: 5));
        Assert.True(run.StepUntil(static () => IsGreen() || !IsSeen(), seconds: 5));
        Assert.True(IsGreen());

        void Tap()
        {
            run.Pointer.Down(540, 1000);
            run.Step(5);
            run.Pointer.Up();
        }

        static bool IsSeen() => Search.All<ClosingRings>().Exists(static rings => rings.Object.Active);
    }

    private static bool IsGreen() => Search.All<ClosingRings>().Exists(static rings => rings.IsNow);
}
