namespace Game;

/// <summary>Ends a run when the vehicle has been very slow for some seconds.</summary>
public sealed class VehicleEndGameConditions : Component
{
    /// <summary>Speed below which the vehicle counts as very slow, in metres per second.</summary>
    public float minVelocityThreshold = 3;

    /// <summary>How long the vehicle can be very slow before the run ends, in seconds.</summary>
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
        // Don't count the time while another object holds the vehicle, because that object will release the vehicle or end the run.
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
