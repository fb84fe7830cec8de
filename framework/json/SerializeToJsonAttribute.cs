namespace Palvane.Serialization.Json;

/// <summary>Serializes a field that is not public or is marked as not serialized.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializeToJsonAttribute : Attribute;
