using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using RawTransform = nkast.Aether.Physics2D.Common.Transform;
using Vector2 = System.Numerics.Vector2;

namespace Stage;

/// <summary>Rays and overlaps against what takes part.</summary>
internal sealed class Casting2D
{
    /// <summary>The library cannot look into infinity.</summary>
    private const float Farthest = 10000;

    private static readonly Comparison<RayHit2D> ByDistance = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Serial.CompareTo(b.Collider.Serial);

    private static readonly Comparison<Collider2D> ByAge = static (a, b) => a.Serial.CompareTo(b.Serial);

    private readonly Simulation2D _simulation;
    private readonly BroadPhaseRayCastCallback _nearest, _all;
    private readonly BroadPhaseQueryCallback _overlap;
    private readonly List<Collider2D> _found = [];

    private int _mask;
    private bool _triggers;
    private RayHit2D _hit;
    private List<RayHit2D> _hits = [];
    private Shape _shape = null!;
    private RawTransform _place;
    private List<Collider2D> _colliders = [];

    public Casting2D(Simulation2D simulation)
    {
        _simulation = simulation;
        _nearest = MeetNearest;
        _all = MeetAll;
        _overlap = Overlap;
    }

    private bool Wants(Form2D form) => (_mask & 1 << form.Collider.Owner.Layer) != 0 && (_triggers || !form.IsTrigger);

    private static RayCastInput Line(Vector2 origin, Vector2 direction, float length) => new()
    {
        Point1 = origin.Raw(),
        Point2 = (origin + direction * Math.Min(length, Farthest)).Raw(),
        MaxFraction = 1,
    };

    public bool Ray(Vector2 origin, Vector2 direction, float length, int mask, bool triggers, out RayHit2D hit)
    {
        (_mask, _triggers, _hit) = (mask, triggers, default);
        var line = Line(origin, direction, length);
        _simulation.Raw.ContactManager.BroadPhase.RayCast(_nearest, ref line);
        hit = _hit;
        return _hit.Collider is not null;
    }

    public void RayAll(Vector2 origin, Vector2 direction, float length, int mask, bool triggers, List<RayHit2D> hits)
    {
        (_mask, _triggers, _hits) = (mask, triggers, hits);
        var line = Line(origin, direction, length);
        _simulation.Raw.ContactManager.BroadPhase.RayCast(_all, ref line);
        hits.Sort(ByDistance);
        // Of a collider of several shapes only the first hit counts.
        for (var i = hits.Count - 1; i > 0; i--)
            for (var before = 0; before < i; before++)
            {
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
        var way = (line.Point2 - line.Point1).Plain();
        hit = new RayHit2D(line.Point1.Plain() + way * fraction, output.Normal.Plain(), way.Length() * fraction, form.Collider);
        // Somewhere around the start: the ray comes from inside.
        return !form.Contains(line.Point1.Plain());
    }

    private float MeetNearest(ref RayCastInput line, int proxy)
    {
        if (!TryHit(ref line, proxy, out var hit, out var fraction))
            return line.MaxFraction;
        if (_hit.Collider is null || ByDistance(hit, _hit) < 0)
            _hit = hit;
        return fraction;
    }

    private float MeetAll(ref RayCastInput line, int proxy)
    {
        if (TryHit(ref line, proxy, out var hit, out _))
            _hits.Add(hit);
        return line.MaxFraction;
    }

    public Collider2D? Point(Vector2 point, int mask, bool triggers)
    {
        _found.Clear();
        Collect(new CircleShape(1e-4f, 0), new RawTransform(point.Raw(), 0), mask, triggers, _found);
        Collider2D? best = null;
        foreach (var collider in _found)
            if (collider.Form!.Contains(point) && (best is null || collider.Transform.Position.Z <= best.Transform.Position.Z))
                best = collider;
        return best;
    }

    public void Circle(Vector2 centre, float radius, int mask, bool triggers, List<Collider2D> colliders) =>
        Collect(new CircleShape(Math.Max(radius, 1e-4f), 0), new RawTransform(centre.Raw(), 0), mask, triggers, colliders);

    public void Box(Vector2 centre, Vector2 size, float angle, int mask, bool triggers, List<Collider2D> colliders)
    {
        var half = Vector2.Max(Vector2.Abs(size) / 2, new Vector2(1e-3f));
        Collect(new PolygonShape(PolygonTools.CreateRectangle(half.X, half.Y), 0), new RawTransform(centre.Raw(), angle), mask, triggers, colliders);
    }

    private void Collect(Shape shape, RawTransform place, int mask, bool triggers, List<Collider2D> colliders)
    {
        (_shape, _place, _mask, _triggers, _colliders) = (shape, place, mask, triggers, colliders);
        shape.ComputeAABB(out var box, ref place, 0);
        _simulation.Raw.ContactManager.BroadPhase.Query(_overlap, ref box);
        colliders.Sort(ByAge);
    }

    private bool Overlap(int proxy)
    {
        var fixture = _simulation.Raw.ContactManager.BroadPhase.GetProxy(proxy).Fixture;
        var form = Form2D.Of(fixture);
        if (!Wants(form) || _colliders.Contains(form.Collider))
            return true;
        var place = form.Solid.Raw.GetTransform();
        if (Form2D.Overlap(_shape, ref _place, fixture.Shape, ref place))
            _colliders.Add(form.Collider);
        return true;
    }
}
