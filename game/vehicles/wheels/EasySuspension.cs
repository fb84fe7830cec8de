namespace Game;

/// <summary>Springs by feel: how fast the vehicle swings, and how soon it is calm.</summary>
public sealed class EasySuspension : Component
{
    /// <summary>How fast the vehicle swings, in radians a second; the larger, the stiffer.</summary>
    public float naturalFrequency = 10;

    /// <summary>1 comes to rest without swinging, less swings on.</summary>
    public float dampingRatio = 0.8f;

    /// <summary>How far below the centre of mass the grip acts.</summary>
    public float forceShift = 0.03f;
    public bool setSuspensionDistance = true;
    public bool disableAtStart;
    public bool forceSuspensionDistance;

    /// <summary>Way of the springs, in metres.</summary>
    public float forcedSuspensionDistance = 0.7f;
    public bool forceAppPointDistance;

    /// <summary>Metres above the ground at which the wheel pushes the vehicle; the larger, the less it leans.</summary>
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
