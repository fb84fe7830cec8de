using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics;

namespace Stage;

/// <summary>
/// Adjusts the contacts that the physics library has found in a step: friction, bounces, and light bodies that touch heavy ones.
/// </summary>
internal sealed class ContactPass(Simulation simulation, World world)
{
    private const float Heavier = 10;

    /// <summary>Above this relative speed, light and heavy bodies slide along each other without friction.</summary>
    private const float PassingSpeed = 2;

    private readonly record struct Uneven(ulong KeyA, ulong KeyB, int Index, Solid Heavy, Solid Light, bool HeavyIsSecond);

    /// <summary>
    /// Sorts contacts, so that their order is the same in every run. The order of the physics library depends on memory addresses.
    /// </summary>
    private static readonly Comparison<PartTouch> ByShapes = static (x, y) =>
        x.KeyA != y.KeyA ? x.KeyA.CompareTo(y.KeyA) : x.KeyB.CompareTo(y.KeyB);

    private static readonly Comparison<Uneven> UnevenByShapes = static (x, y) =>
        x.KeyA != y.KeyA ? x.KeyA.CompareTo(y.KeyA) : x.KeyB.CompareTo(y.KeyB);

    /// <summary>Contacts that have listeners or may bounce.</summary>
    public readonly List<PartTouch> Touches = [];

    private readonly List<Uneven> _uneven = [];

    /// <summary>Collects the contacts of a step. Called when the physics library has found them but has not moved anything yet.</summary>
    public void BeforeSubsteps()
    {
        Touches.Clear();
        _uneven.Clear();
        var contacts = world.RawData.ActiveContacts;
        for (var i = 0; i < contacts.Length; i++)
        {
            ref var contact = ref contacts[i];
            var a = simulation.PartOf(contact.Key.Key1);
            var b = simulation.PartOf(contact.Key.Key2);
            if (a is null || b is null)
                continue;
            contact.Restitution = 0;
            contact.Friction = Math.Min(a.Friction, b.Friction);
            if (a.Solid.IsDynamic && b.Solid.IsDynamic)
                Weigh(i, ref contact, a.Solid, b.Solid);
            var bounciness = Math.Max(a.Bounciness, b.Bounciness);
            if (bounciness > 0 || a.HearsContacts || b.HearsContacts)
                Touches.Add(Describe(i, ref contact, a, b, bounciness));
        }
        Touches.Sort(ByShapes);
        _uneven.Sort(UnevenByShapes);
    }

    /// <summary>Draws a short line along the normal of every contact point.</summary>
    public void Outline(LinePass lines)
    {
        var contacts = world.RawData.ActiveContacts;
        for (var i = 0; i < contacts.Length; i++)
        {
            ref var contact = ref contacts[i];
            if (simulation.PartOf(contact.Key.Key1) is not { } part)
                continue;
            for (var k = 0; k < 4; k++)
            {
                if (!IsUsed(ref contact, k))
                    continue;
                ref var point = ref PointAt(ref contact, k);
                var at = (Vector3)(part.Solid.Raw.Data.Position + point.RelativePosition1);
                lines.Add(at, at + (Vector3)point.Normal * 0.25f, Color.Red);
            }
        }
    }

    private void Weigh(int index, ref ContactData contact, Solid a, Solid b)
    {
        if (!IsLight(a, b) && !IsLight(b, a))
            return;
        var normal = (Vector3)contact.Contact0.Normal;
        var passing = SpeedBefore(b, contact.Contact0.RelativePosition2) - SpeedBefore(a, contact.Contact0.RelativePosition1);
        passing -= normal * Vector3.Dot(passing, normal);
        if (passing.LengthSquared() > PassingSpeed * PassingSpeed)
            contact.Friction = 0;
        _uneven.Add(a.Raw.Mass > b.Raw.Mass ? new Uneven(contact.Key.Key1, contact.Key.Key2, index, a, b, false)
            : new Uneven(contact.Key.Key1, contact.Key.Key2, index, b, a, true));
    }

    /// <summary>Whether a body is so much lighter than the other one that it must not push the other one away.</summary>
    public static bool IsLight(Solid solid, Solid other) => solid.Raw.Mass * Heavier < other.Raw.Mass;

    private static Vector3 SpeedBefore(Solid solid, Vector3 offset) => solid.VelocityBefore + Vector3.Cross(solid.SpinBefore, offset);

