using GameCore.Utils;

namespace Game;

/// <summary>The vehicle roster: loads the selected vehicle and tells everybody about it.</summary>
public class NewCarCounterManager : Component
{
    private const string TemplatePathScheme = "Cars/";

    private static NewCarCounterManager? _instance;

    public CarSettings[] carParameters = [];

    /// <summary>The touch counts as held all the time.</summary>
    public bool autoPlayAndBoost;

    private TemplateLoader _templateLoader = null!;
    private RearWheelDrive? _carScript;

    /// <summary>The selected vehicle is loaded and ready.</summary>
    public static event Action<CarSettings>? SelectedCarEvent;

    public static NewCarCounterManager? Instance => SceneSingleton.Find(ref _instance);

    public bool IsCarLoaded { get; protected set; }

    public RearWheelDrive? CarScript => IsCarLoaded ? _carScript.OrNone() : null;

    public int SelectedCarID { get; protected set; }

    public CarSettings? SelectedCarSettings => SelectedCarID < carParameters.Length ? carParameters[SelectedCarID] : null;

    public bool ItsWideVehicle() => SelectedCarSettings is { itsWideVehicle: true };

    public void GameStarted()
    {
    }

    protected override void OnCreated()
    {
        _templateLoader = Object.Add<TemplateLoader>();
        ChangeCar(SelectedCarID, false);
    }

    public bool ChangeCar(int carID, bool wasFromClick)
    {
        if (GameManager.inGameplay || GameManager.wasInGameplay || carID < 0 || carID >= carParameters.Length)
            return false;
        IsCarLoaded = false;
        _templateLoader.Unload();
        SelectedCarID = carID;
        _templateLoader.templatePath = TemplatePathScheme + carParameters[carID].name;
        _templateLoader.Load(CarLoaded, null);
        return true;
    }

    private void CarLoaded(SceneObject loaded)
    {
        if (SelectedCarSettings is not { } settings || loaded.Get<RearWheelDrive>() is not { } vehicle)
            return;
        IsCarLoaded = true;
        _carScript = vehicle;
        vehicle.Init(settings);
        vehicle.SelectCar();
        if (CameraMove.Instance is { } camera)
        {
            camera.target = vehicle.Transform;
            camera.targetRigid = vehicle.rigid;
        }
        if (SpeedParticlesController.Instance is { } lines)
            lines.bodyRigid = vehicle.rigid;
        PointsManager.Instance?.ChangeTargetTrans(vehicle.rigid);
        RaiseSelectedCar(settings);
    }

    protected static void RaiseSelectedCar(CarSettings car) => SelectedCarEvent?.Invoke(car);
}
