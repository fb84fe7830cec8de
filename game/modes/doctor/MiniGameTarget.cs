namespace Game;

/// <summary>What is uncovered bit by bit, and how far that has gone.</summary>
public sealed class MiniGameTarget : Component
{
    public SceneObject[] spriteMasks = [];
    public bool done;
    public float progress;
}
