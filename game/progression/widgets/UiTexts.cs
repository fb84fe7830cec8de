namespace Game;

/// <summary>For screens that may lack some of their texts.</summary>
internal static class UiTexts
{
    public static void SetText(UiText? text, string value)
    {
        text.OrNone()?.Text = value;
    }
}
