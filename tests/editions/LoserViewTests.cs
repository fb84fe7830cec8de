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
}
