namespace GameContent;

/// <summary>Looks down on the vehicle in flight, so that the player sees where it will land.</summary>
internal abstract class AboveFlight : EditionView
{
    /// <summary>Distance past the ramp's end at which this view begins, in metres.</summary>
    protected virtual float StartZ => 20;

    /// <summary>Whether this view waits until the closeup of the jump is over.</summary>
    protected virtual bool StartsAfterJump => false;

    protected sealed override bool IsNow =>
        GameManager.inGameplay
        && RearWheelDrive.WorldPos.Z > StartZ
        && !(StartsAfterJump && rig.Get<Closeups>() is { Now: Moment.Slope or Moment.Jump })
        && (
            rig.cameraState is CameraMove.State.jump or CameraMove.State.flying
            || StaysUntilHit
                && rig.cameraState == CameraMove.State.closeToTarget
                && NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false }
        );

    /// <summary>
    /// If true, this view stays until the first hit. If false, it ends shortly before the target, and the usual closeup begins. Must be
    /// true where that closeup would put the camera inside the target.
    /// </summary>
    protected virtual bool StaysUntilHit => false;

    protected sealed override bool IsCut => true;
}
