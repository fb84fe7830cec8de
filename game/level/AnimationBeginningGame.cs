namespace Game;

/// <summary>The little scene that plays when the first tap launches the run.</summary>
public class AnimationBeginningGame : Component
{
    public static event Action? OnAnimationStarting;

    /// <summary>Its action time has passed.</summary>
    public static event Action? OnAnimationEnded;

    /// <summary>Whether this start of the level grants slow motion.</summary>
    public static bool SlowMotionEnabled { get; protected set; } = true;

    /// <summary>It plays, and the character waits for it.</summary>
    public bool isDuring { get; protected set; }

    public void StartAnimation()
    {
    }

    protected static void RaiseStarting() => OnAnimationStarting?.Invoke();

    protected static void RaiseEnded() => OnAnimationEnded?.Invoke();
}
