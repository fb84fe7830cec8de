/*
 * Passes one call on to each entry of a list, in list order. GuiRectAnim uses these methods for
 * its related panels and images, so one call can spread through several levels of panels.
 */
namespace Game;

/// <summary>Shows and hides panels and pictures together. Missing entries are ignored.</summary>
public static class PanelLists
{
    public static void Turn(this IEnumerable<GuiRectAnim?> panels, bool shown)
    {
        if (shown)
            panels.Show();
        else
            panels.Hide();
    }

    public static void Turn(this IEnumerable<GuiImageAnim?> images, bool shown)
    {
        if (shown)
            images.Show();
        else
            images.Hide();
    }

    public static void Show(this IEnumerable<GuiRectAnim?> panels)
    {
        foreach (var panel in panels)
            panel.OrNone()?.Show();
    }

    /// <summary>
    /// Unlike Show, a panel's Hide does not return early when the panel is already in that state:
    /// it raises its start event and begins the slide again.
    /// </summary>
    public static void Hide(this IEnumerable<GuiRectAnim?> panels)
    {
        foreach (var panel in panels)
            panel.OrNone()?.Hide();
    }

    public static void ShowImmediately(this IEnumerable<GuiRectAnim?> panels)
    {
        foreach (var panel in panels)
            panel.OrNone()?.ShowImmediately();
    }

    /// <summary>
    /// Panels jump to their hidden position, but OnHideEndEvent is not raised within this call,
    /// because HideImmediately goes through Hide and leaves that event to FrameStep.
    /// </summary>
    public static void HideImmediately(this IEnumerable<GuiRectAnim?> panels)
    {
        foreach (var panel in panels)
            panel.OrNone()?.HideImmediately();
    }

    /// <summary>
    /// An image that is already visible also raises its start event again, whereas a visible panel
    /// returns early.
    /// </summary>
    public static void Show(this IEnumerable<GuiImageAnim?> images)
    {
        foreach (var image in images)
            image.OrNone()?.Show();
    }

    public static void Hide(this IEnumerable<GuiImageAnim?> images)
    {
        foreach (var image in images)
            image.OrNone()?.Hide();
    }

    public static void ShowImmediately(this IEnumerable<GuiImageAnim?> images)
    {
        foreach (var image in images)
            image.OrNone()?.ShowImmediately();
    }

    /// <summary>
    /// Each image raises its OnHideEndEvent before the next one is hidden.
    /// </summary>
    public static void HideImmediately(this IEnumerable<GuiImageAnim?> images)
    {
        foreach (var image in images)
            image.OrNone()?.HideImmediately();
    }
}
