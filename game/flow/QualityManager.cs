namespace Game;

/// <summary>High or low picture quality.</summary>
public class QualityManager : BehaviourSingleton<QualityManager>
{
    public bool disableFogIfLQ;

    public static event Action<bool>? QualityChangeEvent;

    public static bool HqEnabled { get; protected set; } = true;

    protected static void RaiseQualityChange() => QualityChangeEvent?.Invoke(HqEnabled);
}
