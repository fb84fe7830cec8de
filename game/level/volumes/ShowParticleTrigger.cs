namespace Game;

/// <summary>Marks the volume just before the end of the ramp, so that the vehicle recognises it.</summary>
public sealed class ShowParticleTrigger : Component;
