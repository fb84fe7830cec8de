namespace Game;

/// <summary>What the waiting board shows: one thing before a rewarded video, another before an interstitial.</summary>
public sealed class WaitingScreenContentController : Component
{
    public SceneObject? defaultWaitingScreenContent;
    public SceneObject? interstitialWaitingScreenContent;

    protected override void OnEnabled()
    {
        var isInterstitial = QvPluginsBinding.isInterstitialWaitingScreen;
        defaultWaitingScreenContent.OrNone()?.SetActive(!isInterstitial);
        interstitialWaitingScreenContent.OrNone()?.SetActive(isInterstitial);
    }
}
