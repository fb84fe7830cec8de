namespace Game;

/// <summary>One step of a sequence of clips.</summary>
public sealed class AnimationSeq
{
    /// <summary>Seconds of game time.</summary>
    public float delayBefore;
    public string animationName = "";
    public float delayAfter;
}
