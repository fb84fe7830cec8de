/*
 * Holds the contact points and approach velocity of two touching colliders and turns each step of
 * the pair into a call on a receiver. IsTrigger decides which three steps the pair goes through.
 * Trigger calls pass the other collider, while contact calls pass a Contact2D filled for the
 * receiver's side.
 */
namespace Stage;

/// <summary>Two 2D colliders that touch each other and are notified of it, with their points of contact.</summary>
internal sealed class Pair2D(Collider2D a, Collider2D b, bool isTrigger) : TouchingPair<Collider2D>(a, b, isTrigger)
{
    public readonly List<ContactPoint2D> Points = [];
    public Vector2 Approach;

    private Contact2D? _forA, _forB;

    public override Steps Begins => IsTrigger ? Steps.TriggerBegan2D : Steps.ContactBegan2D;

    public override Steps Stays => IsTrigger ? Steps.TriggerStays2D : Steps.ContactStays2D;

    public override Steps Ends => IsTrigger ? Steps.TriggerEnded2D : Steps.ContactEnded2D;

    protected override bool MayMeet => PhysicsWorld2D.MayMeet(A, B);

    public override bool IsAwake => Moves(A) || Moves(B);

    /// <summary>
    /// False without a form and for a static or sleeping solid, so one moving side is enough to
    /// keep the pair awake.
    /// </summary>
    private static bool Moves(Collider2D collider) => collider.Form is { Solid: { IsStatic: false, IsAwake: true } };

    public override void Call(Component receiver, Steps step, bool older)
    {
        var other = older ? B : A;
        switch (step)
        {
            case Steps.TriggerBegan2D:
                receiver.CallTriggerBegan2D(other);
                break;
            case Steps.TriggerStays2D:
                receiver.CallTriggerStays2D(other);
                break;
            case Steps.TriggerEnded2D:
                receiver.CallTriggerEnded2D(other);
                break;
            case Steps.ContactBegan2D:
                receiver.CallContactBegan2D(ContactFor(older));
                break;
            case Steps.ContactStays2D:
                receiver.CallContactStays2D(ContactFor(older));
                break;
            case Steps.ContactEnded2D:
                // Must come before ContactFor, which copies the points. Approach is kept, so
                // RelativeVelocity still has its last value.
                Points.Clear();
                receiver.CallContactEnded2D(ContactFor(older));
                break;
        }
    }

    private Contact2D ContactFor(bool older)
    {
        // Each side's contact is created on first use and refilled by later calls, so a receiver
        // that keeps it sees its contents change.
        var contact = older ? _forA ??= new Contact2D(A, B) : _forB ??= new Contact2D(B, A);
        contact.Describe(Points, Approach, older);
        return contact;
    }
}
