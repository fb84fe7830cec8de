namespace Game;

/// <summary>The car of the side-view edition.</summary>
public class CarController : Component
{
    private static CarController? _instance;

    public static CarController? Instance => SceneSingleton.Find(ref _instance);

    public void TryGameOver()
    {
    }
}
