namespace Game;

/// <summary>An animated barrier that falls when a thrown body touches it.</summary>
public sealed class LaneAnim : Component
{
    private const string ClipName = "Anim";
    private const float ClipSpeed = 0.66f;
    private const float Waves = 12;

    /// <summary>Position in the animation at which playback starts, in twelfths of its length.</summary>
    public int waveID;

    private Body? rigid;
    private ClipPlayer? anim;
    private float animLength;
    private bool initialized;
    private bool firstPlay = true;

    public event Action<LaneAnim>? OnAnimEnd;

    protected override void OnCreated() => Init();

    public void Init()
    {
        if (initialized)
            return;
        initialized = true;
        rigid = Get<Body>();
        rigid.OrNone()?.Mass = 500;
        anim = Get<ClipPlayer>();
        if (anim.OrNone()?[ClipName] is not { } state)
            return;
        animLength = state.Length;
        state.Speed = ClipSpeed;
    }

    public void PlayAnim()
    {
        Init();
        // Does nothing if the barrier has fallen, because it does not get up again.
        if (anim == null || rigid != null && !rigid.Kinematic)
            return;
        anim.Play();
        if (firstPlay && anim[ClipName] is { } state)
            state.Time = animLength * waveID / Waves;
        firstPlay = false;
        StartRoutine(WaitForEnd());
    }

    private IEnumerator WaitForEnd()
    {
        yield return Wait.Seconds(animLength + 0.1f);
        OnAnimEnd?.Invoke(this);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Get<AffectOnKinematicRigids>() is not null)
            EnableRigid();
    }

    public void EnableRigid()
    {
        if (rigid == null)
            return;
        rigid.Kinematic = false;
        anim.OrNone()?.Stop();
    }
}
