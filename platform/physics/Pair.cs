/*
 * Supplies PairBook with what is specific to 3D colliders: which steps a pair raises, whether it
 * may meet, and whether it lasts through a step that reported no touch. Notifications fills in the
 * points and approach, which Call hands to components through one Contact per side.
 */
namespace Stage;

/// <summary>Two colliders that touch each other, and where.</summary>
internal sealed class Pair(Collider a, Collider b, bool isTrigger) : TouchingPair<Collider>(a, b, isTrigger)
{
    public readonly List<ContactPoint> Points = [];
    public Vector3 Approach;

    /// <summary>
    /// Created on first use and reused for later calls, so a receiver that keeps its Contact holds
    /// the same object that later steps describe anew.
    /// </summary>
    private Contact? _forA, _forB;

    public override Steps Begins => IsTrigger ? Steps.TriggerBegan : Steps.ContactBegan;

    public override Steps Stays => IsTrigger ? Steps.TriggerStays : Steps.ContactStays;

    public override Steps Ends => IsTrigger ? Steps.TriggerEnded : Steps.ContactEnded;

    protected override bool MayMeet => !A.Ignores(B) && PhysicsWorld.LayersMeet(A.Owner.Layer, B.Owner.Layer);

    /// <summary>
    /// PairBook asks this only for pairs that were not touched in the current step; false ends the
    /// pair.
    /// </summary>
    public override bool GoesOn
    {
        get
        {
            if (!Holds || A.Part is not { } a || B.Part is not { } b)
                return false;
            // Two resting colliders stay in contact although no touch is reported for them.
            if (!Moves(a.Solid) && !Moves(b.Solid))
                return true;
            // Tests whether the colliders overlap in cases that the physics library does not report, for example between two kinematic
            // bodies.
            return (IsTrigger || !a.Solid.IsDynamic && !b.Solid.IsDynamic) && Simulation.Overlap(a, b);
        }
    }

    private static bool Moves(Solid solid) => solid.Body is not null && solid.IsAwake;

    public override void Call(Component receiver, Steps step, bool older)
    {
        // With older true the receiver is on A's side, so it is told about B.
        var other = older ? B : A;
        switch (step)
        {
            case Steps.TriggerBegan:
                receiver.CallTriggerBegan(other);
                break;
            case Steps.TriggerStays:
                receiver.CallTriggerStays(other);
                break;
            case Steps.TriggerEnded:
                receiver.CallTriggerEnded(other);
                break;
            case Steps.ContactBegan:
                receiver.CallContactBegan(ContactFor(older));
                break;
            case Steps.ContactStays:
                receiver.CallContactStays(ContactFor(older));
                break;
            case Steps.ContactEnded:
                // An ended contact is described without points.
                Points.Clear();
                receiver.CallContactEnded(ContactFor(older));
                break;
        }
    }

    private Contact ContactFor(bool older)
    {
        var contact = older ? _forA ??= new Contact(A, B) : _forB ??= new Contact(B, A);
        contact.Describe(Points, Approach, older);
        return contact;
    }
}
