/*
 * Tells what a ShaderProperty holds; its default is a Vector4 regardless.
 */
namespace Stage;

internal enum PropertyKind
{
    Number,
    Color,
    Texture,
}
