/*
 * Keeps the older command available to events: it logs a warning, then passes the parameter
 * unchanged to LocalizationCommands.
 */
namespace Palvane.Localization;

/// <summary>Older name of <see cref="LocalizationCommands"/>.</summary>
public static class LocaleCommands
{
    [EventMethod]
    public static void SetActiveLanguage(LanguageParam param)
    {
        Log.Warning("LocaleCommands is obsolete and will be removed in the future. Use LocalizationCommands instead.");
        LocalizationCommands.SetActiveLanguage(param);
    }
}
