using Game.Tests.Ads;
using Game.Tests.Flow;

namespace Game.Tests.Progression;

public class EarningsTests
{
    private static AdsRun Open(int tickets = 0) => new(main: s =>
    {
        var wallet = s.Object("Wallets").Add<CoinsManager>();
        if (tickets > 0)
            wallet.AddTickets(tickets, true, false);
        s.Object("Upgrades").Add<CarParameterManager>();
        s.Object("Earnings").Add<OfflineEarningsManager>();
        s.Object("More").Add<DoubleEarningsManager>().doubleEarningsDuration = 5;
    });

    private static OfflineEarningsManager Earnings => OfflineEarningsManager.Instance!;

    private static DoubleEarningsManager More => DoubleEarningsManager.Instance!;

    private static uint Coins => CoinsManager.Instance!.coinsValueFast;

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(-50, 1, 0)]
    [InlineData(3600, 1, 2000)]
    [InlineData(86400, 1.5f, 7500)]
    public void Offline_time_pays_up_to_a_limit_and_only_once(int seconds, float multiplier, uint paid)
    {
        using var run = Open();
        CarParameterManager.Instance!.currentParameters.coinsMultiplier = multiplier;
        OfflineEarningsManager.OfflineEarningsTimeStart = TimeUtils.GetNowSeconds() - seconds;
        FlowRun.Boards.ShowBoard(Board.offlineEarnings);
        Earnings.ButtonGet();
        Earnings.ButtonGet();
        Earnings.AddVideoReward();
        Assert.Equal(paid, Coins);
        run.StepSeconds(0.2);
        Assert.Equal(Board.playMenu, FlowRun.Boards.CurrentBoard);
    }

    [Theory]
    [InlineData(900, true, Board.playMenu)]
    [InlineData(902, true, Board.offlineEarnings)]
    [InlineData(902, false, Board.playMenu)]
    public void Offline_offer_appears_after_15_minutes_if_there_is_a_video(int seconds, bool hasVideo, Board shown)
    {
        using var run = Open();
        run.StepSeconds(1);
        run.Mediation.IsVideoReady = _ => hasVideo;
        OfflineEarningsManager.OfflineEarningsTimeStart = TimeUtils.GetNowSeconds() - seconds;
        Earnings.TryShowOfflineEarnings(itsFromStart: false);
        run.StepSeconds(12);
        Assert.Equal(shown, FlowRun.Boards.CurrentBoard);
    }

    [Fact]
    public void Time_that_the_player_plays_does_not_count_as_away()
    {
        using var run = Open();
        run.StepSeconds(1);
        OfflineEarningsManager.OfflineEarningsTimeStart = TimeUtils.GetNowSeconds() - 60;
        run.StepSeconds(900);
        FlowRun.Boards.ShowBoard(Board.settings);
        FlowRun.Boards.ShowBoard(Board.playMenu);
        run.StepSeconds(2);
        Assert.Equal(Board.playMenu, FlowRun.Boards.CurrentBoard);
    }

    [Fact]
    public void Ticket_multiplies_offline_earnings_like_a_video()
    {
        using var run = Open(tickets: 1);
        CarParameterManager.Instance!.currentParameters.coinsMultiplier = 1;
        OfflineEarningsManager.OfflineEarningsTimeStart = TimeUtils.GetNowSeconds() - 3600;
        FlowRun.Boards.ShowBoard(Board.offlineEarnings);
        Earnings.ButtonWatchAd();
        Assert.Equal(8000u, Coins);
        run.StepSeconds(2.1);
        // A player who leaves the game and returns once more is paid again, but only for his second absence.
        FlowRun.Boards.ShowBoard(Board.offlineEarnings);
        Earnings.ButtonGet();
        Assert.InRange(Coins, 8000u, 8002u);
    }

    [Fact]
    public void Earnings_boost_doubles_first_and_triples_next()
    {
        using var run = Open();
        Assert.False(More.DoubleEarningsIsOn());
        More.AddTime(30);
        Assert.Equal(0, More.EnableTime);

        More.EnableDoubleEarnings();
        Assert.Equal((true, DoubleEarningsManager.MultiplierValue.doubleUp), (More.DoubleEarningsIsOn(), More.multiplierValue));
        More.AddTime(3);
        run.StepSeconds(7);
        Assert.True(More.DoubleEarningsIsOn());
        run.StepSeconds(4);
        Assert.Equal((0, 1), (More.EnableTime, More.DoubleEarningsCompletedCounter));

        More.EnableDoubleEarnings();
        Assert.Equal(DoubleEarningsManager.MultiplierValue.triple, More.multiplierValue);
    }

    [Fact]
    public void Earnings_boost_started_as_the_last_one_ends_lasts_its_full_time()
    {
        using var run = Open();
        More.EnableDoubleEarnings();
        run.StepSeconds(6.3);
        More.EnableDoubleEarnings();
        run.StepSeconds(1.5);
        Assert.True(More.DoubleEarningsIsOn());
        run.StepSeconds(6);
        Assert.Equal((0, 1), (More.EnableTime, More.DoubleEarningsCompletedCounter));
    }

    [Fact]
    public void Earnings_boost_started_while_the_clock_was_ahead_ends_when_it_is_set_back()
    {
        using var run = Open();
        Clock.Shift(TimeSpan.FromDays(1000));
        More.EnableDoubleEarnings();
        Assert.True(More.DoubleEarningsIsOn());
        Clock.Shift(TimeSpan.FromDays(-1000));
        Assert.False(More.DoubleEarningsIsOn());
        run.StepSeconds(2);
        Assert.Equal(0, More.EnableTime);
    }

    [Fact]
    public void Earnings_boost_is_offered_only_at_some_attempts()
    {
        using var run = Open();
        Assert.True(Enumerable.Range(0, 13).All(attempts =>
        {
            GameManager.Instance!.AttemptsPerLevel = attempts;
            return More.CanShowButton() == (attempts is 2 or 3 or 5 or 7 or >= 9);
        }));
    }
}
