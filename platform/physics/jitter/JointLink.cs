using Jitter2;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A joint of a rider's limb in the physics library.</summary>
internal sealed class JointLink
{
    private const float Softness = 0.01f;
    private const float Bias = 0.05f;

    /// <summary>Joints can always turn by at least this angle in degrees, because a smaller range makes the limb tremble.</summary>
    private const float Narrow = 5;

    public readonly Solid Own;

    /// <summary>The body to which the limb is connected. Null if it is attached to a fixed point in the world.</summary>
    public readonly Solid? Held;

    private readonly World _world;
    private readonly List<Constraint> _constraints = [];
    private readonly BallSocket _socket;

    public JointLink(World world, CharacterJoint joint, Solid own, Solid? held)
    {
        _world = world;
        Own = own;
        Held = held;
        var first = held?.Raw ?? world.NullBody;
        var rest = joint.Rest;
        var other = joint.ConnectedBody;
        var (heldPosition, heldRotation) = held is null ? (Vector3.Zero, Quaternion.Identity) : (held.Position, held.Rotation);
        var heldScale = other is null ? Matrix4x4.Identity : Frames.ScaleOf(other.Transform);
        var heldAnchor = heldPosition + Vector3.Transform(Vector3.Transform(rest.Anchor, heldScale), heldRotation);
        var ownScale = Frames.ScaleOf(joint.Transform);

        // The physics library measures the limits of a joint from the limb's current pose, so the limb is moved to its modelled pose for a
        // moment.
        ref var data = ref own.Raw.Data;
        var position = data.Position;
        var orientation = data.Orientation;
        var turned = Quaternion.Normalize(heldRotation * rest.Turn);
        var ownAnchor = Vector3.Transform(Vector3.Transform(joint.Anchor, ownScale) - own.Com, turned);
        data.Orientation = turned;
        data.Position = heldAnchor - ownAnchor;

        _socket = Add<BallSocket>(first, own.Raw);
        _socket.Initialize(heldAnchor);
        var axis = Maths.Normalise(Vector3.Transform(joint.Axis, turned));
        var swing = Maths.Normalise(Maths.ProjectOnPlane(Vector3.Transform(joint.SwingAxis, turned), axis));
        if (axis == Vector3.Zero)
            axis = Vector3.UnitX;
        if (swing == Vector3.Zero)
            swing = Maths.Normalise(Vector3.Cross(axis, Math.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        Limit(joint, first, own.Raw, axis, swing, Vector3.Cross(axis, swing));

        own.Raw.Data.Position = position;
        own.Raw.Data.Orientation = orientation;
        if (held is null)
            return;
        own.Joined.Add(held);
        held.Joined.Add(own);
    }

    private T Add<T>(RigidBody first, RigidBody second) where T : Constraint, new()
    {
        var made = _world.CreateConstraint<T>(first, second);
        _constraints.Add(made);
        return made;
    }

    private void Limit(CharacterJoint joint, RigidBody first, RigidBody second, Vector3 axis, Vector3 swing, Vector3 across)
    {
        var low = Math.Min(joint.Twist.Low, joint.Twist.High);
        var high = Math.Max(joint.Twist.Low, joint.Twist.High);
        var swing1 = Math.Clamp(Math.Abs(joint.Swing1), 0, 177);
        var swing2 = Math.Clamp(Math.Abs(joint.Swing2), 0, 177);
        var free = high >= 180 || low <= -180;
        if (swing1 < Narrow && swing2 < Narrow)
        {
            Hinge(first, second, axis, free ? AngularLimit.Full : AngularLimit.FromDegree(low, high));
            return;
        }
        if (!free && high - low < 2 * Narrow && Math.Min(swing1, swing2) < Narrow)
        {
            Hinge(
                first,
                second,
                swing1 > swing2 ? swing : across,
                AngularLimit.FromDegree(-Math.Max(swing1, swing2), Math.Max(swing1, swing2))
            );
            return;
        }
        var cone = Add<EllipticalConeLimit>(first, second);
        // Limits how far the limb can swing, with one angle for each of two directions.
        cone.Initialize(
            axis,
            across,
            AngularLimit.FromDegree(0, Math.Max(swing1, Narrow)),
            AngularLimit.FromDegree(0, Math.Max(swing2, Narrow))
        );
        cone.Softness = Softness;
        cone.Bias = Bias;
        if (free)
            return;
        var twist = Add<TwistAngle>(first, second);
        twist.Initialize(axis, axis, AngularLimit.FromDegree(low, high));
        twist.Softness = Softness;
        twist.Bias = Bias;
    }

    private void Hinge(RigidBody first, RigidBody second, Vector3 axis, AngularLimit limit)
    {
        var hinge = Add<HingeAngle>(first, second);
        hinge.Initialize(axis, limit);
        hinge.LimitSoftness = Softness;
        hinge.LimitBias = Bias;
    }

    /// <summary>How far the two ends of the joint have been pulled apart.</summary>
    public Vector3 Gap => (Vector3)_socket.Anchor1 - (Vector3)_socket.Anchor2;

    public void Remove()
    {
        foreach (var constraint in _constraints)
            if (constraint.IsValid)
                _world.Remove(constraint);
        if (Own.Raw.IsValid)
            Own.Wake();
        if (Held is null)
            return;
        if (Held.Raw.IsValid)
            Held.Wake();
        Own.Joined.Remove(Held);
        Held.Joined.Remove(Own);
    }
}
