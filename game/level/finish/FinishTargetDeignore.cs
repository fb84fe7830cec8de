namespace Game;

/// <summary>When an object enters this volume, <see cref="enableCollisionCollider"/> can collide with it again.</summary>
public sealed class FinishTargetDeignore : Component
{
    public Collider? enableCollisionCollider;

    protected override void OnCreated()
    {
        if (Get<Collider>() is null || enableCollisionCollider == null)
            Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (Enabled && PhysicsWorld.IsIgnored(enableCollisionCollider, other))
            PhysicsWorld.Ignore(enableCollisionCollider, other, false);
    }
}
