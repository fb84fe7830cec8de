namespace GameContent;

/// <summary>Tells who slides why he becomes slow: his finger is up, or he has run into something.</summary>
internal sealed class SlideCoach : Component
{
    /// <summary>Metres a second that are lost at once: ice alone takes less.</summary>
    private const float Blow = 1.5f;

    /// <summary>Seconds in which a blow counts as one.</summary>
    private const float Pause = 0.3f;

    /// <summary>Seconds after which a finger that is up is no tap any more.</summary>
    private const float Patience = 0.25f;

    // How slowly the first run goes on while it waits for the finger, and how many seconds it does so.
    private const float Still = 0.03f;
    private const float Longest = 5;

    private SceneObject _hold = null!;
    private float _last, _before, _pause, _up, _waited;
    private bool _isWaiting;

    public static void Put()
    {
        var canvas = Ui.Canvas("Canvas-Slide", order: 2);
        var coach = canvas.Add<SlideCoach>();
        coach._hold = ScreenLook.Text(canvas, "Hold", Place.Bottom(0, 580, 900, 130), "hold", 110, outline: 14).Object;
        coach._hold.SetActive(false);
    }

    protected override void FrameStep()
    {
        _up = PlayerInput.PointerHeld ? 0 : _up + Time.Delta;
        var isLeft = Swerve.IsNow && _up > Patience;
        _hold.SetActive(isLeft);
        Wait(isLeft && _waited < Longest && GameManager.Instance is { AttemptsEndCounter: 0 });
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
