namespace GameContent;

/// <summary>
/// Swings the camera around a person when a run is over. A winner is seen from the front, with what he hit behind him. A person who fell
/// short is seen from behind, facing the target that he missed.
/// </summary>
internal sealed class EndView : CameraControl
{
    private static readonly Shot DefaultMissShot = new(new(1.9f, 2.2f, -5.2f), new(0.3f, 1.5f, 0), 62);

    /// <summary>
    /// How fast the camera swings around the person. With 1, the swing takes a second; with 2, half a second. This is real time, because
    /// hits are shown in slow motion.
    /// </summary>
    private const float SwingRate = 1.8f;

    /// <summary>
    /// How fast the camera catches up with a tumbling person, per second. The camera follows softly, so that the image doesn't shake.
    /// </summary>
    private const float CatchUpRate = 12;

    /// <summary>How fast the camera adapts to the speed of a tumbling person, per second.</summary>
    private const float SpeedRate = 9;

    /// <summary>How far the camera's aim may be below the person, in metres.</summary>
    private const float MaxBelow = 0.2f;

    /// <summary>Angles by which the camera tries to turn when a wall stands between it and the person, in degrees.</summary>
    private static readonly float[] DetourAngles = [0, 35, 65, 100];

    /// <summary>How fast the camera turns around a wall, per second.</summary>
    private const float DetourRate = 5;

    /// <summary>Smallest distance between the camera and a wall, in metres.</summary>
    private const float WallDistance = 1;

    /// <summary>Replaces <see cref="missedHeight"/> while a rider still sits on his vehicle, where he is higher.</summary>
    private const float RiddenHeight = 0.9f;

    public CameraMove rig = null!;

    /// <summary>Whether this view shows misses too, not only wins.</summary>
    public bool showsMiss;

    /// <summary>Whether the view that showed the flight also shows misses, instead of this view.</summary>
    public bool keepsMiss;

    /// <summary>
    /// Whether this view shows the person after a skip, even if it shows no other misses. He may still be in flight, and the view of the
    /// flight would show him behind the result screen's dial.
    /// </summary>
    public bool showsSkip;

    /// <summary>Whether the swing begins with the first hit of a fall, before the run is over.</summary>
    public bool showsFall;

    /// <summary>Distance of the camera, relative to the distance used for people on foot (1 = the same).</summary>
    public float distance = 1;

    /// <summary>
    /// Angle from which the camera shows a winner who comes out of the target, in degrees: 0 is ahead of him, 90 to his right.
    /// </summary>
    public float wonFrom;

    /// <summary>
    /// Whether the camera cuts to a view from the front when the winner comes out of the target. Otherwise, the camera swings around him.
    /// </summary>
    public bool isMet;

    /// <summary>
    /// The camera looks this many metres past the winner, so that the target that he came out of is in the middle of the screen.
    /// </summary>
    public float wonBeside;

    /// <summary>The shot of a person who fell short.</summary>
    public Shot missed = DefaultMissShot;

    /// <summary>
    /// Height at which the camera looks at the person while the result is shown. The lower this height, the higher in the picture the
    /// person appears.
    /// </summary>
    public float missedHeight = -0.5f;

    /// <summary>Factor for the camera's distance from a person who fell short, while the result is shown.</summary>
    public float missedReach = 1;

    /// <summary>Largest angle by which the camera turns to show the missed target behind the person, in degrees.</summary>
    public float maxTurn;

    /// <summary>Whether the person rides on a vehicle. The camera follows him on it until he is thrown off.</summary>
    public bool isRider;

    private readonly Surroundings _around = new();
    private readonly OpenSight _sight = new();
    private readonly PageFraming _page = new();
    private OrbitShot _from;
    private float _detour;
    private float _missTurn;
    private Vector3 _followedPlace;
    private Vector3 _lastPlace;
    private Vector3 _speed;
    private float _progress;

