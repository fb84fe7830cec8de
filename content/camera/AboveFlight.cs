namespace GameContent;

/// <summary>From above one sees what one comes down on. The leap itself is seen from the front.</summary>
internal abstract class AboveFlight : OwnView
{
    /// <summary>Metres behind the ramp.</summary>
    private const float Leap = 20;

    protected sealed override bool IsNow =>
        GameManager.inGameplay && rig.cameraState is CameraMove.State.jump or CameraMove.State.flying && RearWheelDrive.WorldPos.Z > Leap;

    protected sealed override bool IsCut => true;
}
