using System.Globalization;
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Guides the player from run to run: starts and ends attempts, counts them, and stores the state of the game.</summary>
public sealed partial class GameManager : Component
{
    private const float TimeScaleFall = 0.66f;

    // Static values survive a reload of the main scene. OnCreated resets some of them.
    public static bool inGameplay;
    public static bool wasInGameplay;
    public static bool win;
    public static bool skipWasUsed;
    public static bool triggerResetInvoked;
    public static bool liveOps;
    public static bool appStart = true;
    public static readonly TimeSpan TimeZoneOffset = TimeSpan.FromHours(10);

    private static readonly EditionSet SkipRestarts = new(Pellamar, Ithrane);
    private static readonly EditionSet KeepsTimeScaleAfterJump = new(Thrown, Heroes, Divers, Races);

    /// <summary>
    /// Editions in which the interface of the run stays visible when a debug build hides all other parts of the interface.
    /// </summary>
    private static readonly EditionSet KeepsRunCanvas = Gorvatch;

    private static readonly ClipType[] VehicleLoops =
    [
        ClipType.boostLoop,
        ClipType.skidmarksLoop,
        ClipType.flyLoop,
        ClipType.engineLoop,
        ClipType.bikeEngineLoop,
        ClipType.engineElectricLoop,
        ClipType.enginePlaneLoop,
        ClipType.skateboardLoop,
        ClipType.planeHelicopter,
    ];

    private static GameManager? _instance;

    public bool ENABLE_OFFLINE_CHECKER;

    /// <summary>Always uses the hard mode, in which a flying character who leans to the side is also pulled to that side.</summary>
    public bool FORCE_HARD_MODE_IN_EDITOR;

    /// <summary>The main camera, unless the scene sets another one.</summary>
    public Camera? cam;

    /// <summary>The canvas that covers the whole screen.</summary>
    public RectTransform? canvasRect;

    private readonly Dictionary<Action, Routine> _pending = [];

    /// <summary>Raised when the first screen is shown and runs can start.</summary>
    public event Action? OnGameInited;

    public event Action? OnGameplayStart;

    public event Action? OnGameplayStop;

    public static GameManager? Instance => SceneSingleton.Find(ref _instance);

    public bool IsInited { get; private set; }

    public static float CoinsMultiplier
    {
        get
        {
            var multiplier = Races.HasCurrent ? 1
                : SideView.HasCurrent ? Car2DParameters.Instance?.GetCurrentCoinMultiplier(-1)
                : CarParameterManager.Instance?.GetCurrentCoinMultiplier();
            return Math.Max(multiplier ?? 1, 0.001f);
        }
    }

    protected override void OnCreated()
    {
        IncreaseSessionCount();
        IsInited = false;
        inGameplay = false;
        wasInGameplay = false;
        triggerResetInvoked = false;
        win = false;
        skipWasUsed = false;
        if (cam == null)
            cam = Camera.Main;
        // When this counter is read for the first time, it is set to the number of started runs. Read it now, because that number grows
        // when a run starts.
        _ = AttemptsEndCounter;
    }

    protected override void OnDestroyed()
    {
        IsInited = false;
        wasInGameplay = false;
    }

    protected override IEnumerator FirstFrameRoutine()
    {
        DeviceFacts.TargetFrameRate = 60;
        Time.Scale = 1;
        DeviceFacts.ScreenSleepAllowed = true;
        if (!appStart)
            ContentStore.ReleaseUnused();
        yield return null;
        while (StartLogoController.IsShowed)
            yield return null;
        ShowFirstBoard();
        appStart = false;
        yield return Wait.EndOfFrame;
        IsInited = true;
        OnGameInited?.Invoke();
        if (ENABLE_OFFLINE_CHECKER)
            StartRoutine(CheckOffline());
    }

    private static void ShowFirstBoard()
    {
        var boards = BoardManager.Instance;
        if (liveOps)
        {
            Time.Scale = LiveOpsManager.liveOpsTimeScale;
            LiveOpsManager.Instance?.InitMissions(false);
            boards?.ShowBoard(Board.liveOps_playMenu);
        }
        else if (OnlyMissions.HasCurrent)
        {
            Time.Scale = LiveOpsManager.liveOpsTimeScale;
            boards?.ShowBoard(Board.playMenu);
            LiveOpsManager.Instance?.InitMissions(false);
        }
        else
        {
            boards?.ShowBoard(Board.playMenu);
        }
    }

