namespace Game;

/// <summary>
/// Notifies listeners of a body's collisions. Each collision raises the event twice: first with the other object's collider,
/// then with the body's own collider.
/// </summary>
public sealed class RigidEventSender : Component
{
    public event Action<Collider>? CollisionEnteredEvent;
    public event Action<Collider>? CollisionStayedEvent;
    public event Action<Collider>? CollisionExitedEvent;

    /// <summary>
    /// Whether any of these components may raise events. Loading a vehicle sets this to false. It becomes true shortly after take-off, when
    /// collisions begin to damage the vehicle.
    /// </summary>
    public static bool AllowSendEvents { get; set; } = true;

    protected override void ContactBegan(Contact contact) => Send(contact, CollisionEnteredEvent);

    protected override void ContactStays(Contact contact) => Send(contact, CollisionStayedEvent);

    protected override void ContactEnded(Contact contact) => Send(contact, CollisionExitedEvent);

    private static void Send(Contact contact, Action<Collider>? listeners)
    {
        if (!AllowSendEvents || listeners is null)
            return;
        listeners(contact.OtherCollider);
        listeners(contact.OwnCollider);
    }
}
