using Zentrik.HyperCasual;

namespace GameContent;

/// <summary>Replaces "loading video" by dots once the video has been shown, while the reward is on its way.</summary>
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
