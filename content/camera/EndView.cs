namespace GameContent;

/// <summary>
/// Swings around somebody who has flown without a car, when all is decided: a winner is seen from the front, with what
/// he hit behind him, and who fell short from behind, before what he missed. Stands after all else that moves the camera,
/// so it has the last word.
/// </summary>
internal sealed class EndView : CameraControl
{
    private static readonly Shot FromBehind = new(new(1.9f, 2.2f, -5.2f), new(0.3f, 1.5f, 0), 62);

    /// <summary>Of the way, each second in real time: the hit is seen in slow motion.</summary>
    private const float Rate = 1.8f;

    // How soon it comes after him, and takes up his speed: he tumbles, and that is not to shake the picture.
    private const float Calm = 12;
    private const float Pace = 9;
    private const float Depth = 0.2f;

    /// <summary>Degrees by which it stays behind where a wall stands in its way.</summary>
    private static readonly float[] Behind = [0, 35, 65, 100];
    private const float AsideRate = 5;

    /// <summary>Metres between the eye and a wall.</summary>
    private const float Room = 1;

    public CameraMove rig = null!;

    /// <summary>Otherwise only winners are seen so.</summary>
    public bool showsMiss;

    /// <summary>Who misses stays in the picture as another one has him there.</summary>
    public bool keepsMiss;

    /// <summary>Who falls is seen so from the first blow on.</summary>
    public bool showsFall;

    /// <summary>Of the eye, as a share of that from somebody on foot.</summary>
    public float distance = 1;

    /// <summary>Degrees around a winner who was thrown from which he is seen.</summary>
    public float wonFrom;

    /// <summary>Who was thrown through the target is seen from before him at once, as he comes out of it.</summary>
    public bool isMet;

    /// <summary>Metres to the left of him, in the picture, that are in its middle: there is what he has come out of.</summary>
    public float wonBeside;

    /// <summary>How somebody who fell short is seen.</summary>
    public Shot missed = FromBehind;

    /// <summary>Metres above who fell short that the eye looks at while the result is shown: the lower it stands, the higher.</summary>
    public float missedHeight = -0.5f;

    /// <summary>Degrees by which it turns at most to have what he has missed behind him.</summary>
    public float mostTurn;

    /// <summary>He goes on with what he sits on, until he is thrown off.</summary>
    public bool isRider;

    private readonly Surroundings _around = new();
    private readonly OpenSight _sight = new();
    private readonly PageFraming _page = new();
    private Aspect _from;
    private float _aside, _turn;
    private Vector3 _at, _last, _speed;
    private float _part;

    /// <summary>Who is thrown off leaves the place behind that the rig follows.</summary>
    private static Transform? ThrownRider =>
        Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } thrown } ? thrown.Transform : null;

    /// <summary>The rig may go back to an earlier phase after that.</summary>
    private bool HasFallen =>
        _part > 0
        || rig.cameraState is CameraMove.State.landing or CameraMove.State.closeToTarget
            && RagdollController.Ins is { physicRagdollEnabled: true };

    public override CameraOrder Order => CameraOrder.End;

    public override void CameraStep()
    {
        if (rig.target.OrNone() is not { } followed)
            return;
        // Until then another level may be chosen.
        if (GameManager.inGameplay)
            _sight.Begin();
        if (GameManager.win || showsMiss && !keepsMiss && rig.cameraState == CameraMove.State.finish || showsFall && HasFallen)
            Swing(followed);
        else if (!showsMiss || rig.cameraState != CameraMove.State.landing && !(keepsMiss && rig.cameraState == CameraMove.State.finish))
            return;
        // Trees have no colliders, and ramps simpler ones.
        _sight.Clear(
            rig.Cam.Transform.Position,
            GameManager.win && Search.First<WinnersDouble>() is { } winner ? winner.Transform
                : isRider && ThrownRider is { } thrown ? thrown
                : followed
        );
    }

    private void Swing(Transform followed)
    {
        var winner = GameManager.win ? Search.First<WinnersDouble>() : null;
        var fallen = GameManager.win && winner is null ? Search.First<FallenWinner>() : null;
        var giant = GameManager.win ? Search.First<BeatenGiant>() : null;
        var flier =
            winner?.Place
            ?? giant?.Place
            ?? fallen?.Place
            ?? (isRider ? ThrownRider?.Position ?? RearWheelDrive.WorldPos : followed.Position);
        var camera = rig.Cam;
        var eye = rig.Cam.Transform;
        if (_part == 0)
        {
            _at = _last = flier;
            _speed = winner is null && rig.targetRigid.OrNone() is { } body ? body.Velocity : Vector3.Zero;
            var place = eye.Position - _at;
            _from = Aspect.Of(new Shot(place, place + eye.Forward * place.Length(), camera.ShownView()));
            // It always passes on his right.
            _from = _from with { Turn = (_from.Turn + 360) % 360 };
            _turn = GameManager.win ? 0 : TurnToTarget();
        }
        // Halfway around a winner the target is only an edge.
        _part = winner is null && giant is null && !(isMet && fallen != null) ? Maths.MoveTowards(_part, 1, Rate * Time.RealDelta) : 1;
        if (winner is null && giant is null)
            Follow(flier);
        else
            _at = flier;
        _page.awaitsDial = keepsMiss;
        _page.Follow();
        var end = Aspect.Of(
            winner?.Seen(_page)
                ?? giant?.Seen(_page)
                ?? (fallen is null ? _page.Of(missed, missedHeight) : FullLength.From(wonFrom, _page, -wonBeside))
        );
        end = end with { Reach = end.Reach * (winner is null ? distance : 1), Turn = end.Turn + _turn };
        _aside = Maths.Lerp(_aside, FreeWay(end), AsideRate * Time.RealDelta);
        var shot = _from.Toward(end with { Turn = end.Turn + _aside }, Maths.Soften(_part)).Shot;
        eye.SetPose(_at + shot.Eye, shot.Rotation);
        camera.Zoom = camera.ZoomTo(shot.View);
    }

    private float TurnToTarget()
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return 0;
        var way = target.EndPos - _at;
        return Maths.Clamp(MathF.Atan2(way.X, way.Z) * Maths.ToDegrees, -mostTurn, mostTurn);
    }

    private void Follow(Vector3 flier)
    {
        if (Time.Delta == 0)
            return;
        _speed = Maths.Lerp(_speed, (flier - _last) / Time.Delta, 1 - MathF.Exp(-Pace * Time.Delta));
        _at = Maths.Lerp(_at + _speed * Time.Delta, flier, 1 - MathF.Exp(-Calm * Time.Delta));
        // Whoever comes down stops at once, and the eye is not to go on into the ground.
        _at.Y = Math.Max(_at.Y, flier.Y - Depth);
        _last = flier;
    }

    private float FreeWay(Aspect seen)
    {
        foreach (var way in Behind)
            if (
                _around.IsFree(
                    _at + Vector3.UnitY,
                    _at + Vector3.UnitY + (seen with { Turn = seen.Turn + way, Reach = seen.Reach + Room, Height = 0 }).Shot.Eye
                )
            )
                return way;
        return Behind[^1];
    }
}
