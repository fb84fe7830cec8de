namespace GameContent;

/// <summary>From above one sees what one comes down on. The leap itself is seen from the front.</summary>
internal abstract class AboveFlight : OwnView
{
    /// <summary>Metres behind the ramp from which on it is seen so.</summary>
    protected virtual float Leap => 20;

    /// <summary>It begins as soon as the leap has been seen from the front.</summary>
    protected virtual bool FollowsLeap => false;

    protected sealed override bool IsNow =>
        GameManager.inGameplay
        && RearWheelDrive.WorldPos.Z > Leap
        && !(FollowsLeap && rig.Get<Closeups>() is { Now: Moment.Slope or Moment.Leap })
        && (
            rig.cameraState is CameraMove.State.jump or CameraMove.State.flying
            || StaysToHit
                && rig.cameraState == CameraMove.State.closeToTarget
                && NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false }
        );

    /// <summary>Beside the vehicle the eye would stand in the target.</summary>
    protected virtual bool StaysToHit => false;

    protected sealed override bool IsCut => true;
}
