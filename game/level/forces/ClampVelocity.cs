/*
 * Caps the speed of this object's body in each frame and keeps its direction.
 */
namespace Game;

public sealed class ClampVelocity : Component
{
    /// <summary>Maximum speed, in metres per second.</summary>
    public float maxMagnitude;

    private Body? rigid;

    protected override void OnFirstFrame() => rigid = Get<Body>();

    protected override void FrameStep()
    {
        // Comparing squares avoids a square root. The default maximum of 0 stops the body.
        if (rigid != null && rigid.Velocity.LengthSquared() > maxMagnitude * maxMagnitude)
            rigid.Velocity = Maths.Normalise(rigid.Velocity) * maxMagnitude;
    }
}