    /// <summary>The body of a thrown rider. The rig goes on following his vehicle.</summary>
    private static Transform? ThrownRider =>
        Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } thrown } ? thrown.Transform : null;

    /// <summary>
    /// Whether the camera swings to a character who fell. Once the swing has begun, this stays true, even if the camera rig returns to an
    /// earlier state.
    /// </summary>
    private bool HasFallen =>
        _progress > 0
        || rig.cameraState is CameraMove.State.landing or CameraMove.State.closeToTarget
            && RagdollController.Ins is { physicRagdollEnabled: true };

    private bool ShowsMissNow =>
        rig.cameraState == CameraMove.State.finish && (GameManager.skipWasUsed ? showsMiss || showsSkip : showsMiss && !keepsMiss);

    /// <summary>Whether the camera follows a vehicle on which no winner cheers. This view would be too close to it.</summary>
    private static bool IsVehicleAlone(Transform followed) =>
        followed.Object.Get<RearWheelDrive>() is not null && Search.First<WinnersDouble>(inactive: true) is null;

    public override CameraOrder Order => CameraOrder.End;

    public override void CameraStep()
    {
        if (rig.target.OrNone() is not { } followed)
            return;
        // The view of a sitting loser hides scenery itself. What this view has hidden may be the roof on which he sits.
        if (Search.First<LoserView>() is { IsOn: true })
        {
            _sight.ShowAll();
            return;
        }
        // Collect the scenery only when the run starts, because the player may still change the level before that.
        if (GameManager.inGameplay)
            _sight.CollectScenery();
        if (GameManager.win && !IsVehicleAlone(followed) || ShowsMissNow || showsFall && HasFallen)
            Swing(followed);
        else if (!showsMiss || rig.cameraState != CameraMove.State.landing && !(keepsMiss && rig.cameraState == CameraMove.State.finish))
            return;
        // Hide scenery in front of the camera. Trees have no colliders and ramps only rough ones, so collision tests would not find all
        // of it.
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
        var cameraTransform = rig.Cam.Transform;
        if (_progress == 0)
        {
            _followedPlace = _lastPlace = flier;
            _speed = winner is null && rig.targetRigid.OrNone() is { } body ? body.Velocity : Vector3.Zero;
            var place = cameraTransform.Position - _followedPlace;
            _from = OrbitShot.Of(new Shot(place, place + cameraTransform.Forward * place.Length(), camera.ShownView()));
            // The camera always passes the person's right side.
            _from = _from with
            {
                Turn = (_from.Turn + 360) % 360,
            };
            _missTurn = GameManager.win ? 0 : TurnToTarget();
        }
        // Cut to a winner. Halfway through a swing around him, the camera would see the flat target from the side, as a thin strip.
        var isCut = winner != null || giant != null || isMet && fallen != null;
        _progress = isCut ? 1 : Maths.MoveTowards(_progress, 1, SwingRate * Time.RealDelta);
        if (winner is null && giant is null)
            Follow(flier);
        else
            _followedPlace = flier;
        _page.awaitsDial = keepsMiss;
        _page.Follow();
        var height = isRider && ThrownRider is null ? RiddenHeight : missedHeight;
        var end = OrbitShot.Of(
            winner?.Seen(_page)
                ?? giant?.Seen(_page)
                ?? (fallen is null ? _page.Of(missed, height, missedReach) : FullLength.From(wonFrom, _page, -wonBeside))
        );
        end = end with
        {
            Reach = end.Reach * (winner is null ? distance : 1),
            Turn = end.Turn + _missTurn,
            // Turn the point at which the camera looks, too. Otherwise the person would move out of the picture.
            Look = Vector3.Transform(end.Look, Maths.FromEuler(0, _missTurn, 0)),
        };
        _detour = Maths.Lerp(_detour, FreeDetour(end), DetourRate * Time.RealDelta);
        var shot = _from.Toward(end with { Turn = end.Turn + _detour }, Maths.Soften(_progress)).Shot;
        cameraTransform.SetPose(_followedPlace + shot.Position, shot.Rotation);
        camera.Zoom = camera.ZoomTo(shot.View);
    }

    private float TurnToTarget()
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return 0;
        var toTarget = target.EndPos - _followedPlace;
        return Maths.Clamp(MathF.Atan2(toTarget.X, toTarget.Z) * Maths.ToDegrees, -maxTurn, maxTurn);
    }

    private void Follow(Vector3 flier)
    {
        if (Time.Delta == 0)
            return;
        _speed = Maths.Lerp(_speed, (flier - _lastPlace) / Time.Delta, 1 - MathF.Exp(-SpeedRate * Time.Delta));
        _followedPlace = Maths.Lerp(_followedPlace + _speed * Time.Delta, flier, 1 - MathF.Exp(-CatchUpRate * Time.Delta));
        // When the person lands, the camera must not go on into the ground.
        _followedPlace.Y = Math.Max(_followedPlace.Y, flier.Y - MaxBelow);
        _lastPlace = flier;
    }

    private float FreeDetour(OrbitShot seen)
    {
        foreach (var angle in DetourAngles)
            if (
                _around.IsFree(
                    _followedPlace + Vector3.UnitY,
                    _followedPlace
                        + Vector3.UnitY
                        + (seen with { Turn = seen.Turn + angle, Reach = seen.Reach + WallDistance, Height = 0 }).Shot.Position
                )
            )
                return angle;
        return DetourAngles[^1];
    }
}
