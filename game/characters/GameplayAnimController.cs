namespace Game;

/// <summary>Carries vehicle and character along a baked animation.</summary>
public class GameplayAnimController : BehaviourSingleton<GameplayAnimController>
{
    public Vector3 PlayerVelocity { get; protected set; }

    public Vector3 ConvertLocalToPlayerWordVector(Vector3 v) => Transform.DirectionToWorld(v);
}
