namespace GameContent;

/// <summary>Goes with a limb, also while that is switched off: in the star pose only the skin is left of the limbs.</summary>
internal sealed class Worn : Component
{
    public Transform? limb;

    protected override void LateStep() => Transform.SetPose(limb!.Position, limb.Rotation);
}
