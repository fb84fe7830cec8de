using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class ArenaTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Fight_leads_from_the_menu_to_its_result_and_back(bool strikes)
    {
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() }))
        {
            run.Load("Arena");
            Assert.True(
                run.StepUntil(static () => GameManager.Instance is { IsInited: true } && LevelSelectController.Instance!.IsLevelLoaded, 10)
            );
            run.Step(80);
            Press("playMenu/Fight");
            Assert.True(GameManager.inGameplay);
            if (strikes)
                Box(run, blocks: true);
            else
                Assert.True(run.StepUntil(static () => !GameManager.inGameplay, 40));
            Assert.Equal((false, strikes), (GameManager.inGameplay, GameManager.win));
            run.Step(240);
            var winner = FighterController.FindPlayer()!;
            var loser = FighterController.FindPlayer()!.targetOpponent!;
            if (!strikes)
                (winner, loser) = (loser, winner);
            Assert.True(winner.anim.IsClipPlaying("win"));
            Assert.InRange(loser.ragdollMainRigid.Position.Y, -1.2f, 0.5f);
            run.Step(240);
            Press(strikes ? "resultPage/NextLevel" : "resultPage/Get");
            Assert.True(
                run.StepUntil(
                    static () => GameManager.Instance is { IsInited: true } && BoardManager.Instance!.CurrentBoardIs(Board.playMenu),
                    10
                )
            );
            Assert.Equal(strikes ? 1 : 0, LevelSelectController.CurrentLevelIndex);
            // A won fight pays many coins, and a lost fight pays a few.
            Assert.InRange((int)CoinsManager.Instance!.CoinsValue, strikes ? 900 : 1, strikes ? 10000 : 400);
            Assert.Empty(run.Failures);

            void Press(string path)
            {
                Assert.True(run.TryPress(path), path);
                run.Step(6);
                run.Pointer.Up();
                run.Step(2);
            }
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_the_first_opponent_comes_with_a_hint_to_block(int level, bool isShown)
    {
        using var run = WaitingRun.Start("Calvenor", level);
        Assert.Equal(isShown, Search.All<FightSignal>(inactive: true)[0].hint != null);
    }

    [Fact]
    public void Strength_is_never_free()
    {
        using var run = WaitingRun.Start("Calvenor", upgrades: 60, runs: 40);
        Assert.False(CarParameterManager.Instance!.engineUpgradeButton!.symmetricalButtons is { ActiveSelf: true });
    }

    /// <summary>
    /// A player who blocks in time beats the first opponent without upgrades, and the second opponent with a few upgrades.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 0, false)]
    [InlineData(1, 2, true)]
    [InlineData(1, 2, false)]
    public void Fight_is_won_only_by_blocking_in_time(int level, int training, bool blocks)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Calvenor"), Hooks = Product.Hooks() });
        Levels.Choose(level);
        // Skips the lessons of the first runs, which pause the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set($"engineUpgradeIndex{level + 1}", training);
        Preferences.Set($"tiresUpgradeIndex{level + 1}", training);
        BeginFight(run);
        Box(run, blocks);
        Assert.Equal(blocks, GameManager.win);
    }

    /// <summary>A block works even if the player starts it right after his own hits, long before the opponent hits.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void First_fight_is_won_without_upgrades_by_hitting_between_blocks(bool strikes)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Calvenor"), Hooks = Product.Hooks() });
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        BeginFight(run);
        var player = FighterController.FindPlayer()!;
        player.Button_DoABlockStart();
        while (GameManager.inGameplay)
        {
            var health = player.fighterHealthController.currentHealth;
            Assert.True(run.StepUntil(() => !GameManager.inGameplay || player.fighterHealthController.currentHealth < health, 10));
            if (!strikes)
                continue;
            run.Step(6);
            player.Button_DoABlockEnd();
            for (var i = 0; i < 3; i++)
            {
                player.Button_DoAHit();
                run.Step(28);
            }
            player.Button_DoABlockStart();
        }
        Assert.Equal(strikes, GameManager.win);
    }

    [Fact]
    public void Losses_do_not_change_the_next_fight()
    {
        Assert.Equal(Begin(losses: 0), Begin(losses: 8));

        static float Begin(int losses)
        {
            using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Calvenor"), Hooks = Product.Hooks() });
            Preferences.Set("attemptsCounter", 5);
            Preferences.Set("attemptsEndCounter", 5);
            Preferences.Set("AttemptsPerLevel", losses);
            BeginFight(run);
            run.Step(36);
            return FighterController.FindPlayer()!.targetOpponent!.fighterHealthController.currentHealth;
        }
    }

    private static void Box(GameRun run, bool blocks)
    {
        var player = FighterController.FindPlayer()!;
        while (GameManager.inGameplay)
        {
            if (blocks && HitWindUp.IsVisible(player.targetOpponent))
            {
                player.Button_DoABlockStart();
                Assert.True(run.StepUntil(() => !HitWindUp.IsVisible(player.targetOpponent), 2));
                run.Step(6);
                player.Button_DoABlockEnd();
            }
            player.Button_DoAHit();
            run.Step(28);
        }
    }

    private static void BeginFight(GameRun run)
    {
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && LevelSelectController.Instance!.IsLevelLoaded, 10)
        );
        run.Step(80);
        Assert.True(run.TryPress("playMenu/Fight"));
        run.Step(6);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 1));
    }
}
