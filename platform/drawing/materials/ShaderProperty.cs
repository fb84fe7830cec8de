namespace Stage;

/// <summary>A value that materials of a shader have, with its default.</summary>
internal readonly record struct ShaderProperty(string Name, PropertyKind Kind, Vector4 Default = default);
