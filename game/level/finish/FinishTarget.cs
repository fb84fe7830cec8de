namespace Game;

/// <summary>The level's finish target.</summary>
public class FinishTarget : Component
{
    /// <summary>The target is reached.</summary>
    public static event Action? OnFinishTriggerEvent;

    public static bool IsDone { get; protected set; }

    public static bool IsShredding { get; protected set; }

    protected static void RaiseFinish() => OnFinishTriggerEvent?.Invoke();
}
