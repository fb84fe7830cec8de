using System.Globalization;
using GameCore.Utils;
using static Game.EditionSet;

namespace Game;

/// <summary>Manages all vehicles that the player can unlock and select, and loads the selected one into the scene.</summary>
public sealed partial class NewCarCounterManager : Component
{
    public const string TemplatePathScheme = "Cars/{0}";

    private const string OverrideCarPrefsName = "overrideCar";
    private const string SelectedCarPrefsName = "selectedCar";
    private const string ForceCarPrefsName = "_DFDCONL";
    private const int None = -1;

    private static readonly EditionSet SpeedLinesFollowCharacter = new(Thrown, Heroes, Divers);
    private static readonly EditionSet CameraFollowsPassenger = MultiProjectTypeEnum.Olvane;

    private static NewCarCounterManager? instance;
    private static bool? DFDCONL;
    private static int lastSelectedUnlockedCar = None;

    /// <summary>The vehicles. Their index identifies them everywhere.</summary>
    public CarSettings[] carParameters = [];

    /// <summary>
    /// The player unlocks some vehicles by visiting the store pages of other games. The vehicles are offered in the order of these games.
    /// </summary>
    public List<DisplayAppEnumType> crossPromoOrder = [];

    /// <summary>Whether a vehicle is selected automatically when its waiting time ends.</summary>
    public bool selectCarAfterUnlocked = true;

    /// <summary>Starts each new level with its own vehicle, regardless of the player's previous selection.</summary>
    public bool forceDefaultCarOnNewLevel;

    /// <summary>Some levels select a certain vehicle at the start. If this is true, the player can then choose another one.</summary>
    public bool useDefaultWithForcedVehicles;

    /// <summary>Drives and boosts as if the player were always holding a finger on the screen.</summary>
    public bool autoPlayAndBoost;

    /// <summary>Badge that announces a new vehicle until the player opens the screen for selecting vehicles.</summary>
    public SceneObject? newCarBadge;

    private readonly List<CarSettings> normalCarParameters = new(25);
    private readonly List<CarSettings> specialCarParameters = new(25);
    private readonly PrefsValue _overrideCar = new(OverrideCarPrefsName, None);
    private readonly PrefsValue _selectedCar = new(SelectedCarPrefsName, 0);
    private bool carParametersReady;
    private bool _areListsReady;
    private TemplateLoader? templateLoader;
    private RearWheelDrive? carScript;
    private Vector3 playerSpawnLocalPos;
    private bool useCustomPlayerSpawnPos;

    /// <summary>Raised when the list of vehicles is ready to be shown.</summary>
    public static event Action? CarManagerInitialized;

    /// <summary>Raised when the selected vehicle is loaded, and cameras and effects already follow it.</summary>
    public static event Action<CarSettings>? SelectedCarEvent;

    public static NewCarCounterManager? Instance => SceneSingleton.Find(ref instance);

    /// <summary>The previously selected vehicle.</summary>
    public static int lastSelectedCar { get; private set; } = None;

    /// <summary>Whether the vehicle is loaded. No run starts before that.</summary>
    public bool IsCarLoaded { get; private set; }

    public bool IsInitialized { get; private set; }

    public RearWheelDrive? CarScript => IsCarLoaded ? carScript.OrNone() : null;

    public bool UseDefaultWithForcedVehicles => useDefaultWithForcedVehicles;

    public bool AutoPlayAndBoost => autoPlayAndBoost;

    public CarSettings[] CarParameters
    {
        get
        {
            SortCarParameters();
            return carParameters;
        }
    }

    /// <summary>The vehicles that are unlocked one after another as time passes.</summary>
    public List<CarSettings> NormalCarParameters
    {
        get
        {
            FillLists();
            return normalCarParameters;
        }
    }

    public List<CarSettings> SpecialCarParameters
    {
        get
        {
            FillLists();
            return specialCarParameters;
        }
    }

    public int SelectedCarID
    {
        get => _selectedCar.ValueInt;
        set => _selectedCar.ValueInt = value;
    }

