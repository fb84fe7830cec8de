namespace Game;

// The part of the wheel of fortune that sets the waiting time until the next free spin. The more often the player has spun the wheel, the
// longer he waits.
public sealed partial class FortuneWheelPopup
{
    public const string SpinCountDataName = "WheelFortuneSpinCount";
    public const string TimeStartDataName = "WheelFortuneTimeStart";

    private const int NotRead = -1;

    private readonly PrefsValue _spins = new(SpinCountDataName, 0);
    private int _tifs = NotRead;

    public static event TimerDelegate? UnlockTimerStartEvent;
    public static event TimerDelegate? UnlockTimerEndEvent;
    public static event TimerDelegate? UnlockTimerUpdateTimeEvent;

    public int SpinCounter
    {
        get => _spins.ValueInt;
        set
        {
            if (SpinCounter == value)
                return;
            _spins.ValueInt = value;
            _tifs = NotRead;
        }
    }

    public int TimeIntervalForShow
    {
        get
        {
            if (_tifs == NotRead)
                _tifs = _timeIntervalSeconds[Math.Clamp(SpinCounter, 0, _timeIntervalSeconds.Length - 1)];
            return _tifs;
        }
    }

    /// <summary>
    /// Time at which the wheel's waiting time started. For a new player, this is the moment when this property is first read.
    /// </summary>
    public int PopupTimeStart
    {
        get => TimeUtils.GetStart(TimeStartDataName, int.MaxValue);
        set => Preferences.Set(TimeStartDataName, value);
    }

    /// <summary>Whether the free spin is available.</summary>
    public bool PopupWasUnlockedWhenOffline => canUseTimer && TimeToUnlock <= 0;

    public int TimeToUnlock => TimeIntervalForShow + PopupTimeStart - TimeUtils.GetNowSeconds();

    public void StartTimer()
    {
        if (!canUseTimer)
            return;
        StopTimer();
        StartRoutine(TimerCor(), nameof(TimerCor));
    }

    public void StopTimer()
    {
        if (canUseTimer)
            StopRoutines(nameof(TimerCor));
    }

    public IEnumerator TimerCor()
    {
        var start = PopupTimeStart;
        var left = TimeIntervalForShow + start - TimeUtils.GetNowSeconds();
        UnlockTimerStartEvent?.Invoke(left);
        while (left > 0)
        {
            if (BoardManager.Instance is { CurrentBoard: Board.gamePlay })
                yield break;
            left = TimeIntervalForShow + start - TimeUtils.GetNowSeconds();
            UnlockTimerUpdateTimeEvent?.Invoke(left);
            yield return Wait.RealSeconds(1);
        }
        // The wheel may be open and still ask for a video.
        ShowPriceOfSpin();
        if (BoardManager.Instance is not { CurrentBoard: Board.gamePlay or Board.resultPage })
            UnlockTimerEndEvent?.Invoke(0);
    }
}
