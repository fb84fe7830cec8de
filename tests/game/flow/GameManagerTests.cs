namespace Game.Tests.Flow;

public class GameManagerTests
{
    public enum Hindrance
    {
        None,
        NotInited,
        UpgradeTutorial,
        VehicleLoading,
        LevelLoading,
        CharacterLoading,
        RunGoesOn,
    }

    [Theory]
    [InlineData(Hindrance.None, MultiProjectTypeEnum.Morvalt, true)]
    [InlineData(Hindrance.NotInited, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Hindrance.UpgradeTutorial, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Hindrance.VehicleLoading, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Hindrance.LevelLoading, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Hindrance.CharacterLoading, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Hindrance.RunGoesOn, MultiProjectTypeEnum.Morvalt, false)]
    [InlineData(Hindrance.VehicleLoading, MultiProjectTypeEnum.Kembrit, true)]
    [InlineData(Hindrance.LevelLoading, MultiProjectTypeEnum.Kembrit, true)]
    [InlineData(Hindrance.UpgradeTutorial, MultiProjectTypeEnum.Kembrit, false)]
    public void Run_starts_only_when_everything_is_ready(Hindrance hindrance, MultiProjectTypeEnum edition, bool starts)
    {
        using var run = new FlowRun(edition, s =>
        {
            if (hindrance == Hindrance.VehicleLoading)
                s.Object("Roster").Add<NewCarCounterManager>();
            if (hindrance == Hindrance.CharacterLoading)
                s.Object("Characters").Add<CharacterManager>();
        }, levels =>
        {
            if (hindrance == Hindrance.LevelLoading)
                levels.levelParameters[0].sceneName = "Nowhere";
        });
        if (hindrance == Hindrance.NotInited)
            run.Run.Load("Main");
        else
            run.Start();
        if (hindrance == Hindrance.RunGoesOn)
            FlowRun.Game.StartGameplay();
        var before = FlowRun.Game.AttemptsCounter;
        GameTutorial.IsThirdTutorialEnabled = hindrance == Hindrance.UpgradeTutorial;
        FlowRun.Game.StartGameplay();
        GameTutorial.IsThirdTutorialEnabled = false;
        Assert.Equal(starts, FlowRun.Game.AttemptsCounter == before + 1);
    }

    [Fact]
    public void Three_runs_report_their_events_in_order_and_are_counted()
    {
        using var run = new FlowRun().Start();
        for (var i = 0; i < 3; i++)
        {
            FlowRun.Game.StartGameplay();
            run.Run.Step(10);
            if (i == 2)
                FlowRun.Game.ButtonSoftResetGameplay();
            else
                FlowRun.Game.EndGameplay();
            FlowRun.Game.EndGameplay();
            run.Run.Step(10);
            if (i < 2)
                FlowRun.Game.RestartLevel();
            run.Run.Step();
            run.WaitUntilInited();
        }
        string[] Attempt(int number, bool skipped) =>
        [
            "scene.loaded name=Main",
            "scene.loaded name=LevelA",
            "board.shown board=playMenu",
            "board.shown board=gamePlay",
            $"run.started level=0 attempt={number}",
            .. skipped ? [] : new[] { "board.shown board=resultPage" },
            $"run.ended distance=0 won=false reason={(skipped ? "skip" : "end")}",
        ];
        Assert.Equal(
            [.. Attempt(1, false), .. Attempt(2, false), .. Attempt(3, true), .. Attempt(4, false)[..3]],
            run.Events("scene.loaded", "board.shown", "run.started", "run.ended"));
        Assert.Equal(3, Preferences.Get("attemptsCounter", 0));
        Assert.Equal(3, Preferences.Get("attemptsEndCounter", 0));
        Assert.Equal(2, Preferences.Get("AttemptsWithoutSkipEndCounter", 0));
        Assert.Equal(3, Preferences.Get("AttemptsPerLevel", 0));
        Assert.Equal(2, Preferences.Get("RunCount", 0));
    }

    [Fact]
    public void Old_saves_take_the_count_of_ended_runs_from_the_started_ones()
    {
        using var run = new FlowRun();
        Preferences.Set("attemptsCounter", 7);
        run.Start();
        Assert.Equal(7, Preferences.Get("attemptsEndCounter", 0));
    }

