using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Dynamics;

namespace Stage;

/// <summary>A 2D collider while it takes part in the simulation.</summary>
internal sealed class Form2D
{
    private const Steps TriggerSteps = Steps.TriggerBegan2D | Steps.TriggerStays2D | Steps.TriggerEnded2D;
    private const Steps ContactSteps = Steps.ContactBegan2D | Steps.ContactStays2D | Steps.ContactEnded2D;

    public readonly Collider2D Collider;
    public readonly Solid2D Solid;
    public readonly Fixture[] Fixtures;

    /// <summary>
    /// The collider's shapes in the program's own format. Overlap tests with them don't allocate memory, unlike those of the physics
    /// library.
    /// </summary>
    public readonly Piece2D[] Pieces;

    /// <summary>Converts positions from the collider's space to the space of its body in the simulation.</summary>
    public readonly Matrix4x4 Matrix;

    public readonly bool IsTrigger;

    /// <summary>
    /// Whether the collider is ground, which consists of a line and of pieces below it. Circles touch only the line. All other shapes touch
    /// only the pieces.
    /// </summary>
    public readonly bool HasGround;

    /// <summary>Number of the last trigger search that checked this collider.</summary>
    public long Search;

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
        HasGround = shapes is [PolygonShape, .., ChainShape];
        Pieces = [.. (HasGround ? shapes.TakeLast(1) : shapes).SelectMany(PiecesOf)];
        TakeLayer();
    }

    private static IEnumerable<Piece2D> PiecesOf(Shape shape)
    {
        switch (shape)
        {
            case CircleShape circle:
                yield return new Piece2D([circle.Position.Plain()], circle.Radius);
                break;
            case PolygonShape polygon:
                yield return new Piece2D([.. polygon.Vertices.Select(Vectors2D.Plain)], 0);
                break;
            case EdgeShape edge:
                yield return new Piece2D([edge.Vertex1.Plain(), edge.Vertex2.Plain()], 0);
                break;
            case ChainShape chain:
                for (var i = 1; i < chain.Vertices.Count; i++)
                    yield return new Piece2D([chain.Vertices[i - 1].Plain(), chain.Vertices[i].Plain()], 0);
                break;
        }
    }

    public float Friction => Collider.Material is { } material ? material.Friction : 0.4f;

    public float Bounciness => Collider.Material is { } material ? material.Bounciness : 0;

    public bool HearsTriggers => (Heard & TriggerSteps) != 0;

    public bool HearsContacts => (Heard & ContactSteps) != 0;

    private Steps Heard => _hearing.Of(Collider.Owner, Solid.Body?.Owner ?? Collider.Owner);

    public static Form2D Of(Fixture fixture) => (Form2D)fixture.Tag;

    /// <summary>Passes the collider's layer to the physics library, which decides by layer what can collide.</summary>
    public void TakeLayer()
    {
        var layer = Collider.Owner.Layer;
        foreach (var fixture in Fixtures)
        {
            fixture.CollisionCategories = (Category)(1 << layer);
            fixture.CollidesWith = (Category)PhysicsWorld2D.MaskOf(layer);
        }
    }

    /// <summary>Makes the physics library check again which colliders this one may touch.</summary>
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

    /// <summary>
    /// Returns the piece of the collider that belongs to an entry of the physics library's search tree. Ground consists of a line and of
    /// pieces below it. For such a piece, this method returns the segment of the line above it.
    /// </summary>
    public ref readonly Piece2D PieceOf(in FixtureProxy entry) =>
        ref Pieces[Array.IndexOf(Fixtures, entry.Fixture) % Pieces.Length + entry.ChildIndex];

    /// <summary>
    /// Whether two shapes may touch. Ground consists of a line and of pieces below it. Circles touch only the line, other shapes only the
    /// pieces.
    /// </summary>
    public bool Meets(Fixture own, Fixture other) => !HasGround || own.Shape is ChainShape == other.Shape is CircleShape;

    public bool Contains(Vector2 point) => NearestPoint(point) == point;

    /// <summary>Whether a point is inside the shape. Lines have no inside.</summary>
    public bool Surrounds(Vector2 point) => Pieces[0].Corners.Length != 2 && Contains(point);

    public bool Overlaps(in Place2D place, in Piece2D other, in Place2D otherPlace)
    {
        foreach (ref readonly var piece in Pieces.AsSpan())
            if (piece.Overlaps(place, other, otherPlace))
                return true;
        return false;
    }

    /// <summary>
    /// Returns the point of the collider that is nearest to the given point. A given point inside the collider is returned unchanged.
    /// </summary>
    public Vector2 NearestPoint(Vector2 point)
    {
        var place = Solid.Place;
        var best = Pieces[0].Nearest(place, point);
        for (var i = 1; i < Pieces.Length; i++)
        {
            var near = Pieces[i].Nearest(place, point);
            if (Vector2.DistanceSquared(near, point) < Vector2.DistanceSquared(best, point))
                best = near;
        }
        return best;
    }

    /// <summary>The box around the collider, without the margin that the physics library adds for moving bodies.</summary>
    public AABB BoxAt(in Place2D place)
    {
        Pieces[0].Box(place, out var min, out var max);
        for (var i = 1; i < Pieces.Length; i++)
        {
            Pieces[i].Box(place, out var from, out var to);
            min = Vector2.Min(min, from);
            max = Vector2.Max(max, to);
        }
        return new AABB(min.Raw(), max.Raw());
    }

    /// <summary>Thickness at the thinnest point, in metres.</summary>
    public float Thickness =>
        HasGround ? ((EdgeCollider2D)Collider).Depth
        : Array.Exists(Pieces, static piece => piece.Corners.Length == 2) ? 0
        : Math.Min(MinSize.X, MinSize.Y);

    /// <summary>
    /// Smallest width and smallest height among the shape's pieces, in the shape's own space. Pieces that are lines are ignored.
    /// </summary>
    public Vector2 MinSize
    {
        get
        {
            var result = new Vector2(float.MaxValue);
            foreach (var piece in Pieces)
            {
                if (piece.Corners.Length == 2)
                    continue;
                piece.Box(new Place2D(Vector2.Zero, 0), out var min, out var max);
                result = Vector2.Min(result, max - min);
            }
            return result;
        }
    }

    public Bounds Bounds
    {
        get
        {
            var box = BoxAt(Solid.Place);
            var depth = Collider.Transform.Position.Z;
            return Bounds.Between(new Vector3(box.LowerBound.Plain(), depth), new Vector3(box.UpperBound.Plain(), depth));
        }
    }
}
