namespace GameContent;

/// <summary>
/// Pays coins for each broken bone. A character who falls limply breaks more bones. A character who curls up breaks fewer bones, but flies
/// farther.
/// </summary>
internal sealed class BoneReward : Component
{
    /// <summary>Coins for each broken bone, without upgrades.</summary>
    public const int CoinsPerBone = 60;

    protected override void OnCreated() => RagdollSkeleton.BoneInjuredEvent += Pay;

    protected override void OnDestroyed() => RagdollSkeleton.BoneInjuredEvent -= Pay;

    private static void Pay(BoneTypes bone) =>
        PointsManager.Instance?.ShowHitNotification(RearWheelDrive.WorldPos + Vector3.UnitY, CoinsPerBone, true);
}
