namespace GameContent;

/// <summary>
/// Shows a close-up of the waiting character, from a low angle, together with the object that will hit him. After the hit, the camera lets
/// him get ahead and then changes smoothly to the view that its rig has for the flight.
/// </summary>
internal sealed class WaitingView : CameraOverride
{
    /// <summary>
    /// Speed at which the camera changes to its view for the flight. With 1, the change takes a second; with 2, half a second.
    /// </summary>
    private const float BlendRate = 1.1f;

    /// <summary>How fast the camera catches up with the thrown character, in metres per second for each metre that is left.</summary>
    public float catchUpRate = 11;

    /// <summary>Smoothing rate of the zoom at the hit, per second of real time. Game time is slow during the hit.</summary>
    private const float HitZoomRate = 9;

    /// <summary>Distance from the character's feet to his hips, in metres.</summary>
    private const float HipHeight = 0.9f;

    /// <summary>The camera tilts while the character is faster than this, in metres per second.</summary>
    private const float MinLeanSpeed = 8;

    private const float TiltRate = 2.5f;

    /// <summary>A tilt smaller than this can't be seen, in degrees.</summary>
    private const float MinTilt = 0.05f;

    /// <summary>Position and direction of the camera before the throw, relative to the character's feet.</summary>
    public Shot shot;

    /// <summary>Tilt of the camera in fast flight, in degrees.</summary>
    public float tilt;

    /// <summary>Field of view at the moment of the hit, in degrees. 0 leaves it unchanged.</summary>
    public float hitView;

    private float _tilt;
    private float _hitZoom;
    private Vector3 _feet;
    private float _blend;

    public override CameraOrder Order => CameraOrder.Closeup;

    public override void CameraStep()
    {
        var isFast = Stuntman.Thrown is { ragdollMainRigid: { } flying } && flying.Velocity.LengthSquared() > MinLeanSpeed * MinLeanSpeed;
        _tilt = Maths.Lerp(_tilt, isFast ? tilt : 0, Maths.Clamp01(TiltRate * Time.Delta));
        if (
            _blend >= 1 && Math.Abs(_tilt) < MinTilt
            || rig.cameraState == CameraMove.State.finish
            || StartingPlayerLocation.Instance.OrNone() is not { } start
        )
            return;
        var thrownBody = RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body } ? body : null;
        if (thrownBody != null)
            _blend += BlendRate * Time.Delta;
        _feet = thrownBody is null
            ? start.Transform.Position
            : Maths.Lerp(_feet, thrownBody.Position - HipHeight * Vector3.UnitY, 1 - MathF.Exp(-catchUpRate * Time.Delta));
        var camera = rig.Cam;
        var place = Take();
        var blend = Maths.Soften(Maths.Clamp01(_blend));
        place.SetPose(
            Maths.Lerp(_feet + shot.Position, place.Position, blend),
            Maths.Slerp(shot.Rotation, place.Rotation * Maths.FromEuler(0, 0, _tilt), blend)
        );
        _hitZoom = Maths.Lerp(_hitZoom, thrownBody != null && hitView > 0 ? 1 : 0, Maths.Clamp01(HitZoomRate * Time.RealDelta));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(Maths.Lerp(shot.View, hitView, _hitZoom)), camera.Zoom, blend);
    }
}
