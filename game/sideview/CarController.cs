namespace Game;

/// <summary>The car of the side-view edition.</summary>
public class CarController : Component
{
    private static CarController? _instance;

    public static CarController? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>False from the jump until the car touches down.</summary>
    public bool airTimeReset { get; protected set; } = true;

    public void TryGameOver()
    {
    }
}
