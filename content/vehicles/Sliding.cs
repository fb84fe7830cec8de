namespace GameContent;

/// <summary>
/// Down a ramp the tail of a car hangs out, and its driver steers against it: one sees its side and its wheels. It is only seen
/// so, and goes straight on.
/// </summary>
internal sealed class Sliding : Component
{
    /// <summary>Degrees to the right around which it sways.</summary>
    public const float Usual = 27;

    private const float Sway = 6;

    /// <summary>Radians a second.</summary>
    private const float Pace = 2.7f;

    /// <summary>Degrees by which it leans out of the turn.</summary>
    private const float Lean = 5;

    // Of what it is tilted, to and fro, and metres from its middle to a wheel.
    private const float Rocking = 0.2f;
    private const float HalfAxle = 1.1f;

    /// <summary>Of its own turn, by which the front wheels are turned against it.</summary>
    private const float Against = 1.2f;

    /// <summary>How much less a second in the leap: there a turned wheel seems to have come off.</summary>
    private const float Straightening = 10;

    /// <summary>Of the marks that its rear wheels leave.</summary>
    private const float Dark = 0.8f;

    /// <summary>Metres from its middle back to the wheel that stays on the ground when its nose goes up.</summary>
    private const float Tail = 0.8f;

    /// <summary>Degrees: less than 0 first, and its nose is up.</summary>
    public Vector3 turned = new(0, Usual, Lean);

    /// <summary>With all that it carries, which does not hang on what the finger turns.</summary>
    public bool isWhole;

    private readonly int[] _marks = [-1, -1];
    private RearWheelDrive _vehicle = null!;
    private float _time;
    private float _against = Against;

    /// <summary>Degrees, as it was last seen.</summary>
    public Vector3 Angles { get; private set; }

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    /// <summary>For this picture.</summary>
    /// <param name="part">Of what it does at full speed.</param>
    /// <param name="tilt">Degrees by which it rolls on the two wheels that are on the far side.</param>
    /// <returns>The same, if it can slide.</returns>
    public float Show(float part, float tilt = 0)
    {
        if (_vehicle.inputRotationTrans.OrNone() is not { } seen || !isWhole && ReferenceEquals(seen, Transform))
            return 0;
        _time += Time.Delta;
        var rocking = MathF.Sin(_time * Pace);
        tilt *= 1 + Rocking * rocking;
        Angles = (turned + new Vector3(0, Sway * rocking, tilt)) * part;
        var up = HalfAxle * MathF.Sin(tilt * part * Maths.ToRadians) - Tail * MathF.Sin(Angles.X * Maths.ToRadians);
        seen.ShowAt(seen.LocalPosition + Vector3.UnitY * up, Maths.FromEuler(Angles) * seen.LocalRotation);
        if (_vehicle.afterJump)
            _against = Maths.MoveTowards(_against, 0, Straightening * Time.Delta);
        _vehicle.ShowSteered(-_against * Angles.Y);
        LeaveMarks(seen, part);
        return part;
    }

    private void LeaveMarks(Transform seen, float part)
    {
        if (Skidmarks.Instance is not { } marks)
            return;
        // They are seen in the next frame.
        var lead = _vehicle.Rigid.Velocity * Time.Delta;
        var mark = 0;
        foreach (var wheel in _vehicle.wheels)
        {
            if (wheel.OrNone() is not { Transform.LocalPosition: { Z: < 0 } place } || mark == _marks.Length)
                continue;
            _marks[mark] = wheel.GetHit(out var ground)
                ? marks.AddSkidMark(seen.ToWorld(place with { Y = Transform.ToLocal(ground.Point).Y }) + lead, Dark * part, _marks[mark])
                : -1;
            mark++;
        }
    }
}
