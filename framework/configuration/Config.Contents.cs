/*
 * Writes a patch tree into live objects through reflection. UpdateContents chooses a routine by
 * the target's runtime type: list or array, dictionary, or plain object. Each routine calls
 * UpdateContents again for nested objects that exist and deserializes a new one where the slot is
 * null, so references held elsewhere stay valid. Within each routine, subtrees are applied before
 * single values. Members that can't be matched or converted are skipped, while the rest of the
 * patch still applies.
 */
using System.Globalization;
using System.Reflection;
using Palvane.Serialization.Json;
using Palvane.Utility;

namespace Palvane.Config;

/// <summary>Applies a configuration patch to objects that services already hold, without replacing those objects.</summary>
public partial class Config
{
    /// <summary>Maximum length of a list. Patches come from outside, so they must not create lists of unlimited length.</summary>
    private const int MaximumListLength = 10_000;

    public static void UpdateContents(object target, PropertyTree source)
    {
        // An object that opts out keeps its whole contents, because nested objects are reached
        // only through it.
        if (target is IExternalUpdateController { WantsExternalUpdates: false })
            return;
        var type = target.GetType();
        // Leave out strings. They are objects too, but their fields must not be patched.
        if (type.IsValueType || type == typeof(string))
            return;
        if (ReflectionUtility.IsListOrArray(type))
        {
            // A refused list patch returns here, so the target gets no notification. Nested
            // objects are notified before the object that contains them.
            if (UpdateContentsOfArray(target, source, type))
                return;
        }
        else if (
            type.GetInterfaces().Any(static known => known.IsGenericType && known.GetGenericTypeDefinition() == typeof(IDictionary<,>))
        )
        {
            if (UpdateContentsOfDictionary(target, source, type))
                return;
        }
        else
        {
            UpdateContentsOfComplexObject(target, source, type);
        }
        (target as IExternalUpdateNotifier)?.UpdatedExternally();
    }

    /// <summary>Updates the contents of an object. Returns true if the object refused the update.</summary>
    public static bool UpdateContentsOfComplexObject(object target, PropertyTree source, Type type)
    {
        // Refuses a patch that contains the name of a type. An existing object can't change its type.
        if (source.Properties.ContainsKey(JsonSerializer.EncodedTypeKey))
            return true;
        foreach (var (key, subtree) in source.PropertyTrees)
        {
            // An unknown key is logged by FindField and skipped, so one wrong name doesn't block
            // the other members.
            if (FindField(type, key) is not { } field || !JsonDeserializer.TakesMembers(field.FieldType, subtree, key))
                continue;
            if (field.GetValue(target) is { } value)
                UpdateContents(value, subtree);
            else
                field.SetValue(target, Json.DeserializeFromPropertyTree(field.FieldType, subtree));
        }
        // Single values replace the field's value outright. The text "null" resets the field to
        // its zero value.
        foreach (var (key, property) in source.Properties)
            if (FindField(type, key) is { } field && TryConvert(field.FieldType, property, key, out var value))
                field.SetValue(target, value);
        return false;
    }

    /// <summary>
    /// Updates a list by index, where the patch's keys are the indexes as text. Returns true if the
    /// patch was refused, in which case the list is unchanged. A patch can lengthen a list but
    /// never shortens it.
    /// </summary>
    public static bool UpdateContentsOfArray(object target, PropertyTree source, Type type)
    {
        if (target is not IList list)
        {
            Log.Error(type.IsArray ? "Can't parse target sequential object to Array!" : "Can't parse target sequential object to IList!");
            return true;
        }
        var elementType = ReflectionUtility.GetArrayTypeElementType(type);
        var needed = 0;
        // Checks all keys before the first write, so that a bad index can't leave the list half
        // updated. NumberStyles.None rejects signs and spaces, so "-1" fails here, as does a
        // number too large for int. A list of 3 elements accepts indexes up to 9,999, and one of
        // 12,000 up to 11,999.
        foreach (var key in source.Properties.Keys.Concat(source.PropertyTrees.Keys))
        {
            if (
                !int.TryParse(key, NumberStyles.None, CultureInfo.InvariantCulture, out var index)
                || index >= Math.Max(list.Count, MaximumListLength)
            )
            {
                Log.ErrorFormat("The patch of a list has the index '{0}', which is not allowed. The list will not be updated!", key);
                return true;
            }
            needed = Math.Max(needed, index + 1);
        }
        // Arrays have a fixed length: with 3 elements, the key "2" passes and "3" is refused.
        if (needed > list.Count && type.IsArray)
        {
            Log.Error("Dynamic expansion of arrays is not supported through reflection. Array will not be updated!");
            return true;
        }
        // Fills up to the highest index, since the writes below need existing slots. A list of 2
        // elements patched at "4" grows to 5, and slots 2 and 3 keep zero values unless the patch
        // sets them too.
        while (list.Count < needed)
            list.Add(GetZero(elementType));
        foreach (var (key, subtree) in source.PropertyTrees)
        {
            if (!JsonDeserializer.TakesMembers(elementType, subtree, key))
                continue;
            var index = int.Parse(key, CultureInfo.InvariantCulture);
            if (list[index] is { } element)
                UpdateContents(element, subtree);
            else
                list[index] = Json.DeserializeFromPropertyTree(elementType, subtree);
        }
        // The text "null" clears the slot but keeps it, so later indexes don't shift.
        foreach (var (key, property) in source.Properties)
            if (TryConvert(elementType, property, key, out var value))
                list[int.Parse(key, CultureInfo.InvariantCulture)] = value;
        return false;
    }

