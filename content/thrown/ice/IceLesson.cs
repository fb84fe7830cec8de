namespace GameContent;

/// <summary>Reminds players to hold the finger down when the character slides slowly because it is up.</summary>
internal sealed class IceLesson : Component
{
    /// <summary>Time almost stops in the first run until the finger is down.</summary>
    private const float PauseTimeScale = 0.03f;

    /// <summary>Maximum duration of the pause, in real seconds.</summary>
    private const float MaxPause = 2;

    private HoldHint _hold = null!;
    private float _paused;
    private bool _isPaused;

    public static void Put()
    {
        var hold = HoldHint.Put(static () => Swerve.IsNow, "hold", 110);
        hold.Object.Add<IceLesson>()._hold = hold;
    }

    protected override void FrameStep() => Pause(_hold.IsShown && _paused < MaxPause && GameManager.Instance is { AttemptsEndCounter: 0 });

    private void Pause(bool pauses)
    {
        if (pauses)
        {
            _paused += Time.RealDelta;
            Time.Scale = PauseTimeScale;
        }
        else if (_isPaused)
        {
            Time.Scale = 1;
        }
        _isPaused = pauses;
    }
}