    /// <summary>The selected vehicle, or null until the stored selection has been checked.</summary>
    public CarSettings? SelectedCarSettings =>
        (uint)SelectedCarID < (uint)CarParameters.Length ? carParameters[SelectedCarID] : null;

    /// <summary>The vehicle that the player selected instead of the level's own one, or -1.</summary>
    public int OverrideCar
    {
        get => _overrideCar.ValueInt;
        set => _overrideCar.ValueInt = value;
    }

    /// <summary>Whether a new level was just unlocked, so that the next attempt starts with that level's own vehicle.</summary>
    public static bool DoForceDefaultCarOnNewLevel
    {
        get => DFDCONL ??= Preferences.Get(ForceCarPrefsName, 0) == 1;
        set
        {
            if (DoForceDefaultCarOnNewLevel == value)
                return;
            DFDCONL = value;
            Preferences.Set(ForceCarPrefsName, value ? 1 : 0);
        }
    }

    private static bool IsForcedVehicle => LevelSelectController.Instance is { IsForcedVehicle: true };

    private static bool IsRunOrResult => GameManager.inGameplay || GameManager.wasInGameplay;

    public int CarParametersID(CarSettings settings) => Math.Max(0, IndexOf(settings.name));

    private int IndexOf(string? name) => Array.FindIndex(CarParameters, car => car.name == name);

    public bool ItsWideVehicle() => SelectedCarSettings is { itsWideVehicle: true };

    /// <summary>
    /// Puts the level's own vehicles first in the list if the player can also choose others. Happens once per scene, as soon as the
    /// scene has its levels.
    /// </summary>
    public void SortCarParameters()
    {
        if (carParametersReady || LevelSelectController.Instance is null)
            return;
        carParametersReady = true;
        if (useDefaultWithForcedVehicles && IsForcedVehicle)
            PutForcedFirst();
    }

    private void PutForcedFirst()
    {
        var sorted = new List<CarSettings>(carParameters.Length);
        foreach (var name in LevelSelectController.Instance!.ForcedVehicleNames)
            if (Array.Find(carParameters, car => car.name == name && !sorted.Contains(car)) is { } forced)
                sorted.Add(forced);
        foreach (var car in carParameters)
            if (!sorted.Exists(other => other.name == car.name))
                sorted.Add(car);
        carParameters = [.. sorted];
    }

    private void FillLists()
    {
        if (_areListsReady)
            return;
        _areListsReady = true;
        foreach (var car in CarParameters)
            (car.ItsSpecial ? specialCarParameters : normalCarParameters).Add(car);
    }

    protected override void OnCreated()
    {
        IsCarLoaded = false;
        LevelSelectController.LevelLoadedEvent += LevelLoaded;
        templateLoader = Object.Add<TemplateLoader>();
        newCarBadge.OrNone()?.SetActive(false);
        var count = CarParameters.Length;
        if (videoTryAvailable.Length < count)
            Array.Resize(ref videoTryAvailable, count);
        crossPromoOrder.RemoveAll(app => !IsCrossPromoOnList(app));
        AddDisplayValues();
        if (IsForcedVehicle)
        {
            GiveBackLentCar();
            if (OverrideCar == None || forceDefaultCarOnNewLevel && DoForceDefaultCarOnNewLevel)
                SelectForcedCar(false);
            else
                SelectedCarID = OverrideCar;
        }
        DoForceDefaultCarOnNewLevel = false;
        ChangeCar(FirstCar(), false);
        SetUpWaiting();
    }

    /// <summary>Takes the lent vehicle away after its run and selects the previous one again.</summary>
    private void GiveBackLentCar()
    {
        if (OverrideCar == None || IsCarUnlocked(OverrideCar))
            return;
        var before = lastSelectedUnlockedCar;
        var canReturn =
            (uint)before < carParameters.Length
            && IsCarUnlocked(before)
            && (useDefaultWithForcedVehicles || carParameters[before].ItsSpecial);
        OverrideCar = canReturn ? before : None;
    }

