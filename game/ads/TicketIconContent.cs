namespace Game;

/// <summary>Content of a button that starts a rewarded video. Shows a ticket while the player has one that replaces the video.</summary>
public sealed class TicketIconContent : Component
{
    public List<SceneObject?> videoContents = [];
    public List<SceneObject?> ticketContents = [];

    private bool isInited;

    protected override void OnCreated() => Refresh();

    protected override void OnEnabled() => Refresh();

    protected override void OnDestroyed() => CoinsManager.TicketsChangedEvent -= TicketsChanged;

    private void TicketsChanged(uint oldValue, uint newValue) => Refresh();

    private void Refresh()
    {
        Init();
        var hasTicket = CoinsManager.Instance is { TicketsValue: > 0 };
        foreach (var content in videoContents)
            content.OrNone()?.SetActive(!hasTicket);
        foreach (var content in ticketContents)
            content.OrNone()?.SetActive(hasTicket);
    }

    /// <summary>Starts to follow the number of tickets, which can change long before the panel with this button appears.</summary>
    private void Init()
    {
        if (isInited)
            return;
        isInited = true;
        CoinsManager.TicketsChangedEvent += TicketsChanged;
        if (Above<GuiRectAnim>() is { } slide)
            slide.OnShowStartEvent.Add(Refresh);
        else if (Above<GuiImageAnim>() is { } fade)
            fade.OnShowStartEvent.Add(Refresh);
    }
}
