namespace GameContent;

/// <summary>Tells who slides why he becomes slow: his finger is up, or he has run into something.</summary>
internal sealed class SlideCoach : Component
{
    /// <summary>Metres a second that are lost at once: ice alone takes less.</summary>
    private const float Blow = 1.5f;

    /// <summary>Seconds in which a blow counts as one.</summary>
    private const float Pause = 0.3f;

    // How slowly the first run goes on while it waits for the finger, and how many seconds it does so.
    private const float Still = 0.03f;
    private const float Longest = 2;

    private HoldCall _hold = null!;
    private float _last, _before, _pause, _waited;
    private bool _isWaiting;

    public static void Put()
    {
        var hold = HoldCall.Put(static () => Swerve.IsNow, "hold", 110);
        hold.Object.Add<SlideCoach>()._hold = hold;
    }

    protected override void FrameStep()
    {
        Wait(_hold.IsShown && _waited < Longest && GameManager.Instance is { AttemptsEndCounter: 0 });
        if (!Swerve.IsNow || RagdollController.Ins?.ragdollMainRigid is not { } body)
        {
            (_last, _pause) = (0, 0);
            return;
        }
        var speed = body.Velocity.Z;
        if (_pause <= 0 && _last - speed > Blow)
            (_before, _pause) = (_last, Pause);
        else if (_pause > 0 && (_pause -= Time.Delta) <= 0)
            Search.First<SpeedGain>()?.Show(Math.Min(speed - _before, -Blow));
        _last = speed;
    }

    private void Wait(bool waits)
    {
        if (waits)
        {
            _waited += Time.RealDelta;
            Time.Scale = Still;
        }
        else if (_isWaiting)
        {
            Time.Scale = 1;
        }
        _isWaiting = waits;
    }
}
