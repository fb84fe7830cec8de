using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

// Vehicles that unlock over time, one after another, even while the game is closed.
public sealed partial class NewCarCounterManager
{
    private const string WaitingForUnlockCarPrefsName = "waitingForUnlockCar";
    private const string NewCarTimeStartPrefsName = "ncts";
    private const string FirstCarPrefsName = "FirstCarIsUnlocked";
    private const string AfterWaitingPrefsName = "IsCarUnlockedAfterWaiting";
    private const string ForcedVehiclesFixPrefsName = "FixForForcedVehicles";
    private const string TimerCorName = "TimerCor";
    private const string NoticeCorName = "ShowUnlockedCarNotificationCor";
    private const int UnlockedAfterWaiting = 5;
    private const float NoticeTime = 3;

    private static readonly EditionSet FirstCarComesSoon = new(Thrown, Sarvedel);
    private static readonly EditionSet CarsComeSameDay = Olvane;
    private static readonly EditionSet CarsDoNotWait = Lussomar;

    /// <summary>The timer on the play menu. The second object replaces it while no vehicle is about to be unlocked.</summary>
    public SceneObject? timerSceneObject;
    public SceneObject? noTimerObject;
    public UiText? timerTxt;
    public Image? unlockingCarIcon;

    private readonly PrefsValue _waitingCar = new(WaitingForUnlockCarPrefsName, 1);

    /// <summary>Raised at each tick of the timer, with the remaining seconds.</summary>
    public static event Action<CarSettings, int>? TimerStartEvent;

    public static event Action<CarSettings, int>? TimerEndEvent;

    /// <summary>How long the player has to wait for the next vehicle, in seconds.</summary>
    public int timeIntervalForNewCar
    {
        get
        {
            if (DebugController.IsDebugEnabled)
                return 120;
            if (FirstCarComesSoon.HasCurrent && !IsCarUnlockedAfterWaiting)
                return 240;
            if (CarsComeSameDay.HasCurrent)
                return FirstCarIsUnlocked ? 21600 : 10800;
            return 43200;
        }
    }

    /// <summary>Start of the waiting time in seconds since 1970, or 0 before the first one.</summary>
    public int NewCarTimeStart
    {
        get => TimeUtils.GetStart(NewCarTimeStartPrefsName, 0);
        set => Preferences.Set(NewCarTimeStartPrefsName, value);
    }

    public bool FirstCarIsUnlocked
    {
        get => Preferences.Get(FirstCarPrefsName, 0) == 1;
        set => Preferences.Set(FirstCarPrefsName, value ? 1 : 0);
    }

    public bool IsCarUnlockedAfterWaiting
    {
        get => Preferences.Get(AfterWaitingPrefsName, 0) > 0;
        set => Preferences.Set(AfterWaitingPrefsName, value ? UnlockedAfterWaiting : 0);
    }

    /// <summary>Index in <see cref="NormalCarParameters"/> of the vehicle whose waiting time is running.</summary>
    public int WaitingForUnlockCarID
    {
        get
        {
            var index = _waitingCar.ValueInt;
            if (index >= 0 && index <= NormalCarParameters.Count)
                return index;
            // Choose another waiting vehicle if an update of the game has removed the stored one.
            var next = FindNextCarToUnlockAfterWaiting(0);
            if (next < NormalCarParameters.Count)
                WaitingForUnlockCarID = index = next;
            return index;
        }
        set => _waitingCar.ValueInt = value;
    }

    private static int Now => TimeUtils.GetNowSeconds();

    private bool CanAnyCarWait =>
        !IsMarketingBuild &&
        !CarsDoNotWait.HasCurrent &&
        (useDefaultWithForcedVehicles || !IsForcedVehicle);

    /// <summary>
    /// Index of the vehicle that will be unlocked after the one whose waiting time is running. Skips vehicles that the player already has.
    /// </summary>
    private int NextWaitingCarID => FindNextCarToUnlockAfterWaiting(WaitingForUnlockCarID);

