namespace Palvane.Serialization.Json;

/// <summary>The key in the text; reading accepts the field's name too.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializeToJsonAsAttribute(string alias) : Attribute
{
    public string Alias { get; } = alias;
}
