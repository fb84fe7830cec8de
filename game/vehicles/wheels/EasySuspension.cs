namespace Game;

/// <summary>Suspension set by two values: how fast the vehicle swings, and how soon the swinging stops.</summary>
public sealed class EasySuspension : Component
{
    /// <summary>Frequency of the swinging in radians per second. The larger, the stiffer.</summary>
    public float naturalFrequency = 10;

    /// <summary>
    /// How strongly the swinging is damped. At 1 the vehicle comes to rest without swinging. Below 1 it swings for a while.
    /// </summary>
    public float dampingRatio = 0.8f;

    /// <summary>How far below the centre of mass the tyre forces act.</summary>
    public float forceShift = 0.03f;
    public bool setSuspensionDistance = true;
    public bool disableAtStart;
    public bool forceSuspensionDistance;

    /// <summary>How far the springs can be compressed, in metres.</summary>
    public float forcedSuspensionDistance = 0.7f;
    public bool forceAppPointDistance;

    /// <summary>
    /// Height above the ground at which the wheel's grip acts on the vehicle, in metres. The larger, the less the vehicle leans.
    /// </summary>
    public float forcedAppPointDistance;

    private WheelCollider[] _wheelColliders = [];
    private Body? _rigid;

    protected override void OnFirstFrame()
    {
        if (disableAtStart)
            Enabled = false;
        _rigid = Get<Body>();
        _wheelColliders = [.. AllBelow<WheelCollider>()];
    }

    protected override void FrameStep()
    {
        foreach (var wheel in _wheelColliders)
            if (wheel != null)
                SetUp(wheel);
    }

    private void SetUp(WheelCollider wheel)
    {
        var mass = wheel.SprungMass;
        var (spring, damper) = SpringFor(mass, naturalFrequency, dampingRatio);
        var target = wheel.Spring.TargetPosition;
        wheel.Spring = new WheelSpring(spring, damper, target);
        if (forceAppPointDistance)
            wheel.ForcePointDistance = forcedAppPointDistance;
        else if (_rigid != null)
            wheel.ForcePointDistance = _rigid.CenterOfMass.Y - Transform.ToLocal(wheel.Transform.Position).Y + wheel.Radius - forceShift;
        if (forceSuspensionDistance)
            wheel.SuspensionDistance = forcedSuspensionDistance;
        else if (setSuspensionDistance && target > 0 && spring > 0)
            wheel.SuspensionDistance = mass * PhysicsWorld.Gravity.Length() / (target * spring);
    }

    public static (float Spring, float Damper) SpringFor(float sprungMass, float naturalFrequency, float dampingRatio)
    {
        var root = MathF.Sqrt(sprungMass) * naturalFrequency;
        var spring = root * root;
        return (spring, 2 * dampingRatio * MathF.Sqrt(spring * sprungMass));
    }
}
