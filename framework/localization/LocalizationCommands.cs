namespace Palvane.Localization;

/// <summary>Commands that a scene can bind to its events.</summary>
public static class LocalizationCommands
{
    [EventMethod]
    public static void SetActiveLanguage(LanguageParam param) => Core.Localization?.SetActiveLanguage(param.language);
}
