namespace Game;

/// <summary>One step of a sequence of clips.</summary>
public sealed class AnimationSeq
{
    /// <summary>Pause before the clip, in seconds of game time.</summary>
    public float delayBefore;
    public string animationName = "";
    public float delayAfter;
}
