/*
 * Counts a box as met unless it is disjoint from around.
 */
using Jitter2.LinearMath;

namespace Stage;

internal readonly struct BoxReach(JBoundingBox around) : IReach
{
    public bool Meets(in JBoundingBox box) => !JBoundingBox.Disjoint(box, around);
}
