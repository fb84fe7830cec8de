using System.Numerics;
using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Editions.Tests;

public class GoalkeeperTests
{
    /// <summary>A goalkeeper that the ball has passed is hidden. A goalkeeper that can still reach the ball must stay.</summary>
    [Fact]
    public void Running_crab_catches_a_ball_on_the_far_side_of_the_goal()
    {
        using var run = WaitingRun.Start("Marquesh", runs: 3);
        var targets = Search.First<LevelVariants>()!.variantParent!;
        var crab = targets.Child(1).Object.Below<Goalkeeper>(inactive: true)!;
        // The crab runs straight from post to post.
        crab.walk.animationTime = 1;
        crab.walk.endPosTrans!.LocalPosition = crab.Transform.LocalPosition * new Vector3(-1, 1, 1);
        targets.Child(0).Object.SetActive(false);
        targets.Child(1).Object.SetActive(true);
        run.Pointer.Down(540, 1000);
        Body? ball = null;
        Assert.True(
            run.StepUntil(
                () => (ball = CameraController.Instance?.target.OrNone()?.Object.Get<Body>()) is { Kinematic: false, Velocity.Z: > 5 },
                seconds: 30
            )
        );
        run.Step(50);
        var last = crab.Transform.Position.X;
        Assert.True(run.StepUntil(
            () =>
            {
                ball!.Position = new Vector3(4.6f, 0.4f, SceneTarget.Ins!.EndPos.Z - 9);
                ball.Velocity = new Vector3(0, 0, 22);
                var isApproaching = crab.Transform.Position.X > Math.Max(last, -2);
                last = crab.Transform.Position.X;
                return isApproaching;
            },
            seconds: 10));
        Assert.True(run.StepUntil(() => crab.HasBall, seconds: 3));
    }
}
