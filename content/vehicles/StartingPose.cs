namespace GameContent;

/// <summary>
/// Draws a waiting car at an angle, trembling with its engine, so that its side and wheels are seen. The car turns straight when the run
/// starts. Physics is not affected.
/// </summary>
internal sealed class StartingPose : Component
{
    /// <summary>
    /// A long vehicle is turned to the left by this angle while it waits for the start, in degrees. At a larger angle, the vehicle would
    /// hide the target and reach beyond the frame.
    /// </summary>
    public const float LongVehicleAngle = 8;

    /// <summary>
    /// If the target is higher than the roof of a long vehicle, the vehicle is turned to the left by this angle while it waits for the
    /// start, in degrees.
    /// </summary>
    public const float HighTargetAngle = 17;

    /// <summary>Angle by which the waiting vehicle is turned to the right, toward the target, in degrees.</summary>
    public const float AngleTowardTarget = 30;

    /// <summary>Angle by which the front wheels are steered back toward the course, as a multiple of the vehicle's angle.</summary>
    private const float CounterSteering = 1.2f;

    /// <summary>Angle by which the waiting vehicle is turned to the left, where the camera is, in degrees.</summary>
    public float sideAngle = 25;

    /// <summary>
    /// Angle by which the waiting vehicle rears up on its rear wheels, in degrees. If it does, its exhaust pipes spit fire.
    /// </summary>
    public float rears;

    /// <summary>Distance from the middle of the vehicle to its rear wheels, in metres.</summary>
    public float toAxle = 1.35f;

    /// <summary>
    /// How far up and forward a waiting driver is drawn, in metres, so that he sits on the roof. Inside a cage of tubes he would be hard to
    /// see.
    /// </summary>
    public Vector2 onRoof;

    /// <summary>
    /// True for a vehicle without a separate body that can be turned, such as a motorbike. The whole vehicle is then turned.
    /// </summary>
    public bool isWhole;

    private RearWheelDrive _vehicle = null!;
    private RearingUp _start;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void LateStep()
    {
        // Ignore vehicles that are only on display. Only the vehicle of the run takes this pose.
        if (
            _vehicle.inputRotationTrans.OrNone() is not { } seen
            || !isWhole && ReferenceEquals(seen, Transform)
            || !ReferenceEquals(NewCarCounterManager.Instance?.CarScript, _vehicle)
        )
            return;
        if (rears > 0 && _start.IsWaiting)
            PipeFire.Feed(_vehicle);
        _start.Step();
        if (_start.IsOver)
        {
            Enabled = false;
            return;
        }
        var turn = -sideAngle * _start.Part;
        var up = _start.Up(rears);
        var lift = new Vector3(0, MathF.Sin(up * Maths.ToRadians) * toAxle, 0);
        seen.ShowAt(seen.LocalPosition + lift, Maths.FromEuler(-up, turn, _start.Tremble) * seen.LocalRotation);
        if (onRoof != default && _vehicle.ragdollController.OrNone()?.anim.OrNone() is { Transform: var driver })
            driver.ShowAt(driver.LocalPosition + new Vector3(0, onRoof.X, onRoof.Y) * _start.Part, driver.LocalRotation);
        _vehicle.ShowSteered(-CounterSteering * turn);
    }
}
