namespace Game;

/// <summary>Pulls the player toward this object until the run is won.</summary>
public sealed class TargetTriggerForce : Component
{
    /// <summary>Velocity that is added to the player in each frame, in metres per second.</summary>
    public float force = 1;

    private Body? playerRigid;

    protected override void OnFirstFrame() => Enabled = playerRigid != null;

    protected override void TriggerBegan(Collider other)
    {
        if (playerRigid != null)
            return;
        playerRigid = other.Above<RearWheelDrive>()?.rigid ?? other.Above<RagdollController>()?.ragdollMainRigid;
        if (playerRigid != null)
            Enabled = true;
    }

    protected override void FrameStep()
    {
        if (playerRigid != null)
            playerRigid.AddForce(Maths.Normalise(Transform.Position - playerRigid.Position) * force, ForceMode.VelocityChange);
        if (GameManager.win)
            Enabled = false;
    }
}
