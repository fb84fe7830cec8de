namespace Game;

/// <summary>A target that the player uncovers step by step in a mini-game.</summary>
public sealed class MiniGameTarget : Component
{
    public SceneObject[] spriteMasks = [];
    public bool done;
    public float progress;
}
