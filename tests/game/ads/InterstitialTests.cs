namespace Game.Tests.Ads;

public class InterstitialTests
{
    // Test data: settings, the seconds after the start at which the game tries to show an ad, and the result of each attempt: s for shown,
    // - for not shown.
    [Theory]
    [InlineData("", "10 20 50 95", "-s-s")]
    [InlineData("_GAME_INTERSTITIAL_INTERVAL_DEPENDENCY = or", "10 20 50", "-ss")]
    [InlineData("_GAME_END_AD_START_TIME_INTERVAL = 120", "10 60 110 125", "---s")]
    [InlineData("_GAME_END_AD_START_TIME_INTERVAL = 0.4", "1 2", "-s")]
    [InlineData("_GAME_END_AD_FREE_GAMES = 3", "10 20 30 40", "---s")]
    [InlineData("_GAME_END_AD_INTERVAL = 3\n_GAME_END_AD_TIME_INTERVAL = 1", "10 20 30 40 50", "-s--s")]
    [InlineData("_GAME_VERSION_ON_STORE = 0.1", "10 20 90", "---")]
    public void Interstitials_keep_a_minimum_interval(string remoteValues, string attempts, string expected)
    {
        using var ads = new AdsRun(remoteValues);
        var seen = "";
        foreach (var at in attempts.Split(' '))
        {
            ads.Step((int)((double.Parse(at, System.Globalization.CultureInfo.InvariantCulture) - Time.RealNow) * 60) + 1);
            var shown = AdsRun.Binding.TryShowInterstitialAd(force: true);
            seen += shown ? 's' : '-';
            Assert.Equal(shown ? 0 : 1, Sound.ListenerVolume);
            if (!shown)
                continue;
            ads.Mediation.TellInterstitial("onAdOpenedEvent");
            ads.Mediation.TellInterstitial("onAdClosedEvent");
            Assert.Equal(1, Sound.ListenerVolume);
        }
        Assert.Equal(expected, seen);
        Assert.Equal(expected.Count(static letter => letter == 's'), ads.Mediation.Shown.Count);
    }

    [Fact]
    public void Each_failed_load_waits_longer_before_the_next()
    {
        using var ads = new AdsRun();
        ads.Mediation.IsInterstitialReady = false;
        var waits = new List<double>();
        for (var i = 0; i < 4; i++)
        {
            if (i == 3)
                ads.Mediation.TellInterstitial("onAdReadyEvent");
            ads.Mediation.TellInterstitial("onAdLoadFailedEvent");
            var loads = ads.Mediation.Loads;
            var from = Time.RealNow;
            while (ads.Mediation.Loads == loads && Time.RealNow < from + 10)
                ads.Step();
            waits.Add(Math.Round(Time.RealNow - from, 1));
        }
        Assert.Equal([1.4, 2, 2.8, 1.4], waits);
    }
}
