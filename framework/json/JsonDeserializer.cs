using System.Globalization;
using System.Reflection;
using System.Runtime.Serialization;
using Palvane.Utility;

namespace Palvane.Serialization.Json;

/// <summary>Creates an object of a given type from a property tree by setting its fields.</summary>
public static class JsonDeserializer
{
    public static object? DeserializeFromPropertyTree(Type? type, PropertyTree? propertyTree, DeserializationArgs? args = null)
    {
        if (propertyTree is null)
        {
            Exceptions.Throw(new ArgumentException("Property tree cannot be null", nameof(propertyTree)));
            return null;
        }
        var encoded = GetEncodedType(type, propertyTree);
        if (type == typeof(PropertyTree) && encoded?.IsAssignableTo(typeof(PropertyTree)) != true)
            return propertyTree;
        type = encoded ?? type;
        if (type is null)
        {
            Exceptions.Throw(new ArgumentException("Type cannot be null when deserializing object", nameof(type)));
            return null;
        }
        return new Reader(args ?? new DeserializationArgs()).Read(type, propertyTree);
    }

    /// <summary>
    /// Converts a single JSON value. If the text can't be converted, the result for numbers, booleans, characters and dates is zero.
    /// </summary>
    public static bool TryParseValueType(Type? type, string? text, JsonObjectType objectType, out object? value)
    {
        value = text;
        if (type is null)
            return false;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
            return TryParseEnum(type, text, ref value);
        var invariant = CultureInfo.InvariantCulture;
        bool parsed;
        (parsed, value) = Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => (bool.TryParse(text, out var flag), flag),
            TypeCode.SByte => (sbyte.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.Byte => (byte.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.Int16 => (short.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.UInt16 => (ushort.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.Int32 => (int.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.UInt32 => (uint.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.Int64 => (long.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.UInt64 => (ulong.TryParse(text, NumberStyles.Integer, invariant, out var number), number),
            TypeCode.Single => (float.TryParse(text, NumberStyles.Any, invariant, out var number), number),
            TypeCode.Double => (double.TryParse(text, NumberStyles.Any, invariant, out var number), number),
            TypeCode.Decimal => (decimal.TryParse(text, NumberStyles.Any, invariant, out var number), number),
            TypeCode.Char => TryParseChar(text),
            TypeCode.DateTime => (DateTime.TryParse(text, invariant, out var moment), moment),
            _ when type == typeof(TimeSpan) => (TimeSpan.TryParse(text, invariant, out var span), span),
            _ => ((bool, object?))
                (true, objectType is JsonObjectType.String or JsonObjectType.Number or JsonObjectType.Boolean ? text : null),
        };
        return parsed;
    }

    /// <summary>Returns false if the text can't be converted to the type.</summary>
    internal static bool TryConvert(Type type, SmartProperty<string?> property, string name, out object? value)
    {
        value = type.IsValueType ? Activator.CreateInstance(type) : null;
        if (property.Value == "null")
            return true;
        var parsed = TryParseValueType(type, property.Value, GetObjectType(property), out var result);
        var fits = result is null || result.GetType().IsAssignableTo(Nullable.GetUnderlyingType(type) ?? type);
        if (!parsed || !fits)
            Log.ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", name, property.Value);
        if (fits)
            value = result ?? value;
        return fits;
    }

    /// <summary>
    /// Whether a JSON object or array can be converted to the type. Logs an error if not, for example if the type is a string or a number.
    /// </summary>
    internal static bool TakesMembers(Type type, PropertyTree tree, string name)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (Type.GetTypeCode(type) == TypeCode.Object && type != typeof(TimeSpan))
            return true;
        Log.ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", name, JsonParser.GetJsonFromPropertyTree(tree));
        return false;
    }

    private static JsonObjectType GetObjectType(SmartProperty<string?> property) =>
        property is JsonProperty json ? json.ObjectType : JsonObjectType.String;

    private static (bool, object?) TryParseChar(string? text)
    {
        if (text?.Length == 1)
            return (true, text[0]);
        var parsed = ushort.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var code);
        return (parsed, (char)code);
    }

    private static bool TryParseEnum(Type type, string? text, ref object? value)
    {
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            value = Enum.ToObject(type, number);
        else if (text is not null && Enum.IsDefined(type, text))
            value = Enum.Parse(type, text);
        else
            return false;
        return true;
    }

    // Returns the type that a JSON object names for itself. The text may come from outside, so only types of the program that match the
    // requested type are accepted.
    private static Type? GetEncodedType(Type? requested, PropertyTree tree)
    {
        var name = tree.Properties.TryGetValue(JsonSerializer.EncodedTypeKey, out var property) ? property.Value : null;
        if (string.IsNullOrEmpty(name) || ReflectionUtility.GetTypeIncludingFormerNames(name) is not { } type)
            return null;
        return ReflectionUtility.IsProgramType(type) && !type.IsAbstract && type.IsAssignableTo(requested ?? typeof(object)) ? type : null;
    }

    private sealed class Reader(DeserializationArgs args)
    {
        public object? Read(Type type, PropertyTree tree)
        {
            if (type == typeof(object))
                return tree.HasSequentialLayout
                    ? ReadArray(typeof(object[]), tree)
                    : ReadDictionary(typeof(Dictionary<string, object?>), tree);
            if (type == typeof(PropertyTree))
                return tree;
            if (type.IsArray)
                return ReadArray(type, tree);
            var result = ReflectionUtility.CreateInstance(type)!;
            if (result is ICustomJsonSerialization custom)
            {
                custom.Deserialize(tree);
                return result;
            }
            if (type.IsGenericType && result is IList list)
                FillList(list, ReflectionUtility.GetArrayTypeElementType(type), tree);
            else if (ReflectionUtility.IsDictionary(type))
                FillDictionary((IDictionary)result, type, tree);
            else
                FillObject(result, type, tree);
            (result as IDeserializationCallback)?.OnDeserialization(null);
            return result;
        }

        private object? ReadMember(Type type, PropertyTree tree) => DeserializeFromPropertyTree(type, tree, args);

        private void FillObject(object target, Type type, PropertyTree tree)
        {
            foreach (var (key, property) in tree.Properties)
                if (GetFieldForKey(type, key) is { } field && TryConvert(field.FieldType, property, field.Name, out var value))
                    field.SetValue(target, value);
            foreach (var (key, subtree) in tree.PropertyTrees)
                if (GetFieldForKey(type, key) is { } field && TakesMembers(field.FieldType, subtree, field.Name))
                    field.SetValue(target, ReadMember(field.FieldType, subtree));
        }

        private void FillList(IList list, Type elementType, PropertyTree tree)
        {
            foreach (var property in tree.Properties.Values)
                if (TryConvertElement(elementType, property, $"array[{list.Count}]", out var value))
                    list.Add(value);
            foreach (var subtree in tree.PropertyTrees.Values)
                if (TakesMembers(elementType, subtree, $"array[{list.Count}]"))
                    list.Add(ReadMember(elementType, subtree));
        }

        private IDictionary ReadDictionary(Type type, PropertyTree tree)
        {
            var result = (IDictionary)ReflectionUtility.CreateInstance(type)!;
            FillDictionary(result, type, tree);
            return result;
        }

        private void FillDictionary(IDictionary dictionary, Type type, PropertyTree tree)
        {
            var arguments = type.GetGenericArguments();
            foreach (var (keyText, property) in tree.Properties)
                if (TryConvertKey(arguments[0], keyText, out var key) && TryConvertElement(arguments[1], property, "value", out var value))
                    dictionary[key] = value;
            foreach (var (keyText, subtree) in tree.PropertyTrees)
                if (TryConvertKey(arguments[0], keyText, out var key) && TakesMembers(arguments[1], subtree, "value"))
                    dictionary[key] = ReadMember(arguments[1], subtree);
        }

        private Array? ReadArray(Type type, PropertyTree tree)
        {
            if (type.GetElementType() is not { } elementType)
            {
                Log.WarningFormat("Could not fetch array element type from array of type {0}", type);
                return null;
            }
            var lengths = new int[type.GetArrayRank()];
            var level = tree;
            for (var i = 0; i < lengths.Length && level is not null; i++)
            {
                lengths[i] = level.Properties.Count + level.PropertyTrees.Count;
                level = level.PropertyTrees.Count > 0 ? level.PropertyTrees.GetAt(0).Value : null;
            }
            var result = Array.CreateInstance(elementType, lengths);
            FillDimension(result, elementType, tree, new int[lengths.Length], 0);
            return result;
        }

        private void FillDimension(Array array, Type elementType, PropertyTree tree, int[] at, int dimension)
        {
            for (var i = 0; i < array.GetLength(dimension); i++)
            {
                at[dimension] = i;
                var key = i.ToString(CultureInfo.InvariantCulture);
                var subtree = tree.PropertyTrees.GetValueOrDefault(key);
                if (dimension < array.Rank - 1)
                {
                    if (subtree is not null)
                        FillDimension(array, elementType, subtree, at, dimension + 1);
                }
                else if (subtree is not null)
                {
                    if (TakesMembers(elementType, subtree, $"array[{key}]"))
                        array.SetValue(ReadMember(elementType, subtree), at);
                }
                else if (
                    tree.Properties.TryGetValue(key, out var property) && TryConvert(elementType, property, $"array[{key}]", out var value)
                )
                {
                    array.SetValue(value, at);
                }
            }
        }

        /// <summary>Converts an element of a list or dictionary. Here, the string "null" stays a string; in fields it means null.</summary>
        private static bool TryConvertElement(Type type, SmartProperty<string?> property, string name, out object? value)
        {
            if (property is not JsonProperty { ObjectType: JsonObjectType.String, Value: "null" } || !type.IsAssignableFrom(typeof(string)))
                return TryConvert(type, property, name, out value);
            value = property.Value;
            return true;
        }

        private static bool TryConvertKey(Type type, string text, out object key)
        {
            if (TryParseValueType(type, text, JsonObjectType.String, out var parsed) && parsed is not null)
            {
                key = parsed;
                return true;
            }
            Log.ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", "key", text);
            key = text;
            return false;
        }

        private FieldInfo? GetFieldForKey(Type type, string key)
        {
            foreach (var field in args.GetFields(type))
                if (field.Name == key || JsonUtility.GetAlias(field) == key)
                    return field;
            return null;
        }
    }
}
