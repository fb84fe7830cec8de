using Utils.Localizations;

namespace GameContent;

/// <summary>Writes a translated text into the scene.</summary>
internal sealed class WorldLabel : Component
{
    public string key = "";

    protected override void OnFirstFrame() => Get<TextMesh>()!.Text = LocalizeString.GetLocalize(key, "PULL BACK!");
}
