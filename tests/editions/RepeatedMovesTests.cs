using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

/// <summary>Each level needs new moves: a player who repeats the moves that won the previous level must not win.</summary>
public class RepeatedMovesTests
{
    private const float ScreenMiddle = 540;

    /// <summary>How far the finger has to move for one metre sideways in the air, in pixels.</summary>
    private const float PixelsPerMetre = 31;

    /// <param name="upgrades">Upgrades of each kind, as many as players usually have on the next level.</param>
    [Theory]
    [InlineData("Bexhal", 0, 4)]
    [InlineData("Bexhal", 1, 8)]
    [InlineData("Olvane", 0, 4)]
    [InlineData("Olvane", 1, 7)]
    public void Moves_that_win_a_level_lose_the_next_one(string edition, int level, int upgrades)
    {
        var moves = new List<float?>();
        Assert.True(Play(edition, level, upgrades, _ =>
        {
            moves.Add(Search.First<StuntFlips>() is { } flips ? flips.IsToHold ? ScreenMiddle : null : ScreenMiddle + ToNextRack());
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
                : PixelsPerMetre;
        return next.Transform.Position.X * scale;
    }

    /// <param name="finger">The finger's horizontal position in each frame, or null while it is lifted.</param>
    /// <returns>Whether the run is won.</returns>
    private static bool Play(string edition, int level, int upgrades, Func<int, float?> finger)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        // Skips the lessons of the first runs, which slow the game down.
        Preferences.Set("attemptsCounter", 20);
        Preferences.Set("attemptsEndCounter", 20);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        Levels.Choose(level);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(ScreenMiddle, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 3));
        var frame = 0;
        var isDown = true;
        Assert.True(run.StepUntil(
            () =>
            {
                var at = NewCarCounterManager.Instance!.CarScript is { afterJump: true } || edition == "Bexhal" ? finger(frame++) : ScreenMiddle;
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
