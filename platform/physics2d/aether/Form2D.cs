using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Dynamics;
using RawTransform = nkast.Aether.Physics2D.Common.Transform;

namespace Stage;

/// <summary>A 2D collider while it takes part in the simulation.</summary>
internal sealed class Form2D
{
    private const Steps TriggerSteps = Steps.TriggerBegan2D | Steps.TriggerStays2D | Steps.TriggerEnded2D;
    private const Steps ContactSteps = Steps.ContactBegan2D | Steps.ContactStays2D | Steps.ContactEnded2D;

    public readonly Collider2D Collider;
    public readonly Solid2D Solid;
    public readonly Fixture[] Fixtures;

    /// <summary>From the collider's own space to the frame of the solid.</summary>
    public readonly Matrix4x4 Matrix;

    public readonly bool IsTrigger;

    private Hearing _hearing;

    public Form2D(Collider2D collider, Solid2D solid, Matrix4x4 matrix, List<Shape> shapes)
    {
        Collider = collider;
        Solid = solid;
        Matrix = matrix;
        IsTrigger = collider.IsTrigger;
        Fixtures = new Fixture[shapes.Count];
        for (var i = 0; i < Fixtures.Length; i++)
        {
            var fixture = new Fixture(shapes[i]) { Tag = this, IsSensor = IsTrigger };
            solid.Raw.Add(fixture);
            Fixtures[i] = fixture;
        }
        TakeLayer();
    }

    public float Friction => Collider.Material is { } material ? material.Friction : 0.4f;

    public float Bounciness => Collider.Material is { } material ? material.Bounciness : 0;

    public bool HearsTriggers => (Heard & TriggerSteps) != 0;

    public bool HearsContacts => (Heard & ContactSteps) != 0;

    private Steps Heard => _hearing.Of(Collider.Owner, Solid.Body?.Owner ?? Collider.Owner);

    public static Form2D Of(Fixture fixture) => (Form2D)fixture.Tag;

    /// <summary>The library keeps layers apart by itself.</summary>
    public void TakeLayer()
    {
        var layer = Collider.Owner.Layer;
        foreach (var fixture in Fixtures)
        {
            fixture.CollisionCategories = (Category)(1 << layer);
            fixture.CollidesWith = (Category)PhysicsWorld2D.MaskOf(layer);
        }
    }

    /// <summary>Has the library ask its filter again.</summary>
    public void Refilter()
    {
        foreach (var fixture in Fixtures)
        {
            var mask = fixture.CollidesWith;
            fixture.CollidesWith = Category.None;
            fixture.CollidesWith = mask;
        }
        Solid.Wake();
    }

    public void Remove()
    {
        foreach (var fixture in Fixtures)
            Solid.Raw.Remove(fixture);
    }

    public bool Contains(Vector2 point)
    {
        var at = point.Raw();
        foreach (var fixture in Fixtures)
            if (fixture.TestPoint(ref at))
                return true;
        return false;
    }

    public bool Overlaps(Form2D other) => Overlaps(other, Solid.Raw.GetTransform(), other.Solid.Raw.GetTransform());

    public bool Overlaps(Form2D other, RawTransform own, RawTransform others)
    {
        foreach (var fixture in Fixtures)
            foreach (var foreign in other.Fixtures)
                if (Overlap(fixture.Shape, ref own, foreign.Shape, ref others))
                    return true;
        return false;
    }

    /// <summary>Lines consist of several edges.</summary>
    public static bool Overlap(Shape a, ref RawTransform placeA, Shape b, ref RawTransform placeB)
    {
        for (var i = 0; i < a.ChildCount; i++)
        {
            a.ComputeAABB(out var boxA, ref placeA, i);
            for (var j = 0; j < b.ChildCount; j++)
            {
                b.ComputeAABB(out var boxB, ref placeB, j);
                if (AABB.TestOverlap(ref boxA, ref boxB) && Collision.TestOverlap(a, i, b, j, ref placeA, ref placeB))
                    return true;
            }
        }
        return false;
    }

    /// <summary>The point itself when it is inside.</summary>
    public Vector2 NearestPoint(Vector2 point)
    {
        if (Contains(point))
            return point;
        var dot = new CircleShape(1e-4f, 0);
        var best = point;
        var least = float.MaxValue;
        foreach (var fixture in Fixtures)
        {
            for (var i = 0; i < fixture.Shape.ChildCount; i++)
            {
                var input = new DistanceInput
                {
                    ProxyA = new DistanceProxy(fixture.Shape, i),
                    ProxyB = new DistanceProxy(dot, 0),
                    TransformA = Solid.Raw.GetTransform(),
                    TransformB = new RawTransform(point.Raw(), 0),
                    UseRadii = fixture.Shape is CircleShape,
                };
                Distance.ComputeDistance(out var output, out _, input);
                if (output.Distance >= least)
                    continue;
                least = output.Distance;
                best = output.PointA.Plain();
            }
        }
        return best;
    }

    /// <summary>The box around the shape alone, without what the library adds for the motion.</summary>
    public AABB Box
    {
        get
        {
            var place = Solid.Raw.GetTransform();
            Fixtures[0].Shape.ComputeAABB(out var result, ref place, 0);
            foreach (var fixture in Fixtures)
            {
                for (var i = 0; i < fixture.Shape.ChildCount; i++)
                {
                    fixture.Shape.ComputeAABB(out var box, ref place, i);
                    result.Combine(ref box);
                }
            }
            return result;
        }
    }

    public Bounds Bounds
    {
        get
        {
            var box = Box;
            var depth = Collider.Transform.Position.Z;
            return Bounds.Between(new Vector3(box.LowerBound.Plain(), depth), new Vector3(box.UpperBound.Plain(), depth));
        }
    }
}
