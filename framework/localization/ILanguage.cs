using System.Globalization;

namespace Palvane.Localization;

public interface ILanguage
{
    string Name { get; }

    /// <summary>The language's name in the language itself, such as "Deutsch".</summary>
    string TranslatedName { get; }

    bool RightToLeft { get; }

    /// <summary>Rules for upper and lower case, numbers and dates.</summary>
    CultureInfo CultureInfo { get; }
}
