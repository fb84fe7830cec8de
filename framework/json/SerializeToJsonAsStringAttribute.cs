namespace Palvane.Serialization.Json;

/// <summary>Writes enumerations by name, and numbers and booleans in quotes.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Enum)]
public sealed class SerializeToJsonAsStringAttribute : Attribute;
