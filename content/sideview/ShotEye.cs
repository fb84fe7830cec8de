namespace GameContent;

/// <summary>
/// Flies behind a thrown car and beside it, so that one sees what it flies at. Right before it hits something, the eye stays with
/// what is hit, until it lies.
/// </summary>
internal sealed class ShotEye : Component
{
    /// <summary>A thrown car and what it flies at.</summary>
    private static readonly Pair WithTarget = new(new(-0.2f, 0.16f), 10, new(0.36f, -0.26f), View, Lean);

    /// <summary>Metres before the slingshot.</summary>
    private const float Out = 1;

    /// <summary>The same behind it, from where its arms are out of the picture.</summary>
    private const float Passed = 2.5f;

    /// <summary>
    /// Metres below a thrown car, at least, for which the eye keeps what it flies at in its place: it would look up at that from
    /// the ground.
    /// </summary>
    private const float Below = 3;

    /// <summary>Metres to the ground.</summary>
    private const float Low = 1.5f;

    /// <summary>Degrees that the eye leans.</summary>
    private const float Lean = 3;

    /// <summary>Before what is hit.</summary>
    public static readonly Quaternion AtWrecks = Maths.FromEuler(5, 45, 0);

    /// <summary>Degrees of the picture's height.</summary>
    public const float View = 57;

    /// <summary>Seconds before the hit, and metres on both sides of a parked car that are near it.</summary>
    private const float Expected = 0.35f, Near = 4;

    /// <summary>Metres before what it flies at, from where on the eye does not turn after that any more.</summary>
    private const float Passing = 12;

    /// <summary>Metres above a parked car from which a shot flies over it.</summary>
    private const float Above = 3;

    /// <summary>From where something was hit to the middle of the picture, and metres from there to the eye.</summary>
    private static readonly Vector3 Middle = new(-0.9f, 4.6f, 0);
    private const float Away = 18;

    /// <summary>Of the way to the car that was thrown: it is in the picture, too.</summary>
    private const float Hero = 0.5f;

    /// <summary>Of the height at which something was hit.</summary>
    private const float Rise = 0.4f;

    /// <summary>Of what still parts the eye from the car's place, in a second: a bump is not to shake the picture.</summary>
    private const float Following = 14;

    /// <summary>The same, from one wreck to the next.</summary>
    private const float Wandering = 3;

    /// <summary>Seconds from one way to look to the next, and from a flight to what it meets.</summary>
    private const float Change = 0.6f, Arriving = 0.3f;

    /// <summary>
    /// Metres by which the eye steps aside for each that the pouch is drawn: who draws it to the edge of the picture sees the
    /// whole car.
    /// </summary>
    private const float Aside = 0.13f;

    private enum Subject
    {
        Slingshot,
        Car,
        Wrecks,
    }

    private CameraMove2D _view = null!;
    private Camera _eye = null!;
    private Jolt _jolt = null!;
    private BetweenShots? _signs;
    private SceneCar2D[] _parked = [];
    private Subject _subject;
    private Vector3 _car, _wrecks, _place, _fromPlace;
    private Quaternion _aiming, _turn, _fromTurn;
    private float _wide, _height, _fromHeight;
    private float _part = 1;
    private bool _isOver;

    /// <summary>With a car in flight, or at what it has hit.</summary>
    public bool IsAway => _subject != Subject.Slingshot;

    public bool IsAtSlingshot =>
        _subject == Subject.Slingshot && _part == 1 && SlingshotController.Instance is { CurrentCar.afterJump: false };

    protected override void OnCreated() => (_view, _eye, _jolt) = (Get<CameraMove2D>()!, Below<Camera>()!, Below<Jolt>()!);

    protected override void OnFirstFrame()
    {
        _wide = _eye.FieldOfView;
        _height = _eye.FieldOfView;
        _aiming = _jolt.still;
        _turn = _jolt.still;
        _parked = [.. Search.All<SceneCar2D>()];
        _signs = Search.First<BetweenShots>();
    }

    /// <summary>From now on.</summary>
    public void Watch(Vector3 wreck)
    {
        _wrecks = At(wreck) + new Vector3(Hero * Math.Min(_car.X - wreck.X, 0), 0, 0);
        _isOver = true;
        Turn(Subject.Wrecks);
    }

