using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Dynamics;
using RawContact = nkast.Aether.Physics2D.Dynamics.Contacts.Contact;
using Settings = nkast.Aether.Physics2D.Settings;

namespace Stage;

/// <summary>The physics library's 2D world and the results of its last step.</summary>
internal sealed class Simulation2D
{
    /// <summary>For bodies that move farther than this in a step, triggers are also checked along their course.</summary>
    private const float ShortMovement = 0.2f;

    private const int MaxLooks = 12;

    public readonly World Raw = new(Vector2.Zero.Raw());

    /// <summary>All bodies, in the order in which they were added.</summary>
    public readonly List<Solid2D> Solids = [];

    public readonly List<Form2D> Forms = [];
    public readonly List<Touch2D> Touches = [];
    public readonly List<(Collider2D A, Collider2D B)> TriggerPairs = [];

    private readonly BroadPhaseQueryCallback _meet;
    private Form2D _trigger = null!;
    private long _search;
    private float? _thinnestGround;

    public Simulation2D()
    {
        _meet = Meet;
        Casting = new Casting2D(this);
        Ground = new Solid2D(this, null, Vector2.Zero, 0);
        Raw.Add(Ground.Raw);
        Raw.ContactManager.ContactFilter = MayTouch;
        Raw.ContactManager.PreSolve = Prepare;
    }

    public Casting2D Casting { get; }

    /// <summary>
    /// Thickness of the thinnest part of the level in metres. A body that moves less than half of this in a step can't pass through the
    /// level, because it is pushed back to the side from which it came.
    /// </summary>
    public float ThinnestGround
    {
        get
        {
            if (_thinnestGround is { } known)
                return known;
            var min = float.PositiveInfinity;
            foreach (var form in Forms)
                if (form.Solid.Body is null && !form.IsTrigger)
                    min = Math.Min(min, form.Thickness);
            _thinnestGround = min;
            return min;
        }
    }

    /// <summary>The static body to which joints without a connected body are attached.</summary>
    public Solid2D Ground { get; }

    public Solid2D AddSolid(Body2D? body, Vector2 position, float angle)
    {
        var solid = new Solid2D(this, body, position, angle);
        Raw.Add(solid.Raw);
        if (body is not null)
            Solids.Add(solid);
        return solid;
    }

    public void Remove(Solid2D solid)
    {
        foreach (var form in solid.Forms)
            Forms.Remove(form);
        if (solid.Body is not null)
            Solids.Remove(solid);
        Raw.Remove(solid.Raw);
    }

    /// <summary>Adds a collider. Returns null if its shape is too small.</summary>
    public Form2D? AddForm(Collider2D collider, Solid2D? solid)
    {
        var matrix = collider.Matrix;
        if (!float.IsFinite(matrix.GetDeterminant()) || !float.IsFinite(collider.Transform.Position.LengthSquared()))
            return null;
        var outline = new Outline2D(matrix);
        collider.Draw(outline);
        if (outline.Shapes.Count == 0)
            return null;
        var form = new Form2D(collider, solid ?? AddSolid(null, Plane2D.Flat(collider.Transform.Position), 0), matrix, outline.Shapes);
        form.Solid.Forms.Add(form);
        Forms.Add(form);
        if (solid is null)
            _thinnestGround = null;
        form.Solid.FormsChanged();
        return form;
    }

    public void Remove(Form2D form)
    {
        if (form.Solid.Body is null)
        {
            _thinnestGround = null;
            Remove(form.Solid);
            return;
        }
        form.Remove();
        form.Solid.Forms.Remove(form);
        Forms.Remove(form);
        form.Solid.FormsChanged();
    }

    public void WakeAll()
    {
        foreach (var solid in Solids)
            solid.Wake();
    }

    private static bool MayTouch(Fixture a, Fixture b)
    {
        var one = Form2D.Of(a);
        var other = Form2D.Of(b);
        return !one.IsTrigger
            && !other.IsTrigger
            && one.Meets(a, b)
            && other.Meets(b, a)
            && !one.Collider.Ignores(other.Collider)
            && !Rides(one.Solid, other.Solid)
            && !Rides(other.Solid, one.Solid);
    }

    /// <summary>
    /// Whether a body is carried by another one. Such bodies don't touch, because the rider would constantly push the vehicle.
    /// </summary>
    private static bool Rides(Solid2D rider, Solid2D carrier) =>
        !rider.IsDynamic && rider.Body is { } body && carrier.Body is { } other && body.IsCarriedBy(other);

