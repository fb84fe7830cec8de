namespace GameContent;

/// <summary>A part of the body that the end of a flight springs open. It hangs on its hinge, and swings with each blow.</summary>
internal sealed class SprungPart : Component
{
    // Of the way to where it hangs, each second.
    private const float Pull = 110;
    private const float Calm = 7;

    /// <summary>The same for each metre a second that a blow takes.</summary>
    private const float Jolt = 0.22f;

    private const float MostOpen = 1.3f;

    public RearWheelDrive vehicle = null!;

    /// <summary>From the vehicle's origin.</summary>
    public Vector3 hinge;

    /// <summary>Open, it would stand before the roof.</summary>
    public bool isLid;

    /// <summary>How it hangs, in degrees.</summary>
    public Vector3 open;

    private bool _isShut;
    private Vector3 _speed;
    private float _part;
    private float _pace;

    /// <summary>The bonnet, both doors and one end of the front bumper.</summary>
    public static void AddTo(RearWheelDrive vehicle, CarShape shape)
    {
        var side = shape.Width / 2;
        var post = shape.FrontAxle - shape.WheelRadius - 0.2f;
        foreach (var part in vehicle.AllBelow<CarPart>(inactive: true))
        {
            (Vector3 Hinge, Vector3 Open)? way = part.Object.Name switch
            {
                "Bonnet" => (new(0, shape.Belt + 0.05f, shape.Screen + 0.1f), new(-5, 0, 3)),
                "LeftDoor" => (new(-side, 0, post), new(0, 52, 0)),
                "RightDoor" => (new(side, 0, post), new(0, -16, 0)),
                "FrontBumper" => (new(-side, shape.Sill, shape.Length / 2), new(0, 0, -8)),
                _ => null,
            };
            if (way is not { } hangs)
                continue;
            var look = part.Transform.Children[0].Object.Add<SprungPart>();
            look.vehicle = vehicle;
            look.hinge = hangs.Hinge;
            look.open = hangs.Open;
            look.isLid = part.Object.Name == "Bonnet";
        }
    }

    /// <summary>By what comes down on the vehicle. Doors go on hanging.</summary>
    public void Shut() => _isShut = isLid;

    protected override void FrameStep()
    {
        if (!vehicle.braking || !WholeWinner.IsOn(Transform))
            return;
        var speed = vehicle.Rigid.Velocity;
        var blow = _speed == default ? 0 : (speed - _speed).Length();
        _speed = speed;
        _pace += blow * Jolt + (((GameManager.win || _isShut ? 0 : 1) - _part) * Pull - _pace * Calm) * Time.Delta;
        _part += _pace * Time.Delta;
        if (_part is < 0 or > MostOpen)
        {
            _part = Maths.Clamp(_part, 0, MostOpen);
            _pace = 0;
        }
        Transform.LocalRotation = Maths.FromEuler(open * _part);
        Transform.LocalPosition = hinge - Vector3.Transform(hinge, Transform.LocalRotation);
    }
}
