using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class RoofTests
{
    /// <summary>
    /// Plays the first level again after all others. In this second round no throw reaches the target without the help of the slapping
    /// hands.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(8)]
    [InlineData(14)]
    [InlineData(20)]
    public void Steering_into_every_hand_wins_with_any_upgrades(int upgrades)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Helvoro"), Hooks = Product.Hooks() });
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        Preferences.Set("attemptsEndCounter", 20);
        Preferences.Set("TotalLoopCount", 1);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(
            () =>
            {
                var next = Search.All<SlappingHand>().Find(static hand => hand is { Enabled: true, isNext: true } && IsAhead(hand));
                // After the last hand, steer toward the villain.
                var goal = next?.Transform.Position.X ?? SceneTarget.Ins!.EndPos.X;
                run.Pointer.Move(540 + Swerve.Ins!.FingerTo(goal) * Screen.Width, 1000);
                return GameManager.win || BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            seconds: 40));
        Assert.True(GameManager.win);

        static bool IsAhead(SlappingHand hand) =>
            Stuntman.Thrown?.ragdollMainRigid is not { } body || hand.Transform.Position.Z > body.Position.Z;
    }

    /// <summary>
    /// Plays the third level without steering, so that the character misses the hands, lands on a roof and slides on. The edge to the next
    /// roof, at 87 m, must not stop him.
    /// </summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void Character_slides_from_one_roof_to_the_next(int upgrades)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Helvoro"), Hooks = Product.Hooks() });
        Product.ChooseLevel(2);
        Product.PlayBefore(upgrades, 2);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Stuntman.Thrown?.ragdollMainRigid is { Position.Z: > 90 }, seconds: 15));
    }
}
