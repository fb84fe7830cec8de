/*
 * Decides which fields of a type take part in JSON, checks the syntax of numbers and indents
 * compact JSON. Field selection asks TakesPart about the field's attributes and visibility, then
 * drops fields that carry one of the caller's excluded attributes. The number check and the
 * printer each make one pass from left to right, with small helpers that move the index or break
 * the line. No state is kept between calls, so the methods can be used in any order.
 */
using System.Reflection;
using System.Text;
using Palvane.Utility;

namespace Palvane.Serialization.Json;

public static class JsonUtility
{
    public static readonly Type[] NumberTypes =
    [
        typeof(byte), typeof(sbyte), typeof(decimal), typeof(double), typeof(float), typeof(int),
        typeof(uint), typeof(long), typeof(ulong), typeof(short), typeof(ushort),
    ];

    /// <summary>The fields that are serialized: first those of the type itself, then those of its base types.</summary>
    public static List<FieldInfo> GetSerializableFields(Type type, params Type[] dontSerializeFieldAttributesTypes)
    {
        List<FieldInfo> result = [];
        foreach (var field in ReflectionUtility.GetAllFieldsForType(type))
        {
            // Delegate fields are dropped here whatever their attributes say, even with
            // SerializeToJsonAttribute.
            if (field.FieldType.IsAssignableTo(typeof(Delegate)) || !TakesPart(field))
                continue;
            // Attribute types are compared exactly, so an attribute derived from an excluded type
            // doesn't exclude the field.
            if (!field.GetCustomAttributes(inherit: true).Any(marker => dontSerializeFieldAttributesTypes.Contains(marker.GetType())))
                result.Add(field);
        }
        return result;
    }

    /// <summary>Checks the whole text against the number syntax of RFC 8259.</summary>
    public static bool IsValidJsonNumber(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        var at = text[0] == '-' ? 1 : 0;
        // A leading zero must be the whole integer part. For "012" the index stops at 1, no later
        // branch moves it, and the length check at the end fails.
        if (at < text.Length && text[at] == '0')
            at++;
        else if (!SkipDigits(text, ref at))
            return false;
        if (at < text.Length && text[at] == '.')
        {
            at++;
            if (!SkipDigits(text, ref at))
                return false;
        }
        if (at < text.Length && text[at] is 'e' or 'E')
        {
            at++;
            if (at < text.Length && text[at] is '+' or '-')
                at++;
            if (!SkipDigits(text, ref at))
                return false;
        }
        return at == text.Length;
    }

    /// <summary>Formats compact text with one member per line and tabs for indentation.</summary>
    public static string PrettyPrintJson(string json)
    {
        var result = new StringBuilder(json.Length * 2);
        var level = 0;
        var inString = false;
        var backslashes = 0;
        foreach (var character in json)
        {
            // A quote counts only after an even number of backslashes: \" stays inside the string,
            // while the quote after \\ ends it.
            if (character == '"' && backslashes % 2 == 0)
                inString = !inString;
            backslashes = character == '\\' ? backslashes + 1 : 0;
            if (inString)
            {
                result.Append(character);
                continue;
            }
            switch (character)
            {
                case '{' or '[':
                    result.Append(character);
                    BreakLine(result, ++level);
                    break;
                case '}' or ']':
                    BreakLine(result, --level);
                    result.Append(character);
                    break;
                case ',':
                    result.Append(character);
                    BreakLine(result, level);
                    break;
                case ':':
                    result.Append(": ");
                    break;
                default:
                    result.Append(character);
                    break;
            }
        }
        return result.ToString();
    }

    /// <summary>
    /// Matches the exact type, so enumerations and nullable numbers don't count as numbers.
    /// </summary>
    internal static bool IsNumber(Type type) => Array.IndexOf(NumberTypes, type) >= 0;

    internal static string? GetAlias(FieldInfo field) => field.GetCustomAttribute<SerializeToJsonAsAttribute>()?.Alias;

    /// <summary>
    /// The first matching rule wins: DontSerializeToJson excludes, SerializeToJson includes, and
    /// otherwise public fields need the absence of NonSerialized while others need Copied.
    /// </summary>
    private static bool TakesPart(FieldInfo field)
    {
        if (field.IsDefined(typeof(DontSerializeToJsonAttribute)))
            return false;
        if (field.IsDefined(typeof(SerializeToJsonAttribute)))
            return true;
        return field.IsPublic ? !field.IsDefined(typeof(NonSerializedAttribute)) : field.IsDefined(typeof(CopiedAttribute));
    }

    /// <summary>
    /// Returns false if there was no digit at all, which is what rejects "-", "1." and "1e+".
    /// </summary>
    private static bool SkipDigits(string text, ref int at)
    {
        var from = at;
        while (at < text.Length && char.IsAsciiDigit(text[at]))
            at++;
        return at > from;
    }

    /// <summary>
    /// The level is clamped because surplus closing brackets make it negative, and Append throws on
    /// a negative repeat count.
    /// </summary>
    private static void BreakLine(StringBuilder result, int level) => result.Append(Environment.NewLine).Append('\t', Math.Max(0, level));
}
