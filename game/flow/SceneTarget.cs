namespace Game;

/// <summary>What the player has to hit to win the level.</summary>
public class SceneTarget : Component
{
    public Transform? overrideEndPos;

    public static SceneTarget? Ins { get; protected set; }

    public Vector3 EndPos => (overrideEndPos == null ? Transform : overrideEndPos).Position;
}
