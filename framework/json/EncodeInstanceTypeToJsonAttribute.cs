namespace Palvane.Serialization.Json;

/// <summary>Writes the object's type into the JSON text.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Field)]
public sealed class EncodeInstanceTypeToJsonAttribute : Attribute;
