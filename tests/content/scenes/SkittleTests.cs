using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class SkittleTests
{
    [Fact]
    public void They_fly_before_who_drives_through_them_and_cost_him_nothing()
    {
        var (speed, thrown) = Leap(hasSkittles: true);
        Assert.InRange(thrown, 10, 100);
        Assert.Equal((speed, 0), Leap(hasSkittles: false));
    }

    /// <returns>Metres a second at the ramp's end, and how many have left their places.</returns>
    private static (float Speed, int Thrown) Leap(bool hasSkittles)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(0);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10));
        var skittles = Search.First<Skittles>()!;
        var places = Array.ConvertAll(skittles.Transform.Children, static one => (Piece: one, one.Position));
        skittles.Object.SetActive(hasSkittles);
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 20));
        return (NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Length(), places.Count(static one => one.Piece.Position != one.Position));
    }
}
