namespace Game;

/// <summary>Makes the character cry out when this limb hits the level.</summary>
public sealed class RagdollAudioHelper : Component
{
    public RagdollAudio? ragdollAudio;

    public bool canUse { get; private set; }

    protected override void OnCreated()
    {
        canUse = ragdollAudio != null;
        Enabled = canUse;
    }

    protected override void ContactBegan(Contact contact)
    {
        if (canUse && contact.Other.Layer == RearWheelDrive.DefaultLayerValue)
            ragdollAudio.OrNone()?.Rc_onHitAction();
    }
}
