namespace Game;

/// <summary>Slows the spin of a body for a while after the collider on this object has hit something.</summary>
public sealed class SlowRigidbodyRotate : Component
{
    private const string SlowingRoutineName = nameof(RigidSlowRoutine);
    private const float SlowingTime = 1.5f;
    private const float SlowingFactor = 10;

    // Shared by all bodies. If a second body is hit while the first is being slowed, the second is not slowed, but the first is slowed for
    // longer.
    private static double TimeToEndSlowingRotate;
    private static bool IsRigidSlowed;

    private Body? rigid;
    private Collider? _collider;
    private RigidEventSender? rigidEvents;
    private float defaultAngularDrag;

    protected override void OnCreated()
    {
        if (Above<Body>() is not { } body)
        {
            Destroy(this);
            return;
        }
        rigid = body;
        _collider = Get<Collider>();
        IsRigidSlowed = false;
        defaultAngularDrag = body.AngularDrag;
        rigidEvents = body.Get<RigidEventSender>() ?? body.Object.Add<RigidEventSender>();
        rigidEvents.CollisionEnteredEvent += Hit;
    }

    protected override void OnDestroyed()
    {
        rigidEvents.OrNone()?.CollisionEnteredEvent -= Hit;
    }

    private void Hit(Collider which)
    {
        if (which != _collider)
            return;
        TimeToEndSlowingRotate = Time.Now + SlowingTime;
        if (!IsRigidSlowed)
            StartRoutine(RigidSlowRoutine(), SlowingRoutineName);
    }

    private IEnumerator RigidSlowRoutine()
    {
        IsRigidSlowed = true;
        rigid!.AngularDrag = SlowingFactor * defaultAngularDrag;
        while (Time.Now <= TimeToEndSlowingRotate)
            yield return null;
        EndSlowing();
    }

    private void EndSlowing()
    {
        rigid!.AngularDrag = defaultAngularDrag;
        IsRigidSlowed = false;
    }

    protected override void OnDisabled()
    {
        if (rigid == null)
            return;
        StopRoutines(SlowingRoutineName);
        EndSlowing();
    }
}
