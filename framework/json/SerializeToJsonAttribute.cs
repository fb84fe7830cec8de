namespace Palvane.Serialization.Json;

/// <summary>Includes a field in JSON even if it is private or has the <see cref="NonSerializedAttribute"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializeToJsonAttribute : Attribute;
