/*
 * Accepts boxes that a ray enters within length, counted in multiples of direction.
 */
using Jitter2.LinearMath;

namespace Stage;

internal readonly struct RayReach(JVector origin, JVector direction, float length) : IReach
{
    public bool Meets(in JBoundingBox box) => box.RayIntersect(origin, direction, out var enter) && enter <= length;
}
