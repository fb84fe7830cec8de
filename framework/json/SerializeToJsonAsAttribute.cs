namespace Palvane.Serialization.Json;

/// <summary>Sets the key under which a field is written to JSON. When reading, the field's name is accepted too.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializeToJsonAsAttribute(string alias) : Attribute
{
    public string Alias { get; } = alias;
}
