namespace GameContent;

/// <summary>
/// Stops the camera in front of the bonus level's caterpillar, so that the caterpillar's whole face is visible when it eats the vehicle.
/// If the run ends before that, the camera goes on following the vehicle, which may still roll.
/// </summary>
internal sealed class CaterpillarView : CameraControl
{
    /// <summary>Distance between the camera and the caterpillar's mouth, in metres.</summary>
    private const float Distance = 36;

    /// <summary>The camera turns from the vehicle to the face in 1 / <see cref="TurnRate"/> seconds.</summary>
    private const float TurnRate = 2;

    /// <summary>How far from the middle of the course the camera may stop, in metres. Farther out, a hoop would hide the face.</summary>
    private const float MaxOffset = 4;

    private static readonly Vector3 Face = new(0, 6, HoopsCourse.MouthZ);

    public CameraMove rig = null!;

    private Vector3? _place;
    private float _turn;

    public override CameraOrder Order => CameraOrder.End;

    public override void CameraStep()
    {
        var camera = rig.Cam.Transform;
        if (GameManager.liveOps && camera.Position.Z > Face.Z - Distance)
            _place ??= camera.Position;
        if (_place is not { } place)
        {
            if (GameManager.liveOps && rig.target.OrNone() is { } vehicle)
                rig.SetFinishTargetCameraPos(vehicle.Position);
            return;
        }
        _turn = Maths.MoveTowards(_turn, 1, TurnRate * Time.RealDelta);
        place.X = Maths.Lerp(place.X, Maths.Clamp(place.X, -MaxOffset, MaxOffset), Maths.Soften(_turn));
        var mount = camera.Parent!;
        mount.Rotation = Maths.Slerp(
            mount.Rotation,
            Maths.LookRotation(Face - place) * Quaternion.Inverse(CameraRig.CameraOnMount),
            Maths.Soften(_turn)
        );
        mount.Position += place - camera.Position;
    }
}
