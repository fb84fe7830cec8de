namespace Game;

/// <summary>Plays one clip before the run and another one once the run has begun.</summary>
public sealed class AnimationController : Component
{
    /// <summary>Delay before the first clip, in seconds.</summary>
    public float firstAnimationDelay;
    public string firstAnimation = "";
    public string animatonOnGameplay = "";

    /// <summary>Whether the speed of the first clip follows the speed of a physics body.</summary>
    public bool animSpeedByVelocity;

    /// <summary>Speed of the first clip while the body is at rest.</summary>
    public float minAnimSpeed = 1;

    /// <summary>Speed of the first clip while the body moves at <see cref="targetMaxVelocity"/>.</summary>
    public float maxAnimSpeed = 1;
    public Body? targetRigidbody;

    /// <summary>
    /// When <see cref="targetRigidbody"/> moves this fast, in metres per second, the first clip plays at <see cref="maxAnimSpeed"/>.
    /// </summary>
    public float targetMaxVelocity;

    private ClipPlayer? anim;
    private bool isGameplay;

    protected override void OnCreated()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += OnGameplayStart;
        targetMaxVelocity = Math.Max(targetMaxVelocity, 1);
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= OnGameplayStart;
    }

    public void OnGameplayStart() => isGameplay = true;

    protected override IEnumerator FirstFrameRoutine()
    {
        anim = Above<ClipPlayer>();
        if (firstAnimationDelay > 0)
            yield return Wait.Seconds(firstAnimationDelay);
        if (firstAnimation.Length > 0)
            anim.OrNone()?.Play(firstAnimation);
    }

    protected override void FrameStep()
    {
        if (anim == null)
            return;
        if (isGameplay && !anim.IsPlaying)
        {
            if (animatonOnGameplay.Length > 0)
                anim.Play(animatonOnGameplay);
            Destroy(this);
        }
        if (animSpeedByVelocity && targetRigidbody != null && anim[firstAnimation] is { } state)
            state.Speed = Maths.Lerp(minAnimSpeed, maxAnimSpeed, targetRigidbody.Velocity.Length() / targetMaxVelocity);
    }
}
