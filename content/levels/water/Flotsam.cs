namespace GameContent;

/// <summary>Keeps a vehicle that came down in the sea afloat, and lets things drift around it.</summary>
internal sealed class Flotsam : Component
{
    private const float Delay = 0.5f;

    /// <summary>Seconds until the eye stands before the vehicle.</summary>
    private const float Turning = 0.15f;

    /// <summary>Metres of a floating vehicle that are under still water: the tops of waves are to leave its face free.</summary>
    private const float Draught = -0.06f;

    // How strongly it comes up, and onto its wheels, for each metre and each radian that is left.
    private const float Lift = 32;
    private const float Calm = 7;
    private const float Righting = 45;
    private const float Steady = 9;

    // However fast it falls it only dips in: metres, and how soon it is stopped there.
    private const float Deepest = 0.1f;
    private const float Firm = 30;

    // It rocks: in metres, in radians and in radians a second.
    private const float Bob = 0.1f;
    private const float Roll = 0.1f;
    private const float Pace = 3.1f;

    /// <summary>It dips first, and shows its face when the run ends.</summary>
    private const float Begin = 5.25f;

    /// <summary>Waits below the ground.</summary>
    public SceneObject things = null!;

    /// <summary>Comes up later.</summary>
    public Luggage? luggage;

    public Plunge plunge = null!;

    /// <summary>On the water. A vehicle that swims among them would be hidden.</summary>
    public SceneObject? marks;

    private float _waited;

    /// <summary>Once more, by what jumps about on a vehicle that swims.</summary>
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
        if (_waited > Delay)
        {
            // Beside the vehicle as long as that slides on: left behind they would come between it and the eye.
            things.Transform.Position = Surface;
            things.Transform.Rotation = Maths.LookRotation((Surface - Camera.Main!.Transform.Position) with { Y = 0 });
            things.SetActive(true);
        }
        if (_waited > Turning)
            luggage.OrNone()?.Rise(Surface);
    }

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true, ragdollController: null } vehicle)
            return;
        var body = vehicle.Rigid;
        var (sin, cos) = MathF.SinCos(Begin + _waited * Pace);
        var depth = Math.Clamp(Transform.Position.Y - Draught + Bob * sin - body.Position.Y, -1, 1);
        body.AddForce(-PhysicsWorld.Gravity + Vector3.UnitY * (depth * Lift - body.Velocity.Y * Calm), ForceMode.Acceleration);
        var lean = Vector3.Cross(Vector3.Transform(Vector3.UnitY, body.Rotation), new Vector3(Roll * cos, 1, Roll * sin));
        body.AddTorque(lean * Righting - body.Spin with { Y = 0 } * Steady, ForceMode.Acceleration);
        var least = (Transform.Position.Y - Deepest - body.Position.Y) * Firm;
        body.Velocity = body.Velocity with { Y = Math.Max(body.Velocity.Y, least) };
    }

    private Vector3 Surface => RearWheelDrive.WorldPos with { Y = Transform.Position.Y };

    /// <summary>Nothing ends a run that is won already, and the eye would go down with the vehicle.</summary>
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
