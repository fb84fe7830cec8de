/*
 * Places points by a rotation followed by a shift, with cosine and sine stored for reuse.
 */
namespace Stage;

/// <summary>A position and a rotation in the plane.</summary>
internal readonly record struct Place2D(Vector2 Origin, float Cosine, float Sine)
{
    public Place2D(Vector2 origin, float angle)
        : this(origin, MathF.Cos(angle), MathF.Sin(angle))
    {
    }

    /// <summary>
    /// With origin (2, 0) and a quarter turn, (1, 0) becomes (2, 1).
    /// </summary>
    public Vector2 Of(Vector2 own) => Origin + new Vector2(own.X * Cosine - own.Y * Sine, own.X * Sine + own.Y * Cosine);

    public Place2D Moved(Vector2 by) => this with { Origin = Origin + by };
}
