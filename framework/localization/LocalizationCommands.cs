namespace Palvane.Localization;

/// <summary>Commands for events that are bound in a scene.</summary>
public static class LocalizationCommands
{
    [EventMethod]
    public static void SetActiveLanguage(LanguageParam param) => Core.Localization?.SetActiveLanguage(param.language);
}
