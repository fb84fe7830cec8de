namespace Palvane.Serialization.Json;

/// <summary>Serializes a collection like any other object: by its fields, not by its elements.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class SerializeToJsonDirectlyAttribute : Attribute;
