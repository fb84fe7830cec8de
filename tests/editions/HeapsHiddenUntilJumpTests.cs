using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class HeapsHiddenUntilJumpTests
{
    [Fact]
    public void Crates_that_hide_the_view_appear_at_the_jump()
    {
        using var run = WaitingRun.Start("Morvalt", level: 1);
        var crate = Search
            .First<HeapsHiddenUntilJump>()!
            .AllBelow<MeshRenderer>()
            .Find(static part => part.Above<ClearView>() is not null)!;
        Assert.False(crate.Enabled);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 20));
        run.Step(5);
        Assert.True(crate.Enabled);
    }
}
