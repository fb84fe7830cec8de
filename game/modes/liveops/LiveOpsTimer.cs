namespace Game;

/// <summary>
/// Makes the player wait until the next variant of the missions opens. The time grows with every variant won, and a video skips it.
/// </summary>
public sealed class LiveOpsTimer : BehaviourSingleton<LiveOpsTimer>
{
    private const string StartKey = "LiveOpsTimer";
    private const int NeverStarted = -2;
    private const int Over = -1;
    private const int DebugFactor = 60;

    /// <summary>Waiting times before the next variants of the missions, in seconds.</summary>
    public int[] _timeIntervalForNextLiveOps = [300, 900, 1800, 3600, 10800, 21600];

    /// <summary>Waiting times that replace <see cref="_timeIntervalForNextLiveOps"/> in the slingshot edition, in seconds.</summary>
    public int[] _timeIntervalForNextLiveOps2D = [300, 900, 1800];

    public static event Action? UnlockedLiveOpsEvent;

    /// <summary>Raised every second with the remaining seconds.</summary>
    public static event Action<int>? UnlockedLiveOpsTimeUpdateEvent;
    public static event Action<string>? UnlockedLiveOpsTimeStringUpdateEvent;

    public int TimeIntervalForNextLiveOps
    {
        get
        {
            var intervals = LiveOpsManager.ItsLiveOpsType(LiveOpsEnumType.Slingshot2D)
                ? _timeIntervalForNextLiveOps2D
                : _timeIntervalForNextLiveOps;
            var won = LiveOpsManager.Instance?.variantIndex ?? 0;
            var interval = intervals[Math.Clamp(won - 1, 0, intervals.Length - 1)];
            return DebugController.IsDebugEnabled ? interval / DebugFactor : interval;
        }
    }

    /// <summary>Start of the waiting time in seconds since 1970, or negative if the player doesn't have to wait.</summary>
    public int TimeStart
    {
        get => TimeUtils.GetStart(StartKey, NeverStarted);
        set => Preferences.Set(StartKey, value);
    }

    public int TimeToUnlock => TimeIntervalForNextLiveOps + TimeStart - TimeUtils.GetNowSeconds();

    public string TimeToUnlockString => TimeUtils.GetTimeString(TimeToUnlock);

    public bool LiveOpsUnlocked => TimeStart == NeverStarted || TimeToUnlock <= 0;

    public bool IsCountingDown => TimeStart > 0;

    protected override void OnFirstFrame() => StartTimer();

    public void StartTimer()
    {
        StopRoutines(nameof(CountDown));
        StartRoutine(CountDown(), nameof(CountDown));
    }

    public void CancelLiveOpsTimer()
    {
        StopRoutines(nameof(CountDown));
        TimeStart = Over;
    }

    public void SetUpLiveOpsTimer(bool startTimer)
    {
        TimeStart = TimeUtils.GetNowSeconds();
        if (startTimer)
            StartTimer();
    }

    public void EnableLiveOps() => GameManager.Instance?.ButtonLiveOps();

    public void UnlockLiveOpsForVideo()
    {
        CancelLiveOpsTimer();
        UnlockedLiveOpsEvent?.Invoke();
        EnableLiveOps();
    }

    private IEnumerator CountDown()
    {
        if (!IsCountingDown)
            yield break;
        var end = TimeStart + TimeIntervalForNextLiveOps;
        int left;
        do
        {
            // Stop updating the display during a run. The waiting time continues anyway, because it is measured by the clock.
            if (GameManager.inGameplay)
                yield break;
            left = end - TimeUtils.GetNowSeconds();
            UnlockedLiveOpsTimeUpdateEvent?.Invoke(left);
            UnlockedLiveOpsTimeStringUpdateEvent?.Invoke(TimeUtils.GetTimeString(left));
            yield return Wait.RealSeconds(1);
        }
        while (left > 0);
        TimeStart = Over;
        if (!GameManager.inGameplay)
            UnlockedLiveOpsEvent?.Invoke();
    }
}
