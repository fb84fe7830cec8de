namespace Stage;

/// <summary>
/// Knows whether the player is with the game. He is away while the window is minimised, or while a page stands in for having left the
/// game.
/// </summary>
internal static class Presence
{
    private static bool _away;

    /// <summary>Between two turns of the loop, so that no notice comes in the middle of a frame.</summary>
    public static void Update()
    {
        var away = Pages.LeaveGame || WindowInput.IsMinimised;
        if (_away == away)
            return;
        _away = away;
        if (away)
            Notices.Pause();
        else
            Notices.Resume();
    }

    public static void Reset() => _away = false;
}
