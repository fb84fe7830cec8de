using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A collider while it takes part in the simulation.</summary>
internal sealed class Part
{
    /// <summary>Minimum half thickness of a shape. Thinner shapes make the simulation unstable.</summary>
    public const float MinHalf = 0.002f;

    private const Steps TriggerSteps = Steps.TriggerBegan | Steps.TriggerStays | Steps.TriggerEnded;
    private const Steps ContactSteps = Steps.ContactBegan | Steps.ContactStays | Steps.ContactEnded;

    public readonly Collider Collider;
    public readonly Solid Solid;

    /// <summary>Converts positions in the collider's local space to positions in its body.</summary>
    public Matrix4x4 Matrix;

    public bool IsTrigger;
    public int Layer;

    /// <summary>Whether the collider has changed and must be checked for triggers in the next step, even if nothing moves.</summary>
    public bool IsChanged;

    /// <summary>Number of the last step in which the collider was checked for triggers.</summary>
    public int TestedIn;

    /// <summary>Whether some triangles of a large mesh are not in the physics library yet, because nothing has come near.</summary>
    public bool IsFar;

    private RigidBodyShape[] _shapes = [];
    private int _shapeCount;
    private Hearing _hearing;

    public Part(Collider collider, Solid solid)
    {
        Collider = collider;
        Solid = solid;
    }

    /// <summary>Shapes of the collider. For a large mesh, these are only the ones that something has come near to.</summary>
    public ReadOnlySpan<RigidBodyShape> Shapes => _shapes.AsSpan(0, _shapeCount);

    public void Take(RigidBodyShape[] shapes) => (_shapes, _shapeCount) = (shapes, shapes.Length);

    public void Add(RigidBodyShape shape)
    {
        if (_shapeCount == _shapes.Length)
            Array.Resize(ref _shapes, Math.Max(256, _shapeCount * 2));
        _shapes[_shapeCount++] = shape;
    }

    public bool IsMesh => IsFar || Shapes.Length > 0 && Shapes[0] is TrianglePart;

    public float Friction => Collider.Material is { } material ? material.Friction : 0.6f;

    public float Bounciness => Collider.Material is { } material ? material.Bounciness : 0;

    public bool HearsTriggers => (Heard & TriggerSteps) != 0;

    public bool HearsContacts => (Heard & ContactSteps) != 0;

    private Steps Heard => _hearing.Of(Collider.Owner, Solid.Body?.Owner ?? Collider.Owner);

    /// <summary>Updates the position of the shape in its body.</summary>
    public void Place()
    {
        if (Shapes[0] is not ConvexPart convex)
            return;
        var matrix = Matrix;
        matrix.Translation -= Solid.Com;
        convex.Place(matrix);
    }

    /// <summary>Returns the point of the collider that is nearest to the given one. A point inside it is returned unchanged.</summary>
    public Vector3 NearestPoint(Vector3 point)
    {
        Solid.World.FarGround.Enter(this);
        var best = point;
        var min = float.MaxValue;
        var dot = SupportPrimitives.CreatePoint();
        foreach (var shape in Shapes)
        {
            if (!shape.Distance(dot, JQuaternion.Identity, point, out _, out var near, out _, out var distance))
                return point;
            if (distance >= min)
                continue;
            min = distance;
            best = near;
        }
        return best;
    }

    /// <summary>The bounding box of the collider in its current position.</summary>
    public JBoundingBox Box
    {
        get
        {
            var result = JBoundingBox.SmallBox;
            ref var data = ref Solid.Raw.Data;
            foreach (var shape in Shapes)
            {
                shape.CalculateBoundingBox(data.Orientation, data.Position, out var box);
                result = JBoundingBox.CreateMerged(result, box);
            }
            return result;
        }
    }

    public Bounds Bounds
    {
        get
        {
            Solid.World.FarGround.Enter(this);
            var box = Box;
            return Bounds.Between(box.Min, box.Max);
        }
    }
}
