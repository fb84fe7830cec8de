namespace GameContent;

/// <summary>Tells who slides why he becomes slow: his finger is up.</summary>
internal sealed class SlideCoach : Component
{
    // How slowly the first run goes on while it waits for the finger, and how many seconds it does so.
    private const float Still = 0.03f;
    private const float Longest = 2;

    private HoldCall _hold = null!;
    private float _waited;
    private bool _isWaiting;

    public static void Put()
    {
        var hold = HoldCall.Put(static () => Swerve.IsNow, "hold", 110);
        hold.Object.Add<SlideCoach>()._hold = hold;
    }

    protected override void FrameStep() => Wait(_hold.IsShown && _waited < Longest && GameManager.Instance is { AttemptsEndCounter: 0 });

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
