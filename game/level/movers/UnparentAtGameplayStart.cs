namespace Game;

/// <summary>Detaches its object from the parent object when a run starts.</summary>
public sealed class UnparentAtGameplayStart : Component
{
    public bool setIsTriggerToFalse = true;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        Transform.SetParent(null);
        Enabled = false;
        if (setIsTriggerToFalse && Get<Collider>() is { } collider)
            collider.IsTrigger = false;
    }
}
