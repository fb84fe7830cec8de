namespace Game;

/// <summary>Sets the velocity of bodies that enter, steers them toward a point and limits their speed.</summary>
public sealed class TriggerChangeRigidbody : Component
{
    private const float ReachedDistance = 3;

    /// <summary>Bit mask of the layers whose objects are affected.</summary>
    public int layerMask;

    public bool useChangeVelocity;

    /// <summary>Velocity given to bodies that enter, in metres per second.</summary>
    public Vector3 newVelocity;
    public SceneEvent OnNewVelocityChangedEvent = new();

    public bool useTargetVelocity;

    /// <summary>The point that bodies are steered toward.</summary>
    public Transform? targetVelocity;

    /// <summary>Also steers bodies whose colliders are on child objects.</summary>
    public bool useAttachedRigidbody;

    /// <summary>Affects the whole vehicle if one of its colliders enters.</summary>
    public bool checkRearWheelDrive;

    /// <summary>How fast a body's velocity turns toward <see cref="targetVelocity"/>, in metres per second squared.</summary>
    public float changeVelSpeed = 20;

    /// <summary>
    /// Turns a body's velocity more and more toward <see cref="targetVelocity"/> as the body approaches this point along the z axis.
    /// Ignores <see cref="changeVelSpeed"/>.
    /// </summary>
    public bool useZDistanceDependence;

    /// <summary>Multiplies <see cref="changeVelSpeed"/> by <see cref="changeSpeedCurve"/>.</summary>
    public bool useZDistanceDependencev2;

    /// <summary>
    /// Factor for <see cref="changeVelSpeed"/>. The curve's time is the part of the way along the z axis that the body has covered: 0 where
    /// the steering began, 1 at the position of <see cref="targetVelocity"/>.
    /// </summary>
    public Curve changeSpeedCurve = Curve.EaseInOut(0, 0, 1, 1);
    public bool checkIfReachTarget;

    /// <summary>Changes each body only once per frame, even if it has several colliders.</summary>
    public bool checkOnPerFrame;

    public bool clampVelocity;

    /// <summary>How strongly the speed limit applies along each axis. 0 means no limit along that axis.</summary>
    public Vector3 clampedDirections = Vector3.One;

    /// <summary>Speed limit of the body, in metres per second.</summary>
    public float targetMgn = 10;

    /// <summary>How fast the body loses the speed above the limit, as a fraction per second.</summary>
    public float clampVelocitySpeed = 1;

    private float startDistanceZ = -1;
    private bool targetReached;
    private double lastTime = -1;

    private bool Counts(Collider other) => (layerMask & 1 << other.Object.Layer) != 0;

    protected override void TriggerBegan(Collider other)
    {
        if (!useChangeVelocity || !Counts(other) || other.Get<Body>() is not { } body)
            return;
        body.Velocity = newVelocity;
        OnNewVelocityChangedEvent.Raise();
    }

    protected override void TriggerStays(Collider other)
    {
        if (!Counts(other) || checkIfReachTarget && targetReached)
            return;
        if (checkOnPerFrame)
        {
            if (lastTime == Time.SinceLoad)
                return;
            lastTime = Time.SinceLoad;
        }
        var vehicle = checkRearWheelDrive ? other.Above<RearWheelDrive>() : null;
        if (useTargetVelocity && targetVelocity != null
            && (useAttachedRigidbody ? other.Body : other.Get<Body>()) is { } steered)
            Steer(vehicle?.rigid ?? steered, targetVelocity.Position);
        if (clampVelocity && (checkRearWheelDrive ? vehicle?.rigid : other.Body) is { } held)
            held.Velocity = Hold(held.Velocity);
    }

    private void Steer(Body body, Vector3 target)
    {
        var velocity = body.Velocity;
        var aimed = Maths.Normalise(target - body.Position) * velocity.Length();
        if (useZDistanceDependence)
            velocity = Maths.Lerp(aimed, velocity, DistanceLeft(body, target));
        else if (useZDistanceDependencev2)
            velocity = Maths.MoveTowards(velocity, aimed, changeSpeedCurve.At(1 - DistanceLeft(body, target)) * changeVelSpeed);
        else
            velocity = Maths.MoveTowards(velocity, aimed, changeVelSpeed * Time.Step);
        body.Velocity = velocity;
        targetReached = checkIfReachTarget && Vector3.Distance(body.Position, target) < ReachedDistance;
    }

    /// <summary>Remaining distance along the z axis, as a fraction: 1 where the steering began, 0 at the target.</summary>
    private float DistanceLeft(Body body, Vector3 target)
    {
        var distance = Math.Abs(target.Z - body.Position.Z);
        if (startDistanceZ < 0)
            startDistanceZ = distance;
        return startDistanceZ > 0 ? Maths.Clamp01(distance / startDistanceZ) : 0;
    }

    private Vector3 Hold(Vector3 velocity)
    {
        var held = velocity * clampedDirections;
        if (held.Length() >= targetMgn)
            held = Maths.Lerp(held, Maths.Normalise(held) * targetMgn, Time.Step * clampVelocitySpeed);
        return new Vector3(
            clampedDirections.X != 0 ? held.X : velocity.X,
            clampedDirections.Y != 0 ? held.Y : velocity.Y,
            clampedDirections.Z != 0 ? held.Z : velocity.Z);
    }
}
