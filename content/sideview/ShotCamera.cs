namespace GameContent;

/// <summary>
/// Flies behind and beside a thrown car, so that both the car and its target are in the frame. Just before a hit, the camera moves to
/// the target and stays there until everything has fallen. Then it follows the car again if that still rolls.
/// </summary>
internal sealed class ShotCamera : Component
{
    /// <summary>Positions of the thrown car and its target in the frame.</summary>
    private static readonly Pair WithTarget = new(new(-0.2f, 0.16f), 10, new(0.36f, -0.26f), FieldOfView, Roll);

    /// <summary>The camera follows the car once it is this far past the slingshot, in metres.</summary>
    private const float FollowStart = 1;

    /// <summary>Once the camera is this far past the slingshot, in metres, the fork no longer blocks its view.</summary>
    private const float ForkPassed = 2.5f;

    /// <summary>
    /// The camera is placed as if the target were at least this many metres below the car. Otherwise it would look up at the target
    /// from the ground.
    /// </summary>
    private const float MinTargetDrop = 3;

    /// <summary>Minimum height of the camera above the ground, in metres.</summary>
    private const float MinCameraHeight = 1.5f;

    /// <summary>Sideways tilt of the camera, in degrees.</summary>
    private const float Roll = 3;

    /// <summary>Rotation of the camera while it shows the cars that were hit.</summary>
    public static readonly Quaternion WrecksRotation = Maths.FromEuler(5, 45, 0);

    /// <summary>Vertical field of view in degrees.</summary>
    public const float FieldOfView = 57;

    /// <summary>The camera moves to the target this many seconds before the hit.</summary>
    private const float HitLeadTime = 0.35f;

    /// <summary>
    /// A thrown car counts as having reached a parked car if they are less than this far apart along the road, in metres.
    /// </summary>
    private const float HitRange = 4;

    /// <summary>
    /// The camera looks at a point at least this many metres ahead of the car, so that it doesn't turn while the car passes its target.
    /// </summary>
    private const float MinAimDistance = 12;

    /// <summary>A shot that is at least this far above a parked car passes over it, in metres.</summary>
    private const float FlyOverHeight = 3;

    /// <summary>Offset from the place of a hit to the point that the camera looks at, in metres.</summary>
    private static readonly Vector3 ToFrameCenter = new(-0.9f, 4.6f, 0);

    /// <summary>Distance of the camera from the point that it looks at after a hit, in metres.</summary>
    private const float WrecksDistance = 18;

    /// <summary>
    /// A thrown car that rolls this far past the point that the camera looks at leaves the frame, in metres. The camera then follows it.
    /// </summary>
    private const float WrecksRange = 12;

    /// <summary>
    /// How far the camera moves from the target toward the thrown car, as a fraction of their distance, so that both are in the frame.
    /// </summary>
    private const float TowardThrownCar = 0.5f;

    /// <summary>How far up the camera looks after a hit, as a fraction of the height at which the target was hit.</summary>
    private const float HeightShare = 0.4f;

    /// <summary>How fast the camera follows the car, per second. At a higher rate, bumps would shake the frame.</summary>
    private const float FollowRate = 14;

    /// <summary>How fast the camera moves from one wreck to the next, per second.</summary>
    private const float WanderRate = 3;

    /// <summary>Time that the camera takes to move back to the slingshot, in seconds.</summary>
    private const float ChangeTime = 0.6f;

    /// <summary>Time that the camera takes to move from the flying car to its target, in seconds.</summary>
    private const float ArrivalTime = 0.3f;

    /// <summary>
    /// Sideways movement of the camera for each metre that the pouch is pulled back, in metres. It keeps the whole car in the frame.
    /// </summary>
    private const float SidestepByDraw = 0.13f;

    private enum Subject
    {
        Slingshot,
        Car,
        Wrecks,
    }