    public bool AnyCarIsWaitingForUnlock() => CanAnyCarWait && WaitingForUnlockCarID < NormalCarParameters.Count;

    public bool NextCarIsWaitingForUnlock() => CanAnyCarWait && NextWaitingCarID < NormalCarParameters.Count;

    public bool LastCarIsWaitingForUnlock() => !IsMarketingBuild && WaitingForUnlockCarID + 1 == NormalCarParameters.Count;

    public Sprite? CurrentWaitingCarSprite() => AnyCarIsWaitingForUnlock() ? NormalCarParameters[WaitingForUnlockCarID].sprite : null;

    public Sprite? NextWaitingCarSprite() => NextCarIsWaitingForUnlock() ? NormalCarParameters[NextWaitingCarID].sprite : null;

    public int FindNextCarToUnlockAfterWaiting(int currentWaitingIndex)
    {
        var cars = NormalCarParameters;
        var next = Math.Max(0, currentWaitingIndex) + 1;
        while (next < cars.Count && IsCarUnlocked(CarParametersID(cars[next])))
            next++;
        return Math.Min(next, cars.Count);
    }

    public bool CarWasUnlockedWhenOffline() => Now - NewCarTimeStart >= timeIntervalForNewCar;

    public int GetSecondsToNextCarUnlock() => timeIntervalForNewCar + NewCarTimeStart - Now;

    private void SetUpWaiting()
    {
        RestartTimeOnceWithForcedVehicles();
        if (NewCarTimeStart == 0)
        {
            NewCarTimeStart = Now;
        }
        else if (AnyCarIsWaitingForUnlock() && CarWasUnlockedWhenOffline())
        {
            NewCarTimeStart = Now;
            UnlockCarAfterWaiting(false, false, true);
        }
        WaitForNextCar();
    }

    /// <summary>
    /// Restarts the waiting time once for saves from older versions. In those versions, waiting had no effect in levels with their own
    /// vehicle. The stored start can be so long ago that the next vehicle would be unlocked at once.
    /// </summary>
    private void RestartTimeOnceWithForcedVehicles()
    {
        if (!useDefaultWithForcedVehicles || !IsForcedVehicle || Preferences.Get(ForcedVehiclesFixPrefsName, 0) != 0)
            return;
        Preferences.Set(ForcedVehiclesFixPrefsName, 1);
        if (CoinsManager.Instance is { CoinsValue: > 0 } ||
            LevelSelectController.CurrentLevelIndex > 0 ||
            CarParameterManager.Instance is { AnyUpgradesWasClicked: true })
            NewCarTimeStart = 0;
    }

    private void WaitForNextCar()
    {
        if (AnyCarIsWaitingForUnlock())
            StartTimer();
        else
            ShowTimer(false);
    }

    private void ShowTimer(bool shown)
    {
        timerSceneObject.OrNone()?.SetActive(shown);
        noTimerObject.OrNone()?.SetActive(!shown);
    }

    public void StartTimer()
    {
        if (timerSceneObject == null)
            return;
        ShowTimer(true);
        StopRoutines(TimerCorName);
        StartRoutine(TimerCor(), TimerCorName);
    }

    public IEnumerator TimerCor()
    {
        if (unlockingCarIcon != null && CurrentWaitingCarSprite() is { } sprite)
            unlockingCarIcon.Sprite = sprite;
        var start = NewCarTimeStart;
        var left = 0;
        var car = NormalCarParameters[WaitingForUnlockCarID];
        TimerStartEvent?.Invoke(car, timeIntervalForNewCar + start - Now);
        do
        {
            if (BoardManager.Instance is not { CurrentBoard: Board.gamePlay })
            {
                left = timeIntervalForNewCar + start - Now;
                timerTxt.OrNone()?.Text = TimeUtils.GetTimeString(left);
                // Raise this event every second, because the screen for selecting vehicles starts to listen only after the timer has
                // started.
                TimerStartEvent?.Invoke(car, left);
            }
            yield return Wait.RealSeconds(1);
        }
        while (left > 0);
        TimerEndEvent?.Invoke(car, left);
        // During a run or on the result screen, wait. The vehicle is then unlocked when the scene is loaded next time.
        if (!IsRunOrResult)
            UnlockFirstWaitingCar(false);
    }

