namespace GameContent;

/// <summary>Flies with a thrown car, behind and above it, so that it is seen large before what it is to hit. What it hits is seen until it lies.</summary>
internal sealed class ShotEye : Component
{
    // From the car to the eye: at the slingshot, and below its hill, which would hide a car that is seen from behind.
    private static readonly Vector3 Behind = new(-11.5f, 6.2f, -5), Beside = new(-7.4f, 10.2f, -10);

    /// <summary>Metres behind the slingshot at which the hill is passed.</summary>
    private const float BelowHill = 12;

    // How the eye is turned then, and before the wrecks.
    private static readonly Quaternion FromBehind = Maths.FromEuler(14, 70, 0), FromBeside = Maths.FromEuler(26, 48, 0), AtWrecks = Maths.FromEuler(11, 56, 0);

    /// <summary>Degrees of the picture's height.</summary>
    private const float View = 57;

    /// <summary>From where something was hit to the middle of the picture, and metres from there to the eye.</summary>
    private static readonly Vector3 Middle = new(1, 3.4f, 0);
    private const float Away = 17;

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
    private Subject _subject;
    private Vector3 _car, _wrecks, _place, _fromPlace;
    private Quaternion _aiming, _turn, _fromTurn;
    private float _wide, _height, _fromHeight;
    private float _part = 1;
    private bool _isOver;

    public bool IsAtSlingshot => _subject == Subject.Slingshot && _part == 1;

    protected override void OnCreated() => (_view, _eye, _jolt) = (Get<CameraMove2D>()!, Below<Camera>()!, Below<Jolt>()!);

    protected override void OnFirstFrame() => (_wide, _height, _aiming, _turn) = (_eye.FieldOfView, _eye.FieldOfView, _jolt.still, _jolt.still);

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
        var thrown = SlingshotController.Instance?.CurrentCar is { afterJump: true } car ? car : null;
        if (!_isOver)
            Choose(thrown);
        if (thrown is not null)
            _car = Maths.Lerp(_car, thrown.Transform.Position, Maths.Clamp01(Following * Time.Delta));
        _part = Math.Min(_part + Time.RealDelta / Change, 1);
        var part = Maths.Soften(_part);
        var passed = Maths.Soften(_car.X / BelowHill);
        var (place, turn, height) = _subject switch
        {
            Subject.Car => (_car + Maths.Lerp(Behind, Beside, passed), Maths.Slerp(FromBehind, FromBeside, passed), View),
            Subject.Wrecks => (_wrecks - Away * Vector3.Transform(Vector3.UnitZ, AtWrecks), AtWrecks, View),
            _ => (_eye.Transform.Position, _aiming, _wide),
        };
        _place = Maths.Lerp(_fromPlace, place, part);
        (_turn, _height) = (Maths.Slerp(_fromTurn, turn, part), Maths.Lerp(_fromHeight, height, part));
        (_eye.Transform.Position, _jolt.still, _eye.FieldOfView) = (_place, _turn, _height);
    }

    private void Choose(CarSlingshotController? thrown)
    {
        var fallen = Collapse.Instance!.Place;
        var place = At(fallen) + new Vector3(Hero * Math.Min((thrown?.Transform.Position.X ?? fallen.X) - fallen.X, 0), fallen.Y * Rise, 0);
        var subject = thrown is null ? Subject.Slingshot
            : _subject == Subject.Wrecks || !thrown.itsFirstHit && Collapse.Instance.IsGoing ? Subject.Wrecks
            : Subject.Car;
        if (subject == _subject)
        {
            _wrecks = Maths.Lerp(_wrecks, place, Maths.Clamp01(Wandering * Time.Delta));
            return;
        }
        (_car, _wrecks) = (thrown?.Transform.Position ?? _car, place);
        Turn(subject);
    }

    private static Vector3 At(Vector3 wreck) => new Vector3(wreck.X, 0, 0) + Middle;

    private void Turn(Subject subject)
    {
        _subject = subject;
        (_fromPlace, _fromTurn, _fromHeight, _part) = (_place, _turn, _height, 0);
    }
}
