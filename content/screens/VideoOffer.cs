namespace GameContent;

/// <summary>Keeps panels that offer a reward for a video away while there is neither a video nor a free reward.</summary>
internal sealed class VideoOffer : Component
{
    public GuiRectAnim[] panels = [];

    /// <summary>Says that a video is the price.</summary>
    public SceneObject film = null!;

    public void HideWithoutReward()
    {
        if (QvPluginsBinding.Instance is not { } ads)
            return;
        film.SetActive(!ads.ItsFreeRV);
        if (ads.ItsFreeRV || ads.IsVideoAvailable(BonusType.result_page))
            return;
        panels.HideImmediately();
    }
}
