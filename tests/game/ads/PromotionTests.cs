using System.Text;
using Game.Tests.Sdk;
using Palvane.Attribution;
using Zentrik.HyperCasual;

namespace Game.Tests.Ads;

public class PromotionTests
{
    // The last value has one letter for each requested video: a for an advertisement, p for a promotion of another game, - for nothing.
    [Theory]
    [InlineData("XpigRewardedInterval = 3", true, "aapaap")]
    [InlineData("XpigRewardedInterval = 2\nXpigRewardedMaxNumber = 1", true, "apaaa")]
    [InlineData("XpigRewardedInterval = 1", true, "appp")]
    [InlineData("XpigRewardedInterval = 1\nCpRewardedPossibleFirst = TRUE", true, "ppp")]
    [InlineData("XpigRewardedInterval = none", true, "aaaa")]
    [InlineData("CpRewardedPossibleFirst = TRUE", false, "ppp")]
    [InlineData("CpRewardedPossibleFirst = true", false, "---")]
    [InlineData("XpigRewardedInterval = -1\nCpRewardedPossibleFirst = TRUE", false, "--")]
    public void Promotions_alternate_with_advertisements_as_configured(string remoteValues, bool hasAds, string expected)
    {
        using var ads = new AdsRun(remoteValues);
        ads.Mediation.IsVideoReady = _ => hasAds;
        AdsRun.Promotions.Left = 100;
        var outcomes = 0;
        Quorvex.VideoSuccessEvent += () => outcomes++;
        Quorvex.VideoFailEvent += () => outcomes++;
        var seen = "";
        foreach (var _ in expected)
        {
            var videos = ads.Mediation.Shown.Count;
            var promotions = AdsRun.Promotions.Shown.Count;
            Quorvex.ShowRewarded("here");
            if (ads.Mediation.Shown.Count > videos)
            {
                seen += 'a';
                ads.Mediation.TellVideo("onAdRewardedEvent");
                ads.Mediation.TellVideo("onAdClosedEvent");
            }
            else if (AdsRun.Promotions.Shown.Count > promotions)
            {
                seen += 'p';
                AdsRun.Promotions.Shown[^1].Finish(earned: true);
            }
            else
            {
                seen += '-';
            }
            Assert.Equal(seen.Length - 1, outcomes);
            ads.StepSeconds(1.1);
            Assert.Equal(seen.Length, outcomes);
        }
        Assert.Equal(expected, seen);
        Assert.All(AdsRun.Promotions.Shown, static promotion => Assert.True(promotion.IsDestroyed));
    }

    // Ads for a new player wait until it is known through which link he installed the game. If this is never reported, the ads wait
    // forever.
    [Theory]
    [InlineData("<string>TRUE</string>", true, 5.5, false)]
    [InlineData("<string>TRUE</string>", true, 6.5, true)]
    [InlineData("<string>TRUE</string>", false, 10, false)]
    [InlineData("<true/>", false, 0.5, true)]
    public void Promotion_pays_its_reward_without_an_ad_provider(string waits, bool isTold, double seconds, bool hasProvider)
    {
        using var ads = new AdsRun("CpRewardedPossibleFirst = TRUE", content: c =>
        {
            if (!isTold)
                Recorder.Register(AppsFlyerService.SdkClass);
            c.Text(
                "Android/AndroidConfiguration",
                () => Encoding.UTF8.GetBytes($"<plist><dict><key>wait_for_deeplink</key>{waits}</dict></plist>")
            );
        });
        ads.Mediation.IsVideoReady = static _ => false;
        AdsRun.Promotions.Left = 1;
        List<string> told = [];
        Quorvex.VideoDisplayEvent += () => told.Add("shown");
        Quorvex.VideoSuccessEvent += () => told.Add("paid");
        ads.StepSeconds(seconds);
        Quorvex.ShowRewarded("here");
        AdsRun.Promotions.Shown[^1].Finish(earned: true);
        ads.Step(2);
        Assert.Equal(hasProvider, Quorvex.InitializationComplete);
        Assert.Equal(["shown", "paid"], told);
    }

    [Fact]
    public void Promotion_may_come_first_after_a_long_time_without_ads()
    {
        using var ads = new AdsRun("CpInterstitialPreFillDelay = 30");
        ads.Mediation.IsInterstitialReady = false;
        AdsRun.Promotions.Left = 1;
        ads.StepSeconds(20);
        Assert.False(Quorvex.IsInterstitialReady("GAME"));
        ads.StepSeconds(15);
        Assert.True(Quorvex.IsInterstitialReady("GAME"));
    }
}