    /// <summary>
    /// Updates the values of existing entries and returns true if the dictionary can't be patched.
    /// Keys that the dictionary doesn't hold are skipped.
    /// </summary>
    public static bool UpdateContentsOfDictionary(object target, PropertyTree source, Type type)
    {
        // These are the arguments of the type itself, so a non-generic class derived from a
        // dictionary has none and is refused.
        var arguments = type.GetGenericArguments();
        if (arguments.Length != 2 || !(arguments[0] == typeof(string) || arguments[0].IsEnum || arguments[0].IsPrimitive))
        {
            Log.ErrorFormat("Can't update contents in dictionary of type <{0}>. The key needs to be a string, enum, or a primitive", type);
            return true;
        }
        if (target is not IDictionary dictionary)
        {
            Log.ErrorFormat("Couldn't cast the object of type <{0}> to dictionary", type);
            return true;
        }
        foreach (var (keyText, subtree) in source.PropertyTrees)
        {
            if (
                !TryFindKey(dictionary, arguments[0], keyText, out var key)
                || !JsonDeserializer.TakesMembers(arguments[1], subtree, keyText)
            )
                continue;
            if (dictionary[key] is { } value)
                UpdateContents(value, subtree);
            else
                dictionary[key] = Json.DeserializeFromPropertyTree(arguments[1], subtree);
        }
        foreach (var (keyText, property) in source.Properties)
            if (TryFindKey(dictionary, arguments[0], keyText, out var key) && TryConvert(arguments[1], property, keyText, out var value))
                dictionary[key] = value;
        return false;
    }

    /// <summary>Finds the first field that is serialized under this key instead of its own name.</summary>
    public static FieldInfo? FindAliasedField(Type type, string key) =>
        GetNamedFields(type).FirstOrDefault(field => JsonUtility.GetAlias(field) == key);

    private static FieldInfo? FindField(Type type, string key)
    {
        // A field's own name wins over another field's alias.
        var field = GetNamedFields(type).FirstOrDefault(field => field.Name == key) ?? FindAliasedField(type, key);
        if (field is null)
            Log.ErrorFormat("Could not find field `{0}` for object of type <{1}>", key, type);
        return field;
    }

    // Lists the fields that a patch can change by name: all except the private fields of base types.
    private static IEnumerable<FieldInfo> GetNamedFields(Type type) =>
        ReflectionUtility.GetAllFieldsForType(type).Where(field => field.DeclaringType == type || !field.IsPrivate);

    /// <summary>
    /// Parses the key's text into the dictionary's key type, and returns true only if the
    /// dictionary contains that key. Text that can't be parsed is logged, an absent key is not.
    /// Callers must ignore the key on false.
    /// </summary>
    private static bool TryFindKey(IDictionary dictionary, Type keyType, string text, out object key)
    {
        if (JsonDeserializer.TryParseValueType(keyType, text, JsonObjectType.String, out var parsed) && parsed is not null)
        {
            key = parsed;
            return dictionary.Contains(key);
        }
        Log.ErrorFormat("The key '{0}' of a patch does not fit a dictionary with keys of type <{1}>", text, keyType);
        key = text;
        return false;
    }

    // Converts a patch's text to a value. The text "null" removes a value that an earlier patch had added.
    private static bool TryConvert(Type type, SmartProperty<string?> property, string key, out object? value)
    {
        // Must be set first: for "null" in any letter case the conversion doesn't run, and this is
        // the result, such as 0 for an int or null for a string.
        value = GetZero(type);
        return property.Value?.ToLowerInvariant() == "null" || JsonDeserializer.TryConvert(type, property, key, out value);
    }

    /// <summary>
    /// Creates the boxed default of a value type. For a nullable value type, CreateInstance returns
    /// null.
    /// </summary>
    private static object? GetZero(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;
}
