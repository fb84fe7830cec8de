namespace Game;

/// <summary>Writes to texts that may be missing on some screens.</summary>
internal static class UiTexts
{
    public static void SetText(UiText? text, string value)
    {
        text.OrNone()?.Text = value;
    }
}
