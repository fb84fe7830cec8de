namespace Game;

/// <summary>The flags of the side-view levels; each one reached is a star.</summary>
public class FinishFlag2D : Component
{
    public static int ReachedStars { get; protected set; }
}