    private void AddDisplayValues()
    {
        CarParameterValues.Init();
        for (var id = 0; id < carParameters.Length; id++)
        {
            CarParameterValues.AddValue(id, CarParameterValues.ValueType.SPEED, carParameters[id].speedMultiplier);
            CarParameterValues.AddValue(id, CarParameterValues.ValueType.WEIGHT, carParameters[id].weight);
        }
    }

    /// <summary>
    /// Returns the vehicle that is selected when the scene starts. One that was lent for the last run is no longer available.
    /// </summary>
    public int FirstCar()
    {
        if (IsCarUnlocked(SelectedCarID))
            return SelectedCarID;
        return lastSelectedUnlockedCar != None && IsCarUnlocked(lastSelectedUnlockedCar) ? lastSelectedUnlockedCar : 0;
    }

    protected override void OnFirstFrame()
    {
        IsInitialized = true;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
        SocialController.IsSocialRewardClaimEvent += UnlockCarBySocial;
        DisplayAppController.AppDisplayedEvent += UnlockCarByCrossPromo;
        CarManagerInitialized?.Invoke();
    }

    private void LevelLoaded(string levelName, bool success, SceneObject[]? roots)
    {
        if (!success || !IsCarLoaded || SelectedCarSettings is not { } car)
            return;
        if (IsForcedVehicle && OverrideCar == None && car.name != LevelSelectController.Instance!.LoopLevelSettings.forcedHero)
            SelectForcedCar(true);
        // Load the vehicle again if it was unloaded together with the last level. This happens in levels that attach the vehicle to a path
        // of their own.
        else if (CarScript == null || useCustomPlayerSpawnPos)
            ChangeCar(SelectedCarID, false);
        else
            SelectedCarEvent?.Invoke(car);
    }

