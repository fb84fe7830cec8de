namespace GameContent;

/// <summary>
/// Until he is thrown, he is seen large from low beside him, with what will strike him. Then the eye gives him a start, and comes
/// to where the rig has it for the flight.
/// </summary>
internal sealed class WaitingView : BorrowedEye
{
    /// <summary>Of the way to the flight's view, each second.</summary>
    private const float Rate = 1.1f;

    /// <summary>How soon it comes after him who is thrown.</summary>
    public float calm = 11;

    /// <summary>How soon it comes near to him who is struck, in real time: that is shown slowly.</summary>
    private const float StruckRate = 9;

    /// <summary>Metres from his feet to his hips.</summary>
    private const float Hips = 0.9f;

    // Metres a second, the share of its way to there that the picture leans in a second, and degrees that nobody sees.
    private const float Fast = 8;
    private const float LeanRate = 2.5f;
    private const float Upright = 0.05f;

    /// <summary>From his feet.</summary>
    public Shot shot;

    /// <summary>Degrees by which the picture leans as long as he is fast.</summary>
    public float tilt;

    /// <summary>Degrees of the picture's height in the moment of the blow; 0: as before it.</summary>
    public float struckView;

    private float _leaning;
    private float _struck;
    private Vector3 _at;
    private float _part;

    protected override void LateStep()
    {
        var isFast = Stuntman.Thrown is { ragdollMainRigid: { } flying } && flying.Velocity.LengthSquared() > Fast * Fast;
        _leaning = Maths.Lerp(_leaning, isFast ? tilt : 0, Maths.Clamp01(LeanRate * Time.Delta));
        if (
            _part >= 1 && Math.Abs(_leaning) < Upright
            || rig.cameraState == CameraMove.State.finish
            || StartingPlayerLocation.Instance.OrNone() is not { } start
        )
            return;
        var thrown = RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body } ? body : null;
        if (thrown != null)
            _part += Rate * Time.Delta;
        _at = thrown is null
            ? start.Transform.Position
            : Maths.Lerp(_at, thrown.Position - Hips * Vector3.UnitY, 1 - MathF.Exp(-calm * Time.Delta));
        var camera = rig.Cam;
        var eye = Take();
        var part = Maths.Soften(Maths.Clamp01(_part));
        eye.SetPose(
            Maths.Lerp(_at + shot.Eye, eye.Position, part),
            Maths.Slerp(shot.Rotation, eye.Rotation * Maths.FromEuler(0, 0, _leaning), part)
        );
        _struck = Maths.Lerp(_struck, thrown != null && struckView > 0 ? 1 : 0, Maths.Clamp01(StruckRate * Time.RealDelta));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(Maths.Lerp(shot.View, struckView, _struck)), camera.Zoom, part);
    }
}
