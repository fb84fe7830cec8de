namespace GameContent;

/// <summary>
/// Who sits in his vehicle does not care how steeply it falls. From outside it is seen to fly into its target and out of it with
/// its nose only a little down, and not to stand on that. It is only seen so.
/// </summary>
internal sealed class LevelFlight : Component
{
    /// <summary>Degrees by which its roof leans at most.</summary>
    private const float Most = 22;

    /// <summary>Shares a second, in real time, at which that ends once it has crashed.</summary>
    private const float Rate = 5;

    private RearWheelDrive _vehicle = null!;
    private float _part = 1;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void LateStep()
    {
        if (
            !_vehicle.afterJump
            || _vehicle.inputRotationTrans.OrNone() is not { Parent: { } holder } seen
            || ReferenceEquals(seen, Transform)
        )
            return;
        _part = GameManager.win || !_vehicle.afterFirstHit ? 1 : Maths.MoveTowards(_part, 0, Rate * Time.RealDelta);
        var roof = Transform.Up;
        var axis = Maths.Normalise(Vector3.Cross(Transform.Up, Vector3.UnitY));
        var over = MathF.Acos(Maths.Clamp(roof.Y, -1, 1)) - Most * Maths.ToRadians;
        if (over <= 0 || _part == 0 || axis == Vector3.Zero)
            return;
        var upright = Quaternion.CreateFromAxisAngle(axis, over * _part);
        seen.ShowAt(seen.LocalPosition, Quaternion.Inverse(holder.Rotation) * upright * seen.Rotation);
    }
}
