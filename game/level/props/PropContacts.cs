namespace Game;

/// <summary>Listens to a prop's contacts. Apart from the prop, since most have no use for them and gathering them costs time.</summary>
internal sealed class PropContacts : Component
{
    public KinematicRigid prop = null!;

    protected override void ContactBegan(Contact contact) => prop.Collided();

    protected override void ContactBegan2D(Contact2D contact) => prop.Collided();
}
