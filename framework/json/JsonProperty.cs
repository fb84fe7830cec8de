namespace Palvane.Serialization.Json;

/// <summary>A scalar of a JSON document: its original text and its kind.</summary>
public class JsonProperty : SmartProperty<string?>
{
    public JsonProperty()
    {
    }

    public JsonProperty(string? value)
        : this(value, JsonObjectType.String)
    {
    }

    public JsonProperty(string? value, JsonObjectType objectType)
        : base(value)
    {
        ObjectType = objectType;
        EnquoteValue = objectType == JsonObjectType.String;
    }

    public JsonObjectType ObjectType { get; set; }

    /// <summary>Whether the value is written in quotes.</summary>
    public bool EnquoteValue { get; set; }
}
