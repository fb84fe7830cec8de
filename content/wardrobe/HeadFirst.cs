namespace GameContent;

/// <summary>A driver in the air lies on it with his head ahead, whatever has thrown him: one sees at once where he flies.</summary>
internal sealed class HeadFirst : Component
{
    /// <summary>Radians a second for each of what he is turned away, at most, and how soon he has them.</summary>
    private const float Rate = 5;
    private const float Most = 9;
    private const float Grip = 10;

    /// <summary>Degrees by which he leans forward: 0 is upright.</summary>
    public float lean = 68;

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid: { } hips })
            return;
        var off = Maths.FromEuler(lean, 0, 0) * Quaternion.Inverse(hips.Rotation);
        if (off.W < 0)
            off = -off;
        var axis = new Vector3(off.X, off.Y, off.Z);
        var half = MathF.Acos(Math.Min(off.W, 1));
        var wanted = half < 0.01f ? Vector3.Zero : Maths.Normalise(axis) * Math.Min(2 * half * Rate, Most);
        hips.Spin = Maths.Lerp(hips.Spin, wanted, Maths.Clamp01(Grip * Time.Delta));
    }
}
