using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class CameraAboveGroundTests
{
    /// <summary>After a landing in front of the target the camera looks up at the target from close to the ground.</summary>
    [Theory]
    [InlineData("Corvash", 1)]
    [InlineData("Wendral", 0)]
    public void Camera_stays_above_the_ground_for_the_whole_run(string edition, int level)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks(), Seed = 3 });
        Levels.Choose(level);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Step(60);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 30));
        var hits = new List<RayHit>();
        Assert.True(run.StepUntil(
            () =>
            {
                var cameraPosition = CameraMove.Instance!.Cam.Transform.Position;
                Casts.RayAll(cameraPosition + 40 * Vector3.UnitY, -Vector3.UnitY, hits, 40, triggers: false);
                Assert.DoesNotContain(hits, static hit => hit.Object.Tag == LevelLoop.GroundTag);
                return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            60));
    }
}
