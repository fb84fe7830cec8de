/*
 * Records which colliders touch in a step and then lets the pair book notify components. Trigger
 * pairs and solid touches are entered first and Pairs.Send runs last, because a contact may only
 * be described once its points are complete.
 */
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Notifies components of the contacts and triggers of a 2D step.</summary>
internal static class Notifications2D
{
    private static readonly PairBook<Collider2D, Pair2D> Pairs = new(static (a, b, isTrigger) => new Pair2D(a, b, isTrigger));

    public static bool HasPairs => !Pairs.IsEmpty;

    public static void Reset() => Pairs.Reset();

    public static void ForgetGone() => Pairs.ForgetGone();

    public static void Send(Simulation2D simulation)
    {
        foreach (var (a, b) in simulation.TriggerPairs)
            Pairs.Touch(a, b, true, out _);
        foreach (ref readonly var touch in CollectionsMarshal.AsSpan(simulation.Touches))
            Note(touch);
        Pairs.Send();
    }

    private static void Note(in Touch2D touch)
    {
        var pair = Pairs.Touch(touch.A, touch.B, false, out var isFirst);
        // The touch flagged as first drops the old points and sets the approach velocity. Further
        // touches only add points, so two touches with two points each give four.
        if (isFirst)
        {
            pair.Points.Clear();
            pair.Approach = touch.Approach;
        }
        if (touch.PointCount > 0)
            pair.Points.Add(new ContactPoint2D(touch.First, touch.Normal));
        if (touch.PointCount > 1)
            pair.Points.Add(new ContactPoint2D(touch.Second, touch.Normal));
    }
}
