namespace Game;

/// <summary>Launches one car after another.</summary>
public class SlingshotController : Component
{
    private static SlingshotController? _instance;

    public static SlingshotController? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>The player can fire no more.</summary>
    public bool blockInput;

    public CarSlingshotController? CurrentCar => null;

    public int currentCarIndex { get; protected set; }

    public int carsCount { get; protected set; }
}
