namespace Game;

/// <summary>
/// Listens to a prop's contacts. A separate component, because most props don't need contacts and collecting them costs time.
/// </summary>
internal sealed class PropContacts : Component
{
    public KinematicRigid prop = null!;

    protected override void ContactBegan(Contact contact) => prop.Collided();

    protected override void ContactBegan2D(Contact2D contact) => prop.Collided();
}
