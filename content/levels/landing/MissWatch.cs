namespace GameContent;

/// <summary>Measures by how much a flight misses the target, and tells the player when the vehicle has passed the target.</summary>
internal sealed class MissWatch : Component
{
    /// <summary>
    /// If a vehicle lands closer than this in front of a target above the course, in metres, the player is told that it flew too low. If
    /// it lands farther away, the player is told that it didn't fly far enough.
    /// </summary>
    private const float TooLowWithin = 10;

    /// <summary>A vehicle that is this far behind the target can't hit it any more, in metres.</summary>
    private const float MissedBehind = 4;

    /// <summary>
    /// A vehicle whose player holds the finger down all the way leaves the ramp at more than this fraction of its speed limit.
    /// </summary>
    private const float HeldSpeedShare = 0.95f;

    /// <summary>Whether the target hangs in the air or stands on a cliff.</summary>
    public bool isAboveCourse;

    /// <summary>Whether the vehicle has left the ramp too slowly because the player had lifted the finger there.</summary>
    public bool HasJumpedSlowly { get; private set; }

    /// <summary>Z coordinate that the vehicle reached in the air before it first hit something.</summary>
    public float FlownTo { get; private set; }

    private bool _hasLetGo;
    private bool _passed;

    protected override void FrameStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        if (!vehicle.afterJump)
        {
            _hasLetGo |= GameManager.inGameplay && !PlayerInput.AnyHeld;
            HasJumpedSlowly = _hasLetGo && Speedometer.Instance?.lastSpeed < HeldSpeedShare * vehicle.speedLimitValue;
            return;
        }
        if (!vehicle.afterFirstHit)
            FlownTo = vehicle.Rigid.Position.Z;
        // A rider who has jumped off his motorbike counts instead of the motorbike.
        var rider =
            EditionSet.Motorbikes.HasCurrent && vehicle.ragdollController.OrNone() is { IsSteered: true } free ? free.Get<Body>() : null;
        var flier = rider ?? vehicle.Rigid;
        var left = Transform.Position.Z - flier.Position.Z;
        // Don't record how the empty vehicle misses the target in editions where the driver flies on without it.
        if (
            !_passed
            && !EditionSet.Divers.HasCurrent
            && Get<SceneTarget>() is { } target
            // Below the target, measure at the first hit. Later, the wreck lies on the ground, and the flight would seem lower than it was.
            && (left <= 0 || isAboveCourse && left < TooLowWithin && vehicle.afterFirstHit && target.MissedBy == default)
        )
            target.MissedBy = Bullseye.MissOf(Transform, flier.Position, onRoad: vehicle.itsMegaRampCar);
        _passed |= left <= 0;
        if (left >= -MissedBehind)
            return;
        Tell(vehicle);
        Enabled = false;
    }

    /// <summary>
    /// Tells the player at once how the target was missed, because the flight may still go on for a while. After that, the target can't be
    /// hit any more.
    /// </summary>
    private void Tell(RearWheelDrive vehicle)
    {
        if (!Levels.IsProduct || vehicle.afterFirstHit || Get<SceneTarget>() is not { MissedBy: var miss } || miss == default)
            return;
        Search.First<TargetTitle>()?.Say(MissReason.KeyOf(miss), MissReason.MetresOf(miss));
        // A target that moves sideways would otherwise still be hit, because its trigger zones reach far back.
        foreach (var zone in All<BoxCollider>())
            zone.Enabled = false;
    }
}