    private CameraMove2D _view = null!;
    private Camera _camera = null!;
    private ImpactShake _jolt = null!;
    private SlingshotSigns? _signs;
    private SceneCar2D[] _parked = [];
    private Subject _subject;
    private Vector3 _car, _wrecks, _place, _fromPlace;
    private Quaternion _aimingRotation, _rotation, _fromRotation;
    private float _aimingView, _fieldOfView, _fromFieldOfView;
    private float _blend = 1;
    private bool _isOver;

    /// <summary>True while the camera follows a flying car or shows what the car has hit.</summary>
    public bool IsAway => _subject != Subject.Slingshot;

    public bool IsAtSlingshot =>
        _subject == Subject.Slingshot && _blend == 1 && SlingshotController.Instance is { CurrentCar.afterJump: false };

    protected override void OnCreated()
    {
        _view = Get<CameraMove2D>()!;
        _camera = Below<Camera>()!;
        _jolt = Below<ImpactShake>()!;
    }

    protected override void OnFirstFrame()
    {
        _aimingView = _camera.FieldOfView;
        _fieldOfView = _camera.FieldOfView;
        _aimingRotation = _jolt.restRotation;
        _rotation = _jolt.restRotation;
        _parked = [.. Search.All<SceneCar2D>()];
        _signs = Search.First<SlingshotSigns>();
    }

    /// <summary>Keeps the camera at a wreck from now on.</summary>
    public void Watch(Vector3 wreck)
    {
        // If the player has skipped the shot, the camera is back at the slingshot and no longer knows where the thrown car is.
        var behind = IsAway ? Math.Min(_car.X - wreck.X, 0) : 0;
        _wrecks = WrecksCenter(wreck) + new Vector3(TowardThrownCar * behind, 0, 0);
        _isOver = true;
        Turn(Subject.Wrecks);
    }

    protected override void LateStep()
    {
        // The usual control of the camera is disabled while another component moves the camera.
        if (!_view.Enabled)
            return;
        var shot = SlingshotController.Instance?.CurrentCar is { afterJump: true } car ? car : null;
        // Follow the car only after it has left the slingshot, because the fork would hide it.
        var thrown = _subject != Subject.Slingshot || shot?.Transform.Position.X > FollowStart ? shot : null;
        if (!_isOver)
            Choose(thrown);
        if (thrown is not null)
            _car = Maths.Lerp(_car, thrown.Transform.Position, Maths.Clamp01(FollowRate * Time.Delta));
        _blend = Math.Min(_blend + Time.RealDelta / (_subject == Subject.Wrecks ? ArrivalTime : ChangeTime), 1);
        var part = Maths.Soften(_blend);
        var (place, turn, height) = _subject switch
        {
            Subject.Car => SeenFromBehind(),
            Subject.Wrecks => (_wrecks - WrecksDistance * Vector3.Transform(Vector3.UnitZ, WrecksRotation), WrecksRotation, FieldOfView),
            _ => (shot is null ? _camera.Transform.Position : _place, _aimingRotation, _aimingView),
        };
        _place = Maths.Lerp(_fromPlace, place, part);
        _rotation = Maths.Slerp(_fromRotation, turn, part);
        _fieldOfView = Maths.Lerp(_fromFieldOfView, height, part);
        _camera.Transform.Position = _place;
        _jolt.restRotation = _rotation;
        _camera.FieldOfView = _fieldOfView;
        _signs.OrNone()?.ShowFork(_subject != Subject.Car || _place.X > ForkPassed);
        if (_subject == Subject.Slingshot && shot is null)
            StepSideways();
    }

    /// <summary>
    /// Moves the camera sideways only while a frame is rendered. At other times the camera must stay in its place, because the finger's
    /// movement is measured relative to it.
    /// </summary>
    private void StepSideways()
    {
        var slingshot = SlingshotController.Instance!;
        var drawn = slingshot.Transform.Position.X - slingshot.slingshotHandle!.Position.X;
        var place = _camera.Transform;
        place.LocalRotation = _rotation;
        place.ShowAt(place.LocalPosition - drawn * SidestepByDraw * Vector3.Transform(Vector3.UnitX, _rotation), _rotation);
    }

