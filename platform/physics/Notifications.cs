using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Turns what touched in a step into calls: for each pair of colliders one begin, stays, and one end,
/// whatever the receivers do meanwhile.
/// </summary>
internal static class Notifications
{
    private static readonly Comparison<Pair> ByAge = static (x, y) =>
    {
        var result = x.A.Serial.CompareTo(y.A.Serial);
        if (result == 0)
            result = x.B.Serial.CompareTo(y.B.Serial);
        return result != 0 ? result : x.IsTrigger.CompareTo(y.IsTrigger);
    };

    private static readonly Dictionary<(long, long, bool), Pair> Known = [];
    private static readonly List<Pair> Ordered = [];
    private static readonly List<Pair> Calls = [];
    private static long _step;

    public static void Reset()
    {
        Known.Clear();
        Ordered.Clear();
        Calls.Clear();
        _step = 0;
    }

    public static void Send(Simulation simulation)
    {
        _step++;
        foreach (ref readonly var pair in CollectionsMarshal.AsSpan(simulation.TriggerPairs))
            Find(pair.A.Collider, pair.B.Collider, true).Step = _step;
        NoteContacts(simulation.Touches);
        if (Ordered.Count == 0)
            return;
        Ordered.Sort(ByAge);
        SendEnds();
        SendBegins();
        SendStays();
        Forget();
    }

    private static Pair Find(Collider a, Collider b, bool isTrigger)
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
        pair = new Pair(a, b, isTrigger);
        Ordered.Add(pair);
        return pair;
    }

    private static void NoteContacts(List<PartTouch> touches)
    {
        foreach (ref readonly var touch in CollectionsMarshal.AsSpan(touches))
        {
            if (!touch.A.HearsContacts && !touch.B.HearsContacts)
                continue;
            var (a, b) = (touch.A.Collider, touch.B.Collider);
            if (!touch.Pressed && !(Known.TryGetValue((a.Serial, b.Serial, false), out var known) && known.HasA && known.HasB))
                continue;
            var pair = Find(a, b, false);
            if (pair.Step != _step)
            {
                pair.Step = _step;
                pair.Points.Clear();
                pair.Approach = touch.PointCount > 0 ? touch.Approach(touch.Point0.Position) : Vector3.Zero;
            }
            for (var i = 0; i < touch.PointCount; i++)
                pair.Points.Add(touch.PointAt(i));
        }
    }

    private static void SendEnds()
    {
        Calls.Clear();
        foreach (var pair in Ordered)
        {
            if (!pair.HasEnded && pair.Step != _step && !GoesOn(pair))
                pair.HasEnded = true;
            if (pair.HasEnded && !pair.IsNew)
                Calls.Add(pair);
        }
        foreach (var pair in Calls)
        {
            if (!pair.IsOfSameKind)
                continue;
            pair.Points.Clear();
            Call(pair, pair.IsTrigger ? Steps.TriggerEnded : Steps.ContactEnded, pair.HasA, pair.HasB);
        }
    }

    /// <summary>For a pair that the library did not report in this step.</summary>
    private static bool GoesOn(Pair pair)
    {
        if (!pair.Holds || pair.A.Part is not { } a || pair.B.Part is not { } b)
            return false;
        if (!Moves(a.Solid) && !Moves(b.Solid))
            return true;
        // Just woken bodies are reported a step late, and what became kinematic makes no contacts.
        return (pair.IsTrigger || !a.Solid.IsDynamic && !b.Solid.IsDynamic) && Simulation.Overlap(a, b);
    }

    private static bool Moves(Solid solid) => solid.Body is not null && solid.IsAwake;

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
            CallBoth(pair, pair.IsTrigger ? Steps.TriggerBegan : Steps.ContactBegan);
        }
    }

    private static void SendStays()
    {
        Calls.Clear();
        foreach (var pair in Ordered)
            if (!pair.IsNew && !pair.HasEnded && (pair.IsTrigger || pair.Step == _step))
                Calls.Add(pair);
        foreach (var pair in Calls)
            if (pair.Holds)
                CallBoth(pair, pair.IsTrigger ? Steps.TriggerStays : Steps.ContactStays);
    }

    /// <summary>Whatever the first side does, the second one is called too. A pair that its own call ended ends silently.</summary>
    private static void CallBoth(Pair pair, Steps step)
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

    private static void Call(Pair pair, Steps step, bool a, bool b)
    {
        var youngerFirst = pair.B.NearestBody is { Kinematic: false } && pair.A.NearestBody is null or { Kinematic: true };
        if (youngerFirst && b)
            CallSide(pair, step, false);
        if (a)
            CallSide(pair, step, true);
        if (!youngerFirst && b)
            CallSide(pair, step, false);
    }

    private static void CallSide(Pair pair, Steps step, bool older)
    {
        var own = older ? pair.A : pair.B;
        var collider = own.Owner;
        var body = own.NearestBody?.Owner;
        CallObject(pair, step, older, collider);
        if (body is not null && !ReferenceEquals(body, collider))
            CallObject(pair, step, older, body);
    }

    private static void CallObject(Pair pair, Steps step, bool older, SceneObject target)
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

    private static void CallOne(Component part, Steps step, Pair pair, bool older)
    {
        var other = older ? pair.B : pair.A;
        switch (step)
        {
            case Steps.TriggerBegan:
                part.CallTriggerBegan(other);
                break;
            case Steps.TriggerStays:
                part.CallTriggerStays(other);
                break;
            case Steps.TriggerEnded:
                part.CallTriggerEnded(other);
                break;
            case Steps.ContactBegan:
                part.CallContactBegan(pair.ContactFor(older));
                break;
            case Steps.ContactStays:
                part.CallContactStays(pair.ContactFor(older));
                break;
            case Steps.ContactEnded:
                part.CallContactEnded(pair.ContactFor(older));
                break;
        }
    }
}
