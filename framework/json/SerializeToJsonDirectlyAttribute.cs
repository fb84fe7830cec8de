namespace Palvane.Serialization.Json;

/// <summary>The collection is written as an object of its fields, not as its elements.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class SerializeToJsonDirectlyAttribute : Attribute;
