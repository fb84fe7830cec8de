namespace Game;

/// <summary>Throws the vehicle or the character back up.</summary>
public sealed class TrampolineTrigger : Component
{
    private const float BounceDelay = 0.075f;

    public ClipType[] clipsOnTrigger = [];

    /// <summary>Lowest and highest pitch of the sound; 1 is as recorded.</summary>
    public Vector2 clipsPitchRandom = new(0.9f, 1.1f);

    /// <summary>
    /// What happens to the trampoline when it throws something up. If true, it becomes an ordinary solid object. If false, other objects
    /// pass through it.
    /// </summary>
    public bool setColliderCollision;

    /// <summary>Fraction of the falling speed that a bounce returns as upward speed.</summary>
    public float trampolinePower = 1;

    /// <summary>Forward speed that a vehicle gains, in metres per second.</summary>
    public float trampolineForwardFactor = 1;

    /// <summary>Speed away from the trampoline that a vehicle gains, in metres per second.</summary>
    public float constantVelocityToAdd = 8;

    /// <summary>Velocity of a character after the bounce, in metres per second along each axis.</summary>
    public Vector3 ragdollVelocityAfterBounce;

    /// <summary>Maximum of the random factor for the character's velocity after the bounce. The minimum is 2 minus this value.</summary>
    public float ragdollVelocityRandomFactor = 1;

    /// <summary>Multiplies the character's spin at the bounce.</summary>
    public float ragdollAngularVelocityMultiplierFactor = 2;
    public SceneObject? objectToEnableAfterBounce;
    public SceneObject? objectToDisableAfterBounce;

    private ClipPlayer? anim;
    private Collider? _collider;

    protected override void OnFirstFrame()
    {
        anim = Above<ClipPlayer>();
        _collider = Get<Collider>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is { } vehicle)
            Bounce(vehicle);
        else if ((other.Above<RagdollController>() ?? other.Above<RagdollSoundController>()?.MyRagdollController) is { } character)
            Bounce(character);
    }

    private void Yield()
    {
        if (_collider != null)
        {
            if (setColliderCollision)
                _collider.IsTrigger = false;
            else
                _collider.Enabled = false;
        }
        anim.OrNone()?.Play();
    }

    private void Bounce(RearWheelDrive vehicle)
    {
        var velocity = vehicle.rigid.Velocity;
        var bounce = velocity with { Y = -trampolinePower * velocity.Y }
            + Transform.Up * constantVelocityToAdd
            + vehicle.Transform.Forward * trampolineForwardFactor;
        Yield();
        vehicle.rigid.Spin *= 2;
        StartRoutine(Throw(vehicle.rigid, bounce));
    }

    private IEnumerator Throw(Body body, Vector3 velocity)
    {
        yield return Wait.Seconds(BounceDelay);
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom);
        body.OrNone()?.Velocity = velocity;
        yield return Wait.Seconds(1);
        _collider.OrNone()?.Enabled = true;
    }

    private void Bounce(RagdollController character)
    {
        Yield();
        if (ragdollVelocityRandomFactor != 1)
            ragdollVelocityAfterBounce *= Chance.Range(2 - ragdollVelocityRandomFactor, ragdollVelocityRandomFactor);
        character.SetWholeRagdollVelocity(ragdollVelocityAfterBounce);
        character.ragdollMainRigid.OrNone()?.Spin *= ragdollAngularVelocityMultiplierFactor;
        if (objectToEnableAfterBounce != null || objectToDisableAfterBounce != null)
            CallLater(SwitchObjects, 0.5);
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom);
    }

    private void SwitchObjects()
    {
        objectToEnableAfterBounce.OrNone()?.SetActive(true);
        objectToDisableAfterBounce.OrNone()?.SetActive(false);
    }
}
