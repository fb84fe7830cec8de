namespace GameContent;

/// <summary>
/// Turns off the collisions of the vehicle's body on a drawn ramp, so that only the wheels touch it. The ramp bends where its pieces
/// meet, and a solid body would get caught there with everything that hangs low.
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
