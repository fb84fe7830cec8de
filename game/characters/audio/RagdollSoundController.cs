namespace Game;

/// <summary>Makes the impacts of the ragdoll's main body heard.</summary>
public sealed class RagdollSoundController : Component
{
    /// <summary>Every contact with anything but the vehicle.</summary>
    public static event Action<Contact>? OnRagollHitEvent;

    public bool addHitPoints;

    private RagdollController? _myRagdollController;

    /// <summary>The character whose body this is. A thrown ragdoll no longer hangs below it.</summary>
    public RagdollController? MyRagdollController
    {
        get
        {
            if (_myRagdollController == null)
                _myRagdollController = Above<RagdollController>();
            return _myRagdollController;
        }
        set => _myRagdollController = value;
    }

    protected override void ContactBegan(Contact contact) => PlayHitSound(contact);

    public void PlayHitSound(Contact contact)
    {
        if (contact.Other.Layer != RearWheelDrive.CarLayerValue)
            OnRagollHitEvent?.Invoke(contact);
    }
}
