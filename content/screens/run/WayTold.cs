namespace GameContent;

/// <summary>At the end of a run its way is told of at the left edge, below the counters: beside it stands what was missed.</summary>
internal sealed class WayTold : Component
{
    public PointsManager points = null!;
    public UiText label = null!;
    public UiText value = null!;

    protected override void LateStep()
    {
        // It leaves from where it stood.
        if (points.currentShownNotificationType != PointsType.none)
            label.Alignment = value.Alignment = points.currentShownNotificationType == PointsType.totalDistance ? Alignment.MiddleLeft : Alignment.MiddleCenter;
    }
}
