/*
 * Describes one material property; without a given default, all components are zero.
 */
namespace Stage;

internal readonly record struct ShaderProperty(string Name, PropertyKind Kind, Vector4 Default = default);
