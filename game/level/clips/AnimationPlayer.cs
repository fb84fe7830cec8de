namespace Game;

/// <summary>Plays random clips until something knocks the prop over. From then on the prop is a physics body.</summary>
public sealed class AnimationPlayer : Component
{
    /// <summary>
    /// Fraction of the other body's velocity that the prop gets when it is knocked over. If negative, physics determines the
    /// velocity.
    /// </summary>
    public float velocityMultiplier = -1;

    public float animSpeed = 1;
    public bool doLoop;

    /// <summary>
    /// Range for the random position in the clip at which playback starts: 0 is the clip's start, 1 its end. Unused when the
    /// second value is 0.
    /// </summary>
    public Vector2 cursorNormalizedTimeAtStart;

    /// <summary>Minimum and maximum delay before the first clip, in seconds of game time.</summary>
    public Vector2 delatAtStart = new(0, 1.5f);

    /// <summary>Whether the vehicle can knock the prop over. Bodies with <see cref="AffectOnKinematicRigids"/> always can.</summary>
    public bool collisionWithCarLayer;

    public string[] animationsNames = [];
    public string defaultAnimName = "Anim";

    private bool isReady;
    private bool _isKnocked;
    private ClipPlayer? anim;
    private Body? rigid;
    private Collider? coll;

    protected override IEnumerator FirstFrameRoutine()
    {
        Enabled = false;
        anim = Above<ClipPlayer>();
        rigid = Get<Body>();
        coll = Get<Collider>();
        if (anim.OrNone()?[defaultAnimName] is { } state)
        {
            if (cursorNormalizedTimeAtStart.Y != 0)
                state.NormalisedTime = cursorNormalizedTimeAtStart.Random();
            state.Speed = animSpeed;
        }
        isReady = true;
        rigid.OrNone()?.Kinematic = true;
        coll.OrNone()?.IsTrigger = true;
        yield return Wait.Seconds(delatAtStart.Random());
        if (_isKnocked)
            yield break;
        if (anim != null && !anim.IsPlaying)
            PlayRandomAnim();
        if (doLoop && animationsNames.Length > 0)
            Enabled = true;
    }

    protected override void FrameStep()
    {
        if (anim != null && !anim.IsPlaying)
            PlayRandomAnim();
    }

    public void PlayRandomAnim() =>
        anim.OrNone()?.Play(animationsNames.Length > 0 ? animationsNames[Chance.Range(0, animationsNames.Length)] : defaultAnimName);

    protected override void TriggerBegan(Collider other)
    {
        var knocks =
            collisionWithCarLayer && other.Object.Layer == RearWheelDrive.CarLayerValue || other.Get<AffectOnKinematicRigids>() is not null;
        if (!isReady || !knocks)
            return;
        _isKnocked = true;
        Enabled = false;
        anim.OrNone()?.Stop();
        coll.OrNone()?.IsTrigger = false;
        if (rigid == null)
            return;
        rigid.Kinematic = false;
        if (velocityMultiplier > 0 && other.Above<Body>() is { } body)
            rigid.Velocity = body.Velocity * velocityMultiplier;
    }
}
