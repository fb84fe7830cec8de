namespace GameContent;

/// <summary>
/// Shows a flipping bike from the side, in front of the sky, with the next hoop or the target beside the bike. The camera frames bike and
/// target together from the menu to the end of the flight.
/// </summary>
internal sealed class FlipView : CameraControl
{
    private static readonly Pair WaitingFrame = new(new(0.18f, 0), 6.8f, new(-0.38f, 0.36f), 53, -3);
    private static readonly Pair SlopeFrame = new(new(-0.1f, -0.42f), 4.2f, new(0.46f, 0.42f), 84, -5);
    private static readonly Pair FlipFrame = new(new(-0.14f, 0.16f), 5.4f, new(0.54f, -0.24f), 76, 5);

    /// <summary>Framing in the last moments before the bike hits the target. The target then fills the frame.</summary>
    private static readonly Pair TargetFrame = new(new(-0.3f, -0.2f), 4.8f, new(0.16f, 0.1f), 90, 5);

    /// <summary>The shot of a rider who has fallen short. He lies below the target that he has missed.</summary>
    private static readonly Shot MissShot = new(new(1.8f, 1.3f, -5.4f), new(0.4f, 0.9f, 0), 72, 4);

    /// <summary>Distance to the target at which the camera begins to frame bike and target together, in metres.</summary>
    private const float TargetFramingStart = 70;

    /// <summary>Distance to the target at which the camera has finished moving to frame bike and target together, in metres.</summary>
    private const float TargetFramingEnd = 18;

    /// <summary>Distance to the target at which the camera stops turning toward it, in metres.</summary>
    private const float LastTurn = 9;

    /// <summary>The point above the wheels around which the bike turns.</summary>
    private static readonly Vector3 Center = new(0, 0.75f, 0);

    /// <summary>
    /// In flight, the bike is drawn with its nose turned this many degrees to the right. From straight behind, players would only see a
    /// wheel and the rider's back.
    /// </summary>
    private const float FlightYaw = 78;

    /// <summary>How fast the camera moves into this view and out of it, per second.</summary>
    private const float BlendRate = 4.5f;

    /// <summary>How fast the framing changes when the run starts, per second.</summary>
    private const float StartRate = 1.2f;

    /// <summary>How fast the camera catches up with a thrown rider, per second.</summary>
    private const float CatchUpRate = 9;

    public CameraMove rig = null!;

    private float _blend = 1;
    private float _onSlope, _inAir, _down;
    private Vector3 _center;

    public override CameraOrder Order => CameraOrder.EditionView;

    public override void CameraStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        // On a drawn ramp this view begins only at take-off, because a steeply drawn ramp could rise above the camera.
        var isNow =
            vehicle is not null
            && (vehicle.afterJump || !GameManager.liveOps)
            && !GameManager.win
            && rig.cameraState != CameraMove.State.finish;
        _blend = Maths.MoveTowards(_blend, isNow ? 1 : 0, BlendRate * Time.Delta);
        if (_blend == 0 || vehicle is null)
            return;
        var isDown = vehicle.afterFirstHit || vehicle.isOnWaterHit;
        _onSlope = Maths.MoveTowards(_onSlope, GameManager.inGameplay ? 1 : 0, StartRate * Time.Delta);
        _inAir = Maths.MoveTowards(_inAir, vehicle.afterJump ? 1 : 0, BlendRate / 2 * Time.Delta);
        _down = Maths.MoveTowards(_down, isDown ? 1 : 0, BlendRate * Time.Delta);
        var bike = vehicle.Transform;
        var thrown = isDown && Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } rider } ? rider : null;
        var at = thrown?.Position ?? bike.Position + Vector3.Transform(Center, bike.Rotation);
        // First move the camera with the rider's speed, so that a fast rider doesn't leave the frame.
        _center = isDown
            ? Maths.Lerp(_center + (thrown ?? vehicle.Rigid).Velocity * Time.Delta, at, 1 - MathF.Exp(-CatchUpRate * Time.Delta))
            : at;
        if (!vehicle.afterJump)
            vehicle.Get<DriftPose>()?.Show(Maths.Soften(_onSlope));
        else if (!isDown)
            bike.ShowTurned(_center, Maths.FromEuler(0, FlightYaw, 0));
        var toTarget = SceneTarget.Ins.OrNone() is { } target ? Bullseye.MiddleOf(target) - _center : new Vector3(0, 0, TargetFramingStart);
        var pair = WaitingFrame.Toward(SlopeFrame, _onSlope).Toward(FlipFrame, _inAir).Toward(
            TargetFrame,
            Maths.InverseLerp(TargetFramingStart, TargetFramingEnd, toTarget.Z)
        );
        var seen = pair.Of(toTarget, rig.Cam.Aspect, LastTurn).Toward(MissShot, _down).Moved(_center);
        var camera = rig.Cam;
        var cameraPlace = rig.Cam.Transform;
        var part = Maths.Soften(_blend);
        cameraPlace.Position = Maths.Lerp(cameraPlace.Position, seen.Position, part);
        cameraPlace.Rotation = Maths.Slerp(cameraPlace.Rotation, seen.Rotation, part);
        camera.Zoom = Maths.Lerp(camera.ZoomTo(camera.FieldOfView), camera.ZoomTo(seen.View), part);
    }
}
