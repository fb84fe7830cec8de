using System.Globalization;

namespace Palvane.Localization;

public interface ILanguage
{
    string Name { get; }

    /// <summary>The language's name in itself.</summary>
    string TranslatedName { get; }

    bool RightToLeft { get; }

    /// <summary>Its rules for upper and lower case.</summary>
    CultureInfo CultureInfo { get; }
}
