namespace Game;

/// <summary>Raises one event when the game is paused or continues, even if the device reports both a pause and a loss of focus.</summary>
public sealed class ApplicationPauseHelper : Component
{
    public static event Action<bool>? ApplicationPausedEvent;

    public static bool IsApplicationPaused { get; private set; }

    /// <summary>Call this before the first scene. The helper exists as long as the process.</summary>
    public static void Create()
    {
        var holder = new SceneObject("ApplicationPauseHelper");
        holder.Add<ApplicationPauseHelper>();
        holder.KeepAcrossScenes();
    }

    protected override void OnPause(bool paused) => Change(paused);

    protected override void OnFocus(bool focused) => Change(!focused);

    private static void Change(bool paused)
    {
        if (IsApplicationPaused == paused)
            return;
        IsApplicationPaused = paused;
        ApplicationPausedEvent?.Invoke(paused);
    }
}