    [Fact]
    public void Reload_clears_the_run_s_state_and_keeps_the_rest()
    {
        using var run = new FlowRun().Start();
        var session = GameManager.SessionCounter;
        var old = FlowRun.Game;
        var told = 0;
        old.OnGameplayStart += () => told++;
        old.StartGameplay();
        GameManager.win = GameManager.triggerResetInvoked = GameManager.skipWasUsed = GameManager.liveOps = true;
        GameManager.PopupType = PopupTypeEnum.FortuneWheel;
        old.RestartLevel();
        run.Run.Step();
        run.WaitUntilInited();
        Assert.False(GameManager.inGameplay || GameManager.wasInGameplay || GameManager.win);
        Assert.False(GameManager.triggerResetInvoked || GameManager.skipWasUsed || GameManager.appStart);
        Assert.True(GameManager.liveOps);
        Assert.Equal(PopupTypeEnum.FortuneWheel, GameManager.PopupType);
        Assert.Equal(session, GameManager.SessionCounter);
        Assert.True(old == null);
        FlowRun.Game.StartGameplay();
        Assert.Equal(1, told);
    }

    [Fact]
    public void Popups_are_shown_one_after_the_other()
    {
        using var run = new FlowRun().Start();
        GameManager.PopupType = PopupTypeEnum.RateMe;
        GameManager.PopupType = PopupTypeEnum.RateMe;
        GameManager.PopupType = PopupTypeEnum.FortuneWheel;
        GameManager.PopupType = PopupTypeEnum.RateMe;
        GameManager.PopupTypeShowed(PopupTypeEnum.BonusLevel);
        List<PopupTypeEnum> shown = [];
        while (GameManager.PopupType != PopupTypeEnum.None)
        {
            shown.Add(GameManager.PopupType);
            GameManager.PopupTypeShowed(GameManager.PopupType);
        }
        Assert.Equal([PopupTypeEnum.RateMe, PopupTypeEnum.FortuneWheel, PopupTypeEnum.RateMe], shown);
        QvPluginsBinding.showInterstitialAd = false;
        FlowRun.Game.PrepareRateMeOrInterstitial();
        Assert.True(QvPluginsBinding.showInterstitialAd);
    }

    [Fact]
    public void Daily_run_count_stops_at_ten_and_restarts_a_day_later()
    {
        using var run = new FlowRun().Start();
        void Play(int runs)
        {
            for (var i = 0; i < runs; i++)
            {
                FlowRun.Game.StartGameplay();
                FlowRun.Game.EndGameplay(false);
            }
        }

        Play(9);
        Clock.Shift(TimeSpan.FromHours(23));
        Play(1);
        Assert.Equal(10, Preferences.Get("RunCount", 0));
        var last = Preferences.Get("LastRunDate", "");
        Assert.EndsWith("Z", last);
        Clock.Shift(TimeSpan.FromHours(23));
        Play(2);
        Assert.Equal((10, last), (Preferences.Get("RunCount", 0), Preferences.Get("LastRunDate", "")));
        Clock.Shift(TimeSpan.FromHours(1));
        Play(1);
        Assert.Equal(1, Preferences.Get("RunCount", 0));
    }

    [Theory]
    [InlineData(MultiProjectTypeEnum.Istrava, 1.4f, 36)]
    [InlineData(MultiProjectTypeEnum.Morvalt, 0.5f, 0)]
    [InlineData(MultiProjectTypeEnum.Marquesh, 0.5f, -1)]
    public void Time_returns_to_normal_speed_after_a_jump(MultiProjectTypeEnum edition, float scale, int frames)
    {
        using var run = new FlowRun(edition).Start();
        FlowRun.Game.StartGameplay();
        Time.Scale = scale;
        FlowRun.Game.SetTimescaleAfterJump();
        var taken = 0;
        while (Time.Scale != 1 && taken < 100)
        {
            run.Run.Step();
            taken++;
        }
        Assert.Equal(frames < 0 ? 100 : frames, taken);
    }

    [Fact]
    public void Delayed_calls_run_once_in_real_time_unless_cancelled()
    {
        using var run = new FlowRun().Start();
        var calls = 0;
        void Call() => calls++;
        FlowRun.Game.InvokeAfter(Call, 0);
        Assert.Equal(1, calls);
        Time.Scale = 0;
        FlowRun.Game.InvokeAfter(Call, 0.5f);
        run.Run.Step(29);
        Assert.Equal(1, calls);
        run.Run.Step(2);
        Assert.Equal(2, calls);
        FlowRun.Game.InvokeAfter(Call, 0.5f);
        FlowRun.Game.CancelInvokeAfter(Call);
        run.Run.Step(60);
        Assert.Equal(2, calls);
    }

    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(3725, "01:02:05")]
    [InlineData(-5, "00:00")]
    public void Times_show_hours_only_when_needed(int seconds, string text) =>
        Assert.Equal(text, TimeUtils.GetTimeString(seconds));

    [Theory]
    [InlineData(40.5f, "00:40:50")]
    [InlineData(3725.25f, "01:02:05:25")]
    [InlineData(0.999f, "00:00:99")]
    public void Hundredths_of_a_second_are_truncated_not_rounded(float seconds, string text)
    {
        using var run = new FlowRun().Start();
        Assert.Equal(text, FlowRun.Game.GetTimeStringWithCentyseconds(seconds));
    }
}
