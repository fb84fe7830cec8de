namespace Game;

/// <summary>Something that is uncovered step by step, and its progress.</summary>
public sealed class MiniGameTarget : Component
{
    public SceneObject[] spriteMasks = [];
    public bool done;
    public float progress;
}
