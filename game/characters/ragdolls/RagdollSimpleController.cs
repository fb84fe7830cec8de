namespace Game;

/// <summary>A passenger that flies off the vehicle when something solid touches it after the jump.</summary>
public sealed class RagdollSimpleController : Component
{
    public Body? myVehicleRigid;
    public Body? mainRigid;

    /// <summary>Counts as the player's body for targets and cameras.</summary>
    public bool canTriggerWin;

    /// <summary>Feeds the passenger to a shredder.</summary>
    public void PrepareForShredd(Vector3 shredderPosition, Quaternion shredderRotation, bool endGame)
    {
    }
}
