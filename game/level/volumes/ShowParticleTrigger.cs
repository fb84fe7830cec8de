namespace Game;

/// <summary>
/// Marks the volume just before the end of the ramp. When the vehicle enters it, the camera's view changes and the ramp's particles start.
/// </summary>
public sealed class ShowParticleTrigger : Component;
