/*
 * Selects the conversion in TextUtility.ToCase; Raw leaves the text unchanged.
 */
namespace Palvane.Utility;

public enum TextCaseFormat
{
    Raw = 0,
    UpperCase = 1,
    LowerCase = 2,
    SentenceCase = 3,
    TitleCase = 4,
}
