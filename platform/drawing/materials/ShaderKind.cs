/*
 * Selects sources and defines in ProgramStore.Make, where Picture and Soft compile alike.
 */
namespace Stage;

internal enum ShaderKind
{
    Universal,
    Picture,
    Ring,
    Soft,
    Glow,
    Sky,
}
