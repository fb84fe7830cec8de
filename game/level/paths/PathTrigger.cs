/*
 * Hides its marker mesh and, on request, stores the progress on racePath's curve nearest to
 * newProgressTransform.
 */
namespace Game;

/// <summary>A waypoint that leads to a position on another path.</summary>
public sealed class PathTrigger : Component
{
    public RacePath? racePath;
    public Transform? newProgressTransform;
    public float calculatedProgress;

    protected override void OnCreated()
    {
        if (Get<MeshRenderer>() is { } seen)
            seen.Enabled = false;
    }

    /// <summary>
    /// Build racePath's spline first: the search on an empty curve returns 0.
    /// </summary>
    public void CalculateNewProgress()
    {
        if (racePath != null && newProgressTransform != null)
            calculatedProgress = racePath.spline.FindProgress(newProgressTransform.Position, 1);
    }
}
