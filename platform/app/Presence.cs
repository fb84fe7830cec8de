namespace Stage;

/// <summary>Whether the player is with the game: not while it is minimised or a page stands for having left it.</summary>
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
