namespace Game;

/// <summary>Turns its object.</summary>
public class Rotate : Component
{
    public float speerMultiplier = 1;
}
