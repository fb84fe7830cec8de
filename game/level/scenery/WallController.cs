namespace Game;

/// <summary>A wall that breaks into its pieces when a thrown character or prop hits it.</summary>
public sealed class WallController : Component
{
    /// <summary>Prepares the wall when this component is created instead of in the first frame.</summary>
    public bool executeInAwake;

    /// <summary>The intact wall.</summary>
    public SceneObject? noShutterParent;

    /// <summary>Parent of the pieces.</summary>
    public SceneObject? shutterParent;

    public bool firstHit = true;

    /// <summary>Adds the vehicle's velocity to the pieces.</summary>
    public bool addVehicleVelocity;

    /// <summary>Minimum and maximum fraction of the vehicle's velocity that a piece receives.</summary>
    public Vector2 velocityFactorMinMax = new(0.8f, 1.2f);

    /// <summary>Minimum and maximum fraction of the vehicle's spin that a piece receives.</summary>
    public Vector2 velocityAngularFactorMinMax = new(0.15f, 0.3f);
    public SceneEvent TriggerEnteredEvent = new();

    private List<Body> wallRigids = [];
    private Collider? coll;
    private bool wasTriggered;

    protected override void OnCreated()
    {
        if (executeInAwake)
            Init();
    }

    protected override void OnFirstFrame()
    {
        if (!executeInAwake)
            Init();
    }

    public void Init()
    {
        if (noShutterParent != null && shutterParent != null)
        {
            wallRigids = shutterParent.AllBelow<Body>();
            ShowPieces(false);
        }
        else
        {
            wallRigids = AllBelow<Body>();
        }
        coll = Get<Collider>();
        coll.OrNone()?.IsTrigger = true;
    }

    private void ShowPieces(bool shown)
    {
        noShutterParent.OrNone()?.SetActive(!shown);
        shutterParent.OrNone()?.SetActive(shown);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (wasTriggered || other.Get<AffectOnKinematicRigids>() is null)
            return;
        wasTriggered = true;
        coll.OrNone()?.Enabled = false;
        if (firstHit)
        {
            firstHit = false;
            ShowPieces(true);
        }
        TriggerEnteredEvent.Raise();
        foreach (var piece in wallRigids)
            piece.OrNone()?.Kinematic = false;
        if (addVehicleVelocity)
            ThrowPieces();
    }

    private void ThrowPieces()
    {
        foreach (var piece in wallRigids)
        {
            if (piece == null)
                continue;
            piece.Velocity = RearWheelDrive.Velocity * velocityFactorMinMax.Random();
            piece.Spin = RearWheelDrive.AngularVelocity * velocityAngularFactorMinMax.Random();
        }
    }
}
