namespace Game;

/// <summary>
/// The content of the screen that covers the game while an ad is prepared. It differs between rewarded videos and interstitials.
/// </summary>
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
