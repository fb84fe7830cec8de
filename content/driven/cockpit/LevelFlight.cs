namespace GameContent;

/// <summary>
/// Limits how far the vehicle seems to tilt in editions that are played from the driver's seat. In shots from outside, the vehicle flies
/// into and out of its target with its nose only a little down. Only the visible model changes, not the physics.
/// </summary>
internal sealed class LevelFlight : Component
{
    /// <summary>The largest visible tilt from upright, in any direction, in degrees.</summary>
    private const float LargestTilt = 22;

    /// <summary>How fast the visible model returns to the tilt of the physical vehicle after a crash, per second of real time.</summary>
    private const float EndRate = 5;

    private RearWheelDrive _vehicle = null!;
    private float _strength = 1;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void LateStep()
    {
        if (
            !_vehicle.afterJump
            || _vehicle.inputRotationTrans.OrNone() is not { Parent: { } holder } seen
            || ReferenceEquals(seen, Transform)
        )
            return;
        _strength = GameManager.win || !_vehicle.afterFirstHit ? 1 : Maths.MoveTowards(_strength, 0, EndRate * Time.RealDelta);
        var roof = Transform.Up;
        var axis = Maths.Normalise(Vector3.Cross(Transform.Up, Vector3.UnitY));
        var over = MathF.Acos(Maths.Clamp(roof.Y, -1, 1)) - LargestTilt * Maths.ToRadians;
        if (over <= 0 || _strength == 0 || axis == Vector3.Zero)
            return;
        var upright = Quaternion.CreateFromAxisAngle(axis, over * _strength);
        seen.ShowAt(seen.LocalPosition, Quaternion.Inverse(holder.Rotation) * upright * seen.Rotation);
    }
}
