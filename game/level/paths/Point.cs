/*
 * Pairs a place on a curve with its progress, as HermitSpline.FindClosest returns them.
 */
namespace Game;

/// <summary>A position on a curve.</summary>
public sealed class Point
{
    public Vector3 point;
    public float progress;

    public Point()
    {
    }

    public Point(Vector3 point, float progress)
    {
        this.point = point;
        this.progress = progress;
    }
}