    /// <summary>Starts a run. Does nothing while the game is not ready; the player's next tap tries again.</summary>
    public void StartGameplay()
    {
        if (!IsReadyForRun || inGameplay)
            return;
        if (liveOps)
            CameraMove.Instance?.SetState(CameraMove.State.start);
        DeviceFacts.ScreenSleepAllowed = false;
        inGameplay = true;
        wasInGameplay = true;
        if (GadsmeBinding.IsInstanceNotNull)
            GadsmeBinding.Instance!.SetInteractions(false, true);
        AttemptsCounter++;
        AttemptsPerLevel++;
        BoardManager.Instance?.ShowBoard(GameplayBoard);
        Vibration.PlayMediumVibe(false);
        EventManager.LogGameplayEvent(EventType.LEVEL_START);
        NewCarCounterManager.Instance?.GameStarted();
        if (CameraEditions.MovesAfterClick.HasCurrent)
            CameraMove.Instance?.SetState(CameraMove.State.afterClick);
        OnGameplayStart?.Invoke();
        if (!DebugController.GetDebugValue(DebugValueType.HUD_ENABLED))
            HideCanvases();
    }

    /// <summary>Whether a run can start: everything is loaded, and no tutorial delays the start.</summary>
    public bool IsReadyForRun => IsInited && !GameTutorial.IsThirdTutorialEnabled && IsEverythingLoaded;

    private static bool IsEverythingLoaded =>
        Races.HasCurrent ||
        NewCarCounterManager.Instance is not { IsCarLoaded: false } &&
        LevelSelectController.Instance is not { IsLevelLoaded: false } &&
        CharacterManager.Instance is not { IsCharacterContaignerLoaded: false };

    private static Board GameplayBoard =>
        OnlyMissions.HasCurrent || liveOps && SideView.HasCurrent ? Board.gamePlayLO : Board.gamePlay;

    private static void HideCanvases()
    {
        Search.Named("Canvas-Dynamic")?.SetActive(false);
        if (!KeepsRunCanvas.HasCurrent)
            Search.Named("Canvas-Gameplay")?.SetActive(false);
    }

    public void EndGameplay() => EndGameplay(true);

    public void EndGameplay(bool showResutPage)
    {
        if (!inGameplay)
            return;
        AttemptsEndCounter++;
        if (!skipWasUsed)
        {
            AttemptsWithoutSkipEndCounter++;
            if (AttemptsWithoutSkipEndCounter % 10 == 0)
                EventManager.LogCustomEvent("GAMEPLAY_10_TIMES");
            CountRunOfDay();
        }
        DeviceFacts.ScreenSleepAllowed = true;
        QvPluginsBinding.Instance?.ManualInitInterstitials();
        if (showResutPage)
        {
            BoardManager.Instance?.ShowBoard(
                liveOps || OnlyMissions.HasCurrent ? Board.liveOps_resultPage : Board.resultPage);
        }
        CoinsManager.Instance?.Save(true, true, true);
        EventManager.LogGameplayEvent(EventType.LEVEL_END);
        if (!Races.HasCurrent && SfxManager.Instance is { } sounds)
        {
            foreach (var loop in VehicleLoops)
                sounds.StopSound(loop);
        }
        inGameplay = false;
        if (GadsmeBinding.IsInstanceNotNull)
        {
            GadsmeBinding.Instance!.SetInteractions(false, false);
            GadsmeBinding.Instance.SwitchCameraToUI();
        }
        OnGameplayStop?.Invoke();
    }

    /// <summary>Reloads the main scene, because every attempt starts with a new one.</summary>
    public void RestartLevel()
    {
        EndGameplay(false);
        Scenes.Load(Object.Scene.Name);
    }

    public void ResetGameplay()
    {
        LocalNotificationBinding.TryRegisterPush();
        QvPluginsBinding.Instance?.ManualInitInterstitials();
        PrepareRateMeOrInterstitial();
        RestartLevel();
    }

    /// <summary>Marks a run as started and nothing more. For game modes that start their runs themselves.</summary>
    public void EnableGameplayState()
    {
        inGameplay = true;
        if (GadsmeBinding.IsInstanceNotNull)
            GadsmeBinding.Instance!.SetInteractions(false, true);
    }

    public void ButtonResetGameplay()
    {
        EventManager.LogButtonEvent(EventType.SKIP_BUTTON);
        SfxManager.PlayClick();
        ResetGameplay();
    }

