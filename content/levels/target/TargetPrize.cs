namespace GameContent;

/// <summary>Pays the reward for hitting the target, which is higher than for anything else.</summary>
internal sealed class TargetPrize : Component
{
    public int worth;

    public void Pay() => PointsManager.Instance?.ShowHitNotification(Transform.Position, worth, true, Object);
}