    protected override void LateStep()
    {
        // Something else moves the eye.
        if (!_view.Enabled)
            return;
        var shot = SlingshotController.Instance?.CurrentCar is { afterJump: true } car ? car : null;
        // In the slingshot it would be seen behind its arms.
        var thrown = _subject != Subject.Slingshot || shot?.Transform.Position.X > Out ? shot : null;
        if (!_isOver)
            Choose(thrown);
        if (thrown is not null)
            _car = Maths.Lerp(_car, thrown.Transform.Position, Maths.Clamp01(Following * Time.Delta));
        _part = Math.Min(_part + Time.RealDelta / (_subject == Subject.Wrecks ? Arriving : Change), 1);
        var part = Maths.Soften(_part);
        var (place, turn, height) = _subject switch
        {
            Subject.Car => SeenFromBehind(),
            Subject.Wrecks => (_wrecks - Away * Vector3.Transform(Vector3.UnitZ, AtWrecks), AtWrecks, View),
            _ => (shot is null ? _eye.Transform.Position : _place, _aiming, _wide),
        };
        _place = Maths.Lerp(_fromPlace, place, part);
        _turn = Maths.Slerp(_fromTurn, turn, part);
        _height = Maths.Lerp(_fromHeight, height, part);
        _eye.Transform.Position = _place;
        _jolt.still = _turn;
        _eye.FieldOfView = _height;
        _signs.OrNone()?.ShowFork(_subject != Subject.Car || _place.X > Passed);
        if (_subject == Subject.Slingshot && shot is null)
            StepAside();
    }

    /// <summary>Only in the picture: the finger draws on as it began.</summary>
    private void StepAside()
    {
        var slingshot = SlingshotController.Instance!;
        var drawn = slingshot.Transform.Position.X - slingshot.slingshotHandle!.Position.X;
        var eye = _eye.Transform;
        eye.LocalRotation = _turn;
        eye.ShowAt(eye.LocalPosition - drawn * Aside * Vector3.Transform(Vector3.UnitX, _turn), _turn);
    }

    private (Vector3 Place, Quaternion Turn, float Height) SeenFromBehind()
    {
        var way = At(Aim()) - _car;
        var shot = WithTarget.Of(way with { Y = Math.Min(way.Y, -Below) }, _eye.Aspect);
        var place = _car + shot.Eye;
        place.Y = Math.Max(place.Y, SlingshotRange.Way(place.X) + Low);
        // From higher up it looks down more steeply: a car near the ground stays in the picture.
        return (place, (shot with { Eye = place - _car }).Rotation, shot.View);
    }

    /// <summary>The next parked car before the one that flies, or the last one that it has passed.</summary>
    private Vector3 Aim()
    {
        var aim = _car + Vector3.UnitX;
        foreach (var parked in _parked)
            if (parked != null && !parked.IsDestroyed && (aim.X < _car.X + Near || parked.Transform.Position.X < aim.X))
                aim = parked.Transform.Position;
        return aim with { X = Math.Max(aim.X, _car.X + Passing) };
    }

    private void Choose(CarSlingshotController? thrown)
    {
        var fallen = Collapse.Instance!;
        var next = thrown is null ? null : Next(thrown);
        var subject = thrown is null ? Subject.Slingshot
            : next is not null || !thrown.itsFirstHit && (_subject == Subject.Wrecks || fallen.IsGoing) ? Subject.Wrecks
            : Subject.Car;
        var place = thrown is null ? _wrecks
            : fallen.IsGoing ? At(fallen.Place) + new Vector3(Hero * Math.Min(thrown.Transform.Position.X - fallen.Place.X, 0), 0, 0)
            : next is not null ? At(next.Transform.Position)
            : _wrecks;
        if (subject == _subject)
        {
            _wrecks = Maths.Lerp(_wrecks, place, Maths.Clamp01(Wandering * Time.Delta));
            return;
        }
        _car = thrown?.Transform.Position ?? _car;
        _wrecks = place;
        Turn(subject);
        // On its way past the slingshot the eye would lose the car.
        _part = subject == Subject.Car ? 1 : 0;
    }

    /// <summary>The parked car that it comes to right now.</summary>
    private SceneCar2D? Next(CarSlingshotController thrown)
    {
        var at = thrown.Transform.Position;
        var speed = thrown.carRigid.Velocity;
        var ahead = Near + Expected * speed.X;
        foreach (var parked in _parked)
            if (
                parked != null
                && !parked.IsDestroyed
                && parked.Transform.Position.X - at.X is var way
                && way > -Near
                && way < ahead
                && HeightAfter(way) < parked.Transform.Position.Y + Above
            )
                return parked;
        return null;

        float HeightAfter(float way)
        {
            var seconds = Math.Max(way / Math.Max(speed.X, 1), 0);
            return at.Y + (speed.Y + PhysicsWorld2D.Gravity.Y / 2 * seconds) * seconds;
        }
    }

    private static Vector3 At(Vector3 wreck) => new Vector3(wreck.X, Rise * wreck.Y, 0) + Middle;

    private void Turn(Subject subject)
    {
        _subject = subject;
        _fromPlace = _place;
        _fromTurn = _turn;
        _fromHeight = _height;
        _part = 0;
    }
}
