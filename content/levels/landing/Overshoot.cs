namespace GameContent;

/// <summary>Who has flown past the target comes down soon behind it, and to rest: he has lost.</summary>
internal sealed class Overshoot : Component
{
    /// <summary>Metres a second squared, beside what everything falls by.</summary>
    private const float Sinking = 14;

    // How soon speed is lost, in the air and on the ground.
    private const float AirDrag = 0.5f;
    private const float GroundDrag = 1.6f;

    /// <summary>Metres before the target: who ends there came too low for it, not too short.</summary>
    private const float Under = 10;

    /// <summary>Metres behind it, from which on nobody hits it any more.</summary>
    private const float Behind = 4;

    /// <summary>The target hangs in the air.</summary>
    public bool hangs;

    private bool _passed;
    private bool _isTold;

    protected override void FrameStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        // Who has leapt off his motorbike matters more than it does.
        var rider =
            EditionSet.Motorbikes.HasCurrent && vehicle.ragdollController.OrNone() is { IsSteered: true } free ? free.Get<Body>() : null;
        var flier = rider ?? vehicle.Rigid;
        var left = Transform.Position.Z - flier.Position.Z;
        // Of a driver who flies by himself his empty vehicle tells nothing.
        if (
            !_passed
            && (left <= 0 || hangs && left < Under && vehicle.afterFirstHit)
            && !EditionSet.Divers.HasCurrent
            && Get<SceneTarget>() is { } target
        )
            target.MissedBy = Bullseye.MissOf(Transform, flier.Position);
        if (left > 0)
            return;
        _passed = true;
        if (!_isTold && left < -Behind)
            Tell(vehicle);
        vehicle.DisableBoost(BoostEnd.TargetPassed);
        var (drag, sinking) = rider == null && vehicle.afterFirstHit ? (GroundDrag, 0) : (AirDrag, Sinking);
        flier.Velocity = flier.Velocity * MathF.Exp(-drag * Time.Delta) - new Vector3(0, sinking * Time.Delta, 0);
    }

    /// <summary>He still has a long way to fly, and is not to wait for the result to know that he has missed it.</summary>
    private void Tell(RearWheelDrive vehicle)
    {
        _isTold = true;
        if (Levels.IsProduct && !vehicle.afterFirstHit && Get<SceneTarget>() is { MissedBy: var miss } && miss != default)
            Search.First<TargetTitle>()?.Say(MissReason.KeyOf(miss), MissReason.MetresOf(miss));
    }
}
