namespace GameContent;

/// <summary>Who flies up and down is seen from the side, so that one sees how high he is and what comes next.</summary>
internal sealed class FromSide : Component
{
    private static readonly Shot Seen = new(new(6.4f, 1.5f, -6.6f), new(0, 0.8f, 2.7f), 66);

    /// <summary>Of the way there and back, each second in real time.</summary>
    private const float Rate = 1.4f;

    public CameraMove rig = null!;

    private float _part;

    /// <summary>After all else that moves the camera.</summary>
    public static void AddTo(SceneBuilder s, Camera camera)
    {
        var rig = camera.Above<CameraMove>()!;
        rig.Object.Add<FromSide>().rig = rig;
    }

    protected override void LateStep()
    {
        _part = Maths.MoveTowards(_part, RunView.DriverFlies && !GameManager.win ? 1 : 0, Rate * Time.RealDelta);
        if (_part == 0 || rig.target.OrNone() is not { } flier)
            return;
        var (camera, eye) = (rig.Cam, rig.Cam.Transform);
        var part = _part * _part * (3 - 2 * _part);
        // The eye keeps its place on the mount, which the rig goes on from.
        var mount = eye.Parent!;
        var place = Maths.Lerp(eye.Position, flier.Position + Seen.Eye, part);
        mount.Rotation = Maths.Slerp(mount.Rotation, Seen.Rotation * Quaternion.Inverse(CameraRig.Down), part);
        mount.Position += place - eye.Position;
        camera.Zoom = Maths.Lerp(camera.Zoom, MathF.Tan(camera.FieldOfView * Maths.ToRadians / 2) / MathF.Tan(Seen.View * Maths.ToRadians / 2), part);
    }
}
