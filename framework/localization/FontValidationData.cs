namespace Palvane.Localization;

/// <summary>The languages that one font was checked for, and those that it supports.</summary>
internal sealed class FontValidationData
{
    public readonly HashSet<string> CheckedLanguages = [];
    public readonly HashSet<string> SupportedLanguages = [];
}
