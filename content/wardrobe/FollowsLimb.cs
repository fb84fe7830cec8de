namespace GameContent;

/// <summary>
/// Makes a garment follow a limb. If it were a child of the limb, it would disappear in the star pose, which deactivates the limbs'
/// objects.
/// </summary>
internal sealed class FollowsLimb : Component
{
    public Transform? limb;

    protected override void LateStep() => Transform.SetPose(limb!.Position, limb.Rotation);
}
