using Jitter2.LinearMath;

namespace Stage;

/// <summary>An area in which something looks for ground.</summary>
internal interface IReach
{
    bool Meets(in JBoundingBox box);
}
