namespace Platform.Tests.Physics2D;

/// <summary>Records every 2D physics notification, and calls <see cref="Does"/> each time.</summary>
public sealed class FlatListener : Component
{
    [RunState] public readonly List<string> Calls = [];
    [RunState] public Action<string, Collider2D>? Does;
    [RunState] public Action<Contact2D>? Meets;

    /// <summary>The recorded calls, without the calls that are repeated in every physics step while a contact lasts.</summary>
    public string Heard => string.Join(" ", Calls.Where(static call => !call.EndsWith('=')));

    public int Count(string call) => Calls.Count(known => known == call);

    protected override void TriggerBegan2D(Collider2D other) => Note("trigger+", other);
    protected override void TriggerStays2D(Collider2D other) => Note("trigger=", other);
    protected override void TriggerEnded2D(Collider2D other) => Note("trigger-", other);

    protected override void ContactBegan2D(Contact2D contact)
    {
        Meets?.Invoke(contact);
        Note("contact+", contact.OtherCollider);
    }

    protected override void ContactStays2D(Contact2D contact) => Note("contact=", contact.OtherCollider);
    protected override void ContactEnded2D(Contact2D contact) => Note("contact-", contact.OtherCollider);
    protected override void JointBroken2D(Joint2D joint) => Calls.Add($"broke {All<Joint2D>().Count}");

    private void Note(string call, Collider2D other)
    {
        Calls.Add(call);
        Does?.Invoke(call, other);
    }
}
