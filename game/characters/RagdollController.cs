namespace Game;

/// <summary>
/// The player's character: rides the vehicle, is thrown off it or launched, and ends as a ragdoll. The stages stand in
/// the files beside this one.
/// </summary>
public sealed partial class RagdollController : Component
{
    private Body rigid = null!;
    private Transform? target;

    protected override void OnCreated()
    {
        Ins = this;
        firstHitDone = false;
        rigid = Get<Body>()!;
        target = Transform;
    }

    public void StartDriving()
    {
    }

    public void HandleJump() => RaiseStartJump();

    public void JumpRagdoll()
    {
    }

    public void SetParametersAnim()
    {
    }

    public void RunningStartEnd()
    {
    }

    public void SetIgnoreStartVelocity(bool ignore) => isIgnoreStartingVelocity = ignore;

    public void SetCustomAddTorque(Vector3 min, Vector3 max)
    {
    }

    public void SetCustomAddForce(Vector3 min, Vector3 max)
    {
    }

    public void EnableRagdoll(bool enablePhysicRagdoll)
    {
    }

    public void SetVelocity(float boostFactor)
    {
    }

    public void EnableWaterVelocity()
    {
    }

    /// <summary>Throws all of it.</summary>
    public void SetWholeRagdollVelocity(Vector3 velocity)
    {
    }

    /// <summary>Squashes the animated body.</summary>
    public void SetAnimTransScale(float scale)
    {
    }

    private void RaiseStartJump()
    {
        onStartJumpActon?.Invoke();
        OnStartJumpEvent?.Invoke();
    }

    protected override void ContactBegan(Contact contact)
    {
        onHitAction?.Invoke();
        OnRagdollFirstHitEvent?.Invoke();
    }
}
