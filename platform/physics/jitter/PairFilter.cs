using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>Decides which colliders can collide, and notes which triggers are touched.</summary>
internal sealed class PairFilter(Simulation simulation) : IBroadPhaseFilter
{
    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        var a = Simulation.PartOf(proxyA);
        var b = Simulation.PartOf(proxyB);
        if (a.IsTrigger || b.IsTrigger)
        {
            if (!simulation.IsTested(a) && !simulation.IsTested(b))
                NoteTrigger(a, (RigidBodyShape)proxyA, b, (RigidBodyShape)proxyB);
            return false;
        }
        if (!a.Solid.IsDynamic && !b.Solid.IsDynamic || !MayMeet(a, b) || !MayPush(a.Solid, b.Solid))
            return false;
        if ((a.Solid.Raw.EnableCcd || b.Solid.Raw.EnableCcd) && proxyA is ConvexPart convexA && proxyB is ConvexPart convexB)
        {
            if (ConvexPart.StayApart(convexA, convexB))
                return false;
            if (CouldMiss(a.Solid, b.Solid))
                return true;
            if (proxyA is not BoxPart || proxyB is not BoxPart)
                return Overlaps(a.Solid, convexA, b.Solid, convexB);
        }
        if (proxyA is not BoxPart boxA || proxyB is not BoxPart boxB || !a.Solid.Raw.IsActive && !b.Solid.Raw.IsActive)
            return true;
        return !(boxA.ShapeId < boxB.ShapeId ? TryTouch(boxA, boxB) : TryTouch(boxB, boxA));
    }

    /// <summary>
    /// Whether two bodies are fast enough to pass through each other within a step. Always false for two limbs of riders, which may pass
    /// through each other.
    /// </summary>
    private static bool CouldMiss(Solid a, Solid b)
    {
        if (a.Joined.Count > 0 && b.Joined.Count > 0)
            return false;
        var distance = ((b.Velocity - a.Velocity).Length() + 0.2f * (a.Spin.Length() + b.Spin.Length())) * Time.Step;
        return distance > Math.Min(a.Body is null ? float.MaxValue : a.Thinness, b.Body is null ? float.MaxValue : b.Thinness) / 2;
    }

    /// <summary>Finds the contacts of two boxes. Returns false if the library must find them instead.</summary>
    private bool TryTouch(BoxPart a, BoxPart b)
    {
        if (!a.TryPlace(out var placeA) || !b.TryPlace(out var placeB))
            return false;
        if (!BoxContacts.Find(placeA, placeB, out var contacts))
            return true;
        // If one box is deep inside the other, let the physics library find the contacts. BoxContacts would push the box out on the nearest
        // side, even if it came from another one.
        if (contacts.Depth > 0.1f * Math.Min(a.Thinness, b.Thinness))
            return false;
        simulation.Touch(a, b, contacts);
        return true;
    }

    public static bool MayMeet(Part a, Part b) =>
        PhysicsWorld.LayersMeet(a.Layer, b.Layer) && !a.Collider.Ignores(b.Collider);

    private static bool MayPush(Solid a, Solid b)
    {
        if (a.Body is null || b.Body is null)
            return true;
        if (a.Joined.Count > 0 && a.Joined.Contains(b))
            return false;
        if (a.Passing.Count > 0 && a.Passing.Contains(b) || b.Passing.Count > 0 && b.Passing.Contains(a))
            return false;
        // Ignores contacts between a body and the one that carries it. Otherwise, a rider would constantly push the vehicle on which he
        // sits.
        return !(!a.IsDynamic && a.Body.IsCarriedBy(b.Body) || !b.IsDynamic && b.Body.IsCarriedBy(a.Body));
    }

    public void NoteTrigger(Part a, RigidBodyShape shapeA, Part b, RigidBodyShape shapeB)
    {
        if (a.Solid == b.Solid || a.Solid.Body is null && b.Solid.Body is null ||
            !a.HearsTriggers && !b.HearsTriggers || !MayMeet(a, b))
            return;
        // Ignores triggers that are not touched. Distant ones are rejected quickly, because a vehicle flies past hundreds of coins.
        if (
            shapeA is ConvexPart convexA && shapeB is ConvexPart convexB && ConvexPart.StayApart(convexA, convexB)
            || !Reaches(a.Solid, shapeA, b.Solid, shapeB)
        )
            return;
        simulation.TriggerPairs.Add(new PartPair(a, b));
    }

    /// <summary>Whether two shapes overlap or, for fast bodies, will touch within the coming step.</summary>
    public static bool Reaches(Solid a, RigidBodyShape shapeA, Solid b, RigidBodyShape shapeB)
    {
        if (Overlaps(a, shapeA, b, shapeB))
            return true;
        ref var dataA = ref a.Raw.Data;
        ref var dataB = ref b.Raw.Data;
        return (a.Raw.EnableCcd || b.Raw.EnableCcd) &&
            NarrowPhase.Sweep(shapeA, shapeB, dataA.Orientation, dataB.Orientation, dataA.Position, dataB.Position,
                dataA.Velocity, dataB.Velocity, out JVector _, out _, out _, out var time) && time <= Time.Step;
    }

    private static bool Overlaps(Solid a, RigidBodyShape shapeA, Solid b, RigidBodyShape shapeB)
    {
        ref var dataA = ref a.Raw.Data;
        ref var dataB = ref b.Raw.Data;
        return NarrowPhase.Overlap(shapeA, shapeB, dataA.Orientation, dataB.Orientation, dataA.Position, dataB.Position);
    }
}
