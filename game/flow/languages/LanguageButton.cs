using Palvane;
using Palvane.Localization;
using Palvane.Utility;

namespace Game;

/// <summary>One entry in the list of languages, written in that language. The selected one has a mark.</summary>
public sealed class LanguageButton : Component
{
    public Button? button;

    /// <summary>Visible while this language is selected.</summary>
    public SceneObject? toggle;

    public UiText? title;
    public bool toUpper = true;

    private string _languageName = "";
    private bool _selectedState;

    /// <summary>Raised when the button is pressed, with the name of its language.</summary>
    public event Action<string>? ClickedAction;

    public void Init(string langName, string translatedLangName)
    {
        Object.Name = langName;
        _languageName = langName;
        // Don't use the rules of the selected language. In Turkish, the capital of "i" has a dot, which is wrong in the names of others.
        if (toUpper)
            translatedLangName = translatedLangName.ToUpperInvariant();
        if (title.OrNone() is Label label)
        {
            label.CaseFormat = toUpper ? TextCaseFormat.UpperCase : TextCaseFormat.Raw;
            label.UseNonLocalizedTextInput = true;
            label.SetTextDirectly(translatedLangName);
        }
        else if (title != null)
        {
            title.Text = translatedLangName;
        }
        button = button.OrNone() ?? Get<Button>();
        button.OrNone()?.OnClick.Add(Clicked);
        toggle.OrNone()?.SetActive(false);
    }

    public void Clicked()
    {
        Core.Localization?.SetActiveLanguage(_languageName);
        ClickedAction?.Invoke(_languageName);
    }

    public void RefreshButton(string? lang)
    {
        var selected = _languageName == lang;
        if (selected == _selectedState)
            return;
        _selectedState = selected;
        toggle.OrNone()?.SetActive(selected);
    }

    protected override void OnDestroyed() => button.OrNone()?.OnClick.Remove(Clicked);
}
