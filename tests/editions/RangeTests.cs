using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class RangeTests
{
    [Fact]
    public void A_weapon_found_in_flight_leaves_the_distance_in_sight_and_strikes_from_then_on()
    {
        using var run = Start(static () => Levels.Choose(1));
        var rail = Search.First<Windup>()!;
        Assert.True(run.StepUntil(() => rail.IsInGreen, 5));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
        run.Pointer.Up();
        var card = Search.First<PreGameplayBoard>()!.preGameplayButtonsGuiAnims[Weapons.Hammer];
        Assert.True(run.StepUntil(() => card.Object.Active && OnScreen(card).X < 1080, 10), "it is found");
        run.Step(27);
        Assert.False(Covers(card, DistanceManager.Instance!.counterTxt!));
        Assert.False(Covers(card, Search.Named("gamePlay")!.AllBelow<Button>().First(static button => button.Object.Name == "Skip")));
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, 20));
        run.Step(60);
        Assert.False(card.Object.Active && OnScreen(card).X < 1080, "it is gone with the run");
        Assert.Equal(Weapons.Hammer, PreGameplayBoard.LastButtonIndex);
    }

    /// <summary>Whatever the finger does then, and however often the level was lost before.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Each_colour_throws_much_farther_than_the_one_below_and_the_marker_stays_there(int losses)
    {
        var metres = Enumerable.Range(0, 4).Select(Throw).ToArray();
        for (var i = 1; i < metres.Length; i++)
            Assert.True(metres[i] > 1.1f * metres[i - 1], string.Join(", ", metres));

        float Throw(int colour)
        {
            using var run = Start(() => Preferences.Set("AttemptsPerLevel", losses));
            var rail = Search.First<Windup>()!;
            Assert.True(run.StepUntil(() => rail.Field == colour, 5));
            run.Pointer.Down(540, 1000);
            Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
            run.Step();
            var marker = rail.pointer.Transform.LocalPosition;
            Assert.True(run.StepUntil(static () => RagdollController.Ins is { physicRagdollEnabled: true }, 3));
            Assert.Equal(marker, rail.pointer.Transform.LocalPosition);
            if (colour % 2 == 0)
                run.Pointer.Up();
            Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 20));
            return NewCarCounterManager.Instance!.CarScript!.currentDistance;
        }
    }

    /// <summary>Without any upgrade, by skill alone.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_taps_over_each_glove_is_struck_on_to_the_villain(bool inTime)
    {
        // In the first run time waits for him.
        using var run = Start(static () => Preferences.Set("attemptsEndCounter", 1));
        var rail = Search.First<Windup>()!;
        Assert.True(run.StepUntil(() => rail.IsInGreen, 5));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
        run.Pointer.Up();
        var gloves = Search.First<GloveHops>()!;
        Assert.True(run.StepUntil(
            () =>
            {
                if (!gloves.IsNow)
                    return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
                if (!inTime)
                    run.Step(60);
                run.Pointer.Down(540, 1000);
                run.Step();
                run.Pointer.Up();
                return false;
            },
            20));
        Assert.Equal(inTime, GameManager.win);
    }

    private static GameRun Start(Action? prepare = null)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content("Dreskal"), Hooks = Product.Hooks() });
        prepare?.Invoke();
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10));
        run.Step(120);
        return run;
    }

    private static bool Covers(Component one, Component other)
    {
        var (a, b) = (OnScreen(one), OnScreen(other));
        return a.X < b.Z && b.X < a.Z && a.Y < b.W && b.Y < a.W;
    }

    /// <summary>Left, lower, right and upper edge.</summary>
    private static Vector4 OnScreen(Component panel)
    {
        var rect = panel.Get<RectTransform>()!;
        var (low, high) = (rect.ToWorld(new Vector3(rect.Area.Min, 0)), rect.ToWorld(new Vector3(rect.Area.Max, 0)));
        return new(low.X, low.Y, high.X, high.Y);
    }
}
