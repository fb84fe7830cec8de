namespace Game;

/// <summary>A volume that ends the attempt.</summary>
public class TriggerReset : Component;
