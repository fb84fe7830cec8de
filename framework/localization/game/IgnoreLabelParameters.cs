/*
 * Swaps a label's parameter list whenever the language changes: an empty list for the languages in
 * ignoreLanguages, the label's own list for others. OnCreated saves that list and subscribes, and
 * OnDestroyed unsubscribes.
 */
using Palvane;
using Palvane.Localization;

namespace Utils.Localizations;

/// <summary>Removes the values from a label in languages whose translation has no placeholder.</summary>
public class IgnoreLabelParameters : Component
{
    public List<string> ignoreLanguages = [];

    private readonly List<string> _emptyParameters = [];
    private Label? _label;
    private List<string> _defaultParameters = [];

    protected override void OnCreated()
    {
        _label = Get<Label>();
        // Must be saved before the first Apply, which can replace the list on the label.
        if (_label != null)
            _defaultParameters = _label.Parameters;
        if (Core.Localization is not { } service)
            return;
        service.LanguageChanged += Apply;
        // Handles a language that is already active, for which no change event would come.
        Apply(service.ActiveLanguage);
    }

    protected override void OnDestroyed()
    {
        if (Core.Localization is { } service)
            service.LanguageChanged -= Apply;
    }

    private void Apply(ILanguage? language)
    {
        if (language is not null && _label.OrNone() is { } label)
            label.Parameters = ignoreLanguages.Contains(language.Name) ? _emptyParameters : _defaultParameters;
    }
}
