using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A closed shape in the space of its body, whose centre of mass is the origin.</summary>
internal abstract class ConvexPart : RigidBodyShape
{
    public readonly Part Part;

    protected JVector Center;

    protected ConvexPart(Part part) => Part = part;

    /// <summary>Takes the matrix from the collider's own space to the body's.</summary>
    public abstract void Place(in Matrix4x4 matrix);

    /// <summary>Half of the smallest side.</summary>
    public abstract float Thinness { get; }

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

    /// <summary>How far the shape stretches from its centre along a unit direction, to either side.</summary>
    protected abstract float Reach(in JVector direction);

    protected static JVector Direction(in Matrix4x4 matrix, Vector3 own) => Vector3.TransformNormal(own, matrix);
}
