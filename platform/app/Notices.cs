namespace Stage;

/// <summary>Tells the components of active objects that the player left, came back or quits.</summary>
public static class Notices
{
    private static readonly List<Component> Told = [];

    public static bool Paused { get; private set; }

    public static bool Focused { get; private set; } = true;

    public static event Action<bool>? PauseChanged;

    /// <summary>Minimised, or a page that stands for having left the game: no frames until <see cref="Resume"/>.</summary>
    public static void Pause()
    {
        if (Paused)
            return;
        SetFocus(false);
        Paused = true;
        Tell(Steps.OnPause, static part => part.CallPause(true));
        PauseChanged?.Invoke(true);
        Preferences.Flush();
    }

    public static void Resume()
    {
        if (!Paused)
            return;
        Paused = false;
        Tell(Steps.OnPause, static part => part.CallPause(false));
        PauseChanged?.Invoke(false);
        SetFocus(true);
    }

    public static void SetFocus(bool focused)
    {
        if (Focused == focused)
            return;
        Focused = focused;
        if (focused)
            Tell(Steps.OnFocus, static part => part.CallFocus(true));
        else
            Tell(Steps.OnFocus, static part => part.CallFocus(false));
    }

    internal static void Quit() => Tell(Steps.OnQuit, static part => part.CallQuit());

    private static void Tell(Steps step, Action<Component> call)
    {
        Search.All(Told);
        foreach (var part in Told)
        {
            if (part.Gone || !part.Created || (part.TypeInfo.Overridden & step) == 0)
                continue;
            try
            {
                call(part);
            }
            catch (Exception error)
            {
                EngineLog.Failure(part, error);
            }
        }
        Told.Clear();
    }

    internal static void Reset()
    {
        Paused = false;
        Focused = true;
        PauseChanged = null;
    }
}
