namespace Game;

/// <summary>Short scenes between a won run and its result.</summary>
public class CutscenesController : Component
{
    public static bool IsAvailable { get; protected set; }

    public static bool IsAllowed => GameManager.win;

    public static bool IsPlaying { get; protected set; }

    public static void PlayCutscene()
    {
    }
}
