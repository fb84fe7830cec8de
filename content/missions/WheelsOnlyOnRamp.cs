namespace GameContent;

/// <summary>
/// Turns off collisions of the vehicle's body on a drawn ramp, so that only the wheels touch the ramp. Low parts of the body would get
/// caught where the ramp bends.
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
