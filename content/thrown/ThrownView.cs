using static Game.CameraMove;

namespace GameContent;

/// <summary>
/// Keeps the one who is thrown, and what he is thrown at, in the picture. He is always seen at the same size: the closer
/// the lens, the farther away the camera stands.
/// </summary>
internal sealed class ThrownView : Component
{
    // Metres from his middle to the edge of the picture.
    private const float BeforeThrow = 5;
    private const float InFlight = 6.2f;
    private const float AfterFall = 5.2f;

    private const float SizeRate = 1.5f;

    /// <summary>The camera looks down more steeply than the way to the target leads, by so many degrees.</summary>
    private const float Steeper = 7;

    /// <summary>From here on the target is beside or behind him.</summary>
    private const float Reached = 14;

    public CameraMove rig = null!;

    /// <summary>Degrees; 0: as wide as the phases of the run have it.</summary>
    public float lens;

    private Camera _eye = null!;
    private float _half = BeforeThrow;
    private float _down = 6;
    private bool _isPlaced;

    /// <param name="won">How a winner is seen; none: from the front.</param>
    public static Camera Build(SceneBuilder s, float lens = 0, Shot? won = null)
    {
        var holder = s.Object("Camera");
        holder.Tag = MainCameraTag;
        // Moves before the rig.
        var view = holder.Add<ThrownView>();
        view.lens = lens;
        var move = view.rig = holder.Add<CameraMove>();
        (move.useCustomStartCameraRotation, move.deltaPos) = (true, new Vector3(0, 0.8f, 0));
        // Through a long lens it is a villain who was hit, and worth more of a look: down over all that stands around.
        if (lens > 0)
        {
            (move.finishTargetRotationEuler, move.finishRotateCameraSpeed) = (new Vector3(-34, 26, 0), 7);
        }
        else
        {
            var end = holder.Add<EndView>();
            (end.rig, end.showsMiss) = (move, true);
            end.won = won ?? end.won;
        }
        s.Scene.Lighting.ShadowFocus = holder.Transform;
        var eye = s.Object("Eye", holder, new Vector3(0, 6, 0), new Vector3(90, 0, 0));
        eye.Tag = MainCameraTag;
        var camera = eye.Add<Camera>();
        (camera.Far, camera.FieldOfView) = (3000, lens > 0 ? lens : 80);
        return camera;
    }

    protected override void OnCreated() => _eye = Below<Camera>()!;

    protected override void LateStep()
    {
        if (rig.target.OrNone() is not { } followed)
            return;
        if (lens > 0)
        {
            rig.targetFieldOfView = lens;
            if (GameManager.win && rig.updatePos)
                StayAtTarget();
        }
        var half = rig.cameraState switch
        {
            State.start => BeforeThrow,
            State.finish => AfterFall,
            _ => InFlight,
        };
        _half = Maths.Lerp(_half, half, SizeRate * Time.RealDelta);
        var place = new Vector3(0, _half / MathF.Tan(_eye.FieldOfView / 2 * Maths.ToRadians), 0);
        rig.deltaVector0 = rig.deltaVector1 = rig.wingsuitFinishTargetDelta = place;
        LookToTarget(followed.Position);
        if (_isPlaced || SceneTarget.Ins is null)
            return;
        _isPlaced = true;
        Transform.Rotation = Maths.FromEuler(rig.customStartCameraRotationEuler);
        _eye.Transform.LocalPosition = place;
    }

    /// <summary>He flies on out of the picture; what he has hit is worth more of a look.</summary>
    private void StayAtTarget()
    {
        rig.updatePos = false;
        rig.finishTargetRotationEuler = rig.flyingAndLandingTargetRotationEuler;
        rig.finishRotateCameraSpeed = 2;
    }

    private void LookToTarget(Vector3 from)
    {
        if (SceneTarget.Ins is not { } target)
            return;
        var way = target.EndPos - from;
        if (way.Z < Reached)
            return;
        // Whoever falls short is below the target in the end: the view does not go down with him.
        _down = Maths.Clamp(MathF.Atan2(-way.Y, way.Z) * Maths.ToDegrees + Steeper, _down, 50);
        // The rig looks down along its own axis.
        rig.customStartCameraRotationEuler = rig.flyingAndLandingTargetRotationEuler = new Vector3(_down - 90, 0, 0);
    }
}
