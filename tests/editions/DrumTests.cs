using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class DrumTests
{
    /// <summary>Before the wind takes him.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(1, 4)]
    [InlineData(2, 0)]
    [InlineData(2, 4)]
    public void A_perfect_kick_leads_straight_onto_a_drum(int level, int upgrades)
    {
        using var run = WaitingRun.Start("Estrago", level, upgrades, runs: 9);
        Assert.True(run.StepUntil(static () => Search.First<PowerIndicator>() is null || PowerIndicator.power > 0.97f, seconds: 10));
        run.Pointer.Down(540, 1000);
        var height = 0f;
        Assert.True(run.StepUntil(
            () =>
            {
                if (Search.All<Drum>().Exists(static drum => !drum.Enabled))
                    return true;
                height = Stuntman.Thrown?.ragdollMainRigid?.Position.Y ?? 0;
                return false;
            },
            seconds: 8));
        // Not slid into, over the grass.
        Assert.True(height > 1.5f);
    }
}
