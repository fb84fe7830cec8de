namespace Game;

/// <summary>Sets the start position and speed of a clip, and slows the clip down to a stop when the run ends.</summary>
public sealed class SimpleAnimationPlayer : Component
{
    /// <summary>Position in the clip at which playback starts: 0 is the clip's start, 1 its end.</summary>
    public float animNormalizeTime = 1;
    public bool randomNormalizeTime;

    /// <summary>Range for the random position in the clip at which playback starts: 0 is the clip's start, 1 its end.</summary>
    public Vector2 randomNormalizeRange = new(0, 1);
    public float animSpeed = 1;
    public bool enableRandomSpeed;

    /// <summary>Minimum and maximum of the random speed.</summary>
    public Vector2 randSpeed;
    public string animName = "Take001";
    public bool stopOnGameplayEnd;

    private ClipPlayer? anim;

    protected override void OnFirstFrame()
    {
        anim = Above<ClipPlayer>();
        if (anim.OrNone()?[animName] is { } state)
        {
            state.Speed = enableRandomSpeed ? randSpeed.Random() : animSpeed;
            state.NormalisedTime = randomNormalizeTime ? randomNormalizeRange.Random() : animNormalizeTime;
        }
        if (stopOnGameplayEnd && GameManager.Instance is { } game)
            game.OnGameplayStop += HandleGameplayStop;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStop -= HandleGameplayStop;
    }

    public void HandleGameplayStop() => StartRoutine(SlowDown());

    private IEnumerator SlowDown()
    {
        if (anim.OrNone()?[animName] is not { } state)
            yield break;
        for (; state.Speed > 0; state.Speed -= Time.RealDelta)
            yield return null;
        anim.OrNone()?.Stop();
    }
}
