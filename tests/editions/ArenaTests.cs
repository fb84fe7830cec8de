using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class ArenaTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_fight_goes_from_the_menu_to_its_result_and_on(bool strikes)
    {
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() }))
        {
            run.Load("Arena");
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && LevelSelectController.Instance!.IsLevelLoaded, 10));
            run.Step(80);
            Press("playMenu/Fight");
            Assert.True(GameManager.inGameplay);
            for (var i = 0; i < 100 && GameManager.inGameplay; i++)
            {
                if (strikes)
                    Press("gamePlay/Buttons/Punch");
                run.Step(20);
            }
            Assert.Equal((false, strikes), (GameManager.inGameplay, GameManager.win));
            run.Step(240);
            var (winner, loser) = (FighterController.FindPlayer()!, FighterController.FindPlayer()!.targetOpponent!);
            if (!strikes)
                (winner, loser) = (loser, winner);
            Assert.True(winner.anim.IsClipPlaying("win"));
            Assert.InRange(loser.ragdollMainRigid.Position.Y, -1.2f, 0.5f);
            run.Step(240);
            Press(strikes ? "resultPage/NextLevel" : "resultPage/Get");
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && BoardManager.Instance!.CurrentBoardIs(Board.playMenu), 10));
            Assert.Equal(strikes ? 1 : 0, LevelSelectController.CurrentLevelIndex);
            // A won fight pays well, a lost one a little.
            Assert.InRange((int)CoinsManager.Instance!.CoinsValue, strikes ? 900 : 1, strikes ? 10000 : 400);
            Assert.Equal(0, run.Exceptions);

            void Press(string path)
            {
                Assert.True(run.TryPress(path), path);
                run.Step(6);
                run.Pointer.Up();
                run.Step(2);
            }
        }
    }
}