    /// <summary>Updates the materials of a contact. They can change at any time, but the physics library only reads them once.</summary>
    private static void Prepare(RawContact contact, ref Manifold old)
    {
        var a = Form2D.Of(contact.FixtureA);
        var b = Form2D.Of(contact.FixtureB);
        contact.Friction = MathF.Sqrt(Math.Max(0, a.Friction * b.Friction));
        contact.Restitution = Math.Max(a.Bounciness, b.Bounciness);
    }

    public void Step()
    {
        Raw.Gravity = PhysicsWorld2D.Gravity.Raw();
        var isHasty = false;
        foreach (var solid in Solids)
            isHasty |= solid.BeforeStep();
        // Makes the physics library search for contacts between the start and the end of the step only if a body is fast, because this
        // search costs time and memory.
        Settings.ContinuousPhysics = isHasty;
        Raw.Step(Time.Step);
        foreach (var solid in Solids)
            solid.HoldAxes();
        FindTouches();
    }

    private void FindTouches()
    {
        Touches.Clear();
        var head = Raw.ContactManager.ContactList;
        for (RawContact contact = head.Next; contact != head; contact = contact.Next)
        {
            if (!contact.IsTouching || !contact.Enabled)
                continue;
            var a = Form2D.Of(contact.FixtureA);
            var b = Form2D.Of(contact.FixtureB);
            if (!a.HearsContacts && !b.HearsContacts)
                continue;
            contact.GetWorldManifold(out var away, out var points);
            var normal = -away.Plain();
            if (a.Collider.Serial > b.Collider.Serial)
                (a, b, normal) = (b, a, -normal);
            var first = points[0].Plain();
            Touches.Add(new Touch2D(
                a.Collider,
                b.Collider,
                normal,
                b.Solid.VelocityBefore(first) - a.Solid.VelocityBefore(first),
                contact.Manifold.PointCount,
                first,
                points[1].Plain()));
        }
    }

    /// <summary>
    /// Finds all colliders that are inside triggers. The physics library only finds them if it moves the collider or the trigger itself.
    /// </summary>
    public void FindTriggers()
    {
        TriggerPairs.Clear();
        foreach (var form in Forms)
        {
            if (!form.IsTrigger)
                continue;
            _trigger = form;
            _search++;
            var place = form.Solid.Place;
            var box = form.BoxAt(place);
            var movement = MovementOf(form.Solid);
            if (movement.Length() > ShortMovement)
            {
                var start = form.BoxAt(place.Moved(-movement));
                box.Combine(ref start);
            }
            Raw.ContactManager.BroadPhase.Query(_meet, ref box);
        }
    }

    private bool Meet(int proxy)
    {
        var own = _trigger;
        var entry = Raw.ContactManager.BroadPhase.GetProxy(proxy);
        var other = Form2D.Of(entry.Fixture);
        if (other.Search == _search)
            return true;
        var mayMeet =
            other.Solid != own.Solid
            && !(other.Solid.IsStatic && own.Solid.IsStatic)
            && (own.HearsTriggers || other.HearsTriggers)
            && !(other.IsTrigger && other.Collider.Serial < own.Collider.Serial)
            && PhysicsWorld2D.MayMeet(own.Collider, other.Collider);
        if (mayMeet && !Reaches(own, other, other.PieceOf(entry)))
            return true;
        // Marks the other collider as checked, because one overlapping piece is enough.
        other.Search = _search;
        if (mayMeet)
            TriggerPairs.Add(own.Collider.Serial < other.Collider.Serial ? (own.Collider, other.Collider) : (other.Collider, own.Collider));
        return true;
    }

    /// <summary>Movement of a body in the last step.</summary>
    private static Vector2 MovementOf(Solid2D solid) => solid.Body is null ? Vector2.Zero : solid.Position - solid.Before.Origin;

    /// <summary>Whether two colliders overlap or, if they are fast, have overlapped during the step.</summary>
    private static bool Reaches(Form2D a, Form2D b, in Piece2D piece)
    {
        if (a.Overlaps(a.Solid.Place, piece, b.Solid.Place))
            return true;
        var movementA = MovementOf(a.Solid);
        var movementB = MovementOf(b.Solid);
        var looks = Math.Min(MaxLooks, (int)((movementA - movementB).Length() / ShortMovement));
        for (var i = 1; i <= looks; i++)
        {
            var back = -(float)i / (looks + 1);
            if (a.Overlaps(a.Solid.Place.Moved(movementA * back), piece, b.Solid.Place.Moved(movementB * back)))
                return true;
        }
        return false;
    }
}
