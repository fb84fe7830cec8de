/*
 * Checks each frame for a run, then detaches its object once and, if asked, makes its collider
 * solid.
 */
namespace Game;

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
