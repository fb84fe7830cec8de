/*
 * Checks when a banner is on the screen, as told by BannerMechanism.BannerOnScreen. The tests add
 * a BannerController to the main scene, set the attempts counter and play an interstitial by
 * sending its closing event through Mediation, because no banner appears before one has been seen.
 * They then change the board or start a video and read the flag again.
 */
namespace Game.Tests.Ads;

public class BannerTests
{
    // Test data: the screens on which banners are allowed, whether the player has seen a full-screen ad, the current screen, and whether a
    // banner is expected.
    [Theory]
    [InlineData("0;2", true, Board.resultPage, true)]
    [InlineData("0;2", false, Board.resultPage, false)]
    [InlineData("0;2", true, Board.carSelect, false)]
    [InlineData("0;2;", true, Board.resultPage, false)]
    public void Banner_shows_only_on_listed_boards_after_an_interstitial(string boards, bool sawInterstitial, Board board, bool expected)
    {
        // The setting lists board numbers separated by semicolons. With a trailing semicolon, as
        // in "0;2;", the result page is expected to show no banner.
        using var ads = new AdsRun("_GAME_BANNER_BOARDS_CONFIG = " + boards, main: static s => s.Object("Banners").Add<BannerController>());
        GameManager.Instance!.AttemptsCounter = 2;
        if (sawInterstitial)
        {
            AdsRun.Binding.ShowInterstitialAd(showWaitingScreen: false);
            ads.Mediation.TellInterstitial("onAdClosedEvent");
        }
        Flow.FlowRun.Boards.ShowBoard(board);
        Assert.Equal(expected, BannerMechanism.BannerOnScreen);
        Flow.FlowRun.Boards.ShowBoard(Board.settings);
        Assert.False(BannerMechanism.BannerOnScreen);
    }

    [Fact]
    public void Banner_is_hidden_during_a_video()
    {
        using var ads = new AdsRun("_GAME_BANNER_BOARDS_CONFIG = 0", main: static s => s.Object("Banners").Add<BannerController>());
        GameManager.Instance!.AttemptsCounter = 2;
        AdsRun.Binding.ShowInterstitialAd(showWaitingScreen: false);
        ads.Mediation.TellInterstitial("onAdClosedEvent");
        Assert.True(BannerMechanism.BannerOnScreen);
        Zentrik.HyperCasual.Quorvex.ShowRewarded("here");
        Assert.False(BannerMechanism.BannerOnScreen);
        ads.Mediation.TellVideo("onAdClosedEvent");
        // The banner comes back with a delay after the video closes; 1.1 seconds are 66 frames at
        // the 60 per second that AdsRun assumes.
        ads.StepSeconds(1.1);
        Assert.True(BannerMechanism.BannerOnScreen);
    }
}
