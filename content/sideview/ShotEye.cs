namespace GameContent;

/// <summary>
/// Flies before a thrown car, which comes at it out of the slingshot and up to the sky. Right before it hits something, the picture is cut
/// to what is hit, until it lies.
/// </summary>
internal sealed class ShotEye : Component
{
    /// <summary>From the car to the eye, and to what it looks at.</summary>
    private static readonly Vector3 Before = new(7.2f, -1.6f, -3.8f), Ahead = new(0.6f, 0.4f, 0);

    /// <summary>Metres before the slingshot.</summary>
    private const float Out = 1;

    /// <summary>Metres to the ground.</summary>
    private const float Low = 1.5f;

    /// <summary>Metres higher that the eye is before a car on the ground.</summary>
    private const float Over = 3.4f;

    /// <summary>Degrees that the eye leans.</summary>
    private const float Lean = 9;

    /// <summary>Before what is hit.</summary>
    public static readonly Quaternion AtWrecks = Maths.FromEuler(6, 56, 0);

    /// <summary>Degrees of the picture's height.</summary>
    public const float View = 57;

    /// <summary>Seconds before the hit, and metres on both sides of a parked car that are near it.</summary>
    private const float Expected = 0.35f, Near = 4;

    /// <summary>Metres above a parked car from which a shot flies over it.</summary>
    private const float Above = 3;

    /// <summary>From where something was hit to the middle of the picture, and metres from there to the eye.</summary>
    private static readonly Vector3 Middle = new(-1, 4, 0);
    private const float Away = 15;

    /// <summary>Of the way to the car that was thrown: it is in the picture, too.</summary>
    private const float Hero = 0.5f;

    /// <summary>Of the height from which something falls.</summary>
    private const float Rise = 0.4f;

    /// <summary>Of what still parts the eye from the car's place, in a second: a bump is not to shake the picture.</summary>
    private const float Following = 14;

    /// <summary>The same, from one wreck to the next.</summary>
    private const float Wandering = 3;

    /// <summary>Seconds from one way to look to the next.</summary>
    private const float Change = 0.6f;

    private enum Subject
    {
        Slingshot,
        Car,
        Wrecks,
    }

    private CameraMove2D _view = null!;
    private Camera _eye = null!;
    private Jolt _jolt = null!;
    private SceneCar2D[] _parked = [];
    private Subject _subject;
    private Vector3 _car, _wrecks, _place, _fromPlace;
    private Quaternion _aiming, _turn, _fromTurn;
    private float _wide, _height, _fromHeight;
    private float _part = 1;
    private bool _isOver;

    public bool IsAtSlingshot => _subject == Subject.Slingshot && _part == 1 && SlingshotController.Instance is { CurrentCar.afterJump: false };

    protected override void OnCreated() => (_view, _eye, _jolt) = (Get<CameraMove2D>()!, Below<Camera>()!, Below<Jolt>()!);

    protected override void OnFirstFrame()
    {
        (_wide, _height, _aiming, _turn) = (_eye.FieldOfView, _eye.FieldOfView, _jolt.still, _jolt.still);
        _parked = [.. Search.All<SceneCar2D>()];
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
        _part = Math.Min(_part + Time.RealDelta / Change, 1);
        var part = Maths.Soften(_part);
        var (place, turn, height) = _subject switch
        {
            Subject.Car => SeenFromBefore(),
            Subject.Wrecks => (_wrecks - Away * Vector3.Transform(Vector3.UnitZ, AtWrecks), AtWrecks, View),
            _ => (shot is null ? _eye.Transform.Position : _place, _aiming, _wide),
        };
        _place = Maths.Lerp(_fromPlace, place, part);
        (_turn, _height) = (Maths.Slerp(_fromTurn, turn, part), Maths.Lerp(_fromHeight, height, part));
        (_eye.Transform.Position, _jolt.still, _eye.FieldOfView) = (_place, _turn, _height);
    }

    private (Vector3 Place, Quaternion Turn, float Height) SeenFromBefore()
    {
        var place = _car + Before;
        // Who slides down the hill would be hidden by it.
        place.Y += Over * (1 - Maths.Soften((_car.Y - SlingshotRange.Way(_car.X) - Low) / Over));
        place.Y = Math.Max(place.Y, SlingshotRange.Way(place.X) + Low);
        return (place, Maths.LookRotation(_car + Ahead - place) * Maths.FromEuler(0, 0, Lean), View);
    }

    private void Choose(CarSlingshotController? thrown)
    {
        var fallen = Collapse.Instance!;
        var next = thrown is null ? null : Next(thrown);
        var subject = thrown is null ? Subject.Slingshot
            : next is not null || !thrown.itsFirstHit && (_subject == Subject.Wrecks || fallen.IsGoing) ? Subject.Wrecks
            : Subject.Car;
        var place = thrown is null ? _wrecks
            : fallen.IsGoing ? At(fallen.Place) + new Vector3(Hero * Math.Min(thrown.Transform.Position.X - fallen.Place.X, 0), fallen.Place.Y * Rise, 0)
            : next is not null ? At(next.Transform.Position)
            : _wrecks;
        if (subject == _subject)
        {
            _wrecks = Maths.Lerp(_wrecks, place, Maths.Clamp01(Wandering * Time.Delta));
            return;
        }
        (_car, _wrecks) = (thrown?.Transform.Position ?? _car, place);
        Turn(subject);
        // On its way past the car the eye would lose it.
        _part = thrown is null ? 0 : 1;
    }

    /// <summary>The parked car that it comes to right now.</summary>
    private SceneCar2D? Next(CarSlingshotController thrown)
    {
        var (at, speed) = (thrown.Transform.Position, thrown.carRigid.Velocity);
        var ahead = Near + Expected * speed.X;
        foreach (var parked in _parked)
            if (parked != null && !parked.IsDestroyed && parked.Transform.Position.X - at.X is var way && way > -Near && way < ahead && HeightAfter(way) < parked.Transform.Position.Y + Above)
                return parked;
        return null;

        float HeightAfter(float way)
        {
            var seconds = Math.Max(way / Math.Max(speed.X, 1), 0);
            return at.Y + (speed.Y + PhysicsWorld2D.Gravity.Y / 2 * seconds) * seconds;
        }
    }

    private static Vector3 At(Vector3 wreck) => new Vector3(wreck.X, 0, 0) + Middle;

    private void Turn(Subject subject)
    {
        _subject = subject;
        (_fromPlace, _fromTurn, _fromHeight, _part) = (_place, _turn, _height, 0);
    }
}
