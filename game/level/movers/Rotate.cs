namespace Game;

/// <summary>Rotates its object. When the player hits the object, the object stops rotating, falls off and gives points.</summary>
public sealed class Rotate : Component
{
    private const float SlowDownRate = 0.5f;
    private const float NoForce = 0.0001f;
    private const float AtOnce = 0.001f;

    public bool disableAtFirstAttemptPerLevel;
    public bool rotateOnlyInGameplay;
    public bool stopInGameplay;
    public bool useSpeedMultiplier;

    /// <summary>Factor of the rotation speed. It falls to 0 after the player has knocked the object.</summary>
    public float speerMultiplier = 1;

    /// <summary>Rotation speed about the object's own axes, in degrees per second.</summary>
    public Vector3 rotateSpeed;

    /// <summary>Multiplies the speed by a random factor from -1 to 1.</summary>
    public bool random_;

    public bool disableIfLowQuality;

    /// <summary>Seconds that the object keeps rotating after a hit. If negative, the object stops rotating at once.</summary>
    public float disableDelay = -1;

    /// <summary>Whether the player can knock the object off.</summary>
    public bool disableOnCollision;

    public bool slowDownOnCollision;

    /// <summary>Turns the object into a physics body when it is knocked off.</summary>
    public bool disableRigidKinematicOnCollision;

    /// <summary>Fraction of the vehicle's velocity that the object receives.</summary>
    public float vehicleVelocityFactorOnCollision;

    /// <summary>Added to the spin of a vehicle that knocks the object, in radians per second.</summary>
    public float vehicleAngularVelocityValueOnCollision;
    public bool unparentOnCollision;

    /// <summary>Other rotating objects that are knocked off when this one is.</summary>
    public Rotate?[] disableWithCollision = [];

    public PointsRange pointsToAdd;

    /// <summary>Uses another speed while the screen is touched.</summary>
    public bool enableOnInput;

    /// <summary>Rotation speed about each axis while the player holds the screen, in degrees per second.</summary>
    public Vector3 rotateSpeedOnInputDown;
    public bool useScaledTime;
    public bool useRandomRotationOnAwake;

    /// <summary>Maximum random rotation at the start, in degrees about each axis.</summary>
    public Vector3 randomRotationOnAwake;

    /// <summary>Strength of a steady force that rolls a vehicle to one side after it has touched the object.</summary>
    public float addConstantForceZAxisOnCollision;

    private Vector3 rotateSpeedOnInputUp;
    private bool isCollision;
    private bool _isBeingKnocked;
    private bool canAddConstantForce;
    private Body? rigid;
    private bool pointsAdded;

    private bool IsStopped => stopInGameplay && GameManager.inGameplay;

    private bool PaysPoints => pointsToAdd is { X: > 0, Y: > 0 };

    protected override void OnCreated()
    {
        if (useRandomRotationOnAwake)
            Transform.Turn(randomRotationOnAwake * Chance.Value);
        if (disableAtFirstAttemptPerLevel && GameManager.Instance is { AttemptsPerLevel: 0 })
        {
            Destroy(this);
            return;
        }
        canAddConstantForce = Math.Abs(addConstantForceZAxisOnCollision) >= NoForce;
        if (disableRigidKinematicOnCollision)
            rigid = Get<Body>();
        if (!PaysPoints)
            return;
        Object.Tag = HitTags.HitPointAdded;
        foreach (var part in AllBelow<Collider>(inactive: true))
            part.Object.Tag = HitTags.HitPointAdded;
    }

    protected override void OnFirstFrame()
    {
        if (random_)
            rotateSpeed *= Chance.Range(-1f, 1f);
        if (disableIfLowQuality)
        {
            QualityManager.QualityChangeEvent += UpdateScriptEnabled;
            UpdateScriptEnabled(QualityManager.Instance is { HqEnabled: true });
        }
        rotateSpeedOnInputUp = rotateSpeed;
    }

    protected override void OnDestroyed() => QualityManager.QualityChangeEvent -= UpdateScriptEnabled;

    public void UpdateScriptEnabled(bool on) => Enabled = on;

    protected override void FrameStep()
    {
        if (IsStopped)
        {
            Enabled = false;
            return;
        }
        if (rotateOnlyInGameplay && !GameManager.inGameplay)
            return;
        if (enableOnInput)
            rotateSpeed = Maths.Lerp(rotateSpeed, PlayerInput.PointerHeld ? rotateSpeedOnInputDown : rotateSpeedOnInputUp, Time.Delta);
        var turn = rotateSpeed * (useScaledTime ? Time.Delta : Time.RealDelta);
        Transform.Turn(useSpeedMultiplier ? turn * speerMultiplier : turn);
        if (useSpeedMultiplier && isCollision && slowDownOnCollision)
            speerMultiplier = Maths.MoveTowards(speerMultiplier, 0, SlowDownRate * Time.Delta);
    }

    protected override void ContactBegan(Contact contact)
    {
        if (IsStopped || contact.Points.IsEmpty)
            return;
        var at = contact.Points[0].Position;
        if (!pointsAdded && PaysPoints)
        {
            pointsAdded = true;
            PointsManager.Instance?.ShowHitNotification(at, pointsToAdd.Random(), true, Object);
        }
        if (!disableOnCollision && !canAddConstantForce || !IsPlayer(contact.Other))
            return;
        if (disableOnCollision)
            DoCollision(at);
        else
            TryAddConstantForce();
    }

    private static bool IsPlayer(SceneObject other) =>
        other.Above<RearWheelDrive>() is not null
        || other.Above<RagdollController>() is not null
        || other.Above<RagdollSoundController>() is not null;

    public void TryAddConstantForce()
    {
        if (!canAddConstantForce)
            return;
        canAddConstantForce = false;
        NewCarCounterManager.Instance?.CarScript?.SetInputConstantForceState(true, addConstantForceZAxisOnCollision);
    }

    public void DoCollision() => DoCollision(Transform.Position);

    public void DoCollision(Vector3 at)
    {
        // Two objects may each list the other as connected. Without this check, they would knock each other off endlessly.
        if (_isBeingKnocked)
            return;
        isCollision = true;
        _isBeingKnocked = true;
        TryAddConstantForce();
        CancelCall(SwitchOff);
        disableOnCollision = false;
        if (disableDelay > AtOnce)
            CallLater(SwitchOff, disableDelay);
        else
            SwitchOff();
        if (rigid != null)
            Throw(rigid);
        if (unparentOnCollision)
            Transform.SetParent(null);
        foreach (var other in disableWithCollision)
            other.OrNone()?.DoCollision(at);
        _isBeingKnocked = false;
    }

    private void SwitchOff() => Enabled = false;

    private void Throw(Body body)
    {
        body.UseGravity = true;
        body.Kinematic = false;
        if (Maths.NearlyEqual(vehicleVelocityFactorOnCollision, 0))
            return;
        body.Velocity = RearWheelDrive.Velocity * (Vary() * vehicleVelocityFactorOnCollision);
        var spin = RearWheelDrive.AngularVelocity;
        body.Spin = new Vector3(Vary(spin.X), Vary(spin.Y), Vary(spin.Z));
    }

    private static float Vary() => Chance.Range(0.875f, 1.125f);

    private float Vary(float spin) =>
        (spin + vehicleAngularVelocityValueOnCollision) * Vary() * (Chance.Value < 0.5f ? 1 : -1);
}
