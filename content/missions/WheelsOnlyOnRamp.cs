namespace GameContent;

/// <summary>
/// Turns off collisions of the vehicle's body on a drawn ramp, so that only the wheels touch it. The ramp bends where
/// its pieces meet, and low parts of a solid body would get caught there.
/// </summary>
internal sealed class WheelsOnlyOnRamp : Component
{
    protected override void OnFirstFrame()
    {
        GameManager.Instance?.OnGameplayStart += DisableBody;
        JumpTrigger.OnAfterJumpEvent += EnableBody;
    }

    protected override void OnDestroyed()
    {
        GameManager.Instance?.OnGameplayStart -= DisableBody;
        JumpTrigger.OnAfterJumpEvent -= EnableBody;
    }

    private static void DisableBody() => Body?.DisableColliders();

    private static void EnableBody() => Body?.EnableColliders();

    private static CarDamageController? Body => NewCarCounterManager.Instance?.CarScript?.carDamageController.OrNone();
}
