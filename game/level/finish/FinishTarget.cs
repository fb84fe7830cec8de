namespace Game;

/// <summary>
/// A target that breaks when the vehicle or a thrown prop hits it. The hit gives points and wins the run. If the target is a shredder, it
/// doesn't break: it pulls in the vehicle or a passenger, and afterwards everything else that falls into it.
/// </summary>
public sealed partial class FinishTarget : Component
{
    private const float BlastForce = 3000;
    private const float BlastRadius = 10;

    private static FinishTarget? _last;

    public ClipType[] clipsOnTrigger = [];

    /// <summary>Lowest and highest pitch of the sound; 1 is as recorded.</summary>
    public Vector2 clipsPitchRandom = new(0.9f, 1.1f);

    /// <summary>Range of the number of points for the hit. Here, it includes the maximum.</summary>
    public PointsRange addPointsRange = new(500, 1000);

    /// <summary>The intact target, visible until the hit.</summary>
    public SceneObject? wholeObject;

    /// <summary>Parent of the pieces into which the target breaks. The camera at the finish uses the rotation of this object.</summary>
    public Transform? shatterParent;

    /// <summary>Colliders below these objects do not count as hitting the target.</summary>
    public Transform?[] ignoreCollidersParent = [];

    /// <summary>A hit breaks the target and gives points, but does not win the run.</summary>
    public bool onlyKill;

    private readonly Pieces _pieces = new();
    private Collider? thisCollider;
    private bool canAddPoints = true;

    /// <summary>Raised when the target is hit.</summary>
    public static event Action? OnFinishTriggerEvent;

    /// <summary>Whether a target was hit in this attempt.</summary>
    public static bool IsDone { get; private set; }

    /// <summary>Whether the first body in the shredder is still being pulled in.</summary>
    public static bool IsShredding { get; private set; }

    protected override void OnCreated()
    {
        _last = this;
        IsDone = IsShredding = false;
        thisCollider = Get<Collider>();
        if (thisCollider != null)
            foreach (var parent in ignoreCollidersParent)
                if (parent != null)
                    foreach (var collider in parent.AllBelow<Collider>())
                        PhysicsWorld.Ignore(thisCollider, collider);
        if (itsShredder)
            AddHolders();
        if (shatterParent == null)
            return;
        _pieces.AddChildren(shatterParent);
        wholeObject.OrNone()?.SetActive(true);
        shatterParent.Object.SetActive(wholeObject == null);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(_last, this))
            IsDone = IsShredding = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (itsShredder)
        {
            Swallow(other);
            return;
        }
        if (IsDone)
            return;
        if (other.Above<RearWheelDrive>() is { } vehicle)
        {
            HitTarget(vehicle.rigid);
            vehicle.DoEndGame(false);
        }
        else if (other.Above<AffectOnKinematicRigids>()?.rigid.OrNone() is { } thrown)
        {
            HitTarget(thrown);
        }
    }

    public void HitTarget(Body hitRigid)
    {
        if (IsDone)
            return;
        AddPoints(hitRigid);
        IsDone = !onlyKill;
        LineCreator.RevertLastLinesAndCreateIt = false;
        thisCollider.OrNone()?.Enabled = false;
        if (CameraMove.Instance is { } camera)
        {
            camera.SetFinishTargetCameraPos(hitRigid.Position);
            if (shatterParent != null)
                camera.SetFinishTargetCameraRot(shatterParent.Rotation);
        }
        RandomClip.Play(clipsOnTrigger, clipsPitchRandom);
        if (wholeObject != null)
        {
            wholeObject.SetActive(false);
            shatterParent.OrNone()?.Object.SetActive(true);
        }
        _pieces.Release();
        OnFinishTriggerEvent?.Invoke();
        Blast.Around(hitRigid, BlastForce, BlastRadius);
    }

    /// <summary>Gives the points for the target, once.</summary>
    public void AddPoints(Body hitRigid)
    {
        if (!canAddPoints)
            return;
        canAddPoints = false;
        var points = Chance.Range(addPointsRange.X, addPointsRange.Y + 1);
        PointsManager.Instance?.ShowHitNotification(hitRigid.Position, points, true, Object);
    }
}
