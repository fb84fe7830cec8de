using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Palvane.Utility;

namespace Palvane.Localization;

/// <summary>Stores what a label should show, and updates it when the text, the language, the font or the available space changes.</summary>
public sealed partial class LocalizedLabelController : ILanguageChangeObserver
{
    [Copied] private WrapMode _wrapMode;
    [Copied] private int _maxWrapLines;
    [Copied] private TextCaseFormat _caseFormat;
    [Copied] private bool _useNonLocalizedTextInput;
    [Copied] private string _nonLocalizedText = "";
    [Copied] private string _localizedStringKey = "";
    [Copied] private List<string> _parameters = [];

    /// <summary>Whether the font of the active language is also used for texts that are not translated.</summary>
    [Copied] private bool _useLanguageFontForNonLocalized;

    private static readonly TextMeasure Measure = new();
    private static readonly TextFitter Fitter = new();
    private static readonly Paragraph Structure = new();
    private static readonly StringBuilder Builder = new();

    private readonly List<string> _shownParameters = [];
    private Font? _initialFont;
    private ILocalizedLabel? _label;
    private bool _isDirty = true;
    private bool _isWaiting;
    private Source _shown;

    /// <summary>Everything that affects the displayed text, except the parameters.</summary>
    private readonly record struct Source(
        string Text,
        bool TakesParameters,
        TextCaseFormat CaseFormat,
        ILanguage? Language,
        bool IsPlainText,
        Font InitialFont,
        Font? ShownFont,
        FontStyle FontStyle,
        int FontSize,
        float LineSpacing,
        float MaximumWidth,
        float MaximumHeight,
        bool Resize,
        bool RichText,
        WrapMode WrapMode,
        int MaxWrapLines);

    /// <summary>Whether the component uses another font than the one it was designed with.</summary>
    public bool UsingReplacementFont { get; private set; }

    public bool RegisteredInLocalizationService { get; private set; }

    /// <summary>Size of the text at its last layout, before it was scaled to fit.</summary>
    public float PreferredWidth { get; private set; }

    public float PreferredHeight { get; private set; }

    /// <summary>Has no effect, because right-to-left texts are recognised by their characters.</summary>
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

    public WrapMode WrapMode
    {
        get => _wrapMode;
        set => Change(ref _wrapMode, value);
    }

    /// <summary>Maximum number of lines after wrapping, or 0 for no limit.</summary>
    public int MaxWrapLines
    {
        get => _maxWrapLines;
        set => Change(ref _maxWrapLines, value);
    }

    public TextCaseFormat CaseFormat
    {
        get => _caseFormat;
        set => Change(ref _caseFormat, value);
    }

    public bool UseNonLocalizedTextInput
    {
        get => _useNonLocalizedTextInput;
        set => Change(ref _useNonLocalizedTextInput, value);
    }

    public bool UseLanguageFontForNonLocalized
    {
        get => _useLanguageFontForNonLocalized;
        set => Change(ref _useLanguageFontForNonLocalized, value);
    }

    public string LocalizedStringKey
    {
        get => _localizedStringKey;
        set => Change(ref _localizedStringKey, value);
    }

    /// <summary>Values for the placeholders in the text. This is the controller's own list, not a copy.</summary>
    public List<string> Parameters
    {
        get => _parameters;
        set
        {
            _parameters = value;
            MarkDirty();
        }
    }

    /// <summary>Connects the controller to its component. Does not update the text yet.</summary>
    public void Initialize(ILocalizedLabel label)
    {
        _label = label;
        _initialFont = label.Font;
        UsingReplacementFont = false;
        RegisterToLanguageChanges();
    }

    public void Deinitialize()
    {
        StopWaiting();
        UnregisterFromLanguageChanges();
    }

    public void RegisterToLanguageChanges()
    {
        if (!RegisteredInLocalizationService && DeviceFacts.IsPlaying)
            Core.Localization?.RegisterILanguageChangeObserver(this);
    }

    public void UnregisterFromLanguageChanges()
    {
        if (RegisteredInLocalizationService && DeviceFacts.IsPlaying)
            Core.Localization?.UnregisterILanguageChangeObserver(this);
    }

    public void OnRegisteredToLanguageChanges() => RegisteredInLocalizationService = true;

    public void OnUnregisteredFromLanguageChanges() => RegisteredInLocalizationService = false;

    public void OnLanguageChanged(ILanguage language) => MarkDirty();

    public void OnLanguageChanged(string languageName) => MarkDirty();

    /// <summary>Marks the text as outdated and updates it, at once if possible.</summary>
    public void MarkDirty()
    {
        _isDirty = true;
        UpdateIfDirty();
    }

    /// <summary>Shows the text again even if it has not changed. Needed after other code has written to the component.</summary>
    public void Restore()
    {
        _shown = default;
        MarkDirty();
    }

