namespace GameContent;

/// <summary>
/// A part of a car's body, such as a door, that springs open at the end of a flight. It hangs on its hinge and swings with each hit.
/// </summary>
internal sealed class SprungPart : Component
{
    private const float SpringStrength = 110;

    /// <summary>How fast the swinging of an open part is braked, as a multiple of its speed per second.</summary>
    private const float SpringDamping = 7;

    /// <summary>
    /// How fast a hit swings the part open, for each m/s by which the hit changes the vehicle's speed. A value of 1 would open the part
    /// fully in one second.
    /// </summary>
    private const float OpeningPerHit = 0.22f;

    /// <summary>Widest opening, relative to <see cref="open"/>.</summary>
    private const float MaxOpening = 1.3f;

    public RearWheelDrive vehicle = null!;

    /// <summary>Position of the hinge on which the part swings, relative to the vehicle.</summary>
    public Vector3 hinge;

    /// <summary>
    /// Whether the part is a lid. It shuts when a figure lands on the vehicle's roof, because an open lid would hide the cabin.
    /// </summary>
    public bool isLid;

    /// <summary>Rotation of the part when it hangs open, in degrees.</summary>
    public Vector3 open;

    private bool _isShut;
    private Vector3 _speed;
    private float _opening;
    private float _openingSpeed;

    /// <summary>Adds springs to the bonnet, both doors, and one end of the front bumper.</summary>
    public static void AddTo(RearWheelDrive vehicle, CarShape shape)
    {
        var side = shape.Width / 2;
        var post = shape.FrontAxle - shape.WheelRadius - 0.2f;
        foreach (var part in vehicle.AllBelow<CarPart>(inactive: true))
        {
            (Vector3 Hinge, Vector3 Open)? joint = part.Object.Name switch
            {
                "Bonnet" => (new(0, shape.Belt + 0.05f, shape.Screen + 0.1f), new(-5, 0, 3)),
                "LeftDoor" => (new(-side, 0, post), new(0, 52, 0)),
                "RightDoor" => (new(side, 0, post), new(0, -16, 0)),
                "FrontBumper" => (new(-side, shape.Sill, shape.Length / 2), new(0, 0, -8)),
                _ => null,
            };
            if (joint is not { } hangs)
                continue;
            var look = part.Transform.Children[0].Object.Add<SprungPart>();
            look.vehicle = vehicle;
            look.hinge = hangs.Hinge;
            look.open = hangs.Open;
            look.isLid = part.Object.Name == "Bonnet";
        }
    }

    /// <summary>Called when something lands on the vehicle. Shuts this part if it is a lid; doors stay open.</summary>
    public void Shut() => _isShut = isLid;

    protected override void FrameStep()
    {
        if (!vehicle.braking || !IntactWinner.IsOn(Transform))
            return;
        var speed = vehicle.Rigid.Velocity;
        var hit = _speed == default ? 0 : (speed - _speed).Length();
        _speed = speed;
        _openingSpeed +=
            hit * OpeningPerHit
            + (((GameManager.win || _isShut ? 0 : 1) - _opening) * SpringStrength - _openingSpeed * SpringDamping) * Time.Delta;
        _opening += _openingSpeed * Time.Delta;
        if (_opening is < 0 or > MaxOpening)
        {
            _opening = Maths.Clamp(_opening, 0, MaxOpening);
            _openingSpeed = 0;
        }
        Transform.LocalRotation = Maths.FromEuler(open * _opening);
        Transform.LocalPosition = hinge - Vector3.Transform(hinge, Transform.LocalRotation);
    }
}
