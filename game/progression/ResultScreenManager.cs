namespace Game;

/// <summary>The page after a run.</summary>
public class ResultScreenManager : Component
{
    private static ResultScreenManager? _instance;

    public bool useNextLevelProgressAnim;

    public static ResultScreenManager? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>The video for the next level was watched.</summary>
    public void ButtonNextLevelForVideoSuccess()
    {
    }

    /// <summary>Metres of the run, as shown on the page.</summary>
    public int totalDistance { get; set; }

    public void ShowConfetti(float duration)
    {
    }
}