    protected override void OnDestroyed()
    {
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        CharacterManager.CharacterLoadedEvent -= CharacterLoaded;
        SocialController.IsSocialRewardClaimEvent -= UnlockCarBySocial;
        DisplayAppController.AppDisplayedEvent -= UnlockCarByCrossPromo;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    public void HandleBoardShow(Board board)
    {
        if (board != Board.carSelect)
            return;
        // The player sees the new vehicle now, so don't announce it afterwards.
        StopRoutines(NoticeCorName);
        newCarBadge.OrNone()?.SetActive(false);
    }

    /// <summary>Selects a vehicle and loads it. Does nothing during a run and on the result screen.</summary>
    /// <returns>Whether anything changes.</returns>
    public bool ChangeCar(int carID, bool wasFromClick)
    {
        if (IsRunOrResult || (uint)carID >= (uint)CarParameters.Length)
            return false;
        var car = carParameters[carID];
        if (wasFromClick && carID == SelectedCarID)
        {
            // If the special vehicle is already selected, a second press on its button selects the level's own vehicle again.
            if (!IsForcedVehicle || !car.ItsSpecial)
                return false;
            SelectForcedCar(true);
            return true;
        }
        IsCarLoaded = false;
        templateLoader!.Unload();
        lastSelectedCar = SelectedCarID;
        if (IsCarUnlocked(lastSelectedCar))
            lastSelectedUnlockedCar = lastSelectedCar;
        SelectedCarID = carID;
        if (useDefaultWithForcedVehicles)
        {
            OverrideCar = carID;
        }
        else
        {
            CarSelectPanel.ShowSliderOnID = carID;
            if (IsForcedVehicle && car.ItsSpecial)
                OverrideCar = carID;
        }
        templateLoader.templatePath = string.Format(CultureInfo.InvariantCulture, TemplatePathScheme, car.name);
        templateLoader.Load(CarLoaded, CarLoadedFail);
        return true;
    }

    /// <summary>Selects the level's own vehicle, and unlocks it if necessary.</summary>
    public void SelectForcedCar(bool loadCar)
    {
        if (!IsForcedVehicle)
            return;
        OverrideCar = None;
        var name = LevelSelectController.Instance!.LoopLevelSettings.forcedHero;
        var id = IndexOf(name);
        var isKnown = id >= 0;
        if (!isKnown)
        {
            EngineLog.Error($"The level wants the vehicle \"{name}\", which is not in the roster.", this);
            id = (uint)SelectedCarID < (uint)carParameters.Length ? SelectedCarID : 0;
        }
        SelectedCarID = id;
        if (isKnown && !IsCarUnlocked(id))
        {
            CarSelectPanel.ShowSliderOnID = id;
            StoreUnlocked(id);
            RefreshTimerForUnlockNextWaitingCar(id);
            if (UnlockCarNotification.Instance is { CanUseAsPopup: true })
                ShowUnlockedCarNotification(id, true);
        }
        if (loadCar)
            ChangeCar(id, false);
    }

    public void CarLoaded(SceneObject loaded)
    {
        if (loaded.Get<RearWheelDrive>() is not { } vehicle)
        {
            CarLoadedFail();
            return;
        }
        IsCarLoaded = true;
        carScript = vehicle;
        var settings = carParameters[SelectedCarID];
        vehicle.Init(settings);
        vehicle.SelectCar();
        if (useCustomPlayerSpawnPos)
            loaded.Transform.LocalPosition = playerSpawnLocalPos;
        var character = vehicle.ragdollController.OrNone();
        FollowWithCamera(vehicle, character);
        if (SpeedParticlesController.Instance is { } lines)
            lines.bodyRigid = character is not null && SpeedLinesFollowCharacter.HasCurrent ? character.Get<Body>() : vehicle.rigid;
        if (CameraMove.Instance is { } camera)
            camera.targetRigid = vehicle.rigid;
        PointsManager.Instance?.ChangeTargetTrans(vehicle.rigid);
        SelectedCarEvent?.Invoke(settings);
    }

    private void FollowWithCamera(RearWheelDrive vehicle, RagdollController? character)
    {
        var target = vehicle.Transform;
        if (CameraFollowsPassenger.HasCurrent)
        {
            target = vehicle.AllBelow<RagdollSimpleController>().Find(static rider => rider.canTriggerWin)?.Transform ?? target;
        }
        else if (character is { useCharacterManager: true })
        {
            // Wait for the character, which is loaded after the vehicle.
            CharacterManager.CharacterLoadedEvent -= CharacterLoaded;
            CharacterManager.CharacterLoadedEvent += CharacterLoaded;
            return;
        }
        else if (character is not null)
        {
            target = character.ragdollMainRigid!.Transform;
        }
        if (CameraMove.Instance is { } camera)
            camera.target = target;
    }

    public void CharacterLoaded(CharacterContaigner character)
    {
        if (CameraMove.Instance is { } camera && CarScript?.ragdollController.OrNone() is { } rider)
            camera.target = rider.ragdollMainRigid!.Transform;
    }

    public void CarLoadedFail() => IsCarLoaded = false;

    /// <summary>
    /// Moves the vehicle to the start of the course. The run does this too, but one frame later, and the vehicle must not touch any volumes
    /// of the level before that.
    /// </summary>
    public void WaitAt(Transform start)
    {
        if (templateLoader != null && templateLoader.TemplateParent == Transform)
            Transform.SetPose(start.Position, start.Rotation);
    }

    /// <summary>Attaches the vehicle to another object. Vehicles that are loaded later are attached to it too.</summary>
    public void UpdateTemplateLoaderParent(Transform parent, Vector3 localPosition, bool useCustomPlayerSpawnPos)
    {
        if (templateLoader == null)
            return;
        templateLoader.TemplateParent = parent;
        playerSpawnLocalPos = localPosition;
        this.useCustomPlayerSpawnPos = useCustomPlayerSpawnPos;
        if (!useCustomPlayerSpawnPos || !templateLoader.IsLoaded || templateLoader.LoadedObject.OrNone() is not { } loaded)
            return;
        if (loaded.Transform.Parent != parent)
            loaded.Transform.SetParent(parent);
        loaded.Transform.LocalPosition = localPosition;
    }

    public void TeleportAtTheEnd() => CarScript?.TeleportAtTheEnd();
}
