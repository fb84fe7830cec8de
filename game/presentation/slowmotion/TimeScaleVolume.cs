namespace Game;

/// <summary>
/// A volume that slows time. Its ramps run on real time, so that they do not slow themselves, and the volume has at
/// most one of them at a time. Others write the time scale too; the last one in a frame wins.
/// </summary>
public abstract class TimeScaleVolume : Component
{
    protected const float LeastScale = 0.2f;

    private const float DownRate = 80;
    private const float UpRate = 4;
    private const float UpRateAfterWin = 1;

    private Routine? _ramp;

    /// <summary>Time is slow because of this volume.</summary>
    protected bool slowMoEnabled;

    /// <summary>Whether the player has won what the volume watches over.</summary>
    protected abstract bool IsWon { get; }

    /// <summary>Called after each step down; true ends the ramp.</summary>
    protected virtual bool IsGivenUp() => false;

    protected void SlowDown(float least = LeastScale)
    {
        slowMoEnabled = true;
        CameraMove.Instance?.SetState(CameraMove.State.closeToTarget);
        StartRamp(Down(least));
    }

    protected void SpeedUp(float least = LeastScale)
    {
        slowMoEnabled = false;
        CameraMove.Instance?.SetState(CameraMove.State.landing);
        StartRamp(Up(IsWon ? UpRateAfterWin : UpRate, least));
    }

    private void StartRamp(IEnumerator body)
    {
        StopRoutine(_ramp);
        _ramp = StartRoutine(body);
    }

    private IEnumerator Down(float least)
    {
        var scale = Time.Scale;
        do
        {
            yield return null;
            scale = Maths.Clamp(scale - Time.RealDelta * DownRate, least, 1);
            Time.Scale = scale;
            if (IsGivenUp())
                yield break;
        }
        while (scale > least);
    }

    private static IEnumerator Up(float rate, float least)
    {
        var scale = Time.Scale;
        while (true)
        {
            scale = Maths.Clamp(scale + Time.RealDelta * rate, least, 1);
            Time.Scale = scale;
            if (scale >= 1)
                yield break;
            yield return null;
        }
    }
}
