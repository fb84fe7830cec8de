/*
 * Creates a joint in the physics library for a wheel, hinge or fixed joint and controls it until
 * it is dropped. The factory methods convert anchors and angles to the spaces and units of the
 * library, and the private constructor then adds the result to the world. Drive and SetSpring
 * change the running joint, and Drop removes it for good.
 */
using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Stage;

/// <summary>The physics library's counterpart of a 2D joint.</summary>
internal sealed class Link2D
{
    public readonly Solid2D Own, Held;
    private readonly Joint _raw;

    private Link2D(Joint2D joint, Solid2D own, Solid2D held, Joint raw)
    {
        Own = own;
        Held = held;
        _raw = raw;
        // Must be set before the joint is added, because the world then decides whether existing
        // contacts between the two bodies must be filtered again.
        raw.CollideConnected = joint.CollidesConnected;
        own.World.Raw.Add(raw);
        // Adding a joint doesn't wake bodies, and sleeping ones would not react to it.
        own.Wake();
        held.Wake();
    }

    public bool IsDropped { get; private set; }

    /// <summary>
    /// The library multiplies the impulse of the last step by the given inverse time: an impulse of
    /// 3 in a step of 0.02 s is a force of 150.
    /// </summary>
    public Vector2 Force => IsDropped ? Vector2.Zero : _raw.GetReactionForce(1 / Time.Step).Plain();

    public float Torque => IsDropped ? 0 : _raw.GetReactionTorque(1 / Time.Step);

    /// <summary>Angular velocity of the connected body relative to the joint's own body, in radians per second.</summary>
    public float Speed => Held.Spin - Own.Spin;

    /// <summary>Anchors in the spaces of the two simulated bodies.</summary>
    private static (Vector2 Own, Vector2 Held) Anchors(Joint2D joint) => (
        ToFrame(joint.OwnBody, joint.Anchor),
        ToFrame(joint.ConnectedBody, joint.ConnectedAnchor));

    /// <summary>
    /// Without a body, the point is already in world space. This fits the static ground body, which
    /// lies at the origin with angle 0.
    /// </summary>
    private static Vector2 ToFrame(Body2D? body, Vector2 point) =>
        body is null ? point : Plane2D.Flat(Vector3.Transform(new Vector3(point, 0), Collider2D.FrameOf(body)));

    public static Link2D Wheel(WheelJoint2D joint, Solid2D own, Solid2D held)
    {
        var (anchor, other) = Anchors(joint);
        var axis = ToFrame(joint.OwnBody, Plane2D.Rotate(Vector2.UnitX, joint.Angle * Plane2D.Radians));
        var raw = new WheelJoint(own.Raw, held.Raw, other.Raw(), own.Raw.GetWorldVector(Maths.Normalise(axis).Raw()), false)
        {
            // The constructor takes just one anchor, so both are set here. If they are apart, the
            // joint pulls them together.
            LocalAnchorA = anchor.Raw(),
            LocalAnchorB = other.Raw(),
        };
        return new Link2D(joint, own, held, raw);
    }

    public static Link2D Hinge(HingeJoint2D joint, Solid2D own, Solid2D held)
    {
        var (anchor, other) = Anchors(joint);
        var raw = new RevoluteJoint(own.Raw, held.Raw, anchor.Raw(), other.Raw(), false) { ReferenceAngle = RestAngle(joint, own, held) };
        if (joint.Limits is { } limits)
        {
            // Limits count from the reference angle set above, and the library expects radians.
            raw.SetLimits(limits.Min * Plane2D.Radians, limits.Max * Plane2D.Radians);
            raw.LimitEnabled = true;
        }
        return new Link2D(joint, own, held, raw);
    }

    public static Link2D Fixed(FixedJoint2D joint, Solid2D own, Solid2D held)
    {
        var (anchor, other) = Anchors(joint);
        return new Link2D(joint, own, held, new WeldJoint(own.Raw, held.Raw, anchor.Raw(), other.Raw(), false)
        {
            ReferenceAngle = RestAngle(joint, own, held),
        });
    }

    /// <summary>
    /// Angle between the two bodies at which the joint is at rest. The bodies may have made full turns, which are added to the angle.
    /// </summary>
    private static float RestAngle(Joint2D joint, Solid2D own, Solid2D held)
    {
        // Picks the angle closest to the current one that differs from the rest angle by full
        // turns. With a rest angle of 0 and a current angle of 12.6, the result is about 12.57, or
        // two turns. Without this, the joint would unwind them.
        var now = held.Angle - own.Angle;
        return now + MathF.IEEERemainder(joint.RestAngle - now, MathF.Tau);
    }

    /// <summary>
    /// The speed is passed on unconverted, in radians per second. Fixed joints have no motor and
    /// ignore the call.
    /// </summary>
    public void Drive(bool on, float speed, float maxTorque)
    {
        switch (_raw)
        {
            case WheelJoint wheel:
                wheel.MotorEnabled = on;
                wheel.MotorSpeed = speed;
                wheel.MaxMotorTorque = maxTorque;
                break;
            case RevoluteJoint hinge:
                hinge.MotorEnabled = on;
                hinge.MotorSpeed = speed;
                hinge.MaxMotorTorque = maxTorque;
                break;
        }
    }

    public void SetSpring(float frequency, float damping)
    {
        if (_raw is WheelJoint wheel)
        {
            wheel.Frequency = frequency;
            wheel.DampingRatio = damping;
        }
    }

    public void Drop()
    {
        // Makes repeated calls harmless, as the joint can be removed from the world just once.
        if (IsDropped)
            return;
        IsDropped = true;
        Own.Wake();
        Held.Wake();
        Own.World.Raw.Remove(_raw);
    }
}
