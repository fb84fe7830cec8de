namespace GameContent;

/// <summary>
/// Draws a car in a drift on the ramp: turned sideways, with the front wheels steered against the drift, so that its side and wheels are
/// seen. In the physics the car still drives straight ahead.
/// </summary>
internal sealed class DriftPose : Component
{
    /// <summary>Average angle of the drift to the right, in degrees.</summary>
    public const float Usual = 27;

    /// <summary>How far the angle of the drift sways to each side, in degrees.</summary>
    private const float Sway = 6;

    /// <summary>Speed at which the angle of the drift sways, in radians per second.</summary>
    private const float SwaySpeed = 2.7f;

    /// <summary>How far the car leans out of the turn, in degrees.</summary>
    private const float Lean = 5;

    // How far a car that drives on two wheels rocks, as a fraction of its tilt.
    private const float RockingShare = 0.2f;

    /// <summary>Distance from the middle of the car to a wheel at its side, in metres.</summary>
    private const float HalfAxle = 1.1f;

    /// <summary>Angle of the front wheels against the drift, as a multiple of the drift's angle.</summary>
    private const float CounterSteering = 1.2f;

    /// <summary>
    /// Speed at which the front wheels straighten after take-off. With 10, it takes about a tenth of a second. In the closeup, a steered
    /// wheel would look as if it had come off.
    /// </summary>
    private const float StraighteningRate = 10;

    /// <summary>Darkness of the rear wheels' skid marks, from 0 to 1.</summary>
    private const float MarkDarkness = 0.8f;

    /// <summary>Distance from the middle back to the wheels that stay on the ground when the nose rises, in metres.</summary>
    private const float RearWheelDistance = 0.8f;

    /// <summary>Rotation of the drift, in degrees. A negative X raises the nose.</summary>
    public Vector3 turned = new(0, Usual, Lean);

    /// <summary>
    /// True for a vehicle without a separate body that can be turned, such as a motorbike. The whole vehicle is then turned.
    /// </summary>
    public bool isWhole;

    private readonly int[] _marks = [-1, -1];
    private RearWheelDrive _vehicle = null!;
    private float _time;
    private float _counterSteering = CounterSteering;

    /// <summary>The rotation with which the car was drawn in the last frame, in degrees.</summary>
    public Vector3 Angles { get; private set; }

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    /// <summary>Draws the drift for this frame.</summary>
    /// <param name="part">Strength of the drift, from 0 to 1.</param>
    /// <param name="tilt">How far the car rolls onto its two outer wheels, in degrees.</param>
    /// <returns>The given strength of the drift, or 0 if the vehicle can't drift.</returns>
    public float Show(float part, float tilt = 0)
    {
        if (_vehicle.inputRotationTrans.OrNone() is not { } seen || !isWhole && ReferenceEquals(seen, Transform))
            return 0;
        _time += Time.Delta;
        var rocking = MathF.Sin(_time * SwaySpeed);
        tilt *= 1 + RockingShare * rocking;
        Angles = (turned + new Vector3(0, Sway * rocking, tilt)) * part;
        var up = HalfAxle * MathF.Sin(tilt * part * Maths.ToRadians) - RearWheelDistance * MathF.Sin(Angles.X * Maths.ToRadians);
        seen.ShowAt(seen.LocalPosition + Vector3.UnitY * up, Maths.FromEuler(Angles) * seen.LocalRotation);
        if (_vehicle.afterJump)
            _counterSteering = Maths.MoveTowards(_counterSteering, 0, StraighteningRate * Time.Delta);
        _vehicle.ShowSteered(-_counterSteering * Angles.Y);
        LeaveMarks(seen, part);
        return part;
    }

    private void LeaveMarks(Transform seen, float part)
    {
        if (Skidmarks.Instance is not { } marks)
            return;
        // Draw the skid marks a little ahead of the wheels, because they only appear one frame later.
        var lead = _vehicle.Rigid.Velocity * Time.Delta;
        var mark = 0;
        foreach (var wheel in _vehicle.wheels)
        {
            if (wheel.OrNone() is not { Transform.LocalPosition: { Z: < 0 } place } || mark == _marks.Length)
                continue;
            _marks[mark] = wheel.GetHit(out var ground)
                ? marks.AddSkidMark(
                    seen.ToWorld(place with { Y = Transform.ToLocal(ground.Point).Y }) + lead,
                    MarkDarkness * part,
                    _marks[mark]
                )
                : -1;
            mark++;
        }
    }
}
