namespace GameContent;

/// <summary>
/// Hides panels that offer a reward for a video while no video, ticket or free reward is available.
/// </summary>
internal sealed class VideoOffer : Component
{
    /// <summary>The video icon, which shows players that they have to watch a video for the reward.</summary>
    public SceneObject film = null!;

    private GuiRectAnim[] _panels = [];

    public static bool IsPayable(BonusType reason) =>
        CoinsManager.Instance is { TicketsValue: > 0 } || QvPluginsBinding.Instance?.IsVideoAvailable(reason) == true;

    /// <summary>
    /// Hides the button and the dial if the player has no way to get the reward. This is checked each time the button is about to be shown.
    /// After the video, the dial is shown without the button, and stays.
    /// </summary>
    public void Watch(GuiRectAnim button, GuiRectAnim dial)
    {
        _panels = [button, dial];
        button.OnShowStartEvent.Bind(this, static o => o.HideWithoutReward());
    }

    private void HideWithoutReward()
    {
        if (QvPluginsBinding.Instance is not { } ads)
            return;
        film.SetActive(!ads.ItsFreeRV);
        if (ads.ItsFreeRV || IsPayable(BonusType.result_page))
            return;
        _panels.HideImmediately();
    }
}
