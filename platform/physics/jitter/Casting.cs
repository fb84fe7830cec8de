/*
 * Searches the physics library's tree of shapes: Ray and Ground let the tree pick the nearest
 * accepted hit, while RayAll and Overlap collect candidates in a shared list and test each shape
 * themselves. Overlap tests the sphere at one fixed position, without a sweep. Each query first
 * stores its arguments in fields, which the filters read while the search runs, so two queries on
 * one instance must not run at the same time. All but Ground also call the far ground before they
 * search the tree.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>Finds the colliders that a ray or a moving sphere hits.</summary>
internal sealed class Casting
{
    /// <summary>
    /// Breaks ties by Serial, because List.Sort is unstable and would leave hits at equal distances
    /// in no fixed order.
    /// </summary>
    private static readonly Comparison<RayHit> ByDistance = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Serial.CompareTo(b.Collider.Serial);

    private static readonly Comparison<Collider> BySerial = static (a, b) => a.Serial.CompareTo(b.Serial);

    private readonly DynamicTree _tree;
    private readonly FarGround _far;
    /// <summary>
    /// The filters are delegates created once in the constructor, so that a query need not allocate
    /// them. They therefore get their arguments through the fields below.
    /// </summary>
    private readonly DynamicTree.RayCastFilterPre _accepts;
    private readonly DynamicTree.RayCastFilterPost _isOutside;
    private readonly DynamicTree.RayCastFilterPre _carries;
    private readonly DynamicTree.RayCastFilterPost _isGround;
    /// <summary>
    /// Reused by RayAll and Overlap, which must clear it before each search. Can't be readonly,
    /// because the tree takes it by reference.
    /// </summary>
    private ProxyList _found = new([]);

    private int _mask;
    private bool _triggers;
    /// <summary>
    /// Set only by Ground, before its search. Carries and IsGround rely on it not being null by
    /// then.
    /// </summary>
    private WheelCollider? _wheel;
    private Solid? _vehicle;
    private JVector _up;

    public Casting(DynamicTree tree, FarGround far)
    {
        _far = far;
        _tree = tree;
        _accepts = Accepts;
        _carries = Carries;
        _isGround = IsGround;
        _isOutside = static hit => hit.Lambda > 0;
    }

    private bool Accepts(IDynamicTreeProxy proxy)
    {
        var part = Simulation.PartOf(proxy);
        // Each layer is one bit: a mask of 10 accepts layers 1 and 3, a mask of 0 accepts nothing.
        return (_mask & 1 << part.Layer) != 0 && (_triggers || !part.IsTrigger);
    }

    public bool Ray(Vector3 origin, Vector3 direction, float length, int mask, bool triggers, out RayHit hit)
    {
        _mask = mask;
        _triggers = triggers;
        hit = default;
        _far.EnterAlong(origin, direction, length);
        if (
            !_tree.RayCast(origin, direction, Math.Min(length, 1e6f), _accepts, _isOutside, out var proxy, out var normal, out var distance)
        )
            return false;
        // The distance counts in multiples of the direction, so it is a true length only if the
        // direction is a unit vector.
        hit = new RayHit(origin + direction * distance, normal, distance, Simulation.PartOf(proxy!).Collider);
        return true;
    }

    /// <summary>Finds the ground below a wheel. Skips triggers, the wheel's own vehicle, and everything that the wheel ignores.</summary>
    public bool Ground(WheelCollider wheel, Vector3 top, Vector3 up, float length, Solid vehicle, out RayHit hit)
    {
        _wheel = wheel;
        _vehicle = vehicle;
        _up = up;
        hit = default;
        if (!_tree.RayCast(top, -up, length, _carries, _isGround, out var proxy, out var normal, out var distance))
            return false;
        hit = new RayHit(top - up * distance, normal, distance, Simulation.PartOf(proxy!).Collider);
        return true;
    }

    private bool Carries(IDynamicTreeProxy proxy)
    {
        var part = Simulation.PartOf(proxy);
        // IsLight is asked only about dynamic solids; others pass this last condition.
        return !part.IsTrigger && part.Solid != _vehicle && PhysicsWorld.LayersMeet(_wheel!.Owner.Layer, part.Layer) &&
            !part.Collider.Ignores(_wheel) && !(part.Solid.IsDynamic && ContactPass.IsLight(part.Solid, _vehicle!));
    }

    /// <summary>
    /// Whether a wheel can stand on the object that the ray has hit. It can't stand on moving objects that reach above its axle, because
    /// the vehicle hits them with its body.
    /// </summary>
    private bool IsGround(DynamicTree.RayCastResult hit) =>
        hit.Lambda > 0 && JVector.Dot(hit.Normal, _up) > WheelSolver.MinSlope &&
        (hit.Lambda >= _wheel!.Radius || !Simulation.PartOf(hit.Entity!).Solid.IsDynamic);

    public void RayAll(Vector3 origin, Vector3 direction, float length, int mask, bool triggers, List<RayHit> hits)
    {
        _mask = mask;
        _triggers = triggers;
        _far.EnterAlong(origin, direction, length);
        _found.Items.Clear();
        _tree.Query(ref _found, origin, direction);
        foreach (var proxy in _found.Items)
        {
            // The query knows no length and compares only bounding boxes, so the shape itself is
            // tested here. Hits at distance 0 are dropped, as _isOutside does for Ray.
            if (!Accepts(proxy) || !((RigidBodyShape)proxy).RayCast(origin, direction, out var normal, out var distance) ||
                distance <= 0 || distance > length)
                continue;
            var hit = new RayHit(origin + direction * distance, normal, distance, Simulation.PartOf(proxy).Collider);
            // Keeps one hit per collider, which can have several shapes: hits at 4 and then 2.5
            // leave only the one at 2.5. Entries already in the caller's list take part too.
            var known = 0;
            while (known < hits.Count && !ReferenceEquals(hits[known].Collider, hit.Collider))
                known++;
            if (known == hits.Count)
                hits.Add(hit);
            else if (hit.Distance < hits[known].Distance)
                hits[known] = hit;
        }
        hits.Sort(ByDistance);
    }

    public bool Overlap(Vector3 centre, float radius, int mask, bool triggers, List<Collider>? colliders)
    {
        _mask = mask;
        _triggers = triggers;
        var box = new JBoundingBox(centre - new Vector3(radius), centre + new Vector3(radius));
        _far.EnterNear(box);
        _found.Items.Clear();
        _tree.Query(ref _found, box);
        // A radius of 0 still gives a tiny ball, so that a single point can be tested.
        var ball = SupportPrimitives.CreateSphere(Math.Max(radius, 1e-4f));
        foreach (var proxy in _found.Items)
        {
            if (!Accepts(proxy))
                continue;
            var part = Simulation.PartOf(proxy);
            ref var data = ref part.Solid.Raw.Data;
            if (!NarrowPhase.Overlap(ball, (RigidBodyShape)proxy, JQuaternion.Identity, data.Orientation, centre, data.Position))
                continue;
            // Without a list, only the yes or no matters, so the first overlap ends the search.
            if (colliders is null)
                return true;
            if (!colliders.Contains(part.Collider))
                colliders.Add(part.Collider);
        }
        colliders?.Sort(BySerial);
        // With a null list, this point is reached only if nothing overlapped, and the result is
        // false.
        return colliders is { Count: > 0 };
    }
}
