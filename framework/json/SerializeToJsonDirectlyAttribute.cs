namespace Palvane.Serialization.Json;

/// <summary>Serializes a collection as an object with its fields instead of its elements.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class SerializeToJsonDirectlyAttribute : Attribute;
