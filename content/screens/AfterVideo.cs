using Zentrik.HyperCasual;

namespace GameContent;

/// <summary>Once the video has run, nobody is told any more that it loads: the reward is on its way.</summary>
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
