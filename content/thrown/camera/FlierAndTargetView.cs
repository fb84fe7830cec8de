namespace GameContent;

/// <summary>Shows a thrown character together with his target, from the throw until he has hit or missed it.</summary>
internal sealed class FlierAndTargetView : CameraOverride
{
    /// <summary>How fast the camera catches up with the character, in metres per second for each metre that is left.</summary>
    private const float CatchUpRate = 16;

    /// <summary>
    /// Minimum height of the camera above the water, in metres. The camera doesn't follow a character any lower.
    /// </summary>
    private const float MinHeight = 0.6f;

    /// <summary>
    /// Distance to the target at which the camera begins to back off, in metres. From farther back it shows more of a wide target.
    /// </summary>
    private const float BackOffStart = 26;

    /// <summary>Distance to the target at which the camera has backed off completely, in metres.</summary>
    private const float BackOffEnd = 6;

    /// <summary>How far the camera backs off near the target, as a fraction of its usual distance from the character.</summary>
    private const float BackOff = 0.2f;

    /// <summary>Distance to the target's middle at which the close-up of a flying character begins, in metres.</summary>
    private const float CloseUpFromAir = 48;

    /// <summary>Distance to the target's middle at which the close-up of a character on the ground begins, in metres.</summary>
    private const float CloseUpFromGround = 26;

    /// <summary>A character who is at least this far above the target's middle counts as flying, in metres.</summary>
    private const float AirHeight = 2;

    /// <summary>Length of the stretch over which the camera moves into the close-up, in metres.</summary>
    private const float CloseUpLength = 24;

    /// <summary>Close-up of a character who dives at the middle of the target from the upper right, in front of the sky.</summary>
    private static readonly Pair InAir = new(new(0.17f, 0.23f), 4, new(-0.22f, -0.12f), 73);

    /// <summary>Close-up of a character who slides: from low behind him, in front of the sky.</summary>
    public static readonly Pair OnGround = new(new(0.2f, -0.1f), 3.9f, new(-0.2f, 0.15f), 66);

    /// <summary>
    /// The target is treated as at least this far away, in metres, so that the camera never looks straight down or up.
    /// </summary>
    private const float MinDistance = 6;

    /// <summary>
    /// The point that the player should steer to may be this far to the right of the target, in metres for each metre ahead. If it is
    /// farther to the right, the camera turns toward it. The right side has more room than the left one, because the target is left of the
    /// middle of the frame.
    /// </summary>
    private const float AimRoomRight = 0.32f;

    /// <summary>
    /// How fast the camera turns toward the point that the player should steer to, in degrees per second for each degree that is left.
    /// </summary>
    private const float AimTurnRate = 8;

    /// <summary>A point to steer to is treated as at least this far ahead, in metres, so that the camera doesn't swing around.</summary>
    private const float MinAimDistance = 7;

    public PairShot shot;

    /// <summary>The close-up right before the character reaches the middle of the target.</summary>
    public Pair closeUp = InAir;

    /// <summary>
    /// The player should steer to a certain point. If this point is too far to the left of the target, the camera turns toward it. This
    /// value is the limit, in metres for each metre ahead.
    /// </summary>
    public float aimRoomLeft = 0.13f;

    private readonly CameraFloor _floor = new();
    private TargetHeight? _target;
    private Vector3 _position;
    private float _aimOffset;
    private bool _isFollowing;

    private TargetHeight? Target => _target.OrNone() ?? (_target = Search.First<TargetHeight>());

    public override CameraOrder Order => CameraOrder.Follow;

    public override void CameraStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } || Target is not { } target)
            return;
        var position = _floor.Middle(body.Position with { Y = Math.Max(body.Position.Y, MinHeight) });
        _position = _isFollowing
            ? Maths.Lerp(_position + body.Velocity * Time.Delta, position, 1 - MathF.Exp(-CatchUpRate * Time.Delta))
            : position;
        var camera = rig.Cam;
        var eye = Take();
        var near = target.isGiant
            ? 0
            : Maths.Clamp01((BackOffStart - target.Transform.Position.Z + _position.Z) / (BackOffStart - BackOffEnd));
        var top = target.Transform.Position + target.metres * Vector3.UnitY - _position;
        var far = Math.Max(top.Z, MinAimDistance);
        // The player should steer to a certain point. Keep this point in the frame, with the target beside it.
        var sideways = Get<ThrownView>()?.aim is { } aim
            ? (aim.X - _position.X) / Math.Max(aim.Z - _position.Z, MinAimDistance) - top.X / far
            : 0;
        _aimOffset =
            Maths.Lerp(_aimOffset, sideways - Maths.Clamp(sideways, -aimRoomLeft, AimRoomRight), Maths.Clamp01(AimTurnRate * Time.Delta));
        top.X += _aimOffset * far;
        var seen = (shot with { Half = shot.Half * (1 + BackOff * near) }).To(top, _floor.Height - _position.Y);
        if (target.heart.OrNone() is { Position: var place } && place - _position is var heart && CloseUpShare(heart) is > 0 and var share)
        {
            var shown = closeUp.Of(heart, camera.Aspect, MinDistance);
            seen = seen.Toward(shown.Moved(Math.Max(_floor.Height - _position.Y - shown.Position.Y, 0) * Vector3.UnitY), share);
        }
        _floor.Follow(_position + seen.Position);
        _isFollowing = true;
        eye.SetPose(_position + seen.Position, seen.Rotation);
        camera.Zoom = camera.ZoomTo(seen.View);
    }

    /// <summary>
    /// How far the camera has moved into the close-up, from 0 to 1. There is no close-up while the target's middle is high above the
    /// character.
    /// </summary>
    /// <param name="heart">Position of the target's middle, relative to the character.</param>
    private static float CloseUpShare(Vector3 heart)
    {
        var from = Maths.Lerp(CloseUpFromAir, CloseUpFromGround, Maths.Clamp01(1 + heart.Y / AirHeight));
        return Maths.Clamp01((from - heart.Z) / CloseUpLength) * Maths.Clamp01(1 - heart.Y / MinDistance);
    }
}
