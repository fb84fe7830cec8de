using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

/// <summary>Each level asks for something new: a win by heart is none on the next one.</summary>
public class SameFingerTests
{
    private const float Middle = 540;

    /// <summary>Pixels for a metre in the air.</summary>
    private const float InAir = 31;

    /// <param name="upgrades">Of each kind, as many as somebody has who comes to the next level.</param>
    [Theory]
    [InlineData("Bexhal", 0, 4)]
    [InlineData("Bexhal", 1, 8)]
    [InlineData("Olvane", 0, 4)]
    [InlineData("Olvane", 1, 7)]
    public void The_finger_that_has_won_a_level_loses_the_next(string edition, int level, int upgrades)
    {
        var moves = new List<float?>();
        Assert.True(Play(edition, level, upgrades, _ =>
        {
            moves.Add(Search.First<StuntFlips>() is { } flips ? flips.IsToHold ? Middle : null : Middle + ToNextRack());
            return moves[^1];
        }));
        Assert.False(Play(edition, level + 1, upgrades, frame => moves[Math.Min(frame, moves.Count - 1)]));
    }

    private static float ToNextRack()
    {
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        if (
            Search
                .All<PinRack>()
                .Where(rack => rack.Transform.Position.Z > vehicle.Rigid.Position.Z + 4)
                .MinBy(static rack => rack.Transform.Position.Z)
            is not { } next
        )
            return 0;
        var scale =
            !vehicle.afterJump && vehicle.Get<RigidMoveOnInput>() is { } mover
                ? mover.viewportPercentToMaxPos / mover.moveRangeMinMax * Screen.Width
                : InAir;
        return next.Transform.Position.X * scale;
    }

    /// <param name="finger">Where it is in a frame; none: it is up.</param>
    /// <returns>Whether that wins.</returns>
    private static bool Play(string edition, int level, int upgrades, Func<int, float?> finger)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        // The lessons of the first runs slow the time.
        Preferences.Set("attemptsCounter", 20);
        Preferences.Set("attemptsEndCounter", 20);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        Levels.Choose(level);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(Middle, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 3));
        var frame = 0;
        var isDown = true;
        Assert.True(run.StepUntil(
            () =>
            {
                var at = NewCarCounterManager.Instance!.CarScript is { afterJump: true } || edition == "Bexhal" ? finger(frame++) : Middle;
                if (at is { } x && isDown)
                    run.Pointer.Move(x, 1000);
                else if (at is { } place)
                    run.Pointer.Down(place, 1000);
                else if (isDown)
                    run.Pointer.Up();
                isDown = at is not null;
                return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            seconds: 40));
        return GameManager.win;
    }
}