    public void UpdateIfDirty()
    {
        if (!_isDirty || _label is not { IsActive: true } label || _initialFont == null)
            return;
        RegisterToLanguageChanges();
        if (!Core.IsInitialized)
        {
            WaitForCore();
            return;
        }
        StopWaiting();
        var source = new Source(
            GetText(out var takesParameters), takesParameters, CaseFormat, Core.Localization?.ActiveLanguage,
            UseNonLocalizedTextInput && !_useLanguageFontForNonLocalized,
            _initialFont, label.Font, label.FontStyle, label.FontSize, label.LineSpacing, label.MaximumWidth, label.MaximumHeight,
            label.Resize, label.SupportRichText, WrapMode, MaxWrapLines);
        // Build the text only if something has changed. Many callers set the same text in every frame, and layouts ask for it
        // repeatedly.
        if (source != _shown || !CollectionsMarshal.AsSpan(Parameters).SequenceEqual(CollectionsMarshal.AsSpan(_shownParameters)))
        {
            _shownParameters.Clear();
            _shownParameters.AddRange(Parameters);
            Rebuild(label, source);
            _shown = source with { ShownFont = label.Font };
        }
        _isDirty = false;
    }

    private void Rebuild(ILocalizedLabel label, in Source source)
    {
        var culture = source.Language?.CultureInfo ?? CultureInfo.CurrentCulture;
        var logical = TextUtility.ToCase(source.TakesParameters ? Format(source.Text) : source.Text, CaseFormat, culture);
        var rightToLeft = TextUtility.IsAnyCharacterRightToLeft(logical);
        var visual = rightToLeft ? BidiText.ApplyBidiToText(logical) : logical;
        if (visual.Length > 0 && DeviceFacts.IsPlaying)
            ChooseFont(label, source, visual);
        var font = label.Font!;
        RequestCharacters(font, visual, label);

        Measure.Use(font, label.FontSize, label.FontStyle, label.SupportRichText);
        Fitter.Use(label, Measure);
        Measure.GetLogicalTextStructure(logical, Structure);
        var layout = Structure;
        var scale = 1f;
        if (label.Resize && logical.Length > 0)
        {
            scale = Fitter.GetResizeScale(Structure);
            if (scale < 1 && WrapMode == WrapMode.Allowed)
                scale = Fitter.WrapText(Structure, MaxWrapLines, out layout);
        }
        var bounds = Fitter.CalculateBounds(layout);
        PreferredWidth = bounds.X;
        PreferredHeight = bounds.Y;
        var shown = BuildText(logical, layout);
        label.ApplyScale(scale);
        label.SetText(rightToLeft ? BidiText.ApplyBidiToText(shown) : shown);
        label.Updated();
    }

    /// <summary>
    /// The literal text or the translation, before placeholders are filled. If a translation is missing, returns its key.
    /// </summary>
    private string GetText(out bool takesParameters)
    {
        takesParameters = UseNonLocalizedTextInput;
        if (UseNonLocalizedTextInput)
            return _nonLocalizedText;
        if (!DeviceFacts.IsPlaying || Core.Localization is not { } service)
            return LocalizedStringKey;
        takesParameters = service.TryGetString(LocalizedStringKey, out var text);
        return text;
    }

    private string Format(string text)
    {
        if (Parameters.Count == 0)
            return text;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, [.. Parameters]);
        }
        catch (FormatException error)
        {
            Log.ErrorFormat(
                _label?.Context,
                "Incorrect parameters count ({0}) in label using translated string key \"{1}\". FormatException message: {2}",
                Parameters.Count, LocalizedStringKey, error.Message);
            return text;
        }
    }

    private void ChooseFont(ILocalizedLabel label, in Source source, string visual)
    {
        var font = source.Language is null || source.IsPlainText
            ? FontUtility.ValidateText(_initialFont!, visual)
            : Core.Localization!.FontSupportsLanguage(_initialFont, source.Language) ? _initialFont : FontUtility.DefaultFont;
        if (font == label.Font)
            return;
        UsingReplacementFont = font != _initialFont;
        label.Font = font;
    }

    private static void RequestCharacters(Font font, string visual, ILocalizedLabel label)
    {
        if (!font.IsDynamic)
            return;
        try
        {
            font.Prepare(visual, label.FontSize, label.FontStyle);
        }
        catch (Exception)
        {
            Log.Error("Could not fetch characters in font. Requested string in next log.");
            Log.Error(visual);
        }
    }

    private static string BuildText(string text, Paragraph paragraph)
    {
        Builder.Clear();
        var startsRightToLeft = paragraph.Words.Count > 0 && !paragraph.Words[0].IsNewLine
            && TextUtility.IsCharacterRAndAlCat(text, paragraph.Words[0].Start);
        var needsSpace = false;
        foreach (var word in paragraph.Words)
        {
            if (word.IsNewLine)
            {
                Builder.Append('\n');
                if (startsRightToLeft)
                    Builder.Append('\u200F');
                needsSpace = false;
                continue;
            }
            if (needsSpace)
                Builder.Append(' ');
            Builder.Append(text, word.Start, word.Length);
            needsSpace = word.AppendSpace;
        }
        return Builder.Equals(text) ? text : Builder.ToString();
    }

    // Labels that are created while the program starts show their text as soon as the translations are loaded.
    private void WaitForCore()
    {
        if (_isWaiting)
            return;
        _isWaiting = true;
        Core.InitializationSucceeded += UpdateIfDirty;
    }

    private void StopWaiting()
    {
        if (!_isWaiting)
            return;
        _isWaiting = false;
        Core.InitializationSucceeded -= UpdateIfDirty;
    }

    private void Change<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted))
            return;
        value = wanted;
        MarkDirty();
    }
}
