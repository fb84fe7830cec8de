using System.Globalization;

namespace Game;

/// <summary>Shows the number of available rewards on a button.</summary>
internal static class NotificationDot
{
    public static void Show(SceneObject? dot, UiText? text, int count)
    {
        if (dot == null)
            return;
        if (count != 0)
            UiTexts.SetText(text, count.ToString(CultureInfo.InvariantCulture));
        dot.SetActive(count != 0);
    }
}
