namespace GameContent;

/// <summary>
/// A vehicle in the air hangs on the wind: rolled and turned so that the eye sees a side and its wheels, and it sways.
/// It is only seen so. What it flies through and hits meets it as it flies, and so does the finger.
/// </summary>
internal sealed class FlyingPose : Component
{
    /// <summary>Degrees to each side of that.</summary>
    private static readonly Vector3 Sway = new(2, 4, 8);

    /// <summary>Radians a second. They never meet again in one flight.</summary>
    private static readonly Vector3 Pace = new(2.9f, 1.7f, 2.2f);

    // Degrees by which who steers leans when the wind has less to say, and nothing any more.
    private const float Still = 5;
    private const float Steered = 24;

    /// <summary>
    /// Degrees for who steers to the side of the eye: his nose goes there, and he leans less than he flies, or one would see but
    /// a roof.
    /// </summary>
    private static readonly Vector3 Toward = new(0, 20, 26);

    /// <summary>Degrees on top of all that for who has just been rolled over: he goes on half on his side.</summary>
    private static readonly Vector3 Rolled = new(0, 4, 18);

    /// <summary>Seconds before it meets something, in which it comes to stand as it flies.</summary>
    private const float Ahead = 0.6f;

    /// <summary>Seconds before it comes down in water, by which it is no longer half on its side: one would see but its floor.</summary>
    private const float Upright = 0.25f;

    /// <summary>Metres above the ground, of the lowest that feels for it.</summary>
    private const float Foot = 0.1f;

    // Seconds in which it gives in to the wind, and to the finger.
    private const float Softly = 0.22f;
    private const float Soon = 0.08f;

    /// <summary>Degrees, for an eye on the right behind it: its nose is a little up.</summary>
    public Vector3 hanging = new(-4, 14, 17);

    /// <summary>Of what it is turned by that, however it is steered.</summary>
    public float least;

    /// <summary>Something that its wheels do not feel carries it.</summary>
    public bool isBorne;

    private RearWheelDrive _vehicle = null!;
    private AirHand _hand = null!;
    private BarrelRoll _roll = null!;
    private Closeups? _view;
    private Bounds _shape;
    private float _time;
    private Share _rolls;
    private Share _turns;
    private Share _toward;
    private Share _rolled;

    protected override void OnCreated()
    {
        (_vehicle, _hand, _roll) = (Get<RearWheelDrive>()!, Get<AirHand>()!, Get<BarrelRoll>()!);
        _vehicle.additionalEvents.CarJumpEvent.Bind(this, static pose => pose.SetOut());
    }

    private void SetOut()
    {
        _view = CameraMove.Instance?.Get<Closeups>();
        _shape = VehicleOutline.Of(_vehicle.Rigid);
        // Who sits at its wheel turns with it.
        Enabled = Get<CockpitView>() is null;
    }

    protected override void LateStep()
    {
        if (_vehicle.afterFirstHit || _vehicle.isOnWaterHit || _vehicle.inputRotationTrans.OrNone() is not { } seen)
        {
            Enabled = false;
            return;
        }
        _time += Time.Delta;
        if (_view.OrNone() is { Now: Moment.Slope })
        {
            // It still slides. In the next picture one sees it hang.
            _rolls.Now = _turns.Now = 1;
            return;
        }
        var side = SideOfEye();
        var free = Maths.Clamp01(Free() / Ahead);
        // Who steers there turns his nose there, too.
        var lean = _vehicle.targetInputRotation;
        var turn = _vehicle.targetInputRotation * side;
        _rolls.Follow((1 - Maths.InverseLerp(Still, Steered, Math.Abs(lean))) * free);
        _turns.Follow(Math.Max(1 - Maths.InverseLerp(Still, Steered, turn), least) * free);
        _toward.Follow(Maths.InverseLerp(Still, Steered, -turn) * free);
        _rolled.Follow(_roll.HasBegun && !_roll.Enabled ? free * Maths.InverseLerp(Upright, Ahead, BeforeSea()) : 0);
        var sway =
            Rolled * _rolled.Now
            + Toward * _toward.Now
            + (hanging - Sway * new Vector3(MathF.Cos(_time * Pace.X), MathF.Cos(_time * Pace.Y), MathF.Cos(_time * Pace.Z)))
                * new Vector3(_rolls.Now, _turns.Now, _rolls.Now);
        var flies = seen.LocalRotation;
        var shown = Maths.FromEuler(sway.X, side * sway.Y, side * sway.Z) * flies * Maths.FromEuler(0, 0, _roll.Angle);
        // Its middle stays where it is.
        seen.ShowAt(Vector3.Transform(_shape.Center, flies) - Vector3.Transform(_shape.Center, shown), shown);
    }

    /// <summary>Seconds that it has for itself.</summary>
    private float Free()
    {
        if (isBorne || !_hand.Enabled || !_vehicle.allWheelsInAir)
            return 0;
        var ahead = Math.Min(Before(_shape.Center), Before(_shape.Center with { Y = _shape.Min.Y + Foot }));
        return Math.Min(ahead, RingLook.Coming);
    }

    /// <summary>The same, for a point of it.</summary>
    private float Before(Vector3 point)
    {
        var from = _vehicle.Rigid.Position + point;
        var way = _vehicle.Rigid.Velocity;
        var speed = Math.Max(way.Length(), 1);
        var nose = _shape.Extents.Z;
        return Casts.Ray(from, way / speed, out var hit, speed * Ahead + nose, RearWheelDrive.WaterAndDefaultLayerMask, triggers: false)
            ? (hit.Distance - nose) / speed
            : Ahead;
    }

    /// <summary>Seconds until it is as low as water, which is nothing solid.</summary>
    private float BeforeSea() => _vehicle.Rigid is { Velocity.Y: < 0 } body ? body.Position.Y / -body.Velocity.Y : float.PositiveInfinity;

    /// <summary>The leap is seen from the front, and from either side: it turns the flank to the eye that this sees anyway.</summary>
    private int SideOfEye()
    {
        var eye = (Camera.Main?.Transform.Position ?? default) - Transform.Position;
        return eye.Z > 0 && eye.X > 0 ? -1 : 1;
    }

    /// <summary>How much of the wind's say is left.</summary>
    private struct Share
    {
        public float Now;

        private float _pace;

        public void Follow(float wanted) => Now = Maths.SmoothDamp(Now, wanted, ref _pace, wanted < Now ? Soon : Softly, Time.Delta);
    }
}
