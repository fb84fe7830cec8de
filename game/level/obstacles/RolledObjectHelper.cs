namespace Game;

/// <summary>Prevents collisions between the vehicle and an object that it has flattened, until the vehicle has moved off it.</summary>
public sealed class RolledObjectHelper : Component
{
    private const double Patience = 2.5;

    private bool isInited;
    private RearWheelDrive car = null!;
    private Collider _collider = null!;
    private Body rigid = null!;

    /// <summary>The time, in real seconds, of the next check whether the vehicle has moved off this object.</summary>
    private double timeToDisableKinematic;

    public void Init(RearWheelDrive vehicle, Collider collider, Body body)
    {
        car = vehicle;
        _collider = collider;
        rigid = body;
        collider.IsTrigger = true;
        timeToDisableKinematic = Time.RealNow + Patience;
        isInited = true;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Object.Layer == RearWheelDrive.CarLayerValue)
            timeToDisableKinematic = Time.RealNow + Patience;
    }

    protected override void TriggerEnded(Collider other)
    {
        if (other.Object.Layer == RearWheelDrive.CarLayerValue)
            DisableKinematic();
    }

    protected override void FrameStep()
    {
        if (!isInited || Time.RealNow <= timeToDisableKinematic)
            return;
        if (car != null && _collider.Bounds.Overlaps(car.GetRendererBounds))
            timeToDisableKinematic = Time.RealNow + Patience;
        else
            DisableKinematic();
    }

    public void DisableKinematic()
    {
        if (!isInited)
            return;
        isInited = false;
        _collider.IsTrigger = false;
        rigid.Kinematic = false;
        Enabled = false;
    }
}
