using Jitter2.LinearMath;

namespace Stage;

/// <summary>Where something looks for ground.</summary>
internal interface IReach
{
    bool Meets(in JBoundingBox box);
}
