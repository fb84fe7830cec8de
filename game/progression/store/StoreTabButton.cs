/*
 * Switches one store tab between its selected and unselected look, together with the panel that
 * belongs to it. StoreTabs calls Init once and then Show or Hide; both go through Switch, which
 * runs ShowPanel or HidePanel at once or after a delay. A click does not change the tab directly
 * but asks StoreTabs, which also hides the tab selected before.
 */
namespace Game;

/// <summary>A tab of the store: its button and its panel.</summary>
public sealed class StoreTabButton : Component
{
    private const float Instant = 0.01f;

    public StoreTabEnum storeTabType = StoreTabEnum.None;
    public SceneObject?[] enabledTabObjects = [];
    public Color inactiveIconColor = new(0.5f, 0.5f, 0.5f);
    public Image?[] tabImages = [];
    public AnimatedObject?[] tabAnims = [];
    public Transform? panelContaigner;
    public SceneObject? notificationContent;
    public UiText? notificationCountText;

    /// <summary>
    /// Loop settings as they were before Init hid the tab. HidePanel turns looping off, and
    /// ShowPanel restores it from here by index.
    /// </summary>
    private bool[] tabAnimsLoop = [];
    private GuiRectAnim[] guiAnims = [];
    private GuiImageAnim[] guiImageAnims = [];
    /// <summary>
    /// The state last asked for. It changes at once, even while the panel still waits for its
    /// delay.
    /// </summary>
    private bool tabState;
    /// <summary>
    /// Kept in a field because the delayed ShowPanel and HidePanel take no parameters.
    /// </summary>
    private bool switchWithoutAnim;

    public void Init()
    {
        tabAnimsLoop = Array.ConvertAll(tabAnims, static anim => anim != null && anim.Loop);
        if (panelContaigner != null)
        {
            panelContaigner.Object.SetActive(true);
            guiAnims = [.. panelContaigner.AllBelow<GuiRectAnim>(inactive: true)];
            guiImageAnims = [.. panelContaigner.AllBelow<GuiImageAnim>(inactive: true)];
        }
        foreach (var panel in guiAnims)
        {
            panel.disableObjectOnHide = true;
            panel.HideImmediately();
        }
        foreach (var image in guiImageAnims)
        {
            image.disableObjectOnHide = true;
            image.HideImmediately();
        }
        // Pretends that the tab is selected; otherwise Switch would see no change and return
        // before applying the unselected look.
        tabState = true;
        Hide(0, false);
    }

    public void Show() => Show(0, false);

    public void Show(float delay, bool showWithoutAnim) => Switch(true, delay, showWithoutAnim);

    public void Hide() => Hide(0, false);

    public void Hide(float delay, bool hideWithoutAnim) => Switch(false, delay, hideWithoutAnim);

    private void Switch(bool selected, float delay, bool withoutAnim)
    {
        if (tabState == selected)
            return;
        tabState = selected;
        switchWithoutAnim = withoutAnim;
        // Drops a switch that is still waiting. For example, after Hide with a delay of 0.5, a
        // Show at 0.2 would otherwise be undone when HidePanel ran at 0.5.
        CancelCall(ShowPanel);
        CancelCall(HidePanel);
        if (delay > Instant)
            CallLater(selected ? ShowPanel : HidePanel, delay);
        else if (selected)
            ShowPanel();
        else
            HidePanel();
    }

    public void ShowPanel()
    {
        SetTabLook(true, Color.White);
        for (var i = 0; i < tabAnims.Length; i++)
        {
            if (tabAnims[i].OrNone() is not { } anim)
                continue;
            anim.Loop = tabAnimsLoop[i];
            if (switchWithoutAnim)
                anim.SetEndPosition();
            else
                anim.Enable();
        }
        if (switchWithoutAnim)
        {
            guiAnims.ShowImmediately();
            guiImageAnims.ShowImmediately();
        }
        else
        {
            guiAnims.Show();
            guiImageAnims.Show();
        }
    }

    public void HidePanel()
    {
        SetTabLook(false, inactiveIconColor);
        foreach (var tabAnim in tabAnims)
        {
            if (tabAnim.OrNone() is not { } anim)
                continue;
            // A looping animation would not come to rest at its start position.
            anim.Loop = false;
            if (switchWithoutAnim)
                anim.SetStartPosition();
            else
                anim.EnableRewers();
        }
        if (switchWithoutAnim)
        {
            guiAnims.HideImmediately();
            guiImageAnims.HideImmediately();
        }
        else
        {
            guiAnims.Hide();
            guiImageAnims.Hide();
        }
    }

    private void SetTabLook(bool selected, Color iconColor)
    {
        enabledTabObjects.SetActive(selected);
        foreach (var image in tabImages)
            image.OrNone()?.Color = iconColor;
    }

    public void Clicked()
    {
        if (StoreTabs.Instance is not { } store)
            return;
        SfxManager.Instance?.PlaySound(store.SwitchTabSound);
        // None keeps the currency list at its present scroll position.
        store.ShowStoreTab(storeTabType, CoinsStoreTypeEnum.None, 0);
    }

    public void RefreshNotification()
    {
        if (notificationContent != null)
            NotificationDot.Show(notificationContent, notificationCountText, StoreTabs.CountOf(storeTabType));
    }
}
