namespace Game;

/// <summary>The little scene that plays when the first tap launches the run.</summary>
public class AnimationBeginningGame : Component
{
    public static event Action? OnAnimationStarting;

    /// <summary>Its action time has passed.</summary>
    public static event Action? OnAnimationEnded;

    protected static void RaiseStarting() => OnAnimationStarting?.Invoke();

    protected static void RaiseEnded() => OnAnimationEnded?.Invoke();
}
