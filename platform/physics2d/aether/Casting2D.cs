/*
 * Answers ray, point and circle queries in two stages: the physics library's broad phase proposes
 * shapes whose boxes are met, and a callback tests each of them exactly. The library passes little
 * more than a proxy number to a callback, so each query first stores its arguments in fields,
 * which the callbacks read and where they leave their results. An instance can therefore run one
 * query at a time, and a callback must not start another.
 */
using nkast.Aether.Physics2D.Collision;

namespace Stage;

/// <summary>Rays and overlap tests in 2D.</summary>
internal sealed class Casting2D
{
    /// <summary>Maximum length of a ray, because the physics library can't handle infinite rays.</summary>
    private const float Farthest = 10000;

    /// <summary>
    /// The serial number decides between equal distances, because the sort doesn't keep the order
    /// of equal entries.
    /// </summary>
    private static readonly Comparison<RayHit2D> ByDistance = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Serial.CompareTo(b.Collider.Serial);

    private static readonly Comparison<Collider2D> ByAge = static (a, b) => a.Serial.CompareTo(b.Serial);

    /// <summary>
    /// A single corner at the origin. With a radius it is a circle, without one a point.
    /// </summary>
    private static readonly Vector2[] Round = [Vector2.Zero];

    private readonly Simulation2D _simulation;
    /// <summary>
    /// Created once and kept, so that a query doesn't allocate a new delegate.
    /// </summary>
    private readonly BroadPhaseRayCastCallback _nearest, _all;
    private readonly BroadPhaseQueryCallback _overlap;
    private readonly List<Collider2D> _found = [];

    private int _mask;
    private bool _triggers;
    private RayHit2D _hit;
    private List<RayHit2D> _hits = [];
    private Piece2D _piece;
    private Place2D _place;
    private List<Collider2D> _colliders = [];

    public Casting2D(Simulation2D simulation)
    {
        _simulation = simulation;
        _nearest = MeetNearest;
        _all = MeetAll;
        _overlap = Overlap;
    }

    /// <summary>
    /// The shift comes before the bitwise and: layer 3 is wanted if the mask contains the bit 8.
    /// </summary>
    private bool Wants(Form2D form) => (_mask & 1 << form.Collider.Owner.Layer) != 0 && (_triggers || !form.IsTrigger);

    /// <summary>
    /// The direction should have length 1. With length 2, a ray of length 5 would reach 10 units
    /// far.
    /// </summary>
    private static RayCastInput Line(Vector2 origin, Vector2 direction, float length) => new()
    {
        Point1 = origin.Raw(),
        Point2 = (origin + direction * Math.Min(length, Farthest)).Raw(),
        MaxFraction = 1,
    };

    public bool Ray(Vector2 origin, Vector2 direction, float length, int mask, bool triggers, out RayHit2D hit)
    {
        _mask = mask;
        _triggers = triggers;
        _hit = default;
        var line = Line(origin, direction, length);
        _simulation.Raw.ContactManager.BroadPhase.RayCast(_nearest, ref line);
        hit = _hit;
        return _hit.Collider is not null;
    }

    /// <summary>
    /// Doesn't clear the given list. Entries already in it are sorted with the new ones and count
    /// when duplicates are removed.
    /// </summary>
    public void RayAll(Vector2 origin, Vector2 direction, float length, int mask, bool triggers, List<RayHit2D> hits)
    {
        _mask = mask;
        _triggers = triggers;
        _hits = hits;
        var line = Line(origin, direction, length);
        _simulation.Raw.ContactManager.BroadPhase.RayCast(_all, ref line);
        hits.Sort(ByDistance);
        // Keeps only the first hit of each collider, even if the ray hits several of its shapes.
        for (var i = hits.Count - 1; i > 0; i--)
            for (var before = 0; before < i; before++)
            {
                // The list is sorted by now, so the earlier entry is the nearer one. For hits on
                // A, B and A, the last is removed.
                if (!ReferenceEquals(hits[before].Collider, hits[i].Collider))
                    continue;
                hits.RemoveAt(i);
                break;
            }
    }

    private bool TryHit(ref RayCastInput line, int proxy, out RayHit2D hit, out float fraction)
    {
        hit = default;
        fraction = line.MaxFraction;
        var entry = _simulation.Raw.ContactManager.BroadPhase.GetProxy(proxy);
        var form = Form2D.Of(entry.Fixture);
        if (!Wants(form) || !entry.Fixture.RayCast(out var output, ref line, entry.ChildIndex))
            return false;
        fraction = output.Fraction;
        var direction = (line.Point2 - line.Point1).Plain();
        // The direction spans the whole line here, so a fraction of 0.25 on a line of length 20
        // gives a distance of 5.
        hit = new RayHit2D(line.Point1.Plain() + direction * fraction, output.Normal.Plain(), direction.Length() * fraction, form.Collider);
        // Reports no hit if the ray starts inside the collider.
        return !form.Surrounds(line.Point1.Plain());
    }

    private float MeetNearest(ref RayCastInput line, int proxy)
    {
        if (!TryHit(ref line, proxy, out var hit, out var fraction))
            return line.MaxFraction;
        if (_hit.Collider is null || ByDistance(hit, _hit) < 0)
            _hit = hit;
        // The returned fraction shortens the rest of the search, so shapes beyond this hit are
        // skipped.
        return fraction;
    }

    private float MeetAll(ref RayCastInput line, int proxy)
    {
        if (TryHit(ref line, proxy, out var hit, out _))
            _hits.Add(hit);
        // Leaves the ray at its current length, because farther hits are wanted too.
        return line.MaxFraction;
    }

    public Collider2D? Point(Vector2 point, int mask, bool triggers)
    {
        _found.Clear();
        Collect(Round, 0, new Place2D(point, 0), mask, triggers, _found);
        Collider2D? best = null;
        // The lowest Z wins. At equal Z, the later collider in the sorted list replaces the
        // earlier one, so of the serial numbers 4 and 9, 9 is returned.
        foreach (var collider in _found)
            if (collider.Form!.Contains(point) && (best is null || collider.Transform.Position.Z <= best.Transform.Position.Z))
                best = collider;
        return best;
    }

    public void Circle(Vector2 centre, float radius, int mask, bool triggers, List<Collider2D> colliders) =>
        Collect(Round, Math.Max(0, radius), new Place2D(centre, 0), mask, triggers, colliders);

    private void Collect(Vector2[] corners, float radius, in Place2D place, int mask, bool triggers, List<Collider2D> colliders)
    {
        _piece = new Piece2D(corners, radius);
        _place = place;
        _mask = mask;
        _triggers = triggers;
        _colliders = colliders;
        _piece.Box(place, out var min, out var max);
        var box = new AABB(min.Raw(), max.Raw());
        _simulation.Raw.ContactManager.BroadPhase.Query(_overlap, ref box);
        colliders.Sort(ByAge);
    }

    private bool Overlap(int proxy)
    {
        var entry = _simulation.Raw.ContactManager.BroadPhase.GetProxy(proxy);
        var form = Form2D.Of(entry.Fixture);
        // A collider with several shapes can be proposed several times, but is added once. The
        // exact overlap test comes last, as it costs the most.
        if (Wants(form) && !_colliders.Contains(form.Collider) && form.PieceOf(entry).Overlaps(form.Solid.Place, _piece, _place))
            _colliders.Add(form.Collider);
        // True lets the search go on to the next proxy.
        return true;
    }
}
