namespace Game;

/// <summary>Lets a collider collide again with an object that it ignored, once that object enters this volume.</summary>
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
