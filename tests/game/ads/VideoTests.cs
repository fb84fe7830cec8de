namespace Game.Tests.Ads;

public class VideoTests
{
    private const string NoVideo = "No video at the moment. Please try again.";

    private static QuestionPopup? _popup;

    private static AdsRun Open(string remoteValues = "") => new(remoteValues, main: static s =>
    {
        s.Object("Wallets").Add<CoinsManager>();
        s.Object("Upgrades").Add<CarParameterManager>().priceCurve = Curve.Constant(250);
        s.Object("Box").Add<MysteryBox>();
        _popup = s.Object("Question").Add<QuestionPopup>();
        _popup.messageText = s.Object("Message", _popup.Object).Add<UiText>();
    });

    private static int Level => CarParameterManager.Instance!.engineUpgradeIndex;

    private static (Board Board, float Volume, float Scale) State => (Flow.FlowRun.Boards.CurrentBoard, Sound.ListenerVolume, Time.Scale);

    // The reward may be reported up to a second after the video was closed.
    [Theory]
    [InlineData(0.5, 1, null)]
    [InlineData(1.5, 0, "You need to watch whole video")]
    public void Watched_video_pays_once_and_an_unfinished_one_says_why_not(double rewardedAfter, int levels, string? message)
    {
        using var ads = Open();
        AdsRun.Binding.ShowVideo(BonusType.upgrade_engine);
        Assert.Equal((Board.waitForPM, 0, 0), State);
        ads.Step(2);
        AdsRun.Binding.ShowVideo(BonusType.upgrade_bonus);
        Assert.Equal(["upgrade_engine"], ads.Mediation.Shown);

        ads.Mediation.TellVideo("onAdOpenedEvent");
        ads.StepSeconds(30);
        ads.Mediation.TellVideo("onAdClosedEvent");
        ads.StepSeconds(rewardedAfter);
        ads.Mediation.TellVideo("onAdRewardedEvent");
        ads.StepSeconds(2);

        Assert.Equal((Board.playMenu, 1, 1), State);
        Assert.Equal((levels, message), (Level, QuestionPopup.IsShowed ? _popup!.messageText!.Text : null));
        Assert.Equal(BonusType.none, AdsRun.Binding.bonusType);
    }

    [Fact]
    public void Request_for_a_video_gives_up_after_six_and_a_half_seconds()
    {
        using var ads = Open();
        var asked = 0;
        ads.Mediation.IsVideoReady = _ => ++asked < 0;
        AdsRun.Binding.ShowVideo(BonusType.upgrade_engine);
        ads.StepSeconds(6.4);
        Assert.Equal((Board.waitForPM, 0, 0), State);
        ads.StepSeconds(0.2);
        Assert.Equal((Board.playMenu, 1, 1), State);
        Assert.Equal((14, NoVideo, 0), (asked, _popup!.messageText!.Text, Level));
    }

    [Theory]
    [InlineData("onAdShowFailedEvent", 0.1)]
    [InlineData(null, 10.1)]
    public void Game_continues_when_a_video_fails_or_never_appears(string? told, double seconds)
    {
        using var ads = Open();
        AdsRun.Binding.ShowVideo(BonusType.upgrade_engine);
        ads.Step(2);
        if (told is not null)
            ads.Mediation.TellVideo(told);
        ads.StepSeconds(seconds);
        Assert.Equal((Board.playMenu, 1, 1), State);
        Assert.Equal(NoVideo, _popup!.messageText!.Text);
    }

    [Fact]
    public void Late_failure_report_does_not_block_the_next_video()
    {
        using var ads = Open();
        ads.Mediation.IsVideoReady = static _ => false;
        AdsRun.Binding.ShowVideo(BonusType.upgrade_engine);
        ads.Mediation.TellVideo("onAdShowFailedEvent");
        ads.Step(2);
        Assert.Equal(BonusType.none, AdsRun.Binding.bonusType);
        ads.Mediation.IsVideoReady = static _ => true;
        AdsRun.Binding.ShowVideo(BonusType.upgrade_bonus);
        ads.StepSeconds(1);
        Assert.Equal(["upgrade_bonus"], ads.Mediation.Shown);
    }

    [Theory]
    [InlineData(BonusType.upgrade_engine, 1, 0)]
    [InlineData(BonusType.mystery_box, 0, 1)]
    public void Ticket_replaces_a_video(BonusType reason, int levels, int videosInBox)
    {
        using var ads = Open();
        CoinsManager.Instance!.AddTickets(1, true, false);
        AdsRun.Binding.ShowVideo(reason);
        Assert.Equal((levels, videosInBox, 0u), (Level, Preferences.Get("MysteryVideoIndex", 0), CoinsManager.Instance.TicketsValue));
        Assert.Equal((Board.playMenu, 1, 1), State);
        Assert.Empty(ads.Mediation.Shown);
    }
}
