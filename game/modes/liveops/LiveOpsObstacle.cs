namespace Game;

/// <summary>Marks the obstacles of the bonus scene.</summary>
public sealed class LiveOpsObstacle : Component;
