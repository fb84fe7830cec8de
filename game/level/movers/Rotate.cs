namespace Game;

/// <summary>Turns its object.</summary>
public class Rotate : Component;
