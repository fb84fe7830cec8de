using System.Globalization;
using static Game.EditionSet;

namespace Game;

// The part of the vehicle manager that unlocks vehicles after a video or a visit to another game, or lends one for a single run.
public sealed partial class NewCarCounterManager
{
    private const string CarUnlockedPrefsName = "cu";
    private const string CarUnlockedVideoCountPrefsName = "cuvc";
    private const int VideosForSpecial = 3;

    private static readonly EditionSet KeepsLentCar = SideView;

    /// <summary>Vehicles that are lent for one run. Static, because the scene may be reloaded before that run.</summary>
    private static bool[] videoTryAvailable = [];

    private int tryCarVideoID = None;
    private int unlockCarVideoID = None;

    /// <summary>Raised when a vehicle is unlocked permanently.</summary>
    public static event Action<CarSettings>? UnlockedCarEvent;

    /// <summary>Raised when a vehicle is lent for one run.</summary>
    public static event Action<CarSettings>? UnlockedTemporaryCarEvent;

    /// <summary>Raised when the player has watched a video for a vehicle that needs further videos.</summary>
    public static event Action<CarSettings, int>? WatchedVideoCarEvent;

    private static bool IsMarketingBuild => DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD);

    private static string KeyOf(string name, int carID) => name + carID.ToString(CultureInfo.InvariantCulture);

    private static void StoreUnlocked(int carID) => Preferences.Set(KeyOf(CarUnlockedPrefsName, carID), 1);

    public bool IsCarUnlocked(int carID)
    {
        if (carID == 0 || IsMarketingBuild)
            return true;
        if ((uint)carID >= (uint)CarParameters.Length)
            return false;
        return QvPluginsBinding.isInReview && carParameters[carID].ItsSocial || Preferences.Get(KeyOf(CarUnlockedPrefsName, carID), 0) == 1;
    }

    public bool IsCarUnlockedTemporary(int carID) => (uint)carID < (uint)videoTryAvailable.Length && videoTryAvailable[carID];

    public bool CanTryCarByVideo(int carID) => !IsCarUnlocked(carID) && !IsCarUnlockedTemporary(carID);

    public int GetVideoCountToUnlock(int vehicleID) => CarParameters[vehicleID].ItsSpecial ? VideosForSpecial : 1;

    public int GetWatchedVideoCount(int vehicleID) => Preferences.Get(KeyOf(CarUnlockedVideoCountPrefsName, vehicleID), 0);

    public void SaveWatchedVideoCount(int vehicleID, int value) =>
        Preferences.Set(KeyOf(CarUnlockedVideoCountPrefsName, vehicleID), value);

    public void UnlockCarByVideo(int carID)
    {
        if (IsCarUnlocked(carID))
        {
            unlockCarVideoID = None;
            return;
        }
        unlockCarVideoID = carID;
        QvPluginsBinding.Instance?.ShowVideo(BonusType.unlock_car);
    }

    /// <summary>Counts a video toward the vehicle that it helps to unlock. Called after the player has watched it.</summary>
    /// <returns>Whether the vehicle is unlocked now.</returns>
    public bool UnlockCarByVideoSuccess()
    {
        var id = unlockCarVideoID;
        if (id == None)
            return false;
        CarSelectPanel.ShowSliderOnID = id;
        var watched = GetWatchedVideoCount(id) + 1;
        var isEnough = watched >= GetVideoCountToUnlock(id);
        if (isEnough)
        {
            StoreUnlocked(id);
            EventManager.LogCarForVideoEvent(EventType.UNLOCK_CAR_FOR_VIDEO, id);
            RefreshTimerForUnlockNextWaitingCar(id);
            UnlockedCarEvent?.Invoke(carParameters[id]);
            ChangeCar(id, true);
        }
        else
        {
            SaveWatchedVideoCount(id, watched);
            WatchedVideoCarEvent?.Invoke(carParameters[id], watched);
        }
        unlockCarVideoID = None;
        return isEnough;
    }

    public void CancelUnlockCarByVideo() => unlockCarVideoID = None;

    public void TryCarByVideo(int carID)
    {
        if (!CanTryCarByVideo(carID))
        {
            tryCarVideoID = None;
            return;
        }
        tryCarVideoID = carID;
        QvPluginsBinding.Instance?.ShowVideo(BonusType.try_car);
    }

    public void TryCarByVideoSuccess()
    {
        var id = tryCarVideoID;
        if (id == None)
            return;
        videoTryAvailable[id] = true;
        ChangeCar(id, true);
        EventManager.LogCarForVideoEvent(EventType.TRY_CAR_FOR_VIDEO, id);
        UnlockedTemporaryCarEvent?.Invoke(carParameters[id]);
        tryCarVideoID = None;
    }

    public void CancelTryCarByVideo() => tryCarVideoID = None;

    /// <summary>Called when a run starts. A vehicle lent for one run is then used up.</summary>
    public void GameStarted()
    {
        if (!KeepsLentCar.HasCurrent && (uint)SelectedCarID < (uint)videoTryAvailable.Length)
            videoTryAvailable[SelectedCarID] = false;
    }

    public void UnlockCarBySocial(SocialTypeEnum socialType)
    {
        if (socialType != SocialTypeEnum.NONE)
            UnlockByVisit(Array.FindIndex(CarParameters, car => car.socialType == socialType));
    }

    public void UnlockCarByCrossPromo(DisplayAppEnumType appType)
    {
        if (appType != DisplayAppEnumType.NONE)
            UnlockByVisit(Array.FindIndex(CarParameters, car => car.crossPromoType == appType));
    }

    private void UnlockByVisit(int id)
    {
        if (id < 0 || IsCarUnlocked(id))
            return;
        CarSelectPanel.ShowSliderOnID = id;
        StoreUnlocked(id);
        RefreshTimerForUnlockNextWaitingCar(id);
        UnlockedCarEvent?.Invoke(carParameters[id]);
        ChangeCar(id, true);
        if (BoardManager.Instance is { CurrentBoard: Board.carSelect } boards)
            boards.ShowBoard(GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu);
    }
}
