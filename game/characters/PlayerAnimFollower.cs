namespace Game;

/// <summary>
/// Keeps an animated actor a little ahead of the vehicle on the part of the course between two markers. The actor is further ahead when the
/// vehicle slows down, and closer when it speeds up. The animation never runs backwards, and after the run it continues at its last speed.
/// </summary>
public sealed class PlayerAnimFollower : Component
{
    private const float SpeedTolerance = 0.05f;

    public ClipPlayer? anim;
    public string animName = "Anim";
    public Transform? startPosZ;
    public Transform? endPosZ;
    public bool preventToRevers = true;

    /// <summary>How far the actor is ahead of the vehicle in metres, depending on the fraction of the course covered.</summary>
    public Curve animPosShift = Curve.Flat((0, 25), (0.5f, 40), (0.8f, 30), (1, 0));
    public float constPosShiftDelta;

    /// <summary>
    /// Whether the actor's distance ahead of the vehicle changes with the vehicle's speed. The next fields set the change per frame and the
    /// limits of this distance.
    /// </summary>
    public bool useDelta = true;
    public float deltaRange = 25;
    public float deltaIncreaseFactor = 0.35f;
    public float deltaDecreaseFactor = 0.2f;
    public bool useAnimAfterEnd = true;
    public AnimatedObject?[] additionalAnims = [];
    public SceneEvent OnAnimStartEvent = new();
    public SceneEvent OnAnimEndEvent = new();

    /// <summary>The vehicle's events, to which the scene can bind actions.</summary>
    public RearWheelDrive.AdditionalEvents vehicleEvents = new();

    private RearWheelDrive? rwd;
    private float animEndFactor;
    private float lastAnimEndFactor;
    private float minAnimFactor = float.MinValue;
    private float currentDelta;
    private float lastVehicleSpeed = -1;
    private bool isAnimAfterEnd;
    private float lastVehiclePosFactor;
    private float lastVehiclePos;
    private float _endedAt;

    protected override void OnCreated()
    {
        if (anim == null)
            anim = Get<ClipPlayer>();
        if (anim != null)
        {
            anim.PlayAutomatically = false;
            anim.Play(animName);
            anim.Stop();
        }
        if (anim == null || startPosZ == null || endPosZ == null)
        {
            Enabled = false;
            Destroy(this);
            return;
        }
        RearWheelDrive.AdditionalEvents.OnParametersSetEvent += OnParametersSetEvent;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent += OnCarJumpEvent;
        RearWheelDrive.AdditionalEvents.OnFirstCollisionEvent += OnFirstCollisionEvent;
        RearWheelDrive.AdditionalEvents.OnStartGameEvent += OnStartVehicleEvent;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += OnStopVehicleEvent;
    }

    protected override void OnFirstFrame()
    {
        NewCarCounterManager.SelectedCarEvent += SelectedCar;
        if (NewCarCounterManager.Instance is { IsCarLoaded: true, SelectedCarSettings: { } car })
            SelectedCar(car);
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        RearWheelDrive.AdditionalEvents.OnParametersSetEvent -= OnParametersSetEvent;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= OnCarJumpEvent;
        RearWheelDrive.AdditionalEvents.OnFirstCollisionEvent -= OnFirstCollisionEvent;
        RearWheelDrive.AdditionalEvents.OnStartGameEvent -= OnStartVehicleEvent;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= OnStopVehicleEvent;
        NewCarCounterManager.SelectedCarEvent -= SelectedCar;
    }

    public void OnParametersSetEvent() => vehicleEvents.OnParametersSet(false);

    public void OnCarJumpEvent() => vehicleEvents.OnCarJump(false);

    public void OnFirstCollisionEvent() => vehicleEvents.OnFirstCollision(false);

    public void OnStartVehicleEvent()
    {
        foreach (var tween in additionalAnims)
            tween.OrNone()?.Enable();
        OnAnimStartEvent.Raise();
        vehicleEvents.OnStartGame(false);
    }

    public void OnStopVehicleEvent() => vehicleEvents.OnDoEndGame(false);

    public void SelectedCar(CarSettings car)
    {
        rwd = NewCarCounterManager.Instance?.CarScript;
        if (anim != null && !anim.IsClipPlaying(animName))
            anim.Play(animName);
        Enabled = true;
    }

    private void StopFollowing()
    {
        foreach (var tween in additionalAnims)
            tween.OrNone()?.Disable();
        Enabled = false;
    }

    protected override void FrameStep()
    {
        if (rwd == null || startPosZ == null || endPosZ == null)
            return;
        // After the end of the run, the actor's animation continues at its last speed, regardless of the vehicle.
        var place = isAnimAfterEnd ? _endedAt : rwd.Transform.Position.Z;
        if (rwd.braking || rwd.boostTimeNormalized <= 0)
            EndWithVehicle(place);
        if (isAnimAfterEnd)
            currentDelta += lastVehiclePosFactor;
        else if (useDelta && rwd.afterJump)
            LeadBySpeed();
        var start = startPosZ.Position.Z;
        var span = endPosZ.Position.Z - start;
        var ahead = place + currentDelta + constPosShiftDelta - start;
        var animFactor = ahead / span;
        if (preventToRevers && animFactor < minAnimFactor)
        {
            animFactor = minAnimFactor;
            animEndFactor = lastAnimEndFactor;
        }
        else
        {
            minAnimFactor = animFactor;
            animEndFactor = (ahead + animPosShift.At(animFactor)) / span;
        }
        if (anim.OrNone()?[animName] is { } clip)
            clip.NormalisedTime = animEndFactor;
        lastAnimEndFactor = animEndFactor;
        lastVehiclePos = place;
        if (animFactor < 1)
            return;
        StopFollowing();
        OnAnimEndEvent.Raise();
    }

    private void EndWithVehicle(float place)
    {
        if (!useAnimAfterEnd)
        {
            StopFollowing();
        }
        else if (!isAnimAfterEnd)
        {
            isAnimAfterEnd = true;
            _endedAt = place;
            lastVehiclePosFactor = place - lastVehiclePos;
        }
    }

    private void LeadBySpeed()
    {
        var speed = RearWheelDrive.Velocity.Length();
        if (lastVehicleSpeed > 0)
        {
            if (speed > lastVehicleSpeed + SpeedTolerance)
                currentDelta = Math.Max(0, currentDelta - deltaDecreaseFactor);
            else if (speed < lastVehicleSpeed - SpeedTolerance)
                currentDelta = Math.Min(deltaRange, currentDelta + deltaIncreaseFactor);
        }
        lastVehicleSpeed = speed;
    }
}
