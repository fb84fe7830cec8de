namespace GameContent;

/// <summary>A hit pays more than whatever else one can run into.</summary>
internal sealed class TargetPrize : Component
{
    public int worth;

    public void Pay() => PointsManager.Instance?.ShowHitNotification(Transform.Position, worth, true, Object);
}
