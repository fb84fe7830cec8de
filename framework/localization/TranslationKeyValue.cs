/*
 * Pairs one translation key with its value, both empty until set.
 */
namespace Palvane.Localization;

public class TranslationKeyValue
{
    public string key = "";
    public string value = "";
}
