namespace GameContent;

/// <summary>
/// Moves the camera to show a falling character together with the rescue blanket that is held under him. After the last catch the
/// camera shows him together with the door that he flies into.
/// </summary>
internal sealed class CatchView : CameraOverride
{
    /// <summary>How the camera frames the character while the rescue blanket is far below him.</summary>
    private static readonly Pair AboveBlanket = new(new(-0.06f, 0.32f), 5.2f, new(0.06f, -0.28f), 62, -4);

    /// <summary>How the camera frames the character right before he lands on the rescue blanket.</summary>
    private static readonly Pair AtBlanket = new(new(0, 0.34f), 7.6f, new(0, -0.28f), 64, -4);

    private static readonly Pair AtDoor = new(new(0.16f, -0.08f), 3.7f, new(-0.2f, 0.2f), 66, -4);

    /// <summary>
    /// The camera's view begins to change to <see cref="AtBlanket"/> when the character is this far from the rescue blanket, in metres.
    /// </summary>
    private const float FarFromBlanket = 17;

    /// <summary>
    /// The change to <see cref="AtBlanket"/> is complete when the character is this far from the rescue blanket, in metres.
    /// </summary>
    private const float NearBlanket = 3;

    /// <summary>The camera stops turning toward the rescue blanket when the character is nearer to it than this, in metres.</summary>
    private const float MinDistanceToBlanket = 2.5f;

    /// <summary>The camera stops turning toward the door when the character is nearer to it than this, in metres.</summary>
    private const float MinDistanceToDoor = 6;

    /// <summary>
    /// The blanket is treated as at least this far below the character, in metres. Otherwise the camera would look up at the blanket when
    /// he has fallen beside it.
    /// </summary>
    private const float MinDrop = 2;

    /// <summary>Minimum height of the camera above the ground, in metres. The camera sees the blanket from above.</summary>
    private const float MinHeight = 3.3f;

    /// <summary>How fast the camera catches up with the character, in metres per second for each metre that is left.</summary>
    private const float CatchUpRate = 16;

    /// <summary>How fast the camera turns toward the blanket or the door, in degrees per second for each degree that is left.</summary>
    private const float TurnRate = 3.5f;

    /// <summary>
    /// Speed at which the camera changes from the view of the blanket to the view of the door, or back to the rig's own view. With 1, a
    /// change takes a second; with 2, half a second.
    /// </summary>
    private const float BlendRate = 1.8f;

    private readonly CameraFloor _floor = new();
    private RescueBlanket? _blanket;
    private TargetHeight? _door;
    private Vector3 _position;
    private Vector3 _toTarget;
    private float _toDoor;
    private float _toRig;
    private bool _isFollowing;

    private RescueBlanket? Blanket => _blanket.OrNone() ?? (_blanket = Search.First<RescueBlanket>());

    private TargetHeight? Door => _door.OrNone() ?? (_door = Search.First<TargetHeight>());

    public override CameraOrder Order => CameraOrder.Follow;

    public override void CameraStep()
    {
        if (_toRig >= 1 || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body })
            return;
        if (Blanket is not { } cloth || Door is not { } door)
            return;
        var position = body.Position;
        _position = _isFollowing
            ? Maths.Lerp(_position + body.Velocity * Time.Delta, position, 1 - MathF.Exp(-CatchUpRate * Time.Delta))
            : position;
        _toDoor = Maths.MoveTowards(_toDoor, cloth.IsNeeded ? 0 : 1, BlendRate * Time.Delta);
        _toRig = Maths.MoveTowards(_toRig, cloth.HasMissed ? 1 : 0, BlendRate * Time.Delta);
        var down = cloth.Middle - _position;
        down.Y = Math.Min(down.Y, -MinDrop);
        var toTarget = Maths.Lerp(down, door.Transform.Position + door.metres / 2 * Vector3.UnitY - _position, Maths.Soften(_toDoor));
        _toTarget = _isFollowing ? Maths.Lerp(_toTarget, toTarget, 1 - MathF.Exp(-TurnRate * Time.Delta)) : toTarget;
        _isFollowing = true;
        var pair = AtBlanket.Toward(
            AboveBlanket,
            Maths.Clamp01((_toTarget.Length() - NearBlanket) / (FarFromBlanket - NearBlanket))
        ).Toward(AtDoor, _toDoor);
        var camera = rig.Cam;
        var place = Take();
        var shot = pair.Of(_toTarget, camera.Aspect, Maths.Lerp(MinDistanceToBlanket, MinDistanceToDoor, _toDoor));
        shot = shot.Moved(Math.Max(Math.Max(_floor.Height, MinHeight * (1 - _toDoor)) - _position.Y - shot.Position.Y, 0) * Vector3.UnitY);
        _floor.Follow(_position + shot.Position);
        var back = Maths.Soften(_toRig);
        place.SetPose(Maths.Lerp(_position + shot.Position, place.Position, back), Maths.Slerp(shot.Rotation, place.Rotation, back));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(shot.View), camera.Zoom, back);
    }
}
