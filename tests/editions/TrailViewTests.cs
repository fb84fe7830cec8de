/*
 * Guides the thrown stuntman along the middle of the trail in the Yorvane edition and checks that
 * the camera keeps the next arrow in view.
 */
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class TrailViewTests
{
    [Fact]
    public void Next_arrow_stays_in_frame_while_sliding_along_the_trail()
    {
        using var run = WaitingRun.Start("Yorvane");
        var camera = Camera.Main!;
        var trail = Search.First<TrailView>()!.trail;
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 5));
        for (var frame = 0; frame < 240 && Stuntman.Thrown is { ragdollMainRigid: { } body } && body.Position.Z < 50; frame++)
        {
            // Overwrites only X, so physics still moves the body forwards.
            body.Position = body.Position with { X = trail.At(body.Position.Z) };
            run.Step();
            var next = Search
                .All<IceArrow>()
                .Where(arrow => arrow.Transform.Position.Z > body.Position.Z + 7)
                .MinBy(static arrow => arrow.Transform.Position.Z)!;
            var seen = camera.WorldToViewport(next.Transform.Position);
            // The camera has 30 frames to settle before the arrow must be in view.
            Assert.True(frame < 30 || seen is { X: > 0 and < 1, Z: > 0 }, $"at {body.Position} the next arrow is at {seen}");
        }
    }
}
