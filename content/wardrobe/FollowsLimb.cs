namespace GameContent;

/// <summary>
/// Makes a garment follow a limb. It can't be a child of the limb, because the star pose switches the limbs off and shows
/// only the skin.
/// </summary>
internal sealed class FollowsLimb : Component
{
    public Transform? limb;

    protected override void LateStep() => Transform.SetPose(limb!.Position, limb.Rotation);
}
