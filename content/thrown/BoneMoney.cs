namespace GameContent;

/// <summary>Every bone that breaks is paid for: to curl up leads farther, to fall loosely earns more.</summary>
internal sealed class BoneMoney : Component
{
    /// <summary>Of each, in coins, before what the upgrades make of it.</summary>
    public const int Worth = 60;

    protected override void OnCreated() => RagdollSkeleton.BoneInjuredEvent += Pay;

    protected override void OnDestroyed() => RagdollSkeleton.BoneInjuredEvent -= Pay;

    private static void Pay(BoneTypes bone) =>
        PointsManager.Instance?.ShowHitNotification(RearWheelDrive.WorldPos + Vector3.UnitY, Worth, true);
}
