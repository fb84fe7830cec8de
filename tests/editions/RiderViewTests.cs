using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class RiderViewTests
{
    /// <summary>
    /// The camera follows one body while the rider sits on the bike, another after his jump off it, and a third in the fall.
    /// </summary>
    [Theory]
    [InlineData("Corvash")]
    [InlineData("Harnuvo")]
    public void Rider_stays_in_frame_from_the_jump_to_the_end_of_the_run(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks(), Seed = 3 });
        Levels.Choose(0);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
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

    /// <summary>Otherwise players see a hit and read that the rider was too low.</summary>
    [Theory]
    [InlineData("Corvash")]
    [InlineData("Harnuvo")]
    public void Rider_appears_in_front_of_the_part_of_the_target_that_he_flies_to(string edition)
    {
        using var run = WaitingRun.Start(edition, upgrades: 2);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => Distance() < 60, 40));
        while (Distance() > 20)
        {
            var rider = CameraMove.Instance!.target!.Position;
            var sight = rider - Camera.Main!.Transform.Position;
            var heightAtTarget = rider.Y + sight.Y / sight.Z * Distance();
            Assert.InRange(heightAtTarget, rider.Y - 3, rider.Y + 3);
            run.Step();
        }

        static float Distance() => SceneTarget.Ins!.Transform.Position.Z - CameraMove.Instance!.target!.Position.Z;
    }

    [Fact]
    public void Rider_who_hits_the_target_alone_is_shown_without_the_bike()
    {
        using var run = WaitingRun.Start("Olvane", runs: 5);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 30));
        var rider = Search.First<RagdollSimpleController>()!;
        rider.SetRigidbodyPhysic(true);
        var offset = Bullseye.MiddleOf(SceneTarget.Ins!) - new Vector3(0, 0, 5) - rider.mainRigid!.Position;
        foreach (var limb in rider.AllBelow<Body>())
        {
            limb.Position = limb.Position + offset;
            limb.Velocity = new Vector3(0, 0, 25);
        }
        Assert.True(run.StepUntil(static () => GameManager.win, 5));
        run.Step(10);
        var winner = Search.First<WinnersDouble>()!;
        Assert.Equal((winner.onFoot, false), (winner.look, winner.rides));
        Assert.True(winner.look.Active);
    }
}
