namespace Game;

/// <summary>
/// Drives the vehicle while the player holds a finger on the screen. For vehicles whose wheels are separate physics bodies.
/// </summary>
public sealed class TorqueOnInput : Component
{
    private const float BounceThreshold = 5;

    public bool canUse;

    /// <summary>Acceleration of the vehicle while the player holds a finger on the screen, in metres per second squared.</summary>
    public float forwardForce = 1;

    /// <summary>Maximum spin of a wheel, in radians per second.</summary>
    public float wheelMaxAngularVelocity = 14;

    /// <summary>Torque on each wheel about its own axes.</summary>
    public Vector3 addTorque = new(125, 0, 0);
    public Body[] wheels = [];

    /// <summary>How far a wheel can move away from its axle before it is moved back, in metres.</summary>
    public float wheelsZeroTreshold = 0.15f;

    /// <summary>Wheels that are kept on their axle.</summary>
    public Body[] wheelsZeroXZ = [];
    public bool useCustomForce;
    public ForceMode customForce;

    private Body? _bodyRigid;

    protected override void OnCreated()
    {
        PhysicsWorld.BounceThreshold = BounceThreshold;
        _bodyRigid = Below<Body>();
        foreach (var wheel in wheels)
            wheel.MaxSpin = wheelMaxAngularVelocity;
    }

    public void SetWheelsMaxAngularVelocity(float v)
    {
        if (Math.Abs(v - wheelMaxAngularVelocity) <= 0.005f)
            return;
        wheelMaxAngularVelocity = v;
        foreach (var wheel in wheels)
            wheel.MaxSpin = v;
    }

    protected override void FrameStep()
    {
        if (!canUse || KeyboardHandler.IsKeyDown)
            return;
        foreach (var wheel in wheelsZeroXZ)
            HoldOnAxle(wheel);
        if (!PlayerInput.PointerHeld)
            return;
        if (_bodyRigid != null && forwardForce > 0.01f)
            _bodyRigid.AddForce(new Vector3(0, 0, forwardForce), ForceMode.Acceleration, relative: true);
        foreach (var wheel in wheels)
            wheel.AddTorque(addTorque, useCustomForce ? customForce : ForceMode.Acceleration, relative: true);
    }

    private void HoldOnAxle(Body wheel)
    {
        var parent = wheel.Transform.Parent;
        var at = parent is null ? wheel.Position : parent.ToLocal(wheel.Position);
        var held = new Vector3(Hold(at.X), at.Y, Hold(at.Z));
        if (held != at)
            wheel.Position = parent is null ? held : parent.ToWorld(held);

        float Hold(float value) => Math.Abs(value) > wheelsZeroTreshold ? 0 : value;
    }
}
