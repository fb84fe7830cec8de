namespace Palvane.Serialization.Json;

/// <summary>Enumerations by their names, numbers and booleans in quotes.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Enum)]
public sealed class SerializeToJsonAsStringAttribute : Attribute;
