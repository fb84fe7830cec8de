using System.Text.RegularExpressions;
using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Content.Tests;

public sealed class LanguageTests
{
    [Fact]
    public void Every_language_has_every_text_and_the_fonts_can_show_it()
    {
        using var run = Start(null);
        var service = Core.Localization!;
        var keys = Core.Config!.GetPropertyTree("localization/languageTranslationsCollection/english")!.Properties;
        Font[] faces = [GameFonts.Screen, Font.BuiltIn("Arial.ttf")!, .. Font.Fallback];
        foreach (var language in service.GetAllLanguages())
        {
            foreach (var (key, english) in keys)
            {
                Assert.True(service.TryGetString(key, language, out var text) && text.Length > 0, $"{language.Name}: {key}");
                Assert.Equal(Placeholders(english.Value!), Placeholders(text));
                var missing = text.Where(letter => letter != '\n' && !faces.Any(face => face.HasCharacter(letter)));
                Assert.True(!missing.Any(), $"{language.Name}: {key} has letters that no font shows: {string.Concat(missing)}");
                Assert.False(Regex.IsMatch(text, " [!?:;»]"), $"{language.Name}: {key} needs a no-break space before a punctuation mark");
            }
            var count = service.GetAllStrings(language).Length;
            Assert.True(count == keys.Count, $"{language.Name} has {count} texts, English has {keys.Count}");
        }
    }

    [Fact]
    public void Chosen_language_survives_a_restart()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (Start(folder))
        {
            Assert.Equal("English", Core.Localization!.ActiveLanguage!.Name);
            Choose("German");
            Assert.Equal("German", Core.Localization.ActiveLanguage.Name);
        }
        using (Start(folder))
            Assert.Equal("German", Core.Localization.ActiveLanguage.Name);
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("English", "ENGLISH")]
    [InlineData("Turkish", "TÜRKÇE")]
    public void List_shows_each_language_in_its_own_capitals(string language, string shown)
    {
        using var run = Start(null);
        Choose("Turkish");
        BoardManager.Instance!.ShowBoard(Board.languages);
        run.Step(10);
        Assert.Equal(shown, Search.All<LanguageButton>().Find(button => button.Name == language)!.title!.Text);
    }

    [Fact]
    public void Page_after_leaving_the_game_uses_the_chosen_language()
    {
        using var run = Start(null);
        Choose("German");
        Assert.Equal(("Du hast das Spiel verlassen.", "Zurück zum Spiel"), SystemAddress.Words());
    }

    private static void Choose(string language) =>
        Search.All<LanguageButton>(inactive: true).Find(button => button.Name == language)!.button!.OnClick.Raise();

    private static IEnumerable<string> Placeholders(string text) => Regex.Matches(text, @"\{\d+\}").Select(match => match.Value).Order();

    private static GameRun Start(string? folder)
    {
        var run = FreshRun.Start(new RunOptions { DataFolder = folder, Content = Product.Content(), Hooks = Product.Hooks() });
        run.Load("Main");
        run.StepUntil(static () => Core.IsInitialized && LanguagesPanel.IsInstanceExists, 10);
        return run;
    }
}
