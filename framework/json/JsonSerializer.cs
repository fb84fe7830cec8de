using System.Globalization;
using System.Reflection;
using System.Text;
using Palvane.Utility;

namespace Palvane.Serialization.Json;

/// <summary>Writes the fields of an object as compact JSON.</summary>
public static class JsonSerializer
{
    public const string EncodedTypeKey = "core_InstanceType";

    public static string Serialize(object? value, params Type[] dontSerializeFieldAttributesTypes)
    {
        var writer = new Writer(dontSerializeFieldAttributesTypes);
        writer.Write(value, null, 0);
        return writer.Json.ToString();
    }

    /// <summary>Returns the JSON text of a single value. The text does not depend on the device's language.</summary>
    internal static string ObjectValueToString(object? value) => value switch
    {
        null => "null",
        bool flag => flag ? "true" : "false",
        char character => ((int)character).ToString(CultureInfo.InvariantCulture),
        float number => number.ToString("G7", CultureInfo.InvariantCulture),
        double number => number.ToString("G15", CultureInfo.InvariantCulture),
        DateTime moment => moment.ToString("s", CultureInfo.InvariantCulture),
        TimeSpan span => span.ToString("c", CultureInfo.InvariantCulture),
        IFormattable other => other.ToString(null, CultureInfo.InvariantCulture),
        _ => JsonParser.Escape(value.ToString()),
    };

    private sealed class Writer(Type[] dontSerializeFieldAttributesTypes)
    {
        public readonly StringBuilder Json = new();

        public void Write(object? value, FieldInfo? field, int depth)
        {
            JsonParser.CheckDepth(depth);
            switch (value)
            {
                case null:
                    Json.Append("null");
                    return;
                case string text:
                    JsonParser.AppendQuoted(Json, text);
                    return;
                case Enum member:
                    if (IsWrittenAsString(field) || member.GetType().IsDefined(typeof(SerializeToJsonAsStringAttribute)))
                        JsonParser.AppendQuoted(Json, member.ToString());
                    else
                        Json.Append(member.ToString("D"));
                    return;
                case DateTime or TimeSpan:
                    Json.Append('"').Append(ObjectValueToString(value)).Append('"');
                    return;
                case PropertyTree tree:
                    Json.Append(JsonParser.GetJsonFromPropertyTree(tree));
                    return;
                case ICustomJsonSerialization custom:
                    Json.Append(JsonParser.GetJsonFromPropertyTree(custom.Serialize()));
                    return;
                case IDictionary dictionary:
                    WriteDictionary(dictionary, field, depth);
                    return;
                case Array array:
                    WriteArray(array, field, depth);
                    return;
                case IEnumerable elements when !value.GetType().IsDefined(typeof(SerializeToJsonDirectlyAttribute)):
                    WriteElements(elements, field, depth);
                    return;
            }
            var type = value.GetType();
            if (value is char or bool || JsonUtility.IsNumber(type))
                WriteScalar(value, field);
            else if (type.IsPrimitive)
                Log.ErrorFormat("Unable to parse object {0} of type {1} with key {2}", value, type, field is null ? null : GetKey(field));
            else
                SerializeClass(value, type, field, depth);
        }

        private void WriteScalar(object value, FieldInfo? field)
        {
            if (IsWrittenAsString(field))
                Json.Append('"').Append(ObjectValueToString(value)).Append('"');
            else
                Json.Append(ObjectValueToString(value));
        }

        private void SerializeClass(object value, Type type, FieldInfo? field, int depth)
        {
            Json.Append('{');
            var first = true;
            if (ShouldEncodeInstanceType(type, field))
            {
                WriteKey(EncodedTypeKey, ref first);
                JsonParser.AppendQuoted(Json, ReflectionUtility.GetStrippedTypeName(type));
            }
            foreach (var member in JsonUtility.GetSerializableFields(type, dontSerializeFieldAttributesTypes))
            {
                WriteKey(GetKey(member), ref first);
                Write(member.GetValue(value), member, depth + 1);
            }
            Json.Append('}');
        }

        private void WriteKey(string key, ref bool first)
        {
            if (!first)
                Json.Append(',');
            first = false;
            if (key.Length == 0)
                return;
            if (key.Contains('"'))
                Json.Append(key);
            else
                Json.Append('"').Append(key).Append('"');
            Json.Append(':');
        }

        private void WriteElements(IEnumerable elements, FieldInfo? field, int depth)
        {
            Json.Append('[');
            var first = true;
            foreach (var element in elements)
            {
                if (!first)
                    Json.Append(',');
                first = false;
                Write(element, field, depth + 1);
            }
            Json.Append(']');
        }

        private void WriteArray(Array array, FieldInfo? field, int depth)
        {
            if (array.Rank == 1)
                WriteElements(array, field, depth);
            else
                WriteDimension(array, new int[array.Rank], 0, field, depth);
        }

        private void WriteDimension(Array array, int[] at, int dimension, FieldInfo? field, int depth)
        {
            Json.Append('[');
            for (var i = 0; i < array.GetLength(dimension); i++)
            {
                if (i > 0)
                    Json.Append(',');
                at[dimension] = i;
                if (dimension == array.Rank - 1)
                    Write(array.GetValue(at), field, depth + 1);
                else
                    WriteDimension(array, at, dimension + 1, field, depth + 1);
            }
            Json.Append(']');
        }

        private void WriteDictionary(IDictionary dictionary, FieldInfo? field, int depth)
        {
            var arguments = dictionary.GetType().GetGenericArguments();
            if (arguments.Length != 2)
            {
                Json.Append("null");
                Log.Error(arguments.Length == 0
                    ? "Can't serialize non-generic dictionary"
                    : "Can't serialize dictionary of different number of args than 2!");
                return;
            }
            if (!arguments[0].IsPrimitive && !arguments[0].IsEnum && arguments[0] != typeof(string))
            {
                Json.Append("null");
                Log.ErrorFormat("Type {0} can't be used as a key in serialized dictionary!", arguments[0]);
                return;
            }
            Json.Append('{');
            var first = true;
            foreach (DictionaryEntry entry in dictionary)
            {
                if (!first)
                    Json.Append(',');
                first = false;
                JsonParser.AppendQuoted(
                    Json,
                    entry.Key as string ?? (entry.Key is Enum member ? member.ToString() : ObjectValueToString(entry.Key))
                );
                Json.Append(':');
                Write(entry.Value, field, depth + 1);
            }
            Json.Append('}');
        }

        private static bool IsWrittenAsString(FieldInfo? field) => field?.IsDefined(typeof(SerializeToJsonAsStringAttribute)) == true;

        private static string GetKey(FieldInfo field) => JsonUtility.GetAlias(field) ?? field.Name;

        // Whether to write the object's actual type into the JSON text. A field declared as an interface or abstract type can't be read
        // again without it.
        private static bool ShouldEncodeInstanceType(Type type, FieldInfo? field)
        {
            if (type.IsDefined(typeof(EncodeInstanceTypeToJsonAttribute)))
                return true;
            if (field is null)
                return false;
            if (field.IsDefined(typeof(EncodeInstanceTypeToJsonAttribute)) || field.FieldType.IsAbstract)
                return true;
            return ReflectionUtility.IsListOrArray(field.FieldType)
                && ReflectionUtility.GetArrayTypeElementType(field.FieldType).IsAbstract;
        }
    }
}
