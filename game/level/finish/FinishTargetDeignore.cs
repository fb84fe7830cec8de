namespace Game;

/// <summary>Lets a collider meet again what it was told to ignore, once that has come in here.</summary>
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
