namespace Game;

/// <summary>A target of a mini-game that is uncovered step by step.</summary>
public sealed class MiniGameTarget : Component
{
    public SceneObject[] spriteMasks = [];
    public bool done;
    public float progress;
}
