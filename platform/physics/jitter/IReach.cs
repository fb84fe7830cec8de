using Jitter2.LinearMath;

namespace Stage;

/// <summary>An area in which physics needs the ground's triangles, for example around a body or along a ray.</summary>
internal interface IReach
{
    bool Meets(in JBoundingBox box);
}
