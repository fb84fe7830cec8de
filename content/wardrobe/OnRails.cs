namespace GameContent;

/// <summary>Holds the vehicle to the way that is laid out, and gives it its speed when it leaves that.</summary>
internal sealed class OnRails : Component
{
    public TransformMoveOnInput? mover;

    private RearWheelDrive? _vehicle;

    protected override void OnCreated()
    {
        NewCarCounterManager.SelectedCarEvent += Take;
        JumpTrigger.OnAfterJumpEvent += Release;
    }

    protected override void OnDestroyed()
    {
        NewCarCounterManager.SelectedCarEvent -= Take;
        JumpTrigger.OnAfterJumpEvent -= Release;
    }

    private void Take(CarSettings car)
    {
        _vehicle = NewCarCounterManager.Instance?.CarScript;
        if (_vehicle == null)
            return;
        _vehicle.rigid.Kinematic = true;
        if (_vehicle.ragdollController.OrNone() is { } rider && rider.anim.OrNone() is { } clips)
            LetLean(rider, clips);
    }

    private void LetLean(RagdollController rider, ClipPlayer clips)
    {
        DriverClips.AddLeans(clips);
        // Set up before it wakes.
        var holder = new SceneObject("Leaning", rider.Object);
        holder.SetActive(false);
        var leaning = holder.Add<PlayerAnimController>();
        leaning.playerAnim = clips;
        leaning.playerMover = mover;
        leaning.useBlend = true;
        leaning.rideSlideByVel = Curve.Line(4, 0, 30, 1);
        holder.SetActive(true);
    }

    /// <summary>A body that is carried has no speed of its own to show.</summary>
    protected override void LateStep()
    {
        if (GameplayAnimController.Instance is { Enabled: true } course)
            Speedometer.Instance?.SetSpeed(course.PlayerVelocity.Length() * 3.6f);
    }

    private void Release()
    {
        if (_vehicle != null && GameplayAnimController.Instance is { } course)
            _vehicle.rigid.Velocity = course.PlayerVelocity;
    }
}
