/*
 * Carries the language name for the SetActiveLanguage commands.
 */
namespace Palvane.Localization;

public class LanguageParam : EventParameterComponent
{
    public string language = "";
}
