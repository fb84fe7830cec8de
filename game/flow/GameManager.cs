namespace Game;

/// <summary>The spine of a run: what is going on, how often it was tried, and the way from one attempt to the next.</summary>
public sealed class GameManager : Component
{
    public static bool inGameplay;
    public static bool wasInGameplay;
    public static bool win;
    public static bool skipWasUsed;
    public static bool triggerResetInvoked;
    public static bool liveOps;
    public static bool appStart = true;

    private static GameManager? _instance;

    public bool ENABLE_OFFLINE_CHECKER;
    public bool FORCE_HARD_MODE_IN_EDITOR;
    public RectTransform? canvasRect;

    public static GameManager? Instance => SceneSingleton.Find(ref _instance);

    public event Action? OnGameInited;
    public event Action? OnGameplayStart;
    public event Action? OnGameplayStop;

    public bool IsInited { get; private set; }

    public static int SessionCounter { get; set; }
    public int AttemptsCounter { get; set; }
    public int AttemptsEndCounter { get; set; }
    public int AttemptsWithoutSkipEndCounter { get; set; }
    public int AttemptsPerLevel { get; set; }

    public static PopupTypeEnum PopupType { get; set; }

    public static float CoinsMultiplier => 1;

    public void StartGameplay() => OnGameplayStart?.Invoke();

    public void EndGameplay() => EndGameplay(true);

    public void EndGameplay(bool showResutPage) => OnGameplayStop?.Invoke();

    public void RestartLevel() => OnGameInited?.Invoke();

    public void ResetGameplay()
    {
    }

    public void EnableGameplayState()
    {
    }

    public void ButtonSoftResetGameplay()
    {
    }

    public void ButtonResetGameplay()
    {
    }

    public void ButtonShowLevelSelect()
    {
    }

    public void ButtonLiveOps()
    {
    }

    public void ButtonExitLiveOps(bool playButtonSound)
    {
    }

    public static void PopupTypeShowed(PopupTypeEnum type)
    {
    }

    public void PrepareRateMeOrInterstitial()
    {
    }

    public void ClearRateMeOrInterstitial()
    {
    }

    public void SetTimescaleAfterJump()
    {
    }

    public void InvokeAfter(Action? callback, float seconds)
    {
    }

    public void CancelInvokeAfter(Action? callback)
    {
    }

    public Vector3 GetWorldToCanvasPosition(Vector3 worldPoint) => default;

    public int GetNowSeconds() => 0;

    public string GetTimeString(int seconds) => "";

    public string GetTimeStringWithCentyseconds(float seconds) => "";
}
