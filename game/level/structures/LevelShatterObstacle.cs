namespace Game;

/// <summary>An obstacle whose pieces all come loose at the first hit.</summary>
public sealed class LevelShatterObstacle : Component
{
    public SceneEvent OnTriggered = new();
    public List<ClipType> clipsOnTrigger = [];

    /// <summary>Lowest and highest pitch of the sound; 1 is as recorded.</summary>
    public Vector2 clipsPitchRandom = new(0.9f, 1.1f);

    /// <summary>Minimum and maximum volume of the sound, from 0 to 1.</summary>
    public Vector2 clipsSoundRandom = new(0.4f, 0.6f);
    public bool addPointsOnHit = true;

    /// <summary>The intact obstacle, visible until the hit.</summary>
    public SceneObject? wholeObject;

    /// <summary>Parent of the pieces. If it has no children, the obstacle itself is the only piece.</summary>
    public SceneObject? shatterParent;

    /// <summary>Force on the pieces at the centre of the hit.</summary>
    public float explosionForce = 3000;

    /// <summary>Radius of the push, in metres.</summary>
    public float explosionRadius = 10;
    public List<LevelShatterObstacle> relatedShatterObjects = [];

    private readonly Pieces _pieces = new();
    private bool isTriggered;
    private bool disableMainCollider;
    private Collider? _collider;

    protected override void OnCreated()
    {
        if (shatterParent == null)
            shatterParent = Object;
        _collider = Get<Collider>();
        disableMainCollider = shatterParent.Transform.ChildCount > 0;
        if (disableMainCollider)
            _pieces.AddChildren(shatterParent.Transform);
        else
            _pieces.Add(Object);
        wholeObject.OrNone()?.SetActive(true);
        shatterParent.SetActive(wholeObject == null);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (isTriggered)
            return;
        if (other.Above<RearWheelDrive>() is { } vehicle)
            HitTarget(vehicle.rigid, vehicle, false);
        else if (other.Above<AffectOnKinematicRigids>() is { } marked)
            HitTarget(marked.rigid, null, false);
        else if (other.Get<CarPart>() is { } part)
            HitTarget(part.rigid, null, false);
    }

    /// <param name="rwd">The vehicle, if a vehicle hit the obstacle.</param>
    /// <param name="itsRelatedObject">Whether another obstacle broke this one. In that case it gives no points and plays no sound.</param>
    public void HitTarget(Body? hitRigid, RearWheelDrive? rwd, bool itsRelatedObject)
    {
        if (isTriggered)
            return;
        isTriggered = true;
        if (hitRigid == null)
            return;
        if (disableMainCollider && _collider != null)
            _collider.Enabled = false;
        if (!itsRelatedObject)
            Announce(hitRigid.Position);
        if (wholeObject != null)
        {
            wholeObject.SetActive(false);
            shatterParent!.SetActive(true);
        }
        _pieces.Release();
        Blast.Around(hitRigid, explosionForce, explosionRadius);
        foreach (var related in relatedShatterObjects)
            related.OrNone()?.HitTarget(hitRigid, rwd, true);
        OnTriggered.Raise();
    }

    private void Announce(Vector3 at)
    {
        if (addPointsOnHit)
            PointsManager.Instance?.ShowHitNotification(at, false, Object);
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom, clipsSoundRandom);
    }
}
