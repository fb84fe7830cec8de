namespace Platform.Tests.Physics;

/// <summary>Records every physics notification, and calls <see cref="Does"/> each time.</summary>
public sealed class Listener : Component
{
    [RunState] public readonly List<string> Calls = [];
    [RunState] public Action<string, Collider>? Does;

    /// <summary>The recorded calls, without the calls that are repeated in every physics step while a contact lasts.</summary>
    public string Heard => string.Join(" ", Calls.Where(static call => !call.EndsWith('=')));

    public int Count(string call) => Calls.Count(known => known == call);

    protected override void TriggerBegan(Collider other) => Note("trigger+", other);
    protected override void TriggerStays(Collider other) => Note("trigger=", other);
    protected override void TriggerEnded(Collider other) => Note("trigger-", other);
    protected override void ContactBegan(Contact contact) => Note("contact+", contact.OtherCollider);
    protected override void ContactStays(Contact contact) => Note("contact=", contact.OtherCollider);
    protected override void ContactEnded(Contact contact) => Note("contact-", contact.OtherCollider);

    private void Note(string call, Collider other)
    {
        Calls.Add(call);
        Does?.Invoke(call, other);
    }
}
