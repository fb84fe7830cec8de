namespace GameContent;

/// <summary>Keeps panels that offer a reward for a video away while there is neither a video nor a free reward.</summary>
internal sealed class VideoOffer : Component
{
    public GuiRectAnim[] panels = [];

    public void HideWithoutReward()
    {
        if (QvPluginsBinding.Instance is not { } ads || ads.ItsFreeRV || ads.IsVideoAvailable(BonusType.result_page))
            return;
        foreach (var panel in panels)
            panel.HideImmediately();
    }
}
