namespace Game;

/// <summary>Marks the volume before the end of the ramp.</summary>
public sealed class ShowParticleTrigger : Component;
