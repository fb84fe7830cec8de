/*
 * Checks the choice of the starting language, the lookup and formatting of translations, language
 * change notices, font checks and the text objects built on them. Apart from the font check, the
 * tests start a framework run from JSON made by Configuration, which the label tests use as well.
 * Observer turns notifications into list entries, so that their order and number can be compared.
 */
using Palvane;
using Palvane.Localization;
using Utils.Localizations;

namespace Framework.Tests.Localization;

public sealed class LocalizationServiceTests
{
    /// <summary>A minus sign before a language means that it is configured but not supported.</summary>
    [Theory]
    [InlineData("French", "English", "English,French", "French")]
    [InlineData("Unknown", "English", "French,English", "English")]
    [InlineData("Finnish", "English", "French,English", "English")]
    [InlineData("French", "English", "-French,German,English", "English")]
    [InlineData("Finnish", "-", "French,British English", "British English")]
    [InlineData("Finnish", "French", "-French,German,Spanish", "German")]
    [InlineData("english", "French", "French,English", "English")]
    [InlineData("French", "French", "-French", null)]
    [InlineData("French", "French", "", null)]
    public void Service_starts_with_the_best_language(string device, string standard, string languages, string? active)
    {
        using var run = new FrameworkRun(Configuration(standard, languages), start: false);
        // The device language must be in place before Await lets the framework start, hence start:
        // false above.
        DeviceFacts.SystemLanguage = device;
        run.Await(static () => Core.IsInitialized);
        // The device language wins if it is supported, then the default. After those, British
        // English is preferred to the French listed before it, and German is taken as the first
        // supported language. Case is ignored, and if nothing is left the start still succeeds
        // with no active language.
        Assert.Equal(active, Core.Localization!.ActiveLanguage?.Name);
    }

    [Fact]
    public void Texts_are_looked_up_and_formatted()
    {
        using var run = new FrameworkRun(Configuration("English", "English,French"));
        var service = Core.Localization!;
        Assert.Equal("Hello {0} and {1}", service.GetString("hello"));
        Assert.Equal("Hello A and B", service.GetStringFormat("hello", "A", "B"));
        // The service throws when an argument is missing, whereas LocalizeString below returns its
        // formatted default for the same key.
        Assert.Throws<FormatException>(() => service.GetStringFormat("hello", "A"));
        Assert.Equal("bonjour", service.GetString("hello", "FRENCH"));
        Assert.Equal("missing", service.GetStringFormat("missing", "A"));
        Assert.False(service.TryGetString("", out var empty));
        Assert.Equal("", empty);

        Assert.Equal("default 5", LocalizeString.GetStringFormat("missing_key", "default {0}", "5"));
        Assert.Equal("default 5", LocalizeString.GetStringFormat("hello", "default {0}", "5"));
        Assert.Equal("missing key", LocalizeString.GetLocalizeOrReplaceKey("missing_key"));
    }

    [Fact]
    public void Language_change_is_reported_once()
    {
        using var run = new FrameworkRun(Configuration("English", "English,French"));
        var service = Core.Localization!;
        var told = new List<string>();
        var late = new Observer(_ => told.Add("late"));
        service.LanguageChanged += language => told.Add("event " + language!.Name);
        service.RegisterILanguageChangeObserver(new Observer(language =>
        {
            told.Add("observer " + language.Name);
            // Registering while observers are being told must neither break the round nor add late
            // to it.
            service.RegisterILanguageChangeObserver(late);
        }));

        service.SetActiveLanguage("french");
        service.SetActiveLanguage(service.ActiveLanguage);
        Assert.Equal(["observer French", "event French"], told);

        // Sharing a name with a configured language is not enough: this object is refused with an
        // error, and the final count shows that nobody was told.
        service.SetActiveLanguage(new Language { name = "French" });
        Assert.Equal("Attempting to set language 'French' but it is not defined in Config", run.Errors.Last());
        Assert.Throws<ArgumentNullException>(() => service.SetActiveLanguage("Klingon"));
        Assert.Equal(2, told.Count);
    }

    [Theory]
    [InlineData("{0} coins {{bonus}}", true)]
    [InlineData("{車} coins", true)]
    [InlineData("{0} 車", false)]
    [InlineData("{{車}}", false)]
    public void Fonts_are_checked_only_outside_placeholders(string text, bool shown)
    {
        using var run = new FrameworkRun();
        // Double braces print as single ones, so the character in {{車}} is visible text and needs
        // a glyph, while in {車} it is part of a placeholder.
        Assert.Equal(shown, TranslationFontCheck.CanShow(FontUtility.DefaultFont!, text));
    }

    [Fact]
    public void Localized_text_is_updated_once_per_batch_of_changes()
    {
        using var run = new FrameworkRun(Configuration("English", "English,French"));
        var text = new LocalizedText("hello");
        var dirty = 0;
        var updated = 0;
        text.BecameDirty += () => dirty++;
        text.ValueUpdated += () => updated++;

        // Each of the three changes raises BecameDirty, yet ValueUpdated comes once for the whole
        // batch. Parameter 1 is set before 0, so the list must cope with a gap.
        text.BeginBatchEdit();
        text.SetRawStringParameter(1, "B");
        text.SetLocalizedStringParameter(0, "name");
        text.MarkDirty();
        text.EndBatchEdit();

        Assert.Equal(("Hello Ann and B", 3, 1), (text.ToString(), dirty, updated));
    }

    [Fact]
    public void Dialog_reads_texts_saved_by_older_scenes()
    {
        using var run = new FrameworkRun(Configuration("English", "English"));
        var content = new MessageDialogContent { title = "name", text = "hello", textParams = ["A", "name"], buttons = [null, "short"] };
        content.buttonsContent.Add(new LocalizedText("name"));

        content.Validate();
        // The second call must not convert the old fields again, or "short" would appear twice.
        content.Validate();

        // Old text parameters are raw values: "name" stays as it is although it is also a key.
        Assert.Equal(("Ann", "Hello A and name"), (content.titleContent.Value, content.textContent.Value));
        // The null button is dropped, and the converted one comes after the button that was
        // already there.
        Assert.Equal(["Ann", "one two"], content.buttonsContent.Select(static button => button.Value));
    }

    internal static string Configuration(string standard, string languages)
    {
        // Empty entries are removed, so name[0] exists and an empty list gives an empty array.
        var list = languages.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static name =>
            $$"""{"name":"{{name.TrimStart('-')}}","isSupported":{{(name[0] == '-' ? "false" : "true")}}}""");
        // Four dollar signs make four braces open an expression, so the JSON can end in three. The
        // French table holds a Hebrew text, which gives the label tests a right-to-left case.
        return $$$$"""
            {"localization":{"defaultLanguage":"{{{{standard}}}}","languages":[{{{{string.Join(',', list)}}}}],
            "fontsConfiguration":[{"fontName":"NotoSans","lineHeightOffset":0}],
            "languageTranslationsCollection":{
            "english":{"hello":"Hello {0} and {1}","name":"Ann","short":"one two"},
            "french":{"hello":"bonjour","short":"אחת שתיים"}
            }}}
            """;
    }

    private sealed class Observer(Action<ILanguage> told) : ILanguageChangeObserver
    {
        public void OnRegisteredToLanguageChanges()
        {
        }

        public void OnUnregisteredFromLanguageChanges()
        {
        }

        /// <summary>
        /// Just this overload records, so a call of the string one adds no second entry.
        /// </summary>
        public void OnLanguageChanged(ILanguage language) => told(language);

        public void OnLanguageChanged(string languageName)
        {
        }
    }
}
