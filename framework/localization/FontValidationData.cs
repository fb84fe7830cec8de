namespace Palvane.Localization;

/// <summary>What is known of one font: the languages that were looked through, and those it can show.</summary>
internal sealed class FontValidationData
{
    public readonly HashSet<string> CheckedLanguages = [];
    public readonly HashSet<string> SupportedLanguages = [];
}
