namespace GameContent;

/// <summary>
/// Every bone that breaks is paid for: to curl up leads farther, to fall loosely earns more. Time stands still for the first one
/// that a player ever sees break; after that it only falters.
/// </summary>
internal sealed class BoneMoney : Component
{
    /// <summary>Of each, in coins.</summary>
    public const int Worth = 60;

    // Seconds that it falters, and the pace of time in them.
    private const float Faltering = 0.2f;
    private const float Pace = 0.25f;

    private readonly PrefsValue _seen = new("seenBones", 0);
    private SlowMotionTrigger _pause = null!;
    private bool _falters;

    public static void Put(SceneBuilder s, SceneObject scenery)
    {
        var money = s.Object("BoneMoney", scenery).Add<BoneMoney>();
        money._pause = money.Object.Add<SlowMotionTrigger>();
        (money._pause.useSlowMotionWithDuration, money._pause.slowMotionDuration, money._pause.initMinTimeScale) = (true, Faltering, Pace);
    }

    protected override void OnCreated() => RagdollSkeleton.BoneInjuredEvent += Pay;

    protected override void OnDestroyed() => RagdollSkeleton.BoneInjuredEvent -= Pay;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        Enabled = false;
        RagdollSkeleton.WasSlowMotion = _falters = _seen.ValueInt > 0;
    }

    private void Pay(BoneTypes bone)
    {
        _seen.ValueInt = 1;
        if (_falters)
            _pause.ForceSlowMotion();
        _falters = false;
        PointsManager.Instance?.ShowHitNotification(RearWheelDrive.WorldPos + Vector3.UnitY, Worth, true);
    }
}
