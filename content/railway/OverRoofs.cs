namespace GameContent;

/// <summary>From above one sees where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : OwnView
{
    /// <summary>Metres behind the ramp.</summary>
    private const float Leap = 20;

    protected override Shot Seen { get; } = new(new(4.2f, 9.4f, -12.5f), new(-0.4f, 0.8f, 9), 60);

    /// <summary>Until then the leap is seen from the front.</summary>
    protected override bool IsNow => GameManager.inGameplay && rig.cameraState is CameraMove.State.jump or CameraMove.State.flying && RearWheelDrive.WorldPos.Z > Leap;

    protected override bool IsCut => true;
}
