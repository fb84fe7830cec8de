namespace Game;

/// <summary>
/// One part of a structure such as a building. It stands still until the vehicle or certain other bodies touch it. After that, it falls or
/// vanishes, can make connected parts fall too, and is missing in later attempts.
/// </summary>
public sealed class ShutterPart : Component
{
    /// <summary>Another part of the structure that is connected to this one.</summary>
    public sealed class Connection
    {
        public ShutterPart? shutterPart;

        /// <summary>Probability that the connected part falls together with this one.</summary>
        public float probabilityFactor;
    }

    private const int Broken = 1;

    public bool showTriggerEnterParticles;
    public ParticleController.Type triggerEnterParticles;
    public bool setParticleColor;
    public Color particleColor;

    /// <summary>Whether the part stays broken in later attempts.</summary>
    public bool permanentDisable = true;

    public bool isGrounded;

    public List<Connection> connectedShutterParts = [];

    private Collider? coll;
    private Body? rigid;

    /// <summary>Whether the part was supported when the structure was last checked.</summary>
    internal bool isSupported { get; set; }

    private int Key => HitMemory.HashOf(GetParentsNameString());

    private static ShutterPartsConfig? Config => ShutterPartsConfig.Instance;

    /// <summary>Whether the part has fallen or vanished.</summary>
    public bool IsActivated() => !Object.Active || rigid == null || !rigid.Kinematic;

    protected override void OnCreated()
    {
        coll = Get<Collider>();
        if (permanentDisable && HitMemory.WasHit(Key))
        {
            Object.SetActive(false);
            return;
        }
        rigid = Get<Body>();
        coll.OrNone()?.IsTrigger = true;
    }

    protected override void TriggerBegan(Collider other) => Touched(other.Object);

    protected override void ContactBegan(Contact contact) => Touched(contact.Other);

    private void Touched(SceneObject other)
    {
        if (rigid == null || !rigid.Kinematic && Falls())
            return;
        if (other.Layer != RearWheelDrive.CarLayerValue && other.Get<AffectOnKinematicRigids>() is null)
            return;
        coll.OrNone()?.IsTrigger = false;
        Config?.ReportFirstCollisionWithPlayerIfNeed();
        if (showTriggerEnterParticles && ParticleController.Instance is { } particles)
        {
            if (setParticleColor)
                particles.ShowParticle(Transform.Position, triggerEnterParticles, particleColor);
            else
                particles.ShowParticle(Transform.Position, triggerEnterParticles);
        }
        ActivateShutterPart(false, true);
    }

    /// <param name="forceRigid">Whether the part always falls. Otherwise it vanishes if the vehicle is fast.</param>
    /// <param name="allowActivationConnectedParts">Whether connected parts may fall too.</param>
    public void ActivateShutterPart(bool forceRigid, bool allowActivationConnectedParts)
    {
        if (!Object.Active || rigid == null)
            return;
        // Call Falls() only if necessary, because it can slow the vehicle down.
        if (!rigid.Kinematic && (Falls() || forceRigid))
            return;
        isSupported = false;
        if (forceRigid || Falls())
        {
            rigid.Kinematic = false;
            coll.OrNone()?.IsTrigger = false;
        }
        else
        {
            Object.SetActive(false);
        }
        if (permanentDisable)
            HitMemory.Remember(Key, Broken);
        if (allowActivationConnectedParts)
            foreach (var connection in connectedShutterParts)
                if (connection.shutterPart != null && Chance.Value < connection.probabilityFactor)
                    connection.shutterPart.ActivateShutterPart(true, false);
        Config?.UpdateCopletionBar();
    }

    private static bool Falls() => Config is not { CurrentState: false };

    /// <summary>Whether the part stands on the ground, or is held by connected parts that do. Parts can't be held from above.</summary>
    public bool IsSupported()
    {
        Config?.FindSupportedParts();
        return isSupported && !IsActivated();
    }

    /// <summary>Whether the part stands on the ground or on a part that is already known to be supported.</summary>
    internal bool IsHeld()
    {
        if (IsActivated())
            return false;
        if (isGrounded)
            return true;
        var height = Transform.Position.Y;
        foreach (var connection in connectedShutterParts)
        {
            var other = connection.shutterPart;
            if (other != null && other.isSupported && other.Transform.Position.Y <= height)
                return true;
        }
        return false;
    }

    public string GetParentsNameString() => HitMemory.PathOf(Transform);
}
