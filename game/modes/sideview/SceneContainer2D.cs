namespace Game;

/// <summary>Marks loose scenery that is heavy enough to crush a parked car.</summary>
public sealed class SceneContainer2D : Component;
