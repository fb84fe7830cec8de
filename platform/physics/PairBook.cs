using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Remembers which colliders touch each other. Notifies both colliders when a contact begins and ends, and in each step in between.
/// </summary>
internal sealed class PairBook<T, TPair>(Func<T, T, bool, TPair> make)
    where T : Component, ITouching
    where TPair : TouchingPair<T>
{
    private static readonly Comparison<TPair> ByAge = static (x, y) =>
    {
        var result = x.A.Serial.CompareTo(y.A.Serial);
        if (result == 0)
            result = x.B.Serial.CompareTo(y.B.Serial);
        return result != 0 ? result : x.IsTrigger.CompareTo(y.IsTrigger);
    };

    private static readonly Predicate<TPair> IsOver = static pair => pair.HasEnded;

    private readonly Dictionary<(long, long, bool), TPair> _known = [];
    private readonly List<TPair> _ordered = [];
    private readonly List<TPair> _calls = [];
    private long _step = 1;

    public bool IsEmpty => _ordered.Count == 0;

    public void Reset()
    {
        _known.Clear();
        _ordered.Clear();
        _calls.Clear();
        _step = 1;
    }

    /// <summary>Forgets pairs of destroyed colliders without notifying them. Must be called after all scenes were replaced.</summary>
    public void ForgetGone()
    {
        foreach (var pair in _ordered)
            pair.HasEnded |= pair.A.Gone && pair.B.Gone;
        ForgetEnded();
    }

    /// <summary>Whether the two colliders were already touching before this step.</summary>
    public bool Knows(T a, T b, bool isTrigger) =>
        _known.TryGetValue((a.Serial, b.Serial, isTrigger), out var known) && known.HasA && known.HasB;

    /// <summary>Records that both colliders touch in this step. The collider that was created first must be passed first.</summary>
    public TPair Touch(T a, T b, bool isTrigger, out bool isFirst)
    {
        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(_known, (a.Serial, b.Serial, isTrigger), out var known);
        if (known && !(pair!.HasA && pair.HasB))
        {
            // One of the colliders left the simulation and returned, so the old contact ends and a new one begins.
            pair.HasEnded = true;
            known = false;
        }
        if (!known)
        {
            pair = make(a, b, isTrigger);
            _ordered.Add(pair);
        }
        isFirst = pair!.Step != _step;
        pair.Step = _step;
        return pair;
    }

    /// <summary>Sends all end, begin and stay notifications, and prepares for the next step.</summary>
    public void Send()
    {
        if (_ordered.Count > 0)
        {
            _ordered.Sort(ByAge);
            SendEnds();
            SendBegins();
            SendStays();
            _calls.Clear();
            foreach (var pair in _ordered)
                pair.IsNew = false;
            ForgetEnded();
        }
        _step++;
    }

    private void SendEnds()
    {
        _calls.Clear();
        foreach (var pair in _ordered)
        {
            if (!pair.HasEnded && pair.Step != _step && !pair.GoesOn)
                pair.HasEnded = true;
            if (pair.HasEnded && !pair.IsNew)
                _calls.Add(pair);
        }
        foreach (var pair in _calls)
            if (pair.IsOfSameKind)
                Call(pair, pair.Ends, pair.HasA, pair.HasB);
    }

    private void SendBegins()
    {
        _calls.Clear();
        foreach (var pair in _ordered)
            if (pair.IsNew && !pair.HasEnded)
                _calls.Add(pair);
        foreach (var pair in _calls)
        {
            if (!pair.Holds)
            {
                // The contact ended before anyone was notified of it.
                pair.HasEnded = true;
                continue;
            }
            CallBoth(pair, pair.Begins);
        }
    }

    private void SendStays()
    {
        _calls.Clear();
        foreach (var pair in _ordered)
            if (!pair.IsNew && !pair.HasEnded && (pair.IsTrigger || pair.Step == _step && pair.IsAwake))
                _calls.Add(pair);
        foreach (var pair in _calls)
            if (pair.Holds)
                CallBoth(pair, pair.Stays);
    }

    /// <summary>
    /// Notifies both colliders of a pair. If one of them is destroyed or switched off meanwhile, the pair ends without a further
    /// notification.
    /// </summary>
    private static void CallBoth(TPair pair, Steps step)
    {
        Call(pair, step, true, true);
        if (!pair.Holds)
            pair.HasEnded = true;
    }

    private void ForgetEnded()
    {
        foreach (var pair in _ordered)
        {
            if (!pair.HasEnded)
                continue;
            var key = (pair.A.Serial, pair.B.Serial, pair.IsTrigger);
            if (_known.TryGetValue(key, out var known) && ReferenceEquals(known, pair))
                _known.Remove(key);
        }
        _ordered.RemoveAll(IsOver);
    }

    private static void Call(TPair pair, Steps step, bool a, bool b)
    {
        var youngerFirst = pair.B.CanBePushed && !pair.A.CanBePushed;
        if (youngerFirst && b)
            CallSide(pair, step, false);
        if (a)
            CallSide(pair, step, true);
        if (!youngerFirst && b)
            CallSide(pair, step, false);
    }

    private static void CallSide(TPair pair, Steps step, bool older)
    {
        var own = older ? pair.A : pair.B;
        var collider = own.Owner;
        var body = own.BodyObject;
        CallObject(pair, step, older, collider);
        if (body is not null && !ReferenceEquals(body, collider))
            CallObject(pair, step, older, body);
    }

    private static void CallObject(TPair pair, Steps step, bool older, SceneObject target)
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
                pair.Call(part, step, older);
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
    }
}
