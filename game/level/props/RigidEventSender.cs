namespace Game;

/// <summary>Passes a body's contacts on to listeners: for each contact the other collider, then the body's own.</summary>
public sealed class RigidEventSender : Component
{
    public event Action<Collider>? CollisionEnteredEvent;
    public event Action<Collider>? CollisionStayedEvent;
    public event Action<Collider>? CollisionExitedEvent;

    /// <summary>Mutes all senders while it is off. The vehicle switches it on once its crashes count.</summary>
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
