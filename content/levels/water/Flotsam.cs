namespace GameContent;

/// <summary>Keeps a vehicle that has landed in the sea afloat, and lets things drift around it.</summary>
internal sealed class Flotsam : Component
{
    private const float ThingsDelay = 0.5f;

    /// <summary>Time from the landing until the camera is in front of the vehicle, in seconds.</summary>
    private const float CameraTime = 0.15f;

    /// <summary>
    /// How deep a floating vehicle lies in the water, in metres. A negative value makes it float high, so that waves don't hide its
    /// front.
    /// </summary>
    private const float Draught = -0.06f;

    /// <summary>Force that lifts a vehicle under water, for each metre below the surface.</summary>
    private const float LiftForce = 32;

    /// <summary>How strongly the up and down movement of a floating vehicle is damped.</summary>
    private const float LiftDamping = 7;

    /// <summary>Force that turns a floating vehicle upright, for each radian by which it is tilted.</summary>
    private const float UprightForce = 45;

    /// <summary>How strongly the turning of a floating vehicle is damped.</summary>
    private const float UprightDamping = 9;

    /// <summary>Largest depth of a floating vehicle, in metres, even after a fast fall.</summary>
    private const float MaxDepth = 0.1f;

    /// <summary>How fast a vehicle that has sunk too deep is brought up again, per second.</summary>
    private const float DepthCorrectionRate = 30;

    /// <summary>How far a floating vehicle moves up and down on the waves, in metres.</summary>
    private const float BobHeight = 0.1f;

    /// <summary>How far a floating vehicle rolls to each side on the waves, in radians.</summary>
    private const float RollAngle = 0.1f;

    /// <summary>Speed at which a floating vehicle rocks on the waves, in radians per second.</summary>
    private const float RockingSpeed = 3.1f;

    /// <summary>
    /// Starting point of the rocking movement, in radians. The vehicle dips first, and shows its front when the run ends.
    /// </summary>
    private const float StartPhase = 5.25f;

    /// <summary>Floating things, hidden until a vehicle lands in the water.</summary>
    public SceneObject things = null!;

    /// <summary>Toys that float up to the surface a little later than the other things.</summary>
    public Luggage? luggage;

    public Plunge plunge = null!;

    /// <summary>Distance marks on the water. They are hidden after a landing, because they would cover the vehicle.</summary>
    public SceneObject? marks;

    private float _waited;

    /// <summary>Makes another splash when a part of the floating vehicle moves.</summary>
    public void Splash(RearWheelDrive vehicle)
    {
        plunge.Play(vehicle);
        luggage.OrNone()?.Throw();
    }

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        if (GameManager.win && vehicle is { isOnWaterHit: false } && RearWheelDrive.WorldPos.Y < Transform.Position.Y)
            Sink(vehicle);
        if (vehicle is not { isOnWaterHit: true })
            return;
        if (_waited == 0)
        {
            plunge.Play(vehicle);
            marks.OrNone()?.SetActive(false);
        }
        _waited += Time.Delta;
        if (_waited > ThingsDelay)
        {
            // The things stay beside the vehicle as it slides on. Otherwise they would get between it and the camera.
            things.Transform.Position = Surface;
            things.Transform.Rotation = Maths.LookRotation((Surface - Camera.Main!.Transform.Position) with { Y = 0 });
            things.SetActive(true);
        }
        if (_waited > CameraTime)
            luggage.OrNone()?.Rise(Surface);
    }

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true, ragdollController: null } vehicle)
            return;
        var body = vehicle.Rigid;
        var (sin, cos) = MathF.SinCos(StartPhase + _waited * RockingSpeed);
        var depth = Math.Clamp(Transform.Position.Y - Draught + BobHeight * sin - body.Position.Y, -1, 1);
        body.AddForce(-PhysicsWorld.Gravity + Vector3.UnitY * (depth * LiftForce - body.Velocity.Y * LiftDamping), ForceMode.Acceleration);
        var lean = Vector3.Cross(Vector3.Transform(Vector3.UnitY, body.Rotation), new Vector3(RollAngle * cos, 1, RollAngle * sin));
        body.AddTorque(lean * UprightForce - body.Spin with { Y = 0 } * UprightDamping, ForceMode.Acceleration);
        var min = (Transform.Position.Y - MaxDepth - body.Position.Y) * DepthCorrectionRate;
        body.Velocity = body.Velocity with { Y = Math.Max(body.Velocity.Y, min) };
    }

    private Vector3 Surface => RearWheelDrive.WorldPos with { Y = Transform.Position.Y };

    /// <summary>
    /// Makes a winner's vehicle float too. Water doesn't end a won run, so otherwise the camera would follow the sinking vehicle below
    /// the surface.
    /// </summary>
    private void Sink(RearWheelDrive vehicle)
    {
        vehicle.EnableWaterVelocity(Surface);
        if (CameraMove.Instance is not { } camera)
            return;
        camera.SetFinishTargetCameraPos(Surface);
        camera.SetState(CameraMove.State.finish);
        camera.updatePos = false;
    }
}
