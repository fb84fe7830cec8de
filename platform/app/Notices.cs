namespace Stage;

/// <summary>Tells the components of active objects that the player left, came back or quits.</summary>
public static class Notices
{
    private static readonly List<Component> Told = [];

    public static bool Paused { get; private set; }

    public static bool Focused { get; private set; } = true;

    /// <summary>
    /// Pauses the game until <see cref="Resume"/>. Call this when the player leaves the game, for example by minimising the window.
    /// </summary>
    public static void Pause()
    {
        if (Paused)
            return;
        SetFocus(false);
        Paused = true;
        EventLines.Write("paused");
        Tell(Steps.OnPause, static part => part.CallPause(true));
        Preferences.Flush();
    }

    public static void Resume()
    {
        if (!Paused)
            return;
        Paused = false;
        EventLines.Write("resumed");
        Tell(Steps.OnPause, static part => part.CallPause(false));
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
        foreach (var scene in Scenes.WithPersistent)
            foreach (var root in scene.RootList)
                Collect(root, step);
        foreach (var part in Told)
        {
            if (part.Gone || !part.Owner.Active)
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

    private static void Collect(SceneObject target, Steps step)
    {
        if (!target.Active)
            return;
        foreach (var part in target.Components)
            if (part.Created && (part.TypeInfo.Overridden & step) != 0)
                Told.Add(part);
        foreach (var child in target.Transform.Kids)
            Collect(child.Owner, step);
    }

    internal static void Reset()
    {
        Paused = false;
        Focused = true;
    }
}
