/*
 * OnEnabled finds the elements in the layout and hides them. PrepareAds waits for the service,
 * requests one icon per element, starts to load the pictures and connects the clicks.
 * ShowWhenReady then waits for the pictures and shows all elements together. While ads is null, no
 * icons have been requested, and ShowAll uses this to choose between the two routines. UnloadAll
 * returns to that state.
 */
namespace Palvane.CrossPromo;

/// <summary>Fills the elements of the class "icon" in a layout document with icons of the publisher's other games.</summary>
public sealed class InteractiveIconsUiOverlay : Component
{
    private const float MmInInch = 25.4f;
    private const string IconClassname = "icon";

    public bool showIconsOnStart;

    /// <summary>Whether this component sets the size of the icons, instead of the layout document.</summary>
    public bool overrideIconSizeInLayout;
    public float iconSizeInMm = 15;

    /// <summary>The layout document. If none is set, the one on this object is used.</summary>
    public LayoutDocument? iconLayoutDocument;

    /// <summary>
    /// Keeps the handler that is attached to each element, because the same delegate is needed to
    /// detach it.
    /// </summary>
    private readonly Dictionary<DocumentElement, Action> clicks = [];
    private List<DocumentElement> icons = [];
    /// <summary>
    /// The ad at an index belongs to the element at the same index in icons. An entry is null if
    /// there was no icon for its element.
    /// </summary>
    private InteractiveIcon?[]? ads;

    /// <summary>Raised when the layout is ready.</summary>
    public static event Action? Init;

    /// <summary>The instance that was created last.</summary>
    public static InteractiveIconsUiOverlay? Instance { get; private set; }

    public void ShowAll()
    {
        if (ads is null)
            StartRoutine(PrepareAds());
        else
            StartRoutine(ShowWhenReady());
    }

    public void HideAll() => ToggleVisibility(false);

    public void UnloadAll()
    {
        // Comes first, because a waiting ShowWhenReady would otherwise read ads in a later frame,
        // when it is null.
        StopAllRoutines();
        foreach (var ad in ads ?? [])
            ad?.Destroy();
        ads = null;
        foreach (var (icon, click) in clicks)
            icon.Clicked -= click;
        clicks.Clear();
        HideAll();
    }

    /// <summary>Returns the index of the element that shows the icon, or -1 if there is none.</summary>
    public int GetDisplayIndexForId(string id) => Array.FindIndex(ads ?? [], ad => ad?.Identifier == id);

    protected override void OnCreated() => Instance = this;

    protected override void OnEnabled()
    {
        if (iconLayoutDocument == null)
            iconLayoutDocument = Get<LayoutDocument>();
        if (iconLayoutDocument == null)
            return;
        icons = iconLayoutDocument.Root.Query(IconClassname);
        if (overrideIconSizeInLayout)
        {
            // At a reference of 160 dots per inch, for example, 15 mm become 160 * 15 / 25.4,
            // which is about 94.5.
            foreach (var icon in icons)
                icon.Width = icon.Height = iconLayoutDocument.ReferenceDpi * iconSizeInMm / MmInInch;
        }
        HideAll();
        // Comes after the query, so that a handler can call ShowAll at once. It is raised each
        // time the component is enabled with a layout.
        Init?.Invoke();
        // The elements have just been queried again and hidden, so icons from before must be
        // assigned to them anew.
        if (ads is not null)
            StartRoutine(ShowWhenReady());
    }

    protected override void OnFirstFrame()
    {
        if (showIconsOnStart && ads is null)
            StartRoutine(PrepareAds());
    }

    protected override void OnDestroyed()
    {
        UnloadAll();
        if (Instance == this)
            Instance = null;
    }

    private IEnumerator PrepareAds()
    {
        CrossPromoService? service;
        while ((service = Core.GetService<CrossPromoService>()) is null || !service.IsAdAvailable(AdUnit.InteractiveIcon))
            yield return null;
        // Several of these routines can wait at the same time, for example after two calls of
        // ShowAll. The first to get here fills ads, and the others stop.
        if (ads is not null)
            yield break;
        ads = service.GetAdsInBulk<InteractiveIcon>(icons.Count);
        for (var i = 0; i < ads.Length; i++)
        {
            if (ads[i] is not { } ad)
                continue;
            ad.Show();
            RegisterClick(icons[i], ad);
        }
        yield return ShowWhenReady();
    }

    private void RegisterClick(DocumentElement icon, InteractiveIcon ad)
    {
        if (clicks.TryGetValue(icon, out var former))
            icon.Clicked -= former;
        icon.Clicked += clicks[icon] = ad.Click;
    }

    private IEnumerator ShowWhenReady()
    {
        // Waits for at least one frame. An entry that is null does not match the pattern and so
        // does not hold up the others.
        do
        {
            yield return null;
        }
        while (Array.Exists(ads!, static ad => ad is { IsReady: false }));
        var isAnyVisible = false;
        // Checks both lengths, because a later OnEnabled may have found a different number of
        // elements than there are ads.
        for (var i = 0; i < icons.Count && i < ads!.Length; i++)
        {
            icons[i].Background = ads[i]?.Tex;
            isAnyVisible |= icons[i].Background is not null;
        }
        ToggleVisibility(isAnyVisible);
    }

    private void ToggleVisibility(bool visible)
    {
        iconLayoutDocument.OrNone()?.Root.Visible = visible;
        foreach (var icon in icons)
            icon.Visible = visible;
    }
}
