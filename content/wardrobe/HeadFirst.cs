namespace GameContent;

/// <summary>
/// Keeps a driver in the air lying with his head forward, however he was thrown, so that players see where he flies.
/// </summary>
internal sealed class HeadFirst : Component
{
    /// <summary>Turning speed per radian of deviation, in radians per second.</summary>
    private const float TurnRate = 5;
    /// <summary>Largest turning speed, in radians per second.</summary>
    private const float MaxSpin = 9;
    /// <summary>How fast the driver reaches the wanted turning speed, per second.</summary>
    private const float SpinRate = 10;

    /// <summary>Forward lean of the driver, in degrees. 0 is upright.</summary>
    public float lean = 68;

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid: { } hips })
            return;
        var deviation = Maths.FromEuler(lean, 0, 0) * Quaternion.Inverse(hips.Rotation);
        if (deviation.W < 0)
            deviation = -deviation;
        var axis = new Vector3(deviation.X, deviation.Y, deviation.Z);
        var halfAngle = MathF.Acos(Math.Min(deviation.W, 1));
        var wanted = halfAngle < 0.01f ? Vector3.Zero : Maths.Normalise(axis) * Math.Min(2 * halfAngle * TurnRate, MaxSpin);
        hips.Spin = Maths.Lerp(hips.Spin, wanted, Maths.Clamp01(SpinRate * Time.Delta));
    }
}
