/*
 * Plays the edition "Dreskal" with two weapon choices and checks that index 0 wins and index 2
 * does not. Each case picks the weapon before play, starts with a short press, then follows the
 * stuntman's ragdoll and the villain's clip up to the result page, which must appear after a loss
 * too.
 */
using Game;
using Game.Character;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public class RangeTests
{
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void Only_the_right_weapon_throws_the_stuntman_at_the_villain(int index, bool wins)
    {
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content("Dreskal"), Hooks = Product.Hooks() }))
        {
            Preferences.Set("h2l0", 1);
            run.Load("Main");
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10));
            run.Step(80);
            PreGameplayBoard.Instance!.PreButtonAction(index);
            run.Step(60);
            var weapon = Assert.Single(Search.All<WeaponAnimationController>(), static weapon => weapon.selected);
            Assert.Equal((index, true), (weapon.myIndex, weapon.Below<Renderer>()!.Enabled));
            run.Pointer.Down(540, 1100);
            run.Step(5);
            run.Pointer.Up();
            Assert.True(GameManager.inGameplay);
            run.Step(15);
            // The ragdoll must take over between 15 and 40 steps after the start, so both sides of
            // that window are checked.
            Assert.False(RagdollController.Ins!.physicRagdollEnabled);
            run.Step(25);
            Assert.True(RagdollController.Ins.physicRagdollEnabled);
            // StepUntil returns false when time runs out, so the losing case steps through all 4
            // seconds without a win.
            Assert.Equal(wins, run.StepUntil(static () => GameManager.win, 4));
            run.Step(3);
            Assert.Equal(wins, Search.First<VillainContainer>()!.Below<ClipPlayer>()!.IsClipPlaying("hit"));
            Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 15));
            Assert.Equal(0, run.Exceptions);
        }
    }
}
