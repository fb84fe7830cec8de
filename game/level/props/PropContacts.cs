namespace Game;

/// <summary>
/// Reports a prop's contacts. This is a separate component because collecting contacts costs time, and most props don't need them.
/// </summary>
internal sealed class PropContacts : Component
{
    public KinematicRigid prop = null!;

    protected override void ContactBegan(Contact contact) => prop.Collided();

    protected override void ContactBegan2D(Contact2D contact) => prop.Collided();
}
