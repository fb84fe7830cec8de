using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class RiderViewTests
{
    /// <summary>He sits on his bike, leaves it, and falls: the eye follows another body each time.</summary>
    [Theory]
    [InlineData("Corvash")]
    [InlineData("Harnuvo")]
    public void A_rider_stays_in_the_picture_from_his_leap_until_all_is_over(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks(), Seed = 3 });
        Levels.Choose(0);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10));
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 30));
        Assert.True(run.StepUntil(
            () =>
            {
                var rig = CameraMove.Instance!;
                var seen = rig.Cam.WorldToViewport(rig.target!.Position);
                Assert.True(seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"{rig.cameraState}: at {seen}");
                return rig.cameraState == CameraMove.State.finish;
            },
            40));
    }
}