    /// <summary>Called by the skip button: ends the run where the vehicle is, or restarts the level if it has not jumped yet.</summary>
    public void ButtonSoftResetGameplay()
    {
        skipWasUsed = true;
        EventManager.LogButtonEvent(EventType.SKIP_BUTTON);
        SfxManager.PlayClick();
        if (SideView.HasCurrent)
            SkipSideView();
        else if (SkipRestarts.HasCurrent)
            ResetGameplay();
        else if (liveOps && LiveOpsManager.Instance is { allMissionsDone: true })
            ButtonExitLiveOps(true);
        else if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            vehicle.TrySoftResetGameplay();
        else
            ResetGameplay();
    }

    private void SkipSideView()
    {
        if (liveOps || OnlyMissions.HasCurrent)
            SlingshotController.Instance?.CurrentCar.OrNone()?.TryGameOver();
        else if (CarController.Instance is { } car)
            car.TryGameOver();
        else
            ResetGameplay();
    }

    public void ButtonShowLevelSelect()
    {
        SfxManager.PlayClick();
        BoardManager.Instance?.ShowBoard(Board.levelSelect);
    }

    public void ButtonLiveOps()
    {
        liveOps = true;
        Time.Scale = LiveOpsManager.liveOpsTimeScale;
        CarParameterManager.Instance?.UpdateCurrentCarParameters();
        LevelSelectController.Instance?.LoadLiveOpsScene();
        BoardManager.Instance?.ShowBoard(Board.liveOps_playMenu);
        SfxManager.PlayClick();
        LiveOpsManager.Instance?.InitMissions(false);
        StartRoutine(StartLiveOpsCameraMode());
    }

    private static IEnumerator StartLiveOpsCameraMode()
    {
        yield return Wait.EndOfFrame;
        CameraMove.Instance?.SetState(CameraMove.State.startLiveOps);
    }

    public void ButtonExitLiveOps(bool playButtonSound)
    {
        liveOps = false;
        Time.Scale = 1;
        CarParameterManager.Instance?.UpdateCurrentCarParameters();
        LevelSelectController.Instance?.DisableLiveOps();
        RestartLevel();
        if (playButtonSound)
            SfxManager.PlayClick();
    }

    /// <summary>Resets the time scale when the vehicle takes off from the ramp, in editions that need it.</summary>
    public void SetTimescaleAfterJump()
    {
        if (MathMultiplierController.IsInstanceNotNull || KeepsTimeScaleAfterJump.HasCurrent)
            return;
        StartRoutine(SideView.HasCurrent ? EaseTimeScale() : ResetTimeScale());
    }

    private static IEnumerator EaseTimeScale()
    {
        var scale = Time.Scale;
        do
        {
            scale = Math.Max(scale - TimeScaleFall * Time.RealDelta, 1);
            Time.Scale = scale;
            if (!inGameplay)
                yield break;
            yield return null;
        }
        while (scale > 1);
        Time.Scale = 1;
    }

    private static IEnumerator ResetTimeScale()
    {
        Time.Scale = 1;
        yield return null;
        if (inGameplay)
            Time.Scale = 1;
    }

    /// <summary>
    /// Calls the callback after this many seconds of real time. If the same callback is requested twice, it is called twice.
    /// </summary>
    public void InvokeAfter(Action? callback, float seconds)
    {
        if (callback is null)
            return;
        if (seconds <= 0.0001f)
            callback();
        else if (StartRoutine(WaitAndCall(callback, seconds)) is { } routine)
            _pending[callback] = routine;
    }

    /// <summary>Cancels the latest call of this callback that <see cref="InvokeAfter"/> has scheduled.</summary>
    public void CancelInvokeAfter(Action? callback)
    {
        if (callback is not null && _pending.Remove(callback, out var routine))
            StopRoutine(routine);
    }

    private IEnumerator WaitAndCall(Action callback, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        // Removes the request before the call, so that the callback can make a new one.
        _pending.Remove(callback);
        callback();
    }

    /// <summary>Converts a point of the world to a position on the canvas, relative to its centre.</summary>
    public Vector3 GetWorldToCanvasPosition(Vector3 worldPoint)
    {
        if (cam == null || canvasRect == null)
            return Vector3.Zero;
        var view = cam.WorldToViewport(worldPoint);
        return new Vector3((view.X - 0.5f) * canvasRect.Width, (view.Y - 0.5f) * canvasRect.Height, 0);
    }

    public int GetNowSeconds() => TimeUtils.GetNowSeconds();

    public string GetTimeString(int seconds) => TimeUtils.GetTimeString(seconds);

    public string GetTimeStringWithCentyseconds(float seconds)
    {
        var hundredths = Math.Max(0, (int)(seconds * 100) % 100);
        return string.Create(CultureInfo.InvariantCulture, $"{GetTimeString((int)seconds)}:{hundredths:00}");
    }
}
