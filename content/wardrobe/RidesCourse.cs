namespace GameContent;

/// <summary>Moves the vehicle along a course that an animation clip describes. Its driver leans into the bends.</summary>
internal sealed class RidesCourse : Component
{
    public TransformMoveOnInput? mover;

    protected override void OnCreated() => NewCarCounterManager.SelectedCarEvent += Take;

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= Take;

    private void Take(CarSettings car)
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        vehicle.rigid.Kinematic = true;
        if (vehicle.ragdollController.OrNone() is { } rider && rider.anim.OrNone() is { } clips)
            AddLeaning(rider, clips);
    }

    private void AddLeaning(RagdollController rider, ClipPlayer clips)
    {
        DriverClips.AddLeans(clips);
        // `PlayerAnimController` reads its settings when it awakes, so set them while the object is inactive.
        var holder = new SceneObject("Leaning", rider.Object);
        holder.SetActive(false);
        var leaning = holder.Add<PlayerAnimController>();
        leaning.playerAnim = clips;
        leaning.playerMover = mover;
        leaning.useBlend = true;
        leaning.rideSlideByVel = Curve.Line(4, 0, 30, 1);
        holder.SetActive(true);
    }

    /// <summary>
    /// Shows the speed of the animation on the speedometer, because the physics gives no velocity to a vehicle that an animation
    /// moves.
    /// </summary>
    protected override void LateStep()
    {
        if (GameplayAnimController.Instance is { Enabled: true } course)
            Speedometer.Instance?.SetSpeed(course.PlayerVelocity.Length() * 3.6f);
    }
}
