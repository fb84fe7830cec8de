namespace Game;

/// <summary>A volume on a vehicle. Small objects that enter this volume are flattened, as if the vehicle had rolled over them.</summary>
public sealed class RollerTrigger : Component
{
    private const float PivotWithoutHelpers = 0.75f;

    /// <summary>If true, a flattened object can't collide with the vehicle as long as the vehicle is on top of it.</summary>
    public bool useObjectHelpers = true;

    /// <summary>If a wheel with one of these names comes off, the vehicle no longer flattens anything.</summary>
    public List<string> disableOnWheelDetach = [];

    /// <summary>Maximum size of an object that can be flattened, in metres.</summary>
    public Vector3 maxBoundSize = new(4, 3, 10);

    /// <summary>Size of a flattened object, as a fraction of its original size.</summary>
    public Vector3 rollerScale = new(1, 0.15f, 1);

    private RearWheelDrive? car;
    private CarDamageController? _damage;
    private SceneObject? _rollerObject;

    protected override void OnCreated()
    {
        car = Above<RearWheelDrive>();
        _damage = car.OrNone()?.carDamageController;
        _damage.OrNone()?.WheelDetachEvent += WheelDetachEvent;
        _rollerObject = new SceneObject("[RollerTriggerObject]");
    }

    protected override void OnDestroyed()
    {
        _damage.OrNone()?.WheelDetachEvent -= WheelDetachEvent;
        Destroy(_rollerObject);
    }

    public void WheelDetachEvent(string wheel)
    {
        if (disableOnWheelDetach.Contains(wheel))
            Object.SetActive(false);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (car != null && !car.afterJump)
            return;
        if (other.Get<Body>() is not { } body || other.Get<RolledObjectHelper>() is not null)
            return;
        var bounds = other.Bounds;
        if (bounds.Size.X > maxBoundSize.X || bounds.Size.Y > maxBoundSize.Y || bounds.Size.Z > maxBoundSize.Z)
            return;
        var below = bounds.Size.Y * 0.5f * (useObjectHelpers ? 1 : PivotWithoutHelpers);
        if (useObjectHelpers && car != null)
            other.Object.Add<RolledObjectHelper>().Init(car, other, body);
        Flatten(other.Transform, bounds.Center - new Vector3(0, below, 0));
        body.Kinematic = true;
    }

    private void Flatten(Transform item, Vector3 at)
    {
        var parent = item.Parent;
        var pivot = _rollerObject!.Transform;
        pivot.LocalScale = Vector3.One;
        pivot.Position = at;
        item.SetParent(pivot);
        pivot.LocalScale = rollerScale;
        item.SetParent(parent);
    }
}
