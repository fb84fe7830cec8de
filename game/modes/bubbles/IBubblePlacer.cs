namespace Game;

/// <summary>Somebody who speaks in bubbles.</summary>
public interface IBubblePlacer
{
    /// <summary>What the bubble follows.</summary>
    Transform? GetHead();

    bool IsHead();
}
