/*
 * Groups one language's translations; without a name they aren't written.
 */
namespace Palvane.Localization;

public class LanguageTranslations
{
    public string languageName = "";
    public List<TranslationKeyValue> translationKeyValues = [];
}
