/*
 * Applies the base class's limited tilt to the local y angle.
 */
namespace Game;

public sealed class RotateAngleY : RotateAngle
{
    private protected override string Keys => "Horizontal";

    private protected override ref float AngleOf(ref Vector3 euler) => ref euler.Y;
}
