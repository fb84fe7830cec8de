using Palvane.Serialization.Json;

namespace Palvane.Localization;

/// <summary>
/// Writes the translations into the configuration. This class can't read them, because the game looks them up directly in the
/// configuration document.
/// </summary>
public class LanguageTranslationsCollection : ICustomJsonSerialization
{
    public List<LanguageTranslations> languageTranslations = [];

    /// <summary>Returns the name under which a language's translations are stored in the configuration document.</summary>
    public static string ConvertLanguageToConfigString(string languageName) => languageName.ToLowerInvariant();

    [Obsolete("Use ConvertLanguageToConfigString.")]
    public static string ConverLanguageToConfigString(string languageName) => ConvertLanguageToConfigString(languageName);

    PropertyTree ICustomJsonSerialization.Serialize()
    {
        var result = new PropertyTree();
        foreach (var language in languageTranslations)
        {
            if (string.IsNullOrEmpty(language.languageName))
                continue;
            var translations = new PropertyTree();
            foreach (var pair in language.translationKeyValues)
                if (!string.IsNullOrEmpty(pair.key))
                    translations.AddProperty(pair.key, new JsonProperty(pair.value));
            result.AddPropertyTree(ConvertLanguageToConfigString(language.languageName), translations);
        }
        return result;
    }

    void ICustomJsonSerialization.Deserialize(PropertyTree tree)
    {
    }
}
