/*
 * Applies the base class's limited tilt to the local z angle.
 */
namespace Game;

public sealed class RotateAngleZ : RotateAngle
{
    private protected override string Keys => "Vertical";

    private protected override ref float AngleOf(ref Vector3 euler) => ref euler.Z;
}
