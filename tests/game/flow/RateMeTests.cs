/*
 * Checks when the rating popup may appear: by number of runs, by store configuration and after a
 * forced request. CanShowRateMe gives the verdict, while PrepareRateMeOrInterstitial and
 * RestartLevel carry a granted popup through to the board. The flags isInReview and
 * forceShowRateMe are static, so tests set them after Start and put the forced one back at the
 * end.
 */
using System.Text;

namespace Game.Tests.Flow;

public class RateMeTests
{
    /// <summary>
    /// Runs 0 to 41 are tried. A first popup at 10 with an interval of 15 gives 10, 25 and 40, and
    /// the next, 55, is out of range. An interval of zero or less gives a single popup, and a
    /// negative first run gives none.
    /// </summary>
    [Theory]
    [InlineData(10, 15, new[] { 10, 25, 40 })]
    [InlineData(3, 0, new[] { 3 })]
    [InlineData(3, -1, new[] { 3 })]
    [InlineData(-1, 15, new int[0])]
    public void Rating_popup_appears_after_some_runs(int first, int interval, int[] expected)
    {
        using var run = new FlowRun(main: s =>
        {
            var popup = s.Object("Rate").Add<RateMeController>();
            popup.ENABLE_RATE_ME = true;
            popup.FIRST_RATE_ME_POPUP_ATTEMPT = first;
            popup.RATE_ME_POPUP_ATTEMPT_INTERVAL = interval;
        }).Start();
        // Starting without a store version counts as being in review, so the flag is cleared to
        // let the run count alone decide.
        QvPluginsBinding.isInReview = false;
        RateMeController.forceShowRateMe = false;
        Assert.Equal(expected, Enumerable.Range(0, 42).Where(static attempts =>
        {
            // The filter changes the counter before each question, so the property must work out
            // its answer anew on every read.
            FlowRun.Game.AttemptsCounter = attempts;
            return RateMeController.Instance!.CanShowRateMe;
        }));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("<key>appId</key><string>com.me</string>", true)]
    public void Rating_popup_needs_a_store_page(string configuration, bool asks)
    {
        using var run = new FlowRun(
            main: static s => s.Object("Rate").Add<RateMeController>().SHOW_ONLY_ON_WIN = true,
            remoteValues: "_GAME_RATE_ME_ENABLED = true",
            content: c => c.Text("Android/AndroidConfiguration", () => Encoding.UTF8.GetBytes($"<plist><dict>{configuration}</dict></plist>"))
        ).Start();
        // The popup is enabled by a remote value here, so the plugins must be ready before it is
        // asked.
        Assert.True(run.Run.StepUntil(static () => QvPluginsBinding.IsReady, 10));
        QvPluginsBinding.isInReview = false;
        RateMeController.Instance!.TryForceRateMeOnNextAttempt();
        Assert.Equal(asks, RateMeController.Instance.CanShowRateMe);
        RateMeController.forceShowRateMe = false;
    }

    [Fact]
    public void Rating_popup_appears_after_the_reload_and_an_answer_is_final()
    {
        using var run = new FlowRun(main: static s =>
        {
            var popup = s.Object("Rate").Add<RateMeController>();
            popup.ENABLE_RATE_ME = popup.SHOW_ONLY_ON_WIN = true;
        }).Start();
        QvPluginsBinding.isInReview = false;
        FlowRun.Game.PrepareRateMeOrInterstitial();
        // With SHOW_ONLY_ON_WIN set and no win, nothing is prepared until the popup is forced.
        Assert.Equal(PopupTypeEnum.None, GameManager.PopupType);
        RateMeController.Instance!.TryForceRateMeOnNextAttempt();
        FlowRun.Game.PrepareRateMeOrInterstitial();
        FlowRun.Game.RestartLevel();
        Assert.True(run.Run.StepUntil(static () => FlowRun.Boards.CurrentBoardIs(Board.rateMe), 5));
        RateMeController.Instance.ButtonClose();
        Assert.Equal((Board.playMenu, PopupTypeEnum.None), (FlowRun.Boards.CurrentBoard, GameManager.PopupType));
        // Closing the popup counts as an answer, so even a forced request is refused from now on.
        RateMeController.Instance.TryForceRateMeOnNextAttempt();
        Assert.False(RateMeController.Instance.CanShowRateMe);
        RateMeController.forceShowRateMe = false;
    }
}
