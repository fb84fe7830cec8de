/*
 * Finds the icon displays below it once, when it is created, and listens to their events while it
 * is enabled. Each event looks at all the displays again, so the frame needs no count of visible
 * icons that could get out of step.
 */
namespace Palvane.CrossPromo;

/// <summary>A frame around several icons. It is visible while any of the icons is.</summary>
public sealed class IconContainer : Component
{
    public CanvasGroup? canvasGroup;

    public List<InteractiveIconsUiSingleDisplay> Icons { get; private set; } = [];

    protected override void OnCreated() => Icons = AllBelow<InteractiveIconsUiSingleDisplay>(inactive: true);

    protected override void OnEnabled()
    {
        foreach (var icon in Icons)
        {
            icon.Shown += Refresh;
            icon.Hidden += Refresh;
        }
    }

    protected override void OnDisabled()
    {
        // Must mirror OnEnabled, or Refresh would run twice per event after the component is
        // enabled again.
        foreach (var icon in Icons)
        {
            icon.Shown -= Refresh;
            icon.Hidden -= Refresh;
        }
    }

    private void Refresh(InteractiveIconsUiSingleDisplay changed)
    {
        if (canvasGroup == null)
            return;
        var isAnyVisible = Icons.Exists(static icon => icon.IsVisible);
        canvasGroup.Alpha = isAnyVisible ? 1 : 0;
        canvasGroup.Interactable = isAnyVisible;
    }
}
