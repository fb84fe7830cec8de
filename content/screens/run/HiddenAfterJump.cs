namespace GameContent;

/// <summary>
/// Hides the object with this component when the vehicle leaves the ramp, because the object is only useful on the slope.
/// </summary>
internal sealed class HiddenAfterJump : Component
{
    protected override void OnCreated() => JumpTrigger.OnJumpEvent += Leave;

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= Leave;

    private void Leave() => Object.SetActive(false);
}
