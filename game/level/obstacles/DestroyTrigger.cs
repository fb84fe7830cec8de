/*
 * Handles trigger entries and solid contacts alike, but only the first one by a vehicle resets the
 * run and raises DestroyedEvent.
 */
namespace Game;

/// <summary>Wrecks the vehicle that touches it, which ends the attempt.</summary>
public sealed class DestroyTrigger : Component
{
    public bool disableRenderer;
    public SceneEvent DestroyedEvent = new();

    private bool wasTriggered;

    protected override void OnCreated()
    {
        if (disableRenderer && Get<Renderer>() is { } look)
            look.Enabled = false;
    }

    protected override void TriggerBegan(Collider other) => DoTrigger(other.Object);

    protected override void ContactBegan(Contact contact) => DoTrigger(contact.Other);

    public void DoTrigger(SceneObject other)
    {
        if (wasTriggered || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        // Set before the reset, so that another touch during it or later can't cause a second one.
        wasTriggered = true;
        vehicle.SoftResetGameplay(true);
        DestroyedEvent.Raise();
    }
}
