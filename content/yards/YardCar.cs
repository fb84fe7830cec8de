/*
 * Puts a car with sprung wheels through one jump and reports it. Each physics step counts how long
 * all wheels have been off the ground, which moves the car from driving to flying to landed. None
 * of these flags is reset, so a car reports one jump at most. YardShow polls HasStopped and calls
 * Drive; AddWheel must have supplied the wheels before either has an effect.
 */
namespace GameContent;

/// <summary>A car that rolls, jumps and brakes after the landing. It reports the jump and the landing in the event log.</summary>
internal sealed class YardCar : Component
{
    public bool brakesAfterLanding = true;
    /// <summary>
    /// Runs parallel to wheels: AddWheel appends to both, and LateStep pairs them by index.
    /// </summary>
    public List<Transform> seen = [];
    public List<WheelCollider> wheels = [];

    private Body _body = null!;
    private Vector3 _jumpedFrom;
    private int _stepsInAir;
    private bool _flying;
    private bool _landed;

    /// <summary>
    /// Needs the landing first, so a car that waits at the start doesn't count as stopped.
    /// </summary>
    public bool HasStopped => _landed && _body.Velocity == Vector3.Zero;

    public void AddWheel(Transform wheel, CarShape shape)
    {
        const float travel = 0.24f;
        var holder = new SceneObject("Axle", Object);
        holder.Transform.LocalPosition = wheel.LocalPosition + new Vector3(0, travel / 2, 0);
        var made = holder.Add<WheelCollider>();
        made.Radius = shape.WheelRadius;
        made.SuspensionDistance = travel;
        made.Spring = new WheelSpring(32_000, 4_400, 0.5f);
        seen.Add(wheel);
        wheels.Add(made);
    }

    protected override void OnCreated() => _body = Object.Get<Body>()!;

    protected override void PhysicsStep()
    {
        var grounded = false;
        foreach (var wheel in wheels)
            grounded |= wheel.IsGrounded;
        // One wheel on the ground resets the count. The jump is reported at the 16th airborne step
        // in a row, so short bumps are ignored, and _jumpedFrom is the position at that step.
        _stepsInAir = grounded ? 0 : _stepsInAir + 1;
        if (!_flying && _stepsInAir > 15)
        {
            _flying = true;
            _jumpedFrom = _body.Position;
            EventLines.Write("vehicle.jumped", ("speed", _body.Velocity.Length()));
        }
        else if (_flying && grounded && !_landed)
        {
            _landed = true;
            EventLines.Write("vehicle.landed", ("distance", Vector3.Distance(_jumpedFrom, _body.Position)));
            if (brakesAfterLanding)
                Brake(900);
        }
    }

    public void Drive(float torque)
    {
        foreach (var wheel in wheels)
            wheel.MotorTorque = torque;
    }

    public void Brake(float torque)
    {
        foreach (var wheel in wheels)
            wheel.BrakeTorque = torque;
    }

    protected override void LateStep()
    {
        for (var i = 0; i < seen.Count; i++)
        {
            wheels[i].GetPose(out var position, out var rotation);
            var left = seen[i].LocalPosition.X < 0;
            seen[i].Position = position;
            // Wheels on the left (negative local X) are turned half round, so that their outer
            // face points outwards.
            seen[i].Rotation = left ? rotation * Maths.FromEuler(0, 180, 0) : rotation;
        }
    }
}
