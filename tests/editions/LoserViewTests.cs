using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class LoserViewTests
{
    /// <summary>A figure of his own, a rider, one who was thrown, a driver and one whose camera has no phases.</summary>
    [Theory]
    [InlineData("Harnuvo")]
    [InlineData("Olvane")]
    [InlineData("Helvoro")]
    [InlineData("Lemvorit")]
    [InlineData("Dreskal")]
    public void Who_has_lost_sits_between_the_words_and_the_dial_and_looks_at_the_player(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 40));
        run.Step(150);
        Assert.False(GameManager.win);
        var (loser, eye) = (Search.First<SoreLoser>()!, Camera.Main!);
        var (head, seat) = (eye.WorldToViewport(loser.Head!.Position), eye.WorldToViewport(loser.Seat!.Value));
        Assert.True(head is { X: > 0.4f and < 0.6f, Y: > 0.5f and < 0.62f, Z: > 0 }, $"head at {head}");
        Assert.True(seat is { X: > 0.4f and < 0.6f, Y: > 0.4f and < 0.5f }, $"seat at {seat}");
        Assert.InRange(Maths.Angle(loser.Head.Forward, eye.Transform.Position - loser.Head.Position), 0, 50);
        Assert.Equal(0, run.Exceptions);
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Corvash")]
    public void Who_has_come_down_slides_on_with_his_face_to_the_player(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { physicRagdollEnabled: true }, seconds: 40));
        run.Step(60);
        Assert.Null(Search.First<SoreLoser>()!.Seat);
        var (seen, eye) = (Search.First<SeatSlide>()!.seen, Camera.Main!);
        var (head, hips) = (seen[DriverBody.Head], seen[DriverBody.Hips]);
        Assert.InRange(Maths.Angle(head.Forward, eye.Transform.Position - head.Position), 0, 60);
        Assert.True(head.Position.Y > hips.Position.Y + 0.3f);
        Assert.True(eye.WorldToViewport(hips.Position) is { X: > 0.2f and < 0.8f, Y: > 0.2f and < 0.8f, Z: > 0 });
    }
}
