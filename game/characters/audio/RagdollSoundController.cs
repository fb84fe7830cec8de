namespace Game;

/// <summary>Plays sounds and gives points for impacts of the ragdoll's main body.</summary>
public sealed class RagdollSoundController : Component
{
    private const int UghPercent = 15;

    /// <summary>Despite its name, this is the minimum time between two hit sounds, in seconds.</summary>
    public float maxHitSoundInterval = 0.15f;
    public bool addHitPoints;

    private Vector2 ughRandomPitch = Vector2.One;
    private double allowNextHitSoundTime;
    private bool firstHit = true;
    private RagdollController? _myRagdollController;

    /// <summary>Raised when the ragdoll's main body touches anything except the vehicle.</summary>
    public static event Action<Contact>? OnRagollHitEvent;

    /// <summary>
    /// The character that this body belongs to. Cached, because a thrown ragdoll is no longer a child object of the character.
    /// </summary>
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

    protected override void OnFirstFrame()
    {
        if (CharacterEditions.RareImpacts.HasCurrent)
            maxHitSoundInterval = 0.5f;
        ughRandomPitch = RearWheelDrive.BoostStartSoundPitch;
    }

    protected override void ContactBegan(Contact contact) => PlayHitSound(contact);

    public void PlayHitSound(Contact contact)
    {
        if (contact.Other.Layer == RearWheelDrive.CarLayerValue)
            return;
        // Ignore contacts between the character's own limbs. His arms touch his body when they are pulled in.
        if (
            MyRagdollController.OrNone() is { } flier
            && !(flier.ragdollObject.OrNone() is { } body && contact.Other.Transform.IsBelow(body.Transform))
        )
            flier.EndFlight();
        OnRagollHitEvent?.Invoke(contact);
        if (!GameManager.inGameplay || Time.Now < allowNextHitSoundTime)
            return;
        allowNextHitSoundTime = Time.Now + maxHitSoundInterval;
        if (firstHit && CharacterEditions.MetalAtFirstImpact.HasCurrent)
            SfxManager.Instance?.PlaySound(ClipType.hitmetal, 0.7f, 1, 0, false);
        firstHit = false;
        if (!CharacterEditions.QuietImpacts.HasCurrent)
            PlayImpact();
        if (CharacterEditions.VoiceAtImpact.HasCurrent)
            RagdollAudio.Ins?.Rc_onHitAction();
        if (addHitPoints)
            RagdollController.RewardHit(contact);
    }

    private void PlayImpact()
    {
        if (Chance.Range(0, 100) <= UghPercent)
        {
            SfxManager.Instance?.PlaySound(ClipType.ragdollHitUgh, 1, ughRandomPitch.Random(), 0, false);
            return;
        }
        var clip = ClipType.ragdollHit1 + Chance.Range(0, CharacterEditions.ManyImpactSounds.HasCurrent ? 7 : 3);
        SfxManager.Instance?.PlaySound(clip, 1, Chance.Range(0.95f, 1.05f), 0, false);
    }
}
