using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A shape without hollows that belongs to a body. Its position is relative to the body's centre of mass.</summary>
internal abstract class ConvexPart : RigidBodyShape
{
    /// <summary>
    /// Shapes that pass each other at a smaller distance than this, in metres, count as possibly touching, because gravity and other
    /// contacts can change their movement during the step.
    /// </summary>
    private const float Slack = 0.02f;

    public readonly Part Part;

    protected JVector Center;

    protected ConvexPart(Part part) => Part = part;

    /// <summary>
    /// Calculates the shape's size and position in its body. The matrix converts positions in the collider to positions in the body.
    /// </summary>
    public abstract void Place(in Matrix4x4 matrix);

    /// <summary>Radius of the sphere around the shape's centre that encloses it.</summary>
    public abstract float Radius { get; }

    /// <summary>Half the length of the shape's shortest side.</summary>
    public abstract float Thinness { get; }

    /// <summary>
    /// Whether two shapes can't touch in this step, judged by their distance, size and relative speed. This saves an exact test.
    /// </summary>
    public static bool StayApart(ConvexPart a, ConvexPart b)
    {
        ref var dataA = ref a.RigidBody.Data;
        ref var dataB = ref b.RigidBody.Data;
        Vector3 direction =
            dataB.Position
            + JVector.Transform(b.Center, dataB.Orientation)
            - dataA.Position
            - JVector.Transform(a.Center, dataA.Orientation);
        Vector3 motion = (dataB.Velocity - dataA.Velocity) * Time.Step;
        var reach = a.Radius + b.Radius + Slack +
            Time.Step * (dataA.AngularVelocity.Length() * a.Center.Length() + dataB.AngularVelocity.Length() * b.Center.Length());
        var along = motion.LengthSquared() > 1e-12f ? Maths.Clamp01(-Vector3.Dot(direction, motion) / motion.LengthSquared()) : 0;
        return (direction + motion * along).LengthSquared() > reach * reach;
    }

    public override void GetCenter(out JVector point) => point = Center;

    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
    {
        inertia = JSymmetricMatrix.Identity;
        com = Center;
        mass = 1;
    }

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        var x = JVector.ConjugatedTransform(JVector.UnitX, orientation);
        var y = JVector.ConjugatedTransform(JVector.UnitY, orientation);
        var z = JVector.ConjugatedTransform(JVector.UnitZ, orientation);
        var center = JVector.Transform(Center, orientation) + position;
        var reach = new JVector(Reach(x), Reach(y), Reach(z));
        box = new JBoundingBox(center - reach, center + reach);
    }

    /// <summary>Returns how far the shape extends from its centre in the given direction.</summary>
    protected abstract float Reach(in JVector direction);

    protected static JVector Direction(in Matrix4x4 matrix, Vector3 own) => Vector3.TransformNormal(own, matrix);
}