    /// <param name="unlockNext">
    /// Whether to unlock the next vehicle in the list instead of the one whose waiting time is running. The waiting time continues.
    /// </param>
    /// <param name="forceSelect">Whether to select the vehicle without showing a message.</param>
    public void UnlockCarAfterWaiting(bool unlockNext, bool forceSelect, bool showUseButton)
    {
        if (!(unlockNext ? NextCarIsWaitingForUnlock() : AnyCarIsWaitingForUnlock()))
            return;
        var index = unlockNext ? NextWaitingCarID : WaitingForUnlockCarID;
        var id = CarParametersID(NormalCarParameters[index]);
        var isPopup = !forceSelect && ShowUnlockedCarNotification(id, showUseButton);
        CarSelectPanel.ShowSliderOnID = id;
        StoreUnlocked(id);
        FirstCarIsUnlocked = true;
        if (!unlockNext)
            WaitingForUnlockCarID = FindNextCarToUnlockAfterWaiting(index);
        IsCarUnlockedAfterWaiting = true;
        if (!isPopup && (forceSelect || selectCarAfterUnlocked && SelectedCarSettings is { ItsSpecial: false }))
            ChangeCar(id, false);
        UnlockedCarEvent?.Invoke(carParameters[id]);
    }

    public void UnlockFirstWaitingCar(bool selectUnlockedCar)
    {
        StopRoutines(TimerCorName);
        UnlockCarAfterWaiting(false, selectUnlockedCar, true);
        RestartTime();
    }

    public void UnlockNextFirstWaitingCar(bool selectUnlockedCar) => UnlockCarAfterWaiting(true, selectUnlockedCar, true);

    private void RestartTime()
    {
        if (AnyCarIsWaitingForUnlock())
            NewCarTimeStart = Now;
        WaitForNextCar();
    }

    /// <summary>
    /// Called when a vehicle was unlocked before its waiting time was over, for example by a video. If the player was waiting for this
    /// vehicle, the waiting time for the next one starts.
    /// </summary>
    public void RefreshTimerForUnlockNextWaitingCar(int currentUnlockedVehicleID)
    {
        if (!AnyCarIsWaitingForUnlock() || CarParametersID(NormalCarParameters[WaitingForUnlockCarID]) != currentUnlockedVehicleID)
            return;
        StopRoutines(TimerCorName);
        WaitingForUnlockCarID = FindNextCarToUnlockAfterWaiting(WaitingForUnlockCarID);
        RestartTime();
    }

    /// <summary>Announces a new vehicle as soon as the play menu shows no other message.</summary>
    /// <returns>Whether the message lets the player select the vehicle. The caller must not select it then.</returns>
    public bool ShowUnlockedCarNotification(int carID, bool showUseButton)
    {
        StopRoutines(NoticeCorName);
        StartRoutine(ShowNotice(carID, showUseButton), NoticeCorName);
        return UnlockCarNotification.Instance is { CanUseAsPopup: true };
    }

    private IEnumerator ShowNotice(int carID, bool showUseButton)
    {
        var car = CarParameters[carID];
        if (car.ItsSpecial)
            yield break;
        while (MysteryBoxPanel.IsShowed)
            yield return null;
        while (GameTutorial.IsAnyTutorialEnabled)
            yield return null;
        yield return Wait.Seconds(0.5);
        yield return null;
        while (BoardManager.Instance is not { CurrentBoard: Board.playMenu } || FortuneWheelPopup.IsShowed)
            yield return null;
        UnlockCarNotification.Instance?.ShowNotification(NoticeTime, carID, car.sprite, showUseButton);
        yield return Wait.Seconds(1);
        newCarBadge.OrNone()?.SetActive(true);
    }
}
