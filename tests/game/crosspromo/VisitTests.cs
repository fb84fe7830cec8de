/*
 * Checks the game's own advertising for sister games: a visit to another game's store page, and a
 * picture shown in place of a reward video. Start builds a FlowRun with two configured apps and
 * the panel from AddPanel, and waits until the plugins are ready. The tests then call
 * DisplayAppController, step frames at 60 a second and collect the outcome of its static events in
 * heard. Handlers must be removed again, or they would hear the events of later tests.
 */
using System.Text;
using Game.Tests.Flow;

namespace Game.Tests.CrossPromo;

public class VisitTests
{
    /// <summary>
    /// Gives the running game the identifier com.me. It matches the app "me" below and appears as
    /// af_siteid in the opened address.
    /// </summary>
    private static readonly byte[] Services = Encoding.UTF8.GetBytes("<plist><dict><key>appId</key><string>com.me</string></dict></plist>");

    private readonly List<string> heard = [];

    /// <summary>
    /// The limit lies between 2.8 and 3.2 seconds. A visit that is long enough still fails if the
    /// device is offline on return.
    /// </summary>
    [Theory]
    [InlineData(2.8, true, "failed")]
    [InlineData(3.2, true, "visited")]
    [InlineData(3.2, false, "failed")]
    public void Store_visit_counts_only_if_it_lasts_and_the_device_is_online(double seconds, bool online, string outcome)
    {
        using var run = Start();
        DisplayAppController.AppDisplayedEvent += Visited;
        DisplayAppController.AppFailDisplayedEvent += Failed;
        try
        {
            DisplayAppController.DisplayAppPage(DisplayAppEnumType.Yorvane, "more_games");
            // A second call while the first page is open must neither open an address nor report
            // an outcome.
            DisplayAppController.DisplayAppPage(DisplayAppEnumType.Abrelo, "more_games");
            run.Run.Step((int)Math.Round(seconds * 60));
            // Set just before the return, so it is the connection at the end of the visit that
            // decides.
            DeviceFacts.NetworkReachable = online;
            Assert.True(run.Run.TryPress("Back"));
            run.Run.Pointer.Up();
            run.Run.Step(5);
            Assert.Equal([outcome + " Yorvane"], heard);
            Assert.Equal(
                [
                    "address.opened address=https://app.appsflyer.com/com.other?pid=af_cross_promotion&c=more_games&af_click_lookback=7d&af_adset=me&af_siteid=com.me",
                ],
                run.Events("address.opened")
            );
        }
        finally
        {
            DisplayAppController.AppDisplayedEvent -= Visited;
            DisplayAppController.AppFailDisplayedEvent -= Failed;
        }
    }

    [Fact]
    public void Picture_pays_like_a_video_once_its_countdown_is_over()
    {
        using var run = Start();
        var panel = Search.First<DisplayAppPanel>()!;
        Action closed = () => heard.Add("closed");
        DisplayAppController.VideoCloseEvent += closed;
        // Game time stands still during the picture, so its countdown must run on real time.
        Time.Scale = 0;
        Assert.True(DisplayAppController.TryShowRewardVideo());
        Assert.False(DisplayAppController.TryShowInterstitial());
        // After 14.5 seconds closing must have no effect: the content stays and the sound stays
        // off. One second later, at 15.5, the same call closes the panel.
        run.Run.Step((int)(14.5 * 60));
        panel.ButtonClose();
        Assert.Empty(heard);
        Assert.True(panel.contents[0].ActiveSelf);
        Assert.Equal(0, Sound.ListenerVolume);
        run.Run.Step(60);
        panel.ButtonClose();
        DisplayAppController.VideoCloseEvent -= closed;
        Assert.Equal(["closed"], heard);
        Assert.False(panel.contents[0].ActiveSelf);
        Assert.Equal(1, Sound.ListenerVolume);
    }

    private static FlowRun Start()
    {
        var run = new FlowRun(main: AddPanel, remoteValues: "_GAME_VERSION_ON_STORE = 99", content: static content =>
        {
            content.Text("Android/AndroidConfiguration", static () => Services);
            content.Asset(DisplayAppCrossPromoConfig.configName, static () => DataAsset.Create<DisplayAppCrossPromoConfig>(static asset =>
                asset.crossPromoSettings = [CreateApp("me", "Morvalt"), CreateApp("other", "Yorvane")]));
        }).Start();
        Assert.True(run.Run.StepUntil(static () => QvPluginsBinding.IsReady, seconds: 10));
        return run;
    }

    /// <summary>
    /// Makes an app whose store identifier is "com." plus its name. The pictures start with a null
    /// entry, which must be skipped in favour of the real one.
    /// </summary>
    private static DisplayAppCrossPromoInfo CreateApp(string name, string type)
    {
        var picture = new Sprite(new Texture(4, 4));
        return new DisplayAppCrossPromoInfo
        {
            AdsetName = name,
            AppTypeID = type,
            AppID_GP = "com." + name,
            AppIcon = picture,
            interstitialInfos = new DisplayAppInterstitialInfo { resources = [null, picture] },
        };
    }

    /// <summary>
    /// Builds the least that the panel needs. contents holds the object whose active state tells
    /// the test whether the picture is on screen.
    /// </summary>
    private static void AddPanel(SceneBuilder scene)
    {
        ApplicationPauseHelper.Create();
        var content = Ui.Canvas("Advertisement");
        var panel = new SceneObject("Panel").Add<DisplayAppPanel>();
        panel.cameraObject = new SceneObject("Camera");
        panel.contents = [content];
        panel.interstitialImage = Ui.Element<Image>(content, "Picture", Place.Fill());
    }

    private void Visited(DisplayAppEnumType app) => heard.Add("visited " + app);

    private void Failed(DisplayAppEnumType app) => heard.Add("failed " + app);
}
