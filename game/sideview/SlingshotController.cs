namespace Game;

/// <summary>Launches one car after another.</summary>
public class SlingshotController : Component
{
    private static SlingshotController? _instance;

    public static SlingshotController? Instance => SceneSingleton.Find(ref _instance);

    public CarSlingshotController? CurrentCar => null;
}
