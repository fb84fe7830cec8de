using System.Globalization;
using System.Text;

namespace Palvane.Serialization.Json;

/// <summary>Reads and writes JSON text character by character. Scalars keep their original text.</summary>
public static class JsonParser
{
    /// <summary>Maximum number of levels in a document. Deeper documents are rejected, because a stack overflow can't be caught.</summary>
    internal const int MaximumDepth = 256;

    private const int ExcerptLength = 30;
    private const int ExcerptLead = 10;

    public static PropertyTree ParseJsonToPropertyTree(string json, int startPosition, out int endPosition)
    {
        endPosition = startPosition;
        return startPosition >= json.Length ? new PropertyTree() : new Level(json, startPosition, 0, new BareTexts()).Read(ref endPosition);
    }

    public static string GetJsonFromPropertyTree(PropertyTree tree)
    {
        var json = new StringBuilder();
        Write(tree, json, 0);
        return json.ToString();
    }

    public static string Escape(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return "";
        var result = new StringBuilder(text.Length + 4);
        AppendEscaped(result, text);
        return result.ToString();
    }

    internal static void AppendEscaped(StringBuilder result, string text)
    {
        foreach (var character in text)
        {
            _ = character switch
            {
                '\b' => result.Append("\\b"),
                '\t' => result.Append("\\t"),
                '\n' => result.Append("\\n"),
                '\f' => result.Append("\\f"),
                '\r' => result.Append("\\r"),
                '"' => result.Append("\\\""),
                '\\' => result.Append("\\\\"),
                _ when IsWrittenAsCode(character) => result.Append(CultureInfo.InvariantCulture, $"\\u{(int)character:x4}"),
                _ => result.Append(character),
            };
        }
    }

    internal static void AppendQuoted(StringBuilder result, string? text)
    {
        result.Append('"');
        AppendEscaped(result, text ?? "");
        result.Append('"');
    }

    internal static void CheckDepth(int depth)
    {
        if (depth > MaximumDepth)
            throw new InvalidJsonFormatException($"The document is nested deeper than {MaximumDepth} levels.");
    }

    private static bool IsWrittenAsCode(char character) => character is
        <= '\u001f' or (>= '\u007f' and <= '\u009f') or '\u00ad' or (>= '\u0600' and <= '\u0604') or '\u070f' or '\u17b4' or '\u17b5'
        or (>= '\u200c' and <= '\u200f') or (>= '\u2028' and <= '\u202f') or (>= '\u2060' and <= '\u206f') or '\ufeff' or >= '\ufff0';

    private static void Write(PropertyTree tree, StringBuilder json, int depth)
    {
        CheckDepth(depth);
        json.Append(tree.HasSequentialLayout ? '[' : '{');
        var first = true;
        foreach (var (key, property) in tree.Properties)
        {
            BeginMember(tree, key, json, ref first);
            if (property is JsonProperty { EnquoteValue: false })
                json.Append(property.Value);
            else
                AppendQuoted(json, property.Value);
        }
        foreach (var (key, subtree) in tree.PropertyTrees)
        {
            BeginMember(tree, key, json, ref first);
            Write(subtree, json, depth + 1);
        }
        json.Append(tree.HasSequentialLayout ? ']' : '}');
    }

    private static void BeginMember(PropertyTree tree, string key, StringBuilder json, ref bool first)
    {
        if (!first)
            json.Append(',');
        first = false;
        if (tree.HasSequentialLayout)
            return;
        AppendQuoted(json, key);
        json.Append(':');
    }

    /// <summary>
    /// Logs JSON strings that lack their quotes, but only the first few of each document, because a document from outside may contain
    /// thousands.
    /// </summary>
    private sealed class BareTexts
    {
        private const int MaxReports = 5;
        private const int MaxLength = 100;

        private int _count;

        public void Report(string text)
        {
            if (_count++ >= MaxReports)
                return;
            var excerpt = text.Length <= MaxLength ? text : text[..MaxLength];
            Log.ErrorFormat("The value {0} is not a proper unescaped value in JSON. This will throw exceptions in future updates", excerpt);
        }
    }

    /// <summary>Reads the members of one object or array.</summary>
    private sealed class Level(string json, int startPosition, int depth, BareTexts bareTexts)
    {
        private const int Unset = -1;

        private readonly PropertyTree _tree = new();
        private readonly bool _isArray = startPosition > 0 && json[startPosition - 1] == '[';
        private string? _key;
        private int _index;
        private bool _readingKey;
        private bool _readingValue;
        private bool _inQuotes;
        private bool _escape;
        private bool _quotedValue;
        private int _start = Unset;
        private int _end = Unset;
        private StringBuilder? _buffer;

