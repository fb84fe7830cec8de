using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class DrumTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Unsteered_first_kick_lands_on_a_drum(int level)
    {
        using var run = WaitingRun.Start("Estrago", level, runs: 9);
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
        // The character fell onto the drum from above and did not slide into it.
        Assert.True(height > 1.5f);
    }
}
