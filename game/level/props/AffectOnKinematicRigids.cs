namespace Game;

/// <summary>Marks a body other than the vehicle as able to set props in motion, break structures and hit finish targets.</summary>
public sealed class AffectOnKinematicRigids : Component
{
    public Body? rigid { get; private set; }

    protected override void OnCreated() => rigid = Get<Body>();

    internal static bool IsOn(Collider collider) =>
        collider.Get<AffectOnKinematicRigids>() is not null || collider.Body?.Get<AffectOnKinematicRigids>() is not null;
}
