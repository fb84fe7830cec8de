using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Editions.Tests;

/// <summary>Rewards and upgrades between runs.</summary>
public sealed class RewardTests
{
    // One edition for each kind of main scene.
    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Farrowen")]
    [InlineData("Istrava")]
    [InlineData("Kembrit")]
    [InlineData("Calvenor")]
    public void Player_gets_coins_after_an_hour_away(string edition)
    {
        using var run = Start(edition);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        OfflineEarningsManager.OfflineEarningsTimeStart = TimeUtils.GetNowSeconds() - 3600;
        BoardManager.Instance!.ShowBoard(Board.offlineEarnings);
        run.Step(90);
        var before = CoinsManager.Instance!.CoinsValue;
        Assert.True(run.TryPress("offlineEarnings/Card/Get"));
        run.Step(3);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoard is Board.playMenu or Board.liveOps_playMenu, 5));
        Assert.True(CoinsManager.Instance!.CoinsValue > before);
    }

    [Fact]
    public void Offer_of_a_bonus_level_comes_before_what_the_player_earned_while_away()
    {
        using var run = WaitingRun.Start("Ostrivo", runs: 8);
        BonusLevelPopup.Instance!.Show();
        run.Pause(1000);
        run.Step(120);
        Assert.True(BoardManager.Instance!.CurrentBoardIs(Board.playMenu));
        BonusLevelPopup.Instance.Hide();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.offlineEarnings), 1));
    }

    [Theory]
    [InlineData("Ostrivo")]
    [InlineData("Brisolt")]
    public void Certificate_after_the_last_level_comes_before_the_offer_of_a_bonus_level(string edition)
    {
        using var run = WaitingRun.Start(edition, runs: 8);
        Preferences.Set("TotalLevelID", LevelSelectController.Instance!.levelParameters.Length + 1);
        GameManager.PopupType = PopupTypeEnum.BonusLevel;
        GameManager.Instance!.RestartLevel();
        run.Step(120);
        Assert.True(ResultScreenLoopNotif.IsShowed);
        Assert.False(BonusLevelPopup.IsShowed);
        Assert.True(run.TryPress("LoopNotice/Card/Take"));
        run.Step(3);
        run.Pointer.Up();
        run.Step(60);
        Assert.True(BonusLevelPopup.IsShowed);
        Assert.False(ResultScreenLoopNotif.IsShowed || GameManager.inGameplay);
    }

    /// <summary>In this edition, upgrades have no highest level.</summary>
    [Fact]
    public void Upgrade_that_is_owed_from_the_last_start_is_added_to_all_others()
    {
        using var run = Start("Abrelo");
        Preferences.Set("engineUpgradeIndex", 314);
        Preferences.Set("owedPrizes", "EngineLevel:1;");
        run.Load("Main");
        run.Step();
        Assert.Equal(315, CarParameterManager.Instance!.engineUpgradeIndex);
    }

    [Theory]
    [InlineData("Morvalt", CarParameterManager.MaxUpgradesLevels)]
    [InlineData("Calvenor", CarParameterManager.MaxUpgradesLevels)]
    [InlineData("Abrelo", 2000)]
    public void Full_row_of_upgrades_costs_more_than_its_bonus(string edition, int levels)
    {
        using var run = Start(edition);
        run.Load("Main");
        run.Step();
        var upgrades = CarParameterManager.Instance!;
        var row = upgrades.offlineEarningsUpgradeButton!.chunksParent!.ChildCount;
        for (var level = row; level <= levels; level += row)
        {
            var cost = Enumerable.Range(level - row, row).Sum(upgrades.GetPrice);
            Assert.True(cost > 500 * level / row, $"The upgrades before level {level} cost {cost}");
        }
    }

    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Abrelo")]
    public void Every_field_of_the_fortune_wheel_shows_its_prize(string edition)
    {
        using var run = Start(edition);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => FortuneWheelPopup.Instance is not null, 10));
        var wheel = FortuneWheelPopup.Instance!;
        wheel.Show();
        Assert.Equal(wheel.rotateObject!.ChildCount, wheel.claimObjectsParent!.ChildCount);
        foreach (var slot in wheel.indexToRandom)
            Assert.NotEqual("+0", wheel.rotateObject.Child(slot).Object.Below<UiText>()!.Text);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void Button_shows_when_the_next_level_is_unlocked_by_a_video(int won, bool byVideo)
    {
        using var run = Start("Harnuvo");
        Levels.Choose(won);
        run.Load("Main");
        Assert.True(
            run.StepUntil(
                static () => NewCarCounterManager.Instance is { IsCarLoaded: true } && GameManager.Instance is { IsInited: true },
                10
            )
        );
        run.Step(60);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 20));
        SceneTarget.Ins!.CallLater(SceneTarget.Ins.ForceHitTarget, 0.1);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 60));
        Assert.True(run.StepUntil(static () => Search.Named("NextLevel") is { Active: true }, 10));
        Assert.Equal(byVideo, Search.Named("ForVideo") is not null);
        run.Pointer.Up();
        run.Step(60);
        // A player who doesn't want a video stays on this level.
        Assert.True(run.TryPress(byVideo ? "ForVideo/Stay" : "resultPage/NextLevel"));
        run.Step(3);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.playMenu), 10));
        Assert.Equal(byVideo ? won : won + 1, LevelSelectController.CurrentLevelIndex);
    }

    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Abrelo")]
    [InlineData("Sorvello")]
    [InlineData("Jastreva")]
    public void Upgrades_can_be_bought_after_the_first_run_before_the_second_starts(string edition)
    {
        using var run = Start(edition);
        foreach (var key in (ReadOnlySpan<string>)["attemptsCounter", "attemptsEndCounter", "AttemptsPerLevel"])
            Preferences.Set(key, 1);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsReadyForRun: true }, 10));
        foreach (var card in (ReadOnlySpan<string>)["ENGINE", "BOOST", "COINS"])
        {
            run.Step(90);
            Assert.True(run.TryPress("playMenu/Upgrades/" + card), card);
            run.Step(3);
            run.Pointer.Up();
        }
        run.Step(60);
        var upgrades = CarParameterManager.Instance!;
        Assert.Equal((1, 1, 1), (upgrades.engineUpgradeIndex, upgrades.tiresUpgradeIndex, upgrades.offlineEarningUpgradeIndex));
        Assert.False(GameManager.inGameplay);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
    }

    [Fact]
    public void Third_run_starts_by_itself_once_both_upgrades_are_bought()
    {
        using var run = Start("Nexilo");
        // The player is on a new level, where upgrades are normally hidden.
        Preferences.Set("attemptsCounter", 2);
        Preferences.Set("attemptsEndCounter", 2);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameTutorial.IsThirdTutorialEnabled, 10));
        foreach (var card in (ReadOnlySpan<string>)["ENGINE", "BOOST"])
        {
            run.Step(120);
            run.Pointer.Down(540, 1200);
            run.Step(3);
            run.Pointer.Up();
            run.Step(30);
            Assert.False(GameManager.inGameplay);
            Assert.True(run.TryPress("playMenu/Upgrades/" + card), card);
            run.Step(3);
            run.Pointer.Up();
        }
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, 3));
    }

    /// <param name="seconds">How long the finger is held, right after the next menu has opened.</param>
    [Theory]
    [InlineData(0.1, false)]
    [InlineData(1, true)]
    public void Run_starts_by_holding_but_not_by_a_second_tap_on_collect(double seconds, bool starts)
    {
        using var run = Start("Morvalt");
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        run.Step(30);
        GameManager.Instance!.CallLater(GameManager.Instance.RestartLevel, 0.1);
        run.Step(10);
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsReadyForRun: true }, 5));
        run.Pointer.Down(540, 900);
        run.Step((int)(seconds * 60));
        run.Pointer.Up();
        run.Step(60);
        Assert.Equal(starts, GameManager.inGameplay);
    }

    private static GameRun Start(string edition)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        // Skips the lessons of the first runs.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        return run;
    }
}
