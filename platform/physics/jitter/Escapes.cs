/*
 * Keeps, for each freed solid, a list of the solids it overlaps in its Passing list, and shrinks
 * that list as the overlaps end. Freed only queues a solid; the next BeforeStep searches the tree
 * around it, then tests the recorded pairs again. A solid stays in _inside as long as its Passing
 * list has entries.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Stage;

/// <summary>
/// Lets a thrown rider's limbs pass through the vehicle if they are inside it when he is thrown off. Otherwise, physics would shoot him
/// out of the vehicle. This ends when the limbs no longer overlap the vehicle.
/// </summary>
internal sealed class Escapes(DynamicTree tree)
{
    private readonly List<Solid> _freed = [];
    private readonly List<Solid> _inside = [];
    /// <summary>
    /// Not readonly, because the tree query takes it by reference. Its list is emptied before each
    /// query and reused.
    /// </summary>
    private ProxyList _found = new([]);

    public void Freed(Solid solid) => _freed.Add(solid);

    /// <summary>
    /// Also drops the solid from the Passing lists of others, so that later steps don't test its
    /// shapes.
    /// </summary>
    public void Forget(Solid solid)
    {
        _freed.Remove(solid);
        _inside.Remove(solid);
        foreach (var other in _inside)
            other.Passing.Remove(solid);
    }

    public void BeforeStep()
    {
        foreach (var solid in _freed)
            if (solid is { IsDynamic: true, Joined.Count: > 0 })
                FindAround(solid);
        // Cleared only after all searches, because FindAround uses this list to leave out solids
        // that were freed together.
        _freed.Clear();
        // Runs backwards, so that removing an entry doesn't shift those still to be visited.
        for (var i = _inside.Count - 1; i >= 0; i--)
        {
            var solid = _inside[i];
            for (var k = solid.Passing.Count - 1; k >= 0; k--)
                if (!Touch(solid, solid.Passing[k]))
                    solid.Passing.RemoveAt(k);
            if (solid.Passing.Count == 0)
                _inside.RemoveAt(i);
        }
    }

    private void FindAround(Solid solid)
    {
        foreach (var part in solid.Parts)
        {
            if (part.IsTrigger)
                continue;
            _found.Items.Clear();
            // The tree only compares bounding boxes, so Touch confirms each candidate with an
            // exact test.
            tree.Query(ref _found, part.Box);
            foreach (var proxy in _found.Items)
            {
                var other = Simulation.PartOf(proxy);
                if (other.IsTrigger || other.Solid.Body is null || other.Solid == solid || _freed.Contains(other.Solid) ||
                    solid.Passing.Contains(other.Solid) || !Touch(part, other))
                    continue;
                solid.Passing.Add(other.Solid);
            }
        }
        if (solid.Passing.Count > 0 && !_inside.Contains(solid))
            _inside.Add(solid);
    }

    private static bool Touch(Solid a, Solid b)
    {
        foreach (var part in a.Parts)
            foreach (var other in b.Parts)
                if (!part.IsTrigger && !other.IsTrigger && Touch(part, other))
                    return true;
        return false;
    }

    private static bool Touch(Part a, Part b)
    {
        ref var dataA = ref a.Solid.Raw.Data;
        ref var dataB = ref b.Solid.Raw.Data;
        foreach (var shapeA in a.Shapes)
            foreach (var shapeB in b.Shapes)
                if (NarrowPhase.Overlap(shapeA, shapeB, dataA.Orientation, dataB.Orientation, dataA.Position, dataB.Position))
                    return true;
        return false;
    }
}
