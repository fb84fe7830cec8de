using Game.Tests.Flow;
using static Game.MultiProjectTypeEnum;

namespace Game.Tests.Progression;

public class ResultPageTests
{
    private const int Much = 1_000_000_000;

    // The wallet is full. Otherwise, the game would raise the reward until the player can afford an upgrade. Excessive rewards stop at the
    // largest amount.
    [Theory]
    [InlineData(Morvalt, "1", 1000, 1500)]
    [InlineData(Morvalt, "2", 1000, 2000)]
    [InlineData(Ulvestra, "2", 6000, 9000)]
    [InlineData(Morvalt, "9000000", 1000, int.MaxValue)]
    [InlineData(Ulvestra, "9000000", int.MaxValue, int.MaxValue)]
    public void Run_pays_once_by_upgrades_level_and_edition(
        MultiProjectTypeEnum edition,
        string multiplier,
        int reward,
        int total
    )
    {
        using var run = new PageRun(edition, "_GAME_END_COIN_MULTIPLIER = " + multiplier);
        PageRun.Wallet.AddCoins(Much, true, false);
        FlowRun.Levels.TotalLevelID = 3;
        PageRun.Page.AddTotalReward(1000);
        PageRun.ShowPage();
        Assert.Equal(reward, PageRun.Page.TotalReward);
        for (var i = 0; i < 2; i++)
            PageRun.Page.AddResultCoins(EventType.RESULT_GET, false);
        Assert.Equal(total, (int)(PageRun.Wallet.CoinsValue - Much));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_or_killing_the_game_on_the_result_screen_loses_neither_coins_nor_the_win(bool killed)
    {
        var data = Directory.CreateTempSubdirectory("owed").FullName;
        var save = Path.Combine(data, "preferences.txt");
        uint owed = 0;
        for (var start = 0; start < 3; start++)
        {
            using (new PageRun(Morvalt, data: data))
            {
                Assert.Equal(owed, PageRun.Wallet.CoinsValue);
                var level = Math.Min(start, 1);
                Assert.Equal((level, level + 1), (LevelSelectController.CurrentLevelIndex, FlowRun.Levels.TotalLevelID));
                if (start > 0)
                    continue;
                PageRun.Page.AddTotalReward(1000);
                GameManager.win = true;
                PageRun.ShowPage();
                owed = (uint)PageRun.Page.TotalReward + 500;
                Preferences.Flush();
                File.Copy(save, save + ".killed");
            }
            if (killed)
                File.Move(save + ".killed", save, overwrite: true);
        }
        Directory.Delete(data, recursive: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_or_killing_the_game_does_not_open_a_level_that_needs_a_video(bool killed)
    {
        var data = Directory.CreateTempSubdirectory("video").FullName;
        var save = Path.Combine(data, "preferences.txt");
        using (new PageRun(Harnuvo, data: data, levels: AddLevels))
        {
            for (var level = 1; level <= 3; level++)
                FlowRun.Levels.UnlockLevel(level);
            FlowRun.Levels.SetCurrentLevel(3);
            GameManager.win = true;
            PageRun.ShowPage();
            Preferences.Flush();
            File.Copy(save, save + ".killed");
        }
        if (killed)
            File.Move(save + ".killed", save, overwrite: true);
        using (new PageRun(Harnuvo, data: data, levels: AddLevels))
            Assert.Equal(3, LevelSelectController.CurrentLevelIndex);
        Directory.Delete(data, recursive: true);

        static void AddLevels(LevelSelectController levels) =>
            levels.levelParameters =
            [
                .. Enumerable
                    .Range(1, 5)
                    .Select(static i => new LevelSelectController.LevelSettings { sceneName = "LevelA", prefsID = 10 * i }),
            ];
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1500)]
    public void Closing_the_game_after_the_video_loses_no_coins_of_the_next_level_button(bool won, int owed)
    {
        var data = Directory.CreateTempSubdirectory("owed").FullName;
        uint paid;
        using (var run = new PageRun(Morvalt, hasNext2: true, data: data))
        {
            QvPluginsBinding.Instance!.firstRVForFree = false;
            QvPluginsBinding.IsInitialized = true;
            PageRun.Wallet.AddTickets(1, true, false);
            PageRun.Page.AddTotalReward(1000);
            GameManager.win = won;
            PageRun.ShowPage();
            run.Run.Step(200);
            PageRun.Page.ButtonVideoAd();
            run.Run.Step(180);
            paid = PageRun.Wallet.CoinsValue;
            Assert.True(paid >= 3000);
        }
        using (new PageRun(Morvalt, data: data))
            Assert.Equal(paid + (uint)owed, PageRun.Wallet.CoinsValue);
        Directory.Delete(data, recursive: true);
    }

    [Theory]
    [InlineData(Lussomar, 900, "<color=#00E7FF>1,234</color>")]
    [InlineData(Dreskal, 900, "<color=#FFCC00>1,234</color>")]
    [InlineData(Dreskal, 5000, "<color=#FFCC00>5,000</color>")]
    public void New_record_is_shown_in_the_edition_s_colour(MultiProjectTypeEnum edition, int before, string text)
    {
        using var run = new PageRun(edition);
        var best = PageRun.Page.hiscoreTxt = Ui.Element<UiText>(PageRun.Page.Object, "Best", Place.Sized(100, 50));
        PageRun.Page.BestScore = before;
        PageRun.Page.SetTotalDistance(1234);
        PageRun.ShowPage();
        Assert.Equal(text, best.Text);
    }

    [Theory]
    [InlineData(Morvalt, 1234)]
    [InlineData(Brisolt, 0)]
    public void Best_distance_in_percent_counts_only_for_its_level(MultiProjectTypeEnum edition, int next)
    {
        using var run = new PageRun(edition);
        PageRun.Page.BestScore = 1234;
        FlowRun.Levels.SetCurrentLevel(1);
        Assert.Equal(next, PageRun.Page.BestScore);
        PageRun.Page.BestScore = 1234;
        LevelSelectController.videoTryAvailable[2] = true;
        FlowRun.Levels.ButtonLevel(2);
        Assert.Equal(next, PageRun.Page.BestScore);
    }

    [Theory]
    [InlineData(false, 301, 351)]
    [InlineData(true, 0, 0)]
    public void First_run_pays_for_the_first_upgrade_unless_skipped(bool skipped, int min, int max)
    {
        using var run = new PageRun(Morvalt);
        GameManager.skipWasUsed = skipped;
        PageRun.ShowPage();
        PageRun.Page.AddResultCoins(EventType.RESULT_GET, false);
        Assert.InRange((int)PageRun.Wallet.CoinsValue, min, max);
    }

    // The last value lists the buttons that are visible after all buttons have slid in.
    [Theory]
    [InlineData(Morvalt, false, false, true, true, "Get Video Needle")]
    [InlineData(Morvalt, true, true, true, true, "Video Needle Next")]
    [InlineData(Morvalt, true, true, false, true, "Video Needle Next2")]
    [InlineData(Abrelo, true, true, false, true, "Get Video Needle")]
    [InlineData(Morvalt, true, false, true, true, "Video Needle Next2")]
    [InlineData(Morvalt, true, false, true, false, "Get Video Needle")]
    [InlineData(Morvalt, true, true, false, false, "Get Video Needle")]
    public void Result_buttons_match_the_outcome(
        MultiProjectTypeEnum edition,
        bool won,
        bool unlocks,
        bool hasNext,
        bool hasNext2,
        string shown
    )
    {
        using var run = new PageRun(edition, hasNext: hasNext, hasNext2: hasNext2);
        if (!unlocks)
            FlowRun.Levels.UnlockLevel(1);
        GameManager.win = won;
        PageRun.ShowPage();
        run.Run.Step(400);
        Assert.Equal(shown, PageRun.Shown);
        // When another screen is opened in between, the reward must not be calculated again.
        FlowRun.Boards.ShowBoard(Board.settings);
        run.Run.Step(60);
        Assert.Equal("", PageRun.Shown);
        FlowRun.Boards.ShowBoard(Board.resultPage);
        run.Run.Step(60);
        Assert.Equal(shown, PageRun.Shown);
    }

    [Fact]
    public void Multiplier_needle_pays_what_it_points_at()
    {
        var paid = new HashSet<int>();
        for (var stop = 0; stop < 12; stop++)
        {
            using var run = new PageRun(Morvalt);
            PageRun.Wallet.AddCoins(Much, true, false);
            PageRun.Page.AddTotalReward(100);
            PageRun.ShowPage(upgrades: 0);
            run.Run.Step(60 + stop * 11);
            var field = (int)((90 - PageRun.NeedleAngle) / 36);
            PageRun.Page.ButtonVideoAd();
            run.Run.Step(60);
            var times = (int)(PageRun.Wallet.CoinsValue - Much) / 100;
            Assert.Equal(2 + Math.Clamp(field, 0, 4), times);
            paid.Add(times);
        }
        Assert.True(paid.Count >= 4, $"Only {paid.Count} different factors were paid");
    }

    [Fact]
    public void Needle_swings_on_after_a_cancelled_video_and_the_reward_stays()
    {
        using var run = new PageRun(Morvalt);
        QvPluginsBinding.Instance!.firstRVForFree = false;
        PageRun.Wallet.AddCoins(Much, true, false);
        PageRun.Page.AddTotalReward(100);
        PageRun.ShowPage(upgrades: 0);
        run.Run.Step(200);
        PageRun.Page.ButtonVideoAd();
        Assert.True(BackButtonHandler.IsWaitingScreen);
        var stopped = PageRun.NeedleAngle;
        run.Run.Step(60);
        Assert.Equal(stopped, PageRun.NeedleAngle);
        run.Run.Step(60);
        Assert.Equal((Board.waitForPM, true), (BoardManager.Instance!.CurrentBoard, BackButtonHandler.IsWaitingScreen));
        Assert.True(run.Run.StepUntil(static () => QvPluginsBinding.Instance.bonusType == BonusType.none, 10));
        run.Run.Step(60);
        Assert.False(BackButtonHandler.IsWaitingScreen);
        Assert.NotEqual(stopped, PageRun.NeedleAngle);
        PageRun.Page.ButtonGet();
        Assert.Equal(100, (int)(PageRun.Wallet.CoinsValue - Much));
    }

    [Fact]
    public void Stopping_a_hidden_needle_causes_no_warning()
    {
        using var run = new PageRun(Morvalt);
        PageRun.ShowPage();
        run.Run.Step(60);
        PageRun.Page.multiplierIndicator!.Object.SetActive(false);
        PageRun.Page.AddVideoReward();
        Assert.DoesNotContain(run.Warnings, static line => line.Contains("inactive"));
    }

    [Fact]
    public void Two_presses_request_only_one_video()
    {
        using var run = new PageRun(Morvalt);
        QvPluginsBinding.Instance!.firstRVForFree = false;
        QvPluginsBinding.IsInitialized = true;
        PageRun.Wallet.AddTickets(5, true, false);
        PageRun.ShowPage();
        run.Run.Step(200);
        PageRun.Page.ButtonVideoAd();
        run.Run.Step(20);
        PageRun.Page.ButtonVideoAd();
        run.Run.Step(180);
        Assert.Equal(4u, PageRun.Wallet.TicketsValue);
    }
}
