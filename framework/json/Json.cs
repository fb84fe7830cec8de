using Palvane.Serialization.Json;

namespace Palvane;

/// <summary>Converts between JSON text, property trees and objects.</summary>
public static class Json
{
    public static PropertyTree GetPropertyTreeFromJson(string json) => JsonParser.ParseJsonToPropertyTree(json, 0, out _);

    public static string GetJsonFromPropertyTree(PropertyTree tree, bool prettyPrint = false) =>
        Format(JsonParser.GetJsonFromPropertyTree(tree), prettyPrint);

    public static string SerializeToString(object? value, bool prettyPrint = false) =>
        Format(JsonSerializer.Serialize(value), prettyPrint);

    public static PropertyTree SerializeToPropertyTree(object? value) => GetPropertyTreeFromJson(SerializeToString(value));

    public static object? DeserializeFromString(Type type, string? json)
    {
        if (json is not null)
            return JsonDeserializer.DeserializeFromPropertyTree(type, GetPropertyTreeFromJson(json), new DeserializationArgs());
        Log.Error("Can't deserialize as object");
        return null;
    }

    /// <summary>
    /// Creates an object from JSON text. Throws an invalid cast exception if the text contains an object of another type.
    /// </summary>
    public static T? DeserializeFromString<T>(string? json) => (T?)DeserializeFromString(typeof(T), json);

    public static object? DeserializeFromPropertyTree(Type type, PropertyTree tree) =>
        JsonDeserializer.DeserializeFromPropertyTree(type, tree);

    public static T? DeserializeFromPropertyTree<T>(PropertyTree tree) => (T?)DeserializeFromPropertyTree(typeof(T), tree);

    public static string Enquote(string text) => $"\"{text}\"";

    public static string Escape(string? text) => JsonParser.Escape(text);

    private static string Format(string json, bool prettyPrint) => prettyPrint ? JsonUtility.PrettyPrintJson(json) : json;
}
