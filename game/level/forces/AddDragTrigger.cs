namespace Game;

/// <summary>
/// Slows the vehicle down after take-off if it has passed through this volume: first by drag, then also by its brakes.
/// </summary>
public sealed class AddDragTrigger : Component
{
    /// <summary>Adds no drag until the vehicle starts to brake.</summary>
    public bool onlyOnBreaking;

    /// <summary>Whether the vehicle starts to brake when its boost ends.</summary>
    public bool useWhenEndBoost;

    /// <summary>How fast the drag changes, per second.</summary>
    public float towardSpeed;

    public float towardSpeedOnBreaking = -1;

    /// <summary>
    /// How fast the vehicle gets its normal drag back while all its wheels are in the air, per second. If negative,
    /// <see cref="towardSpeed"/> is used.
    /// </summary>
    public float towardSpeedOnInput = -1;

    // Drag before braking. Once the vehicle brakes, the fields with "breaking" in their name are used instead, unless they are 0 or
    // negative.
    public float targetDrag;
    public float targetDragOnBreaking = -1;

    /// <summary>The vehicle starts to brake when it is slower than this, in metres per second.</summary>
    public float velocityToBreaking = 50;
    public bool useAngularDrag;
    public float targetAngularDrag;
    public float targetAngularDragOnBreaking = -1;

    // The normal drag. If negative, the vehicle's drag on entry is used.
    public float defaultDrag = -1;
    public float defaultAngularDrag = -1;

    public bool dragOnWheels;

    /// <summary>Angular drag of the wheels. The larger it is, the sooner they stop.</summary>
    public float targetWheelsDrag = 100;

    /// <summary>Angular drag of the wheels during braking.</summary>
    public float targetWheelsDragBreaking = -1;

    private RearWheelDrive? currentRwd;
    private bool canIncreaseDrag;
    private bool waitingForBraking;
    private Body?[] wheels = [];
    private float[] defaultAngularDragWheel = [];

    protected override void OnFirstFrame()
    {
        if (towardSpeedOnInput < 0)
            towardSpeedOnInput = towardSpeed;
        canIncreaseDrag = !onlyOnBreaking;
        waitingForBraking = true;
        Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (Enabled || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        currentRwd = vehicle;
        if (defaultDrag < 0)
            defaultDrag = vehicle.rigid.Drag;
        if (defaultAngularDrag < 0)
            defaultAngularDrag = vehicle.rigid.AngularDrag;
        if (dragOnWheels)
        {
            wheels = Array.ConvertAll(vehicle.wheels, static wheel => wheel.Below<Body>());
            defaultAngularDragWheel = Array.ConvertAll(wheels, static body => body.OrNone()?.AngularDrag ?? -1);
        }
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (currentRwd == null || !currentRwd.afterJump)
            return;
        if (currentRwd.addFlyingBoost || currentRwd.allWheelsInAir)
        {
            GiveBackDrags(currentRwd.rigid, towardSpeedOnInput * Time.Delta);
            return;
        }
        if (canIncreaseDrag || currentRwd.braking)
            RaiseDrags(currentRwd.rigid, towardSpeed * Time.Delta);
        if (waitingForBraking && (currentRwd.braking || currentRwd.rigid.Velocity.Length() < velocityToBreaking))
            ReachBrakingPoint(currentRwd);
        if (useWhenEndBoost && currentRwd.boostTimeNormalized <= 0)
        {
            canIncreaseDrag = true;
            currentRwd.EnableBraking();
        }
    }

    private void GiveBackDrags(Body body, float max)
    {
        body.Drag = Maths.MoveTowards(body.Drag, defaultDrag, max);
        if (useAngularDrag)
            body.AngularDrag = Maths.MoveTowards(body.AngularDrag, defaultAngularDrag, max);
        for (var i = 0; i < wheels.Length; i++)
            DragWheel(i, defaultAngularDragWheel[i], max);
    }

    private void RaiseDrags(Body body, float max)
    {
        body.Drag = Maths.MoveTowards(body.Drag, targetDrag, max);
        if (useAngularDrag)
            body.AngularDrag = Maths.MoveTowards(body.AngularDrag, targetAngularDrag, max);
        for (var i = 0; i < wheels.Length; i++)
            DragWheel(i, targetWheelsDrag, max);
    }

    private void DragWheel(int index, float drag, float max)
    {
        var wheel = wheels[index];
        if (wheel != null)
            wheel.AngularDrag = Maths.MoveTowards(wheel.AngularDrag, drag, max);
    }

    private void ReachBrakingPoint(RearWheelDrive vehicle)
    {
        Replace(ref towardSpeed, towardSpeedOnBreaking);
        Replace(ref targetDrag, targetDragOnBreaking);
        Replace(ref targetAngularDrag, targetAngularDragOnBreaking);
        Replace(ref targetWheelsDrag, targetWheelsDragBreaking);
        waitingForBraking = false;
        canIncreaseDrag = true;
        if (!useWhenEndBoost)
            vehicle.EnableBraking();
    }

    private static void Replace(ref float value, float atBraking)
    {
        if (atBraking > 0)
            value = atBraking;
    }
}
