namespace Game;

/// <summary>A volume that slows time. If other code sets the time scale in the same frame, the last value applies.</summary>
public abstract class TimeScaleVolume : Component
{
    private const float DownRate = 80;
    private const float UpRate = 4;
    private const float UpRateAfterWin = 1;

    private Routine? _ramp;

    /// <summary>Whether this volume is currently slowing time.</summary>
    protected bool slowMoEnabled;

    /// <summary>Whether the player has already won, so that this volume no longer needs to slow time.</summary>
    protected abstract bool IsWon { get; }

    /// <summary>Called after each step of the slow-down. Returning true ends it.</summary>
    protected virtual bool IsGivenUp() => false;

    protected void SlowDown(float min = TimeRamp.MinScale)
    {
        slowMoEnabled = true;
        CameraMove.Instance?.SetState(CameraMove.State.closeToTarget);
        StartRamp(TimeRamp.Down(min, DownRate, IsGivenUp));
    }

    protected void SpeedUp(float min = TimeRamp.MinScale)
    {
        CameraMove.Instance?.SetState(CameraMove.State.landing);
        RunOn(min);
    }

    /// <summary>
    /// Returns time to normal speed. Unlike <see cref="SpeedUp"/>, this keeps the current view of <see cref="CameraMove"/>.
    /// </summary>
    protected void RunOn(float min = TimeRamp.MinScale)
    {
        slowMoEnabled = false;
        StartRamp(TimeRamp.Up(min, IsWon ? UpRateAfterWin : UpRate));
    }

    private void StartRamp(IEnumerator body)
    {
        StopRoutine(_ramp);
        _ramp = StartRoutine(body);
    }
}
