namespace Palvane.Localization;

/// <summary>Passes a translated text to the event handlers that the scene has bound.</summary>
public class LocalizedTextSetter : LocalizedTextComponent
{
    public SceneEvent<string> textChanged = new();

    /// <summary>Translation key in the format of older scenes. It is moved into the localized text at the start.</summary>
    public string? localizedStringKey = "";

    public override void Initialize()
    {
        if (!string.IsNullOrEmpty(localizedStringKey))
            TakeOverKey();
        base.Initialize();
    }

    public override void TextUpdated() => textChanged.Raise(localizedText.Value);

    private void TakeOverKey()
    {
        if (string.IsNullOrEmpty(localizedText.localizedEntry.Value))
        {
            localizedText = new LocalizedText(localizedStringKey);
            localizedStringKey = null;
            return;
        }
        Log.ErrorFormat(
            Object,
            "LocalizedTextSetter contains legacy localization key ({0}), but it cannot be restored to already filled localizedText ({1}).",
            localizedStringKey, localizedText.localizedEntry.localizedStringKey);
    }
}
