namespace Palvane.Localization;

/// <summary>For events bound in a scene.</summary>
public static class LocalizationCommands
{
    [EventMethod]
    public static void SetActiveLanguage(LanguageParam param) => Core.Localization?.SetActiveLanguage(param.language);
}
