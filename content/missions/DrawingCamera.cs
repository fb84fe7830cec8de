namespace GameContent;

/// <summary>
/// The camera while the player draws a ramp. It shows the end of the ramp and the target together in all editions of the game.
/// </summary>
internal sealed class DrawingCamera : Component
{
    private const float FieldOfView = 80;

    /// <summary>Distance from the camera to the end of the ramp, in metres.</summary>
    private const float Distance = 30;

    /// <summary>Angle between the direction in which the camera looks and the line from the ramp to the target, in degrees.</summary>
    private const float Beside = 30;

    /// <summary>How far the camera is above the end of the ramp, as an angle from the horizontal in degrees.</summary>
    private const float Above = 13;

    /// <summary>The camera is tilted down by this many degrees, so that ramp and target appear above the drawing sheet.</summary>
    private const float LookDown = 12;

    /// <summary>How fast the camera follows the ramp as it grows, in metres per second for each metre that is left.</summary>
    private const float FollowRate = 4;

    private Camera _camera = null!;
    private DrawedRampController _ramp = null!;
    private LiveOpsTarget _target = null!;
    private Vector3? _end;

    protected override void OnFirstFrame()
    {
        _camera = Object.Add<Camera>();
        _camera.Far = 3000;
        _camera.FieldOfView = FieldOfView;
        Object.Tag = Camera.MainTag;
        Object.Add<CameraMirror>();
        _ramp = Search.First<DrawedRampController>()!;
        _target = Search.First<LiveOpsTarget>()!;
        GameManager.Instance!.OnGameplayStart += EndDrawing;
        Show(true);
    }

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= EndDrawing;

    protected override void LateStep()
    {
        var end = DrawnRamp.EndsOf(_ramp).Last();
        var followed = Maths.Lerp(_end ?? end, end, FollowRate * Time.RealDelta);
        _end = followed;
        var target = _target.Transform.ToWorld(new Vector3(0, Bullseye.Middle, 0));
        var toTarget = target - followed;
        var toEnd = Maths.FromEuler(Above, MathF.Atan2(toTarget.X, toTarget.Z) * Maths.ToDegrees - Beside, 0);
        var position = followed - Vector3.Transform(Vector3.UnitZ, toEnd) * Distance;
        var middle = Maths.Normalise(followed - position) + Maths.Normalise(target - position);
        Transform.SetPose(position, Maths.LookRotation(middle) * Maths.FromEuler(LookDown, 0, 0));
    }

    private void EndDrawing()
    {
        Show(false);
        Enabled = false;
    }

    private void Show(bool isDrawing)
    {
        _camera.Enabled = isDrawing;
        CameraMove.Instance?.Cam.Enabled = !isDrawing;
    }
}
