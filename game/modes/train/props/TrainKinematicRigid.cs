namespace Game;

/// <summary>
/// A railcar that stays on its track until the player's vehicle or a body with <see cref="AffectOnKinematicRigids"/> hits it. After that,
/// it moves freely.
/// </summary>
public sealed class TrainKinematicRigid : Component
{
    public bool activeOnlyInGameplay;
    public Transform? customParent;
    public bool addForwardVelocity = true;

    /// <summary>
    /// Forward speed that the railcar gets when it comes loose while the train moves at full speed, in metres per second.
    /// </summary>
    public float forwardVelocityFactor = 15;

    /// <summary>Whether this railcar, once set free, can also set free other objects that it touches.</summary>
    public bool addAffectOnKinematicRigidOnContact;

    /// <summary>Probability, in percent, that a railcar that was set free can also set free other objects.</summary>
    public int addAffectOnKinematicProbability = 100;

    public bool useProbabilityEnableRigid;

    /// <summary>Probability that a hit sets the railcar free, from 0 to 1.</summary>
    public float probabilityEnableRigid = 1;
    public SceneEvent OnContactEnterEvent = new();

    private List<Body> rigids = [];
    private List<Collider> colls = [];

    public RailcarController? myRailcar { get; private set; }

    protected override void OnCreated()
    {
        myRailcar = Get<RailcarController>();
        if (myRailcar?.railwayMeshTransform.OrNone() is { } mesh)
            mesh.Object.Add<TrainCollisionListener>().myTrainKinematicRigid = this;
    }

    protected override void OnFirstFrame()
    {
        rigids = AllBelow<Body>();
        colls = AllBelow<Collider>();
        foreach (var body in rigids)
            body.Kinematic = true;
    }

    protected override void ContactBegan(Contact contact) => Touched(contact.OtherCollider);

    protected override void TriggerBegan(Collider other) => Touched(other);

    internal void Touched(Collider other)
    {
        if (!Enabled || activeOnlyInGameplay && !GameManager.wasInGameplay)
            return;
        if (AffectOnKinematicRigids.IsOn(other) || other.Object.Layer == RearWheelDrive.CarLayerValue)
            BreakLoose();
    }

    private void BreakLoose()
    {
        if (useProbabilityEnableRigid && Chance.Value > probabilityEnableRigid || rigids.Count == 0)
            return;
        myRailcar.OrNone()?.Enabled = false;
        foreach (var body in rigids)
        {
            if (
                addAffectOnKinematicRigidOnContact
                && (addAffectOnKinematicProbability >= 100 || Chance.Range(0, 100) < addAffectOnKinematicProbability)
            )
                body.Object.Add<AffectOnKinematicRigids>();
            body.Kinematic = false;
            if (body.Transform != Transform)
                body.Transform.SetParent(Transform);
        }
        foreach (var collider in colls)
            collider.IsTrigger = false;
        if (addForwardVelocity)
        {
            var push = Transform.Forward * ((myRailcar.OrNone()?.tc.OrNone()?.throttle ?? 0) * forwardVelocityFactor);
            foreach (var body in rigids)
                body.AddForce(push, ForceMode.VelocityChange);
        }
        OnContactEnterEvent.Raise();
        Enabled = false;
    }
}
