/*
 * Checks which events reach analytics, attribution and the social network for level progress,
 * failed videos and ad revenue. Most tests start an AdsRun, trigger something and compare the
 * arguments that Sent picks out of the recorded outside calls. Forget clears those records, so it
 * belongs after the setup and before the trigger; otherwise calls made during startup would be
 * compared too. The revenue total is kept as text in Preferences.
 */
using Palvane;
using Palvane.Facebook;
using Zentrik.HyperCasual;

namespace Game.Tests.Ads;

public class AnalyticsTests
{
    /// <summary>
    /// Level 0 reports at 30, 60 and 90 percent, the other levels shown here in steps of 20. From
    /// 0.65 to 0.9 only 80 is new, and a fall from 0.205 to 0.125 logs nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 0.65f, "level_2_20 level_2_40 level_2_60", 0.9f, "level_2_80")]
    [InlineData(0, 0.3f, "level_0_30", 1f, "level_0_60 level_0_90")]
    [InlineData(1, 0.205f, "level_1_20", 0.125f, "")]
    public void Each_step_of_level_progress_is_logged_once(int level, float first, string told, float second, string toldNext)
    {
        using var ads = new AdsRun();
        ads.Forget();
        LevelProgress.Log(level, first);
        Assert.Equal(told, string.Join(' ', ads.Sent("analytics", "logEvent")));
        ads.Forget();
        LevelProgress.Log(level, second);
        Assert.Equal(toldNext, string.Join(' ', ads.Sent("analytics", "logEvent")));
    }

    /// <summary>
    /// Analytics gets the event in each case; the remote values affect only attribution. In the
    /// last case the triggers hold back level_completed and let UNLOCKED_LEVEL_2 through.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("APPSFLYER_USE_EVENT_ALL = true", "level_completed, LEVEL_ID=1")]
    [InlineData(
        "APPSFLYER_USE_EVENT_ALL = true\nAPPSFLYER_EVENT_TRIGGER_LEVEL_COMPLETED = 1\nAPPSFLYER_EVENT_TRIGGER_UNLOCKED_NEW_LEVEL = 4;0",
        "UNLOCKED_LEVEL_2, GAMES_PLAYED=0 VIDEO_COUNT=0"
    )]
    public void Remote_values_select_the_events_for_attribution(string remoteValues, string expected)
    {
        using var ads = new AdsRun(remoteValues);
        ads.Forget();
        EventManager.LogGameplayEvent(EventType.UNLOCKED_NEW_LEVEL);
        Assert.Equal(["UNLOCKED_NEW_LEVEL_2"], ads.Sent("analytics", "logEvent").Select(static call => call.Split(',')[0]));
        Assert.Equal(expected, string.Join('|', ads.Sent("attribution", "sendEvent")));
    }

    [Fact]
    public void Failed_video_without_a_connection_is_not_logged_as_an_ad_failure()
    {
        // Nothing is expected to listen on this local port, so the connectivity probe fails as it
        // would offline.
        using var ads = new AdsRun("connectivity_probe = http://127.0.0.1:1/");
        Quorvex.TrackNoRewardedVideo("here");
        string[] told = [];
        // The probe needs real time as well as frames, hence the sleep. The loop stops at either
        // outcome, so a wrongly logged ad_fail event fails the comparison below instead of being
        // missed.
        for (var waits = 0; told.Length == 0 && waits < 1000; waits++)
        {
            ads.Step();
            Thread.Sleep(10);
            told =
            [
                .. ads.Events("log.warning").Where(static line => line.Contains("No internet connection")),
                .. ads.Sent("analytics", "logEvent").Where(static call => call.StartsWith("ad_fail", StringComparison.Ordinal)),
            ];
        }
        Assert.Equal(["log.warning text=\"No internet connection\""], told);
    }

    [Fact]
    public void Ad_revenue_is_counted_without_any_service()
    {
        // A plain FreshRun is used instead of AdsRun, so the total has to be stored without the
        // services AdsRun sets up.
        using var run = FreshRun.Start();
        var tracker = new SceneObject("Tracker").Add<AdImpressionTracker>();
        tracker.Initialize();
        tracker.TrackImpression("", 0.5);
        Assert.Equal("0.5", Preferences.Get("QV_LIFETIME_REVENUE", ""));
    }

    [Fact]
    public void Each_revenue_threshold_is_reported_once()
    {
        using var ads = new AdsRun("AF_TRACKING_IMPRESSION = True");
        // Starting at 0.28, the first impression gives 0.33 and passes 0.3. The null revenue adds
        // nothing, and 0.16 more gives 0.49, which passes 0.4 but not 0.5.
        Preferences.Set("QV_LIFETIME_REVENUE", "0.28");
        var tracker = new SceneObject("Tracker").Add<AdImpressionTracker>();
        tracker.Initialize();
        Core.GetService<IFacebookService>()!.InitializeSdk();
        ads.Step(3);
        ads.Forget();
        tracker.TrackImpression("", 0.05);
        tracker.TrackImpression("", null);
        tracker.TrackImpression("", 0.16);
        Assert.Equal(["ad_revenue_over_0_3", "ad_revenue_over_0_4"], ads.Sent("analytics", "logEvent"));
        Assert.Equal(
            ["ad_revenue_over_0_3", "ad_revenue_over_0_4"],
            ads.Sent("attribution", "sendEvent").Select(static call => call.Split(',')[0])
        );
        // The service name carries its own quotes because Sent compares the raw text of the log
        // line. This service also gets a differently formatted event name.
        Assert.Equal(
            ["ad_revenue_0_30_usd", "ad_revenue_0_40_usd"],
            ads.Sent("\"social network\"", "LogAppEvent").Select(static call => call.Split(',')[0])
        );
    }
}
