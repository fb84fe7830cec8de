/*
 * Records a finished physics step's trigger pairs and contact touches in one static PairBook,
 * whose Send then raises the end, begin and stay calls. PhysicsWorld.Step sends last, once body
 * poses are settled.
 */
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Tells components which colliders they have touched or left in a physics step.</summary>
internal static class Notifications
{
    private static readonly PairBook<Collider, Pair> Pairs = new(static (a, b, isTrigger) => new Pair(a, b, isTrigger));

    public static void Reset() => Pairs.Reset();

    public static void ForgetGone() => Pairs.ForgetGone();

    public static void Send(Simulation simulation)
    {
        foreach (ref readonly var pair in CollectionsMarshal.AsSpan(simulation.TriggerPairs))
            Pairs.Touch(pair.A.Collider, pair.B.Collider, true, out _);
        foreach (ref readonly var touch in CollectionsMarshal.AsSpan(simulation.Touches))
            if (touch.A.HearsContacts || touch.B.HearsContacts)
                Note(touch);
        Pairs.Send();
    }

    private static void Note(in PartTouch touch)
    {
        var a = touch.A.Collider;
        var b = touch.B.Collider;
        // A touch that is not pressed can continue a known contact, but cannot start one.
        if (!touch.Pressed && !Pairs.Knows(a, b, false))
            return;
        var pair = Pairs.Touch(a, b, false, out var isFirst);
        // Several touches can share a pair within one step: the first drops the previous step's
        // points, later ones add theirs.
        if (isFirst)
        {
            pair.Points.Clear();
            pair.Approach = touch.PointCount > 0 ? touch.Approach(touch.Point0.Position) : Vector3.Zero;
        }
        for (var i = 0; i < touch.PointCount; i++)
            pair.Points.Add(touch.PointAt(i));
    }
}
