namespace Game;

/// <summary>Advertisements of our own for the publisher's other games.</summary>
public static class DisplayAppPanel
{
    /// <summary>One of them could pay for a reward.</summary>
    public static bool CanShowAnyVideoReward => false;
}
