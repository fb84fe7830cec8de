namespace Game;

/// <summary>Carries vehicle and character along a baked animation.</summary>
public class GameplayAnimController : BehaviourSingleton<GameplayAnimController>
{
    public static event Action? OnPlayerStartEvent;
    public static event Action? OnPlayerStopEvent;

    public float gameplayAnimSpeed { get; protected set; }

    public float GameplayAnimSpeed => gameplayAnimSpeed;

    public bool IsEnabled => Enabled;

    public Vector3 PlayerVelocity { get; protected set; }

    public Vector3 ConvertLocalToPlayerWordVector(Vector3 v) => Transform.DirectionToWorld(v);

    protected static void RaiseStart() => OnPlayerStartEvent?.Invoke();

    protected static void RaiseStop() => OnPlayerStopEvent?.Invoke();
}
