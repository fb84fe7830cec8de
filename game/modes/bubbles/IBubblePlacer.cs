namespace Game;

/// <summary>A character that speaks in bubbles.</summary>
public interface IBubblePlacer
{
    /// <summary>The transform that the bubble follows.</summary>
    Transform? GetHead();

    bool IsHead();
}