    private (Vector3 Place, Quaternion Turn, float Height) SeenFromBehind()
    {
        var distance = WrecksCenter(Aim()) - _car;
        var shot = WithTarget.Of(distance with { Y = Math.Min(distance.Y, -MinTargetDrop) }, _camera.Aspect);
        var place = _car + shot.Position;
        // Keep the camera above the hill's top even behind the slingshot. Otherwise the hill would hide a car that falls short.
        place.Y = Math.Max(place.Y, SlingshotRange.GroundHeight(Math.Max(place.X, 0)) + MinCameraHeight);
        // Turn the camera toward the car. Where the ground raises the camera, the camera looks down more steeply, so that a low car stays
        // in the frame.
        return (place, (shot with { Position = place - _car }).Rotation, shot.View);
    }

    /// <summary>
    /// Position of the parked car that the camera shows together with the thrown car. This is the next parked car ahead. If none is ahead,
    /// it is the last one.
    /// </summary>
    private Vector3 Aim()
    {
        var aim = _car + Vector3.UnitX;
        foreach (var parked in _parked)
            if (parked != null && !parked.IsDestroyed && (aim.X < _car.X + HitRange || parked.Transform.Position.X < aim.X))
                aim = parked.Transform.Position;
        return aim with { X = Math.Max(aim.X, _car.X + MinAimDistance) };
    }

    private void Choose(CarSlingshotController? thrown)
    {
        var fallen = Collapse.Instance!;
        var next = thrown is null ? null : NextHit(thrown);
        var subject = thrown is null ? Subject.Slingshot
            : next is not null || !thrown.itsFirstHit && (fallen.IsGoing || IsAtWrecks(thrown)) ? Subject.Wrecks
            : Subject.Car;
        var place = thrown is null ? _wrecks
            : fallen.IsGoing ? WrecksCenter(fallen.Place) + new Vector3(
                TowardThrownCar * Math.Min(thrown.Transform.Position.X - fallen.Place.X, 0),
                0,
                0
            )
            : next is not null ? WrecksCenter(next.Transform.Position)
            : _wrecks;
        if (subject == _subject)
        {
            _wrecks = Maths.Lerp(_wrecks, place, Maths.Clamp01(WanderRate * Time.Delta));
            return;
        }
        _car = thrown?.Transform.Position ?? _car;
        _wrecks = place;
        Turn(subject);
        // Cut to a flying car. If the camera moved past the slingshot first, the car would leave the frame.
        _blend = subject == Subject.Car ? 1 : 0;
    }

    private bool IsAtWrecks(CarSlingshotController thrown) =>
        _subject == Subject.Wrecks && thrown.Transform.Position.X < _wrecks.X + WrecksRange;

    /// <summary>The parked car that is hit next, if the thrown car is about to reach one.</summary>
    private SceneCar2D? NextHit(CarSlingshotController thrown)
    {
        var at = thrown.Transform.Position;
        var speed = thrown.carRigid.Velocity;
        var ahead = HitRange + HitLeadTime * speed.X;
        foreach (var parked in _parked)
            if (
                parked != null
                && !parked.IsDestroyed
                && parked.Transform.Position.X - at.X is var distance
                && distance > -HitRange
                && distance < ahead
                && HeightAfter(distance) < parked.Transform.Position.Y + FlyOverHeight
            )
                return parked;
        return null;

        float HeightAfter(float distance)
        {
            var seconds = Math.Max(distance / Math.Max(speed.X, 1), 0);
            return at.Y + (speed.Y + PhysicsWorld2D.Gravity.Y / 2 * seconds) * seconds;
        }
    }

    private static Vector3 WrecksCenter(Vector3 wreck) => new Vector3(wreck.X, HeightShare * wreck.Y, 0) + ToFrameCenter;

    private void Turn(Subject subject)
    {
        _subject = subject;
        _fromPlace = _place;
        _fromRotation = _rotation;
        _fromFieldOfView = _fieldOfView;
        _blend = 0;
    }
}
