using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Turns what touched in a 2D step into calls: for each pair of colliders one begin, stays, and one end,
/// whatever the receivers do meanwhile.
/// </summary>
internal static class Notifications2D
{
    private static readonly Comparison<Pair2D> ByAge = static (x, y) =>
    {
        var result = x.A.Serial.CompareTo(y.A.Serial);
        if (result == 0)
            result = x.B.Serial.CompareTo(y.B.Serial);
        return result != 0 ? result : x.IsTrigger.CompareTo(y.IsTrigger);
    };

    private static readonly Dictionary<(long, long, bool), Pair2D> Known = [];
    private static readonly List<Pair2D> Ordered = [];
    private static readonly List<Pair2D> Calls = [];
    private static long _step;

    public static bool HasPairs => Ordered.Count > 0;

    public static void Reset()
    {
        Known.Clear();
        Ordered.Clear();
        Calls.Clear();
        _step = 0;
    }

    public static void Send(Simulation2D simulation)
    {
        _step++;
        foreach (var (a, b) in simulation.TriggerPairs)
            Find(a, b, true).Step = _step;
        foreach (ref readonly var touch in CollectionsMarshal.AsSpan(simulation.Touches))
            Note(touch);
        if (Ordered.Count == 0)
            return;
        Ordered.Sort(ByAge);
        SendEnds();
        SendBegins();
        SendStays();
        Forget();
    }

    private static Pair2D Find(Collider2D a, Collider2D b, bool isTrigger)
    {
        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(Known, (a.Serial, b.Serial, isTrigger), out var known);
        if (known && !(pair!.HasA && pair.HasB))
        {
            // One of them left and came back: the old touch ends and a new one begins.
            pair.HasEnded = true;
            known = false;
        }
        if (known)
            return pair!;
        pair = new Pair2D(a, b, isTrigger);
        Ordered.Add(pair);
        return pair;
    }

    private static void Note(in Touch2D touch)
    {
        var pair = Find(touch.A, touch.B, false);
        if (pair.Step != _step)
        {
            pair.Step = _step;
            pair.Points.Clear();
            pair.Approach = touch.Approach;
        }
        if (touch.PointCount > 0)
            pair.Points.Add(new ContactPoint2D(touch.First, touch.Normal));
        if (touch.PointCount > 1)
            pair.Points.Add(new ContactPoint2D(touch.Second, touch.Normal));
    }

    private static void SendEnds()
    {
        Calls.Clear();
        foreach (var pair in Ordered)
        {
            if (pair.Step != _step)
                pair.HasEnded = true;
            if (pair.HasEnded && !pair.IsNew)
                Calls.Add(pair);
        }
        foreach (var pair in Calls)
        {
            if (!pair.IsOfSameKind)
                continue;
            pair.Points.Clear();
            Call(pair, pair.IsTrigger ? Steps.TriggerEnded2D : Steps.ContactEnded2D, pair.HasA, pair.HasB);
        }
    }

    private static void SendBegins()
    {
        Calls.Clear();
        foreach (var pair in Ordered)
            if (pair.IsNew && !pair.HasEnded)
                Calls.Add(pair);
        foreach (var pair in Calls)
        {
            if (!pair.Holds)
            {
                // Ended before anybody heard of it.
                pair.HasEnded = true;
                continue;
            }
            CallBoth(pair, pair.IsTrigger ? Steps.TriggerBegan2D : Steps.ContactBegan2D);
        }
    }

    private static void SendStays()
    {
        Calls.Clear();
        foreach (var pair in Ordered)
            if (!pair.IsNew && !pair.HasEnded && pair.IsAwake)
                Calls.Add(pair);
        foreach (var pair in Calls)
            if (pair.Holds)
                CallBoth(pair, pair.IsTrigger ? Steps.TriggerStays2D : Steps.ContactStays2D);
    }

    /// <summary>Whatever the first side does, the second one is called too. A pair that its own call ended ends silently.</summary>
    private static void CallBoth(Pair2D pair, Steps step)
    {
        Call(pair, step, true, true);
        if (!pair.Holds)
            pair.HasEnded = true;
    }

    private static void Forget()
    {
        foreach (var pair in Ordered)
        {
            pair.IsNew = false;
            if (!pair.HasEnded)
                continue;
            var key = (pair.A.Serial, pair.B.Serial, pair.IsTrigger);
            if (Known.TryGetValue(key, out var known) && ReferenceEquals(known, pair))
                Known.Remove(key);
        }
        Ordered.RemoveAll(static pair => pair.HasEnded);
    }

    private static void Call(Pair2D pair, Steps step, bool a, bool b)
    {
        var youngerFirst = IsMoved(pair.B) && !IsMoved(pair.A);
        if (youngerFirst && b)
            CallSide(pair, step, false);
        if (a)
            CallSide(pair, step, true);
        if (!youngerFirst && b)
            CallSide(pair, step, false);
    }

    private static bool IsMoved(Collider2D collider) => collider.NearestBody is { Kind: BodyKind2D.Dynamic };

    private static void CallSide(Pair2D pair, Steps step, bool older)
    {
        var own = older ? pair.A : pair.B;
        var collider = own.Owner;
        var body = own.NearestBody?.Owner;
        CallObject(pair, step, older, collider);
        if (body is not null && !ReferenceEquals(body, collider))
            CallObject(pair, step, older, body);
    }

    private static void CallObject(Pair2D pair, Steps step, bool older, SceneObject target)
    {
        var parts = target.Parts;
        var count = target.PartCount;
        for (var i = 0; i < count; i++)
        {
            var part = parts[i];
            if ((part.TypeInfo.Overridden & step) == 0 || part.Gone || !target.Active)
                continue;
            try
            {
                CallOne(part, step, pair, older);
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
    }

    private static void CallOne(Component part, Steps step, Pair2D pair, bool older)
    {
        var other = older ? pair.B : pair.A;
        switch (step)
        {
            case Steps.TriggerBegan2D:
                part.CallTriggerBegan2D(other);
                break;
            case Steps.TriggerStays2D:
                part.CallTriggerStays2D(other);
                break;
            case Steps.TriggerEnded2D:
                part.CallTriggerEnded2D(other);
                break;
            case Steps.ContactBegan2D:
                part.CallContactBegan2D(pair.ContactFor(older));
                break;
            case Steps.ContactStays2D:
                part.CallContactStays2D(pair.ContactFor(older));
                break;
            case Steps.ContactEnded2D:
                part.CallContactEnded2D(pair.ContactFor(older));
                break;
        }
    }
}
