using System.Globalization;
using UI.CarSelect;

namespace Game;

// The player's progress: the level of the race, the unlocked vehicles and the progress to the next vehicle.
public sealed partial class CarTypeController
{
    public const string LevelKey = "cpl";

    private const string ProgressKey = "cptnu";
    private const int NotRead = -1;
    private const int NoPrice = -1;

    /// <summary>Vehicles that the player owns from the start, whatever <see cref="carParams"/> says.</summary>
    public List<CarTypeEnum> defaultUnlockedCars = [];

    public CarTypeParams[] carParams = [];

    private readonly PrefsValue _level = new(LevelKey, 0);
    private CarTypeEnum unlockCarVideoID = CarTypeEnum.None;
    private float _progress = NotRead;

    public static event CarUnlockDelegate? CarUnlockedEvent;

    public CarTypeParams[] CarParams => carParams;

    /// <summary>Number of races won.</summary>
    public int CurrentLevel
    {
        get => _level.ValueInt;
        set => _level.ValueInt = value;
    }

    /// <summary>Progress to the next vehicle. At 1 the vehicle is unlocked and the progress starts again.</summary>
    public float CurrentProgress_0_1
    {
        get
        {
            if (_progress == NotRead)
                _progress = Preferences.Get(ProgressKey, 0f);
            return _progress;
        }
        set
        {
            _progress = value;
            if (value >= 1)
            {
                _progress = 0;
                UnlockFirstLockedCar();
                EventManager.LogGameplayEvent(EventType.UNLOCKED_NEW_LEVEL);
            }
            Preferences.Set(ProgressKey, _progress);
        }
    }

    /// <summary>
    /// Number of sections of the race track for the current level. The result is random, so each call can return another one.
    /// </summary>
    public int ChunksLengthPerLevel => CurrentLevel switch
    {
        <= 0 => 3,
        <= 4 => Chance.Range(4, 6),
        <= 9 => Chance.Range(4, 7),
        _ => Chance.Range(5, 8),
    };

    public int UniqueChunksPerLevel => CurrentLevel <= LastLevelOfTwoKinds ? 2 : 3;

    /// <summary>Progress toward the next new vehicle that a win on the given level adds. At 1, the vehicle is unlocked.</summary>
    public static float AddLevelProgress_0_1(int level) => level switch
    {
        0 => 1,
        <= 2 => 0.5f,
        <= 6 => 0.25f,
        _ => 0.1f,
    };

    private static string KeyOf(CarTypeEnum carType) => "cu" + ((int)carType).ToString(CultureInfo.InvariantCulture);

    public bool IsCarUnlocked(CarTypeEnum carType) =>
        DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD) ||
        defaultUnlockedCars.Contains(carType) ||
        GetCoinsPrice(carType) <= 0 ||
        Preferences.Get(KeyOf(carType), 0) == 1;

    public bool IsAnyCarUnlocked(CarTypeEnum[] carTypes) => Array.Exists(carTypes, IsCarUnlocked);

    public bool CanUnlockAnyCar() => FirstLocked is not null;

    private CarType? FirstLocked => Cars.Find(car => !IsCarUnlocked(car.carType));

    private CarTypeParams? ParamsOf(CarTypeEnum carType) => Array.Find(carParams, entry => entry.carType == carType);

    /// <summary>Price in coins, or -1 for a vehicle that is not for sale.</summary>
    public int GetCoinsPrice(CarTypeEnum carType) => ParamsOf(carType)?.coinsPrice ?? NoPrice;

    public Sprite? GetSprite(CarTypeEnum carType) => ParamsOf(carType)?.sprite.OrNone();

    public Sprite? GetNextCarSprite() => FirstLocked is { } car ? GetSprite(car.carType) : null;

    public void UnlockCar(CarTypeEnum carType)
    {
        Preferences.Set(KeyOf(carType), 1);
        ChunkTypeController.LastUnlockedCarValue = carType;
        ChunkPicker.ForceShowPickerAnimation = true;
        if (ParamsOf(carType) is { } entry)
            entry.isUnlocked = true;
        CarUnlockedEvent?.Invoke(carType);
    }

    public void UnlockFirstLockedCar()
    {
        if (FirstLocked is not { } car)
            return;
        UnlockCar(car.carType);
        CarSelectPanel.ShowSliderOnID = (int)ChunkTypeController.LastUnlockedCarValue;
    }

    public void UnlockCarByVideo(CarTypeEnum carType)
    {
        if (IsCarUnlocked(carType))
        {
            unlockCarVideoID = CarTypeEnum.None;
            return;
        }
        unlockCarVideoID = carType;
        QvPluginsBinding.Instance?.ShowVideo(BonusType.unlock_car);
    }

    public void UnlockCarByVideoSuccess()
    {
        if (unlockCarVideoID == CarTypeEnum.None)
            return;
        UnlockCar(unlockCarVideoID);
        CarSelectPanel.ShowSliderOnID = (int)ChunkTypeController.LastUnlockedCarValue;
        EventManager.LogCarForVideoEvent(EventType.UNLOCK_CAR_FOR_VIDEO, CurrentLevel, unlockCarVideoID.ToString());
        unlockCarVideoID = CarTypeEnum.None;
    }

    public void CancelUnlockCarByVideo() => unlockCarVideoID = CarTypeEnum.None;
}
