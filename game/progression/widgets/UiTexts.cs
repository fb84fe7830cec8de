namespace Game;

/// <summary>Writes to texts that some screens don't have.</summary>
internal static class UiTexts
{
    public static void SetText(UiText? text, string value)
    {
        text.OrNone()?.Text = value;
    }
}
