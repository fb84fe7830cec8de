namespace Game;

/// <summary>Ends a run in which the vehicle has only crawled for some seconds.</summary>
public sealed class VehicleEndGameConditions : Component
{
    /// <summary>Slower than this it crawls, in metres a second.</summary>
    public float minVelocityThreshold = 3;

    /// <summary>Seconds of crawling that end the run.</summary>
    public float minVelocityMaxDuration = 4;

    private RearWheelDrive? _engine;
    private Body? _rigid;
    private float _minVelocityTime;

    protected override void OnCreated()
    {
        _engine = Get<RearWheelDrive>();
        _rigid = Get<Body>();
    }

    protected override void FrameStep() => CheckSpeed();

    public void CheckSpeed()
    {
        if (!GameManager.inGameplay || GameManager.win || _rigid == null)
            return;
        // Whatever holds the vehicle moves it on, or ends the run itself.
        if (_rigid.Kinematic || _rigid.Velocity.Length() > minVelocityThreshold)
        {
            _minVelocityTime = 0;
            return;
        }
        _minVelocityTime += Time.Delta;
        if (_minVelocityTime > minVelocityMaxDuration)
            _engine.OrNone()?.DoEndGame(false);
    }
}
