using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Editions.Tests;

/// <summary>What a player gets beside the runs.</summary>
public sealed class RewardTests
{
    // One of each kind of main scene.
    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Farrowen")]
    [InlineData("Istrava")]
    [InlineData("Kembrit")]
    [InlineData("Calvenor")]
    public void Who_was_away_for_an_hour_is_welcomed_with_coins(string edition)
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

    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Abrelo")]
    public void The_wheel_shows_what_each_of_its_fields_is_worth(string edition)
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
    public void Where_a_video_opens_the_next_level_its_button_shows_that(int won, bool byVideo)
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
        // Who wants none jumps here again.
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
    public void After_the_first_run_there_are_upgrades_to_buy_and_the_second_begins_when_the_player_wants(string edition)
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
    public void The_third_run_waits_for_both_upgrades_and_then_starts_by_itself()
    {
        using var run = Start("Nexilo");
        // On a new level, where the upgrades are hidden otherwise.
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

    /// <summary>Seconds that the finger is down, right after the next menu has come.</summary>
    [Theory]
    [InlineData(0.1, false)]
    [InlineData(1, true)]
    public void A_second_tap_on_collect_starts_no_run_but_an_impatient_finger_does(double seconds, bool starts)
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
        // The lessons of the first runs are over.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        return run;
    }
}
