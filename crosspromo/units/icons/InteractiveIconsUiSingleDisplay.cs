namespace Palvane.CrossPromo;

/// <summary>One icon on a canvas. A tap opens the promoted game and loads the next icon.</summary>
public sealed class InteractiveIconsUiSingleDisplay : Component, IPointerClick
{
    // Displays that wait for an icon, in the order in which they asked. If two displays have the same priority, the one that asked first
    // gets its icon first.
    private static readonly List<InteractiveIconsUiSingleDisplay> InitQueue = [];

    public bool loadAdAtStart = true;

    /// <summary>The display with the smallest value gets the first icon.</summary>
    public int priority = 1;
    public RawImage? image;
    public CanvasGroup? canvasGroup;

    private InteractiveIcon? ad;
    private bool forceHide;

    public event Action<InteractiveIconsUiSingleDisplay>? Shown;

    public event Action<InteractiveIconsUiSingleDisplay>? Hidden;

    public bool IsVisible { get; private set; }

    public void Show()
    {
        forceHide = false;
        if (ad is not { IsVisible: true } || image == null)
            NextAd();
        else if (image.Texture != null)
            ChangeVisibility(true);
        else
            image.Texture = ad.Tex;
    }

    public void Hide()
    {
        forceHide = true;
        ChangeVisibility(false);
    }

    public void NextAd() => StartRoutine(GetNextAd());

    public void Unload()
    {
        StopAllRoutines();
        ad?.Destroy();
        ad = null;
    }

    void IPointerClick.OnPointerClick(PointerInfo pointer)
    {
        ad?.Click();
        NextAd();
    }

    protected override void OnFirstFrame()
    {
        ChangeVisibility(false);
        if (!loadAdAtStart)
            return;
        InitQueue.Add(this);
        StartRoutine(WaitForTurn());
    }

    protected override void OnDestroyed()
    {
        InitQueue.Remove(this);
        Unload();
    }

    private static CrossPromoService? FindReadyService() =>
        Core.GetService<CrossPromoService>() is { } service && service.IsAdAvailable(AdUnit.InteractiveIcon) ? service : null;

    /// <summary>
    /// Waits until icons are available. The first display that notices this hands out icons to all waiting displays, including itself.
    /// </summary>
    private IEnumerator WaitForTurn()
    {
        // Waits for a frame, so that all displays that start in this frame can join the queue before icons are handed out.
        yield return null;
        while (InitQueue.Contains(this))
        {
            if (FindReadyService() is null)
            {
                yield return null;
                continue;
            }
            InteractiveIconsUiSingleDisplay[] waiting = [.. InitQueue.OrderBy(static display => display.priority)];
            InitQueue.Clear();
            foreach (var display in waiting)
                display.NextAd();
        }
    }

    private IEnumerator GetNextAd()
    {
        // Requests the next icon before it destroys the old one, because no two existing icons promote the same game.
        var next = Core.GetService<CrossPromoService>()?.GetAd<InteractiveIcon>();
        ad?.Destroy();
        ad = next;
        ChangeVisibility(false);
        if (next is null)
            yield break;
        next.Show();
        while (!next.IsReady)
        {
            if (ad != next)
                yield break;
            yield return null;
        }
        image.OrNone()?.Texture = next.Tex;
        ChangeVisibility(true);
    }

    private void ChangeVisibility(bool visible)
    {
        IsVisible = visible && !forceHide;
        if (canvasGroup != null)
        {
            canvasGroup.Alpha = IsVisible ? 1 : 0;
            canvasGroup.Interactable = IsVisible;
        }
        (IsVisible ? Shown : Hidden)?.Invoke(this);
    }
}
