namespace Game;

/// <summary>Spikes that tear parts off the vehicle, stop and hold it, and end the run.</summary>
public sealed class SpikesTrigger : Component
{
    private const float StopRate = 20;
    private const float MaxStopRate = 35;
    private const float StopRateGrowth = 0.1f;
    private const float Stopped = 0.5f;

    /// <summary>Ends the run even if the vehicle slides off the spikes again.</summary>
    public bool forceEnd;

    public bool reparentVehicle = true;
    public bool destroyVehicleAtEnd;
    public ClipType[] clipsOnTrigger = [];

    /// <summary>Lowest and highest pitch of the sound; 1 is as recorded.</summary>
    public Vector2 clipsPitchRandom = new(0.9f, 1.1f);

    /// <summary>When above 0, the vehicle stops at once and the run ends after this many seconds.</summary>
    public float gameEndDelay = -1;

    private bool isOnTrigger;
    private Routine? _hold;

    public static bool IsOnSpikes { get; private set; }

    protected override void OnCreated() => IsOnSpikes = false;

    /// <summary>Releases a vehicle that is still held when the level is unloaded. Otherwise the next run could not end.</summary>
    protected override void OnDestroyed()
    {
        if (isOnTrigger)
            IsOnSpikes = false;
    }

    protected override void OnFirstFrame()
    {
        if (Transform.Parent?.Get<ObstacleMove>() is { } carrier)
            gameEndDelay = carrier.AnimationTime * 2;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (isOnTrigger || other.Above<RearWheelDrive>() is not { rigid.Kinematic: false } vehicle)
            return;
        IsOnSpikes = isOnTrigger = true;
        vehicle.carDamageController.OrNone()?.DetachAllParts(Transform.Position);
        vehicle.rigid.UseGravity = false;
        _hold = StartRoutine(Hold(vehicle));
    }

    private IEnumerator Hold(RearWheelDrive vehicle)
    {
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom);
        var body = vehicle.rigid;
        if (gameEndDelay > 0)
            body.Velocity = Vector3.Zero;
        else
            for (var rate = StopRate; ;)
            {
                body.Velocity = Maths.Lerp(body.Velocity, Vector3.Zero, Time.Delta * rate);
                if (rate <= MaxStopRate)
                    rate += StopRateGrowth;
                if (body.Velocity.Length() <= Stopped)
                    break;
                yield return null;
            }
        body.Velocity = body.Spin = Vector3.Zero;
        body.Kinematic = true;
        if (reparentVehicle)
            vehicle.Transform.SetParent(Transform);
        if (gameEndDelay > 0)
            yield return Wait.Seconds(gameEndDelay);
        IsOnSpikes = isOnTrigger = false;
        if (destroyVehicleAtEnd)
            vehicle.SoftResetGameplay(true);
        else
            vehicle.DoEndGame(false);
    }

    protected override void TriggerEnded(Collider other)
    {
        if (!isOnTrigger || forceEnd || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        vehicle.rigid.UseGravity = true;
        StopRoutine(_hold);
        IsOnSpikes = isOnTrigger = false;
    }
}
