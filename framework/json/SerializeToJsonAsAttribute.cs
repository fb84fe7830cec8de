namespace Palvane.Serialization.Json;

/// <summary>The key in the text. When reading, the field's name is accepted too.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializeToJsonAsAttribute(string alias) : Attribute
{
    public string Alias { get; } = alias;
}
