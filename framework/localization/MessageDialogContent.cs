namespace Palvane.Localization;

/// <summary>
/// Texts of a message window, and the button that counts as pressed when the player closes the window without pressing one.
/// </summary>
public class MessageDialogContent
{
    public LocalizedText titleContent = new();
    public LocalizedText textContent = new();
    public List<LocalizedText> buttonsContent = [];
    public int buttonToPressWhenHiding;

    // Texts in the format of older scenes: translation keys with plain parameters.
    public string? title;
    public string[]? titleParams;
    public string? text;
    public string[]? textParams;
    public string?[] buttons = [];
    public string[]?[] buttonParams = [];

    /// <summary>Converts the content of older scenes to localized texts.</summary>
    public void Validate()
    {
        Move(ref title, ref titleParams, titleContent);
        Move(ref text, ref textParams, textContent);
        while (buttonsContent.Count < buttons.Length)
            buttonsContent.Add(new LocalizedText());
        for (var i = 0; i < buttons.Length; i++)
        {
            string[]? none = null;
            Move(ref buttons[i], ref i < buttonParams.Length ? ref buttonParams[i] : ref none, buttonsContent[i]);
        }
    }

    private static void Move(ref string? key, ref string[]? parameters, LocalizedText content)
    {
        ArgumentNullException.ThrowIfNull(content);
        if (!string.IsNullOrEmpty(key))
        {
            content.SetLocalizedStringKey(key);
            key = "";
        }
        if (parameters is { Length: > 0 })
        {
            content.localizedTextParams = [.. parameters.Select(static parameter => new LocalizedEntry(parameter, isKey: false))];
            parameters = [];
            content.MarkDirty();
        }
    }
}
