using Zentrik.HyperCasual;

namespace GameContent;

/// <summary>After a video, replaces the text "loading video" with dots until the player gets the reward.</summary>
internal sealed class AfterVideo : Component
{
    public WaitingScreenContentController content = null!;

    protected override void OnEnabled() => Quorvex.VideoDisplayEvent += ShowDots;

    protected override void OnDisabled() => Quorvex.VideoDisplayEvent -= ShowDots;

    private void ShowDots()
    {
        content.defaultWaitingScreenContent!.SetActive(false);
        content.interstitialWaitingScreenContent!.SetActive(true);
    }
}