        /// <summary>
        /// Reads an object or an array. If the closing bracket is missing, the end position is after the end of the text.
        /// </summary>
        public PropertyTree Read(ref int endPosition)
        {
            CheckDepth(depth);
            _readingValue = _isArray;
            _key = _isArray ? "0" : null;
            var seen = 0;
            for (var i = startPosition; i < json.Length; i++)
            {
                var character = json[i];
                if (!_inQuotes && char.IsWhiteSpace(character))
                {
                    if (_readingValue && _start != Unset && _end == Unset)
                        _end = i;
                    continue;
                }
                seen++;
                if (_escape)
                {
                    _buffer!.Append(ReadEscaped(character, ref i));
                    _escape = false;
                    continue;
                }
                if (character == '\\')
                {
                    BeginEscape(i);
                    continue;
                }
                if (_inQuotes && character != '"')
                {
                    _buffer?.Append(character);
                    continue;
                }
                if (seen > 1 && _readingValue && character is (',' or '}' or ']'))
                    EndValue(i);
                switch (character)
                {
                    case '"':
                        ReadQuote(i);
                        break;
                    case ',':
                        NextElement(i);
                        break;
                    case ':':
                        if (string.IsNullOrEmpty(_key))
                            throw Error(i, "Read a ':' character, but there is no key before it.");
                        _readingValue = true;
                        break;
                    case '{' or '[':
                        var end = json.Length;
                        var nested = new Level(json, i + 1, depth + 1, bareTexts).Read(ref end);
                        i = end;
                        if (string.IsNullOrEmpty(_key))
                        {
                            endPosition = end;
                            return nested;
                        }
                        _tree.AddPropertyTree(_key, nested);
                        BeginMember();
                        break;
                    case ']':
                        _tree.HasSequentialLayout = true;
                        endPosition = i;
                        return _tree;
                    case '}':
                        endPosition = i;
                        return _tree;
                    default:
                        ReadBare(character, i);
                        break;
                }
            }
            return _tree;
        }

        private void BeginEscape(int position)
        {
            if (_start == Unset)
                throw Error(position, "Read a '\\' character, but there is no text that it could belong to.");
            _buffer ??= new StringBuilder(json, _start, position - _start, position - _start + 4);
            _escape = true;
        }

        private char ReadEscaped(char character, ref int position)
        {
            switch (character)
            {
                case '"' or '\\' or '/':
                    return character;
                case 'b':
                    return '\b';
                case 'f':
                    return '\f';
                case 'n':
                    return '\n';
                case 'r':
                    return '\r';
                case 't':
                    return '\t';
                case 'u':
                    break;
                default:
                    throw new InvalidJsonFormatException(string.Create(
                        CultureInfo.InvariantCulture,
                        $"The incoming character '{character}' ({(int)character}) is not a valid escaped character!"));
            }
            var digits = json.AsSpan(position + 1, Math.Min(4, json.Length - position - 1));
            if (digits.Length < 4 || !ushort.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var code))
                throw new InvalidJsonFormatException($"The incoming unicode sequence '0x{digits}' can not be parsed to an integer!");
            position += 4;
            return (char)code;
        }

        private void EndValue(int position)
        {
            if (_start == Unset && _buffer is null)
                throw Error(position, $"Read a '{json[position]}' character, but there is no value before it.");
            var text = _buffer?.ToString() ?? json[_start..(_end == Unset ? position : _end)];
            _tree.AddProperty(_key!, new JsonProperty(text, _quotedValue ? JsonObjectType.String : GetBareType(text)));
            BeginMember();
        }

        private void BeginMember()
        {
            _quotedValue = _readingValue = false;
            _buffer = null;
            _start = _end = Unset;
            _key = "";
        }

        private JsonObjectType GetBareType(string text)
        {
            if (text is "true" or "false")
                return JsonObjectType.Boolean;
            if (text == "null")
                return JsonObjectType.Null;
            if (JsonUtility.IsValidJsonNumber(text))
                return JsonObjectType.Number;
            bareTexts.Report(text);
            return JsonObjectType.String;
        }

        private void ReadQuote(int position)
        {
            if (_readingKey)
            {
                _key = _buffer?.ToString() ?? json[_start..position];
                _readingKey = _readingValue = _inQuotes = false;
                _buffer = null;
                _start = Unset;
            }
            else if (!_readingValue)
            {
                _inQuotes = _readingKey = true;
                _start = position + 1;
            }
            else if (_inQuotes)
            {
                _end = position;
                _inQuotes = false;
                _quotedValue = true;
            }
            else if (_start == Unset)
            {
                _inQuotes = true;
                _start = position + 1;
            }
            else
            {
                throw Error(position, "Read a '\"' character, but currently parsing unenquoted value, this is not allowed!");
            }
        }

        private void NextElement(int position)
        {
            if (!_isArray)
                return;
            if (_readingValue)
                throw Error(position, "Read a ',' character, but there is no value before it.");
            _index++;
            _key = _index.ToString(CultureInfo.InvariantCulture);
            _readingValue = true;
        }

        private void ReadBare(char character, int position)
        {
            if (!_readingKey && !_readingValue)
            {
                throw Error(
                    position,
                    $"Read a '{character}' character, but because currently not parsing neither key, nor value, this is not allowed.");
            }
            if (_start == Unset)
                _start = position;
            _buffer?.Append(character);
        }

        private InvalidJsonFormatException Error(int position, string what)
        {
            var from = Math.Max(0, position - ExcerptLead);
            var excerpt = json.AsSpan(from, Math.Min(ExcerptLength, json.Length - from));
            return new InvalidJsonFormatException(
                string.Create(CultureInfo.InvariantCulture, $"JSON error at '{position}' '{excerpt}': {what}")
            );
        }
    }
}
