namespace GameContent;

/// <summary>Keeps a vehicle that has landed in the sea afloat, and lets things drift around it.</summary>
internal sealed class Flotsam : Component
{
    private const float ThingsDelay = 0.5f;

    /// <summary>Time from the landing until the camera is in front of the vehicle, in seconds.</summary>
    private const float CameraTime = 0.15f;

    /// <summary>Upward acceleration of a vehicle at the surface, in metres per second squared: a little less than gravity.</summary>
    private const float Lift = 9.5f;

    /// <summary>How deep a floating vehicle lies below the highest waves, in metres. Deeper down, waves would hide its front.</summary>
    private const float Draught = 0.25f;

    /// <summary>
    /// Height of the zone that keeps a vehicle afloat, in metres. The zone's middle is as high as the lower ends of the wheels.
    /// </summary>
    private const float HullHeight = 2;

    /// <summary>Floating things, hidden until a vehicle lands in the water.</summary>
    public SceneObject things = null!;

    /// <summary>Toys that float up to the surface a little later than the other things.</summary>
    public Luggage? luggage;

    public Plunge plunge = null!;

    /// <summary>Distance marks on the water. They are hidden after a landing, because they would cover the vehicle.</summary>
    public SceneObject? marks;

    private float _waited;

    /// <summary>Makes another splash. Called when a figure jumps on the roof of the floating vehicle.</summary>
    public void Splash(RearWheelDrive vehicle)
    {
        plunge.Play(vehicle);
        luggage.OrNone()?.Throw();
    }

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        if (
            vehicle is { isOnWaterHit: false }
            && (GameManager.win || vehicle.hasReseted)
            && RearWheelDrive.WorldPos.Y < Transform.Position.Y
        )
            Sink(vehicle);
        if (vehicle is not { isOnWaterHit: true })
            return;
        if (_waited == 0)
        {
            if (vehicle.ragdollController == null)
                Float(vehicle.Object);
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

    private static void Float(SceneObject vehicle)
    {
        vehicle.AddZone(Vector3.Zero, new Vector3(1, HullHeight, 1));
        var buoyancy = vehicle.Add<Buoyancy>();
        buoyancy.buoyantForce = Lift;
        buoyancy.offsetY = Draught;
        // While no wheel touches the ground, this trigger gives the vehicle its normal drag back. The water must slow it down instead.
        Search.First<AddDragTrigger>()?.Enabled = false;
    }

    private Vector3 Surface => RearWheelDrive.WorldPos with { Y = Transform.Position.Y };

    /// <summary>
    /// Keeps the vehicle afloat if it falls into the water after a win or a skip. The game ignores water then, so the vehicle would
    /// otherwise sink, and the camera would follow it below the surface.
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
