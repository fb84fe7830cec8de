namespace GameContent;

/// <summary>
/// A drawn ramp bends where its pieces meet: only wheels roll over that. Whoever carries the player's character would be
/// solid from the start on, and be caught there with all that hangs low.
/// </summary>
internal sealed class WheelsAlone : Component
{
    protected override void OnFirstFrame()
    {
        GameManager.Instance?.OnGameplayStart += Roll;
        JumpTrigger.OnAfterJumpEvent += Leap;
    }

    protected override void OnDestroyed()
    {
        GameManager.Instance?.OnGameplayStart -= Roll;
        JumpTrigger.OnAfterJumpEvent -= Leap;
    }

    private static void Roll() => Body?.DisableColliders();

    private static void Leap() => Body?.EnableColliders();

    private static CarDamageController? Body => NewCarCounterManager.Instance?.CarScript?.carDamageController.OrNone();
}