    private static PartTouch Describe(int index, ref ContactData contact, Part first, Part second, float bounciness)
    {
        var swapped = first.Collider.Serial > second.Collider.Serial;
        var touch = new PartTouch
        {
            A = swapped ? second : first,
            B = swapped ? first : second,
            KeyA = swapped ? contact.Key.Key2 : contact.Key.Key1,
            KeyB = swapped ? contact.Key.Key1 : contact.Key.Key2,
            Index = index,
            Bounciness = bounciness,
        };
        // The normal from the physics library points toward the second collider. Turn it around if the first collider is the older one,
        // because the normal must point toward the older collider.
        var sign = swapped ? 1f : -1f;
        var origin = (Vector3)first.Solid.Raw.Data.Position;
        var offset = origin - (Vector3)second.Solid.Raw.Data.Position;
        for (var i = 0; i < 4; i++)
        {
            if (!IsUsed(ref contact, i))
                continue;
            ref var point = ref PointAt(ref contact, i);
            touch.Add(new ContactPoint(origin + (Vector3)point.RelativePosition1, (Vector3)point.Normal * sign));
            // Colliders that overlap count as touching, even if no force acts between them.
            var depth = Vector3.Dot(offset + (Vector3)point.RelativePosition1 - (Vector3)point.RelativePosition2, point.Normal);
            touch.Pressed |= depth > 0;
        }
        return touch;
    }

    private static ref ContactData.Contact PointAt(ref ContactData contact, int index)
    {
        switch (index)
        {
            case 0:
                return ref contact.Contact0;
            case 1:
                return ref contact.Contact1;
            case 2:
                return ref contact.Contact2;
            default:
                return ref contact.Contact3;
        }
    }

    /// <summary>Whether a contact point is used in this step. The upper bits of the mask belong to the previous step.</summary>
    private static bool IsUsed(ref ContactData contact, int point) => (contact.UsageMask & ContactData.MaskContact0 << point) != 0;

    public void AfterSubstep()
    {
        var contacts = world.RawData.ActiveContacts;
        foreach (ref var touch in CollectionsMarshal.AsSpan(Touches))
            if (!touch.Pressed)
                touch.Pressed = IsPressed(ref contacts[touch.Index]);
        foreach (ref readonly var pair in CollectionsMarshal.AsSpan(_uneven))
            GiveBack(ref contacts[pair.Index], pair);
    }

    private static bool IsPressed(ref ContactData contact)
    {
        for (var i = 0; i < 4; i++)
            if (IsUsed(ref contact, i) && PointAt(ref contact, i).Impulse > 0)
                return true;
        return false;
    }

    /// <summary>
    /// Limits how strongly a light body pushes a heavy one, so that a small part that is stuck can't throw a vehicle into the air.
    /// </summary>
    private static void GiveBack(ref ContactData contact, in Uneven pair)
    {
        for (var i = 0; i < 4; i++)
        {
            if (!IsUsed(ref contact, i))
                continue;
            ref var point = ref PointAt(ref contact, i);
            if (point.Impulse <= 0)
                continue;
            var push = pair.HeavyIsSecond ? (Vector3)point.Normal : -(Vector3)point.Normal;
            var (heavyAt, lightAt) = pair.HeavyIsSecond
                ? ((Vector3)point.RelativePosition2, (Vector3)point.RelativePosition1)
                : ((Vector3)point.RelativePosition1, (Vector3)point.RelativePosition2);
            var closing = Math.Max(0, Vector3.Dot(SpeedBefore(pair.Light, lightAt) - SpeedBefore(pair.Heavy, heavyAt), push));
            var excess = point.Impulse - pair.Light.Raw.Mass * (closing + 0.5f) / Simulation.Substeps;
            if (excess > 0)
                pair.Heavy.Hit(heavyAt, push * -excess);
        }
    }

    /// <summary>
    /// Makes objects bounce as strongly as their material demands, because the physics library makes some bounces too weak.
    /// </summary>
    public void Bounce()
    {
        foreach (ref readonly var touch in CollectionsMarshal.AsSpan(Touches))
        {
            if (touch.Bounciness <= 0 || !touch.Pressed)
                continue;
            for (var i = 0; i < touch.PointCount; i++)
            {
                var (at, normal) = touch.PointAt(i);
                var approach = Vector3.Dot(touch.Approach(at), normal);
                if (approach <= PhysicsWorld.BounceThreshold)
                    continue;
                var a = touch.A.Solid;
                var b = touch.B.Solid;
                var parting = Vector3.Dot(a.VelocityAt(at) - b.VelocityAt(at), normal);
                var missing = touch.Bounciness * approach - parting;
                if (missing <= 0)
                    continue;
                var fromA = at - (Vector3)a.Raw.Data.Position;
                var fromB = at - (Vector3)b.Raw.Data.Position;
                var impulse = normal * (missing / (a.Give(fromA, normal) + b.Give(fromB, normal)));
                a.Hit(fromA, impulse);
                b.Hit(fromB, -impulse);
            }
        }
    }
}
