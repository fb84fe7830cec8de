namespace Game;

/// <summary>A car of the scenery that coasts on its wheels and has working brake lights.</summary>
public sealed class SceneCar : Component
{
    private const float ToKmh = 3.6f;
    private const float BrakePerAngle = 10;

    /// <summary>Torque of the brakes, in units of 10 newton metres. Despite its name, this is not an angle.</summary>
    public float maxAngle = 30;

    /// <summary>Torque of each driven wheel, in newton metres.</summary>
    public float maxTorque = 300;

    /// <summary>Template of a wheel model.</summary>
    public SceneObject? wheelShape;
    public Renderer? stopMatRend;

    /// <summary>Index of the brake light's material in the list of its mesh's materials.</summary>
    public int stopMatIndex;
    public bool forceBraking;

    /// <summary>Angle of the front wheels, in degrees.</summary>
    public float currentAngle;

    private WheelCollider[] _wheels = [];
    private Body _rigid = null!;
    private BrakeLamps _lamps = null!;

    public CarParameterManager.CarParameters defaultParameters { get; private set; } = new();

    public float boostVelocity { get; private set; } = 1;

    public float targetAccelerationBoost { get; private set; }

    public float currentForwardSpeed { get; private set; }

    protected override void OnFirstFrame()
    {
        _rigid = Get<Body>()!;
        _wheels = [.. AllBelow<WheelCollider>()];
        if (wheelShape != null)
        {
            foreach (var wheel in _wheels)
            {
                var shape = Copy(wheelShape, wheel.Transform).Transform;
                shape.LocalScale = Vector3.One;
                shape.SiblingIndex = 0;
            }
        }
        if (_wheels.Length > 0)
        {
            var grip = _wheels[0].Forward;
            defaultParameters = new() { frictionSlip = grip.ExtremumSlip, frictionValue = grip.ExtremumValue, torque = maxTorque };
        }
        _lamps = new BrakeLamps(stopMatRend, null, stopMatIndex, null);
    }

    protected override void FrameStep()
    {
        currentForwardSpeed = Transform.DirectionToLocal(_rigid.Velocity).Z;
        Speedometer.Instance?.SetSpeed(currentForwardSpeed * ToKmh);
        if (forceBraking)
            _lamps.Switch(currentForwardSpeed > 0, false);
        var brake = maxAngle * BrakePerAngle;
        foreach (var wheel in _wheels)
        {
            var z = wheel.Transform.LocalPosition.Z;
            if (z > 0)
                wheel.SteerAngle = currentAngle;
            else if (z < 0)
                wheel.MotorTorque = 0;
            if (!forceBraking)
                wheel.BrakeTorque = _lamps.brakin ? brake : 0;
            else if (z < 0)
                wheel.BrakeTorque = brake;
            if (wheelShape == null)
                continue;
            wheel.GetPose(out var position, out var rotation);
            wheel.Transform.Child(0).SetPose(position, rotation);
        }
    }

    public void SetParameters(CarParameterManager.CarParameters parameters)
    {
        foreach (var wheel in _wheels)
            wheel.Forward = wheel.Forward with { ExtremumSlip = parameters.frictionSlip, ExtremumValue = parameters.frictionValue };
        maxTorque = parameters.torque;
        boostVelocity = 0;
        if (CarParameterManager.Instance is { } manager)
            targetAccelerationBoost = manager.currentParameters.speedAcceleratioForce;
    }
}
