namespace Game;

/// <summary>The vehicle roster.</summary>
public class NewCarCounterManager : Component
{
    private static NewCarCounterManager? _instance;

    public static event Action<CarSettings>? SelectedCarEvent;

    public static NewCarCounterManager? Instance => SceneSingleton.Find(ref _instance);

    public bool IsCarLoaded { get; protected set; }

    public bool ItsWideVehicle() => false;

    public void GameStarted()
    {
    }

    protected static void RaiseSelectedCar(CarSettings car) => SelectedCarEvent?.Invoke(car);
}
