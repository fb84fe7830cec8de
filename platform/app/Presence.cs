namespace Stage;

/// <summary>
/// Notices when the player leaves the game or comes back. He counts as away while the window is minimised. He also counts as away while the
/// game shows a page that stands for another app, for example for a web browser.
/// </summary>
internal static class Presence
{
    private static bool _away;

    /// <summary>
    /// Checks whether the player left or came back, and tells the game. Called between two frames, so that the game is never paused in the
    /// middle of a frame.
    /// </summary>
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
