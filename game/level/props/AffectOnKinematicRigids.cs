namespace Game;

/// <summary>Marks a body other than the vehicle that wakes props, breaks structures and hits finish targets.</summary>
public sealed class AffectOnKinematicRigids : Component
{
    public Body? rigid { get; private set; }

    protected override void OnCreated() => rigid = Get<Body>();

    /// <summary>Whether the collider is marked, or the body that it belongs to.</summary>
    internal static bool IsOn(Collider collider) =>
        collider.Get<AffectOnKinematicRigids>() is not null || collider.Body?.Get<AffectOnKinematicRigids>() is not null;
}
