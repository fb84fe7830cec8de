namespace Game;

/// <summary>Plays the short sounds of the game.</summary>
public class SfxManager : Component
{
    private static SfxManager? _instance;

    public static SfxManager? Instance => SceneSingleton.Find(ref _instance);

    public void PlaySound(ClipType clip)
    {
    }

    public void StopSound(ClipType clip)
    {
    }
}
