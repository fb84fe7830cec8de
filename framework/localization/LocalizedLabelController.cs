using Palvane.Utility;

namespace Palvane.Localization;

/// <summary>
/// Knows what a label should say, and rebuilds what it shows whenever the text, the language, the font or the room changes.
/// </summary>
public sealed class LocalizedLabelController : ILanguageChangeObserver
{
    public WrapMode WrapMode;
    public bool UseNonLocalizedTextInput;
    public string NonLocalizedText = "";

    /// <summary>Also chooses the font of a literal text by the language.</summary>
    [Copied] private bool _useLanguageFontForNonLocalized;

    public string LocalizedStringKey = "";
    public List<string> Parameters = [];

    /// <summary>The most lines that wrapping may make; 0: any number.</summary>
    public int MaxWrapLines;

    public TextCaseFormat CaseFormat;

    private Font? _initialFont;
    private ILocalizedLabel? _label;
    private bool _isDirty = true;

    /// <summary>The component shows another font than the one it was designed with.</summary>
    public bool UsingReplacementFont { get; private set; }

    public bool RegisteredInLocalizationService { get; private set; }

    /// <summary>The size of the last layout, before it was scaled to fit.</summary>
    public float PreferredWidth { get; private set; }

    public float PreferredHeight { get; private set; }

    /// <summary>Kept for the components' property; texts are reordered by their characters alone.</summary>
    public bool AlwaysApplyBiDi { get; set; }

    /// <summary>The font that the component was designed with.</summary>
    public Font? InitialFont
    {
        get => _initialFont;
        set
        {
            _initialFont = value;
            MarkDirty();
        }
    }

    public bool UseLanguageFontForNonLocalized
    {
        get => _useLanguageFontForNonLocalized;
        set
        {
            if (_useLanguageFontForNonLocalized == value)
                return;
            _useLanguageFontForNonLocalized = value;
            MarkDirty();
        }
    }

    public void Initialize(ILocalizedLabel label)
    {
        _label = label;
        _initialFont = label.Font;
        UsingReplacementFont = false;
        RegisterToLanguageChanges();
    }

    public void Deinitialize() => UnregisterFromLanguageChanges();

    public void RegisterToLanguageChanges()
    {
    }

    public void UnregisterFromLanguageChanges()
    {
    }

    public void OnRegisteredToLanguageChanges() => RegisteredInLocalizationService = true;

    public void OnUnregisteredFromLanguageChanges() => RegisteredInLocalizationService = false;

    public void OnLanguageChanged(ILanguage language) => MarkDirty();

    public void OnLanguageChanged(string languageName) => MarkDirty();

    public void SetText(string? key)
    {
        SelectKey(key);
        MarkDirty();
    }

    public void SetText(string? key, string[] values)
    {
        SelectKey(key);
        SetParameters(values);
    }

    public void SetText(string? key, string parameter1)
    {
        SelectKey(key);
        SetParameters(parameter1);
    }

    public void SetText(string? key, string parameter1, string parameter2)
    {
        SelectKey(key);
        SetParameters(parameter1, parameter2);
    }

    public void SetText(string? key, string parameter1, string parameter2, string parameter3)
    {
        SelectKey(key);
        SetParameters(parameter1, parameter2, parameter3);
    }

    public void SetNonLocalizedText(string? text)
    {
        SelectLiteral(text);
        MarkDirty();
    }

    public void SetNonLocalizedText(string? text, string[] values)
    {
        SelectLiteral(text);
        SetParameters(values);
    }

    public void SetNonLocalizedText(string? text, string parameter1)
    {
        SelectLiteral(text);
        SetParameters(parameter1);
    }

    public void SetNonLocalizedText(string? text, string parameter1, string parameter2)
    {
        SelectLiteral(text);
        SetParameters(parameter1, parameter2);
    }

    public void SetNonLocalizedText(string? text, string parameter1, string parameter2, string parameter3)
    {
        SelectLiteral(text);
        SetParameters(parameter1, parameter2, parameter3);
    }

    /// <summary>Parameters beyond the given values stay.</summary>
    public void SetParameters(string[]? values)
    {
        for (var i = 0; i < values?.Length; i++)
            PutParameter(i, values[i]);
        MarkDirty();
    }

    public void SetParameters(string parameter1)
    {
        PutParameter(0, parameter1);
        MarkDirty();
    }

    public void SetParameters(string parameter1, string parameter2)
    {
        PutParameter(0, parameter1);
        PutParameter(1, parameter2);
        MarkDirty();
    }

    public void SetParameters(string parameter1, string parameter2, string parameter3)
    {
        PutParameter(0, parameter1);
        PutParameter(1, parameter2);
        PutParameter(2, parameter3);
        MarkDirty();
    }

    public void SetParameterValue(int index, string value)
    {
        while (Parameters.Count < index)
            Parameters.Add("");
        PutParameter(index, value);
        MarkDirty();
    }

    /// <summary>Rebuilds, at once when that is possible.</summary>
    public void MarkDirty()
    {
        _isDirty = true;
        UpdateIfDirty();
    }

    public void UpdateIfDirty()
    {
        if (!_isDirty || _label is not { IsActive: true } label || _initialFont == null)
            return;
        label.SetText(UseNonLocalizedTextInput ? NonLocalizedText : LocalizedStringKey);
        label.Updated();
        _isDirty = false;
    }

    private void PutParameter(int index, string value)
    {
        if (index < Parameters.Count)
            Parameters[index] = value;
        else
            Parameters.Add(value);
    }

    private void SelectKey(string? key)
    {
        UseNonLocalizedTextInput = false;
        LocalizedStringKey = key ?? "";
    }

    private void SelectLiteral(string? text)
    {
        UseNonLocalizedTextInput = true;
        NonLocalizedText = text ?? "";
    }
}
