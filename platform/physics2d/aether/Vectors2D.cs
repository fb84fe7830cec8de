/*
 * Copies X and Y between two types both named Vector2, hence the alias.
 */
using LibraryVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Stage;

internal static class Vectors2D
{
    public static LibraryVector Raw(this Vector2 value) => new(value.X, value.Y);

    public static Vector2 Plain(this LibraryVector value) => new(value.X, value.Y);
}
