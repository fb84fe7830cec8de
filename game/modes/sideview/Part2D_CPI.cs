namespace Game;

/// <summary>
/// A car part that can fall off, such as a door or a bumper. While attached it only registers hits. After enough hits it comes off and
/// moves on its own, and this component switches off.
/// </summary>
public sealed class Part2D_CPI : Component
{
    private const double HitInterval = 1;
    private const double FreeAfter = 1.5;
    private const float BackwardShare = -0.5f;
    private const float WildSpin = 3;

    // True until any part of the car is hit. The first part to be hit comes off at once.
    private static bool itsFirstCollision = true;

    /// <summary>Minimum and maximum number of hits until the part falls off.</summary>
    public (int Min, int Max) detachMinMaxRandom = (2, 5);

    /// <summary>Parts that fall off together with this one.</summary>
    public Part2D_CPI?[] partConnected = [];

    /// <summary>Parts behind this one, which register no hits until this one is gone.</summary>
    public Part2D_CPI?[] partToEnabled = [];

    private CarController? myCarController;
    private CarSlingshotController? myCarClingshotController;
    private Collider2D polyColl2D = null!;
    private Body2D rigid2D = null!;
    private int detachCount = 5;
    private double nextDetachTime;
    private bool waitingForEnable;
    private bool awaked;

    private SideViewVehicle? Car => myCarController.OrNone() ?? (SideViewVehicle?)myCarClingshotController.OrNone();

    public Vector2 CarVelocity => Car?.MyVelocity ?? Vector2.Zero;

    public float CarAngularVelocity => Car?.carRigid.AngularVelocity ?? 0;

    public bool CarAfterJumpDelay => myCarController.OrNone()?.afterJumpDelay ?? myCarClingshotController.OrNone()?.afterJump ?? false;

    public Vector3 Position => Transform.Position;

    public bool CanDetach => Enabled && polyColl2D.Enabled && polyColl2D.IsTrigger;

    public bool IsDetached => !Enabled;

    public Vector2 Velocity
    {
        set
        {
            if (!rigid2D.Kinematic)
                rigid2D.Velocity = value;
        }
    }

    protected override void OnCreated() => Prepare();

    // Sets the part up once. Another part may call this before this part's OnCreated runs.
    private void Prepare()
    {
        if (awaked)
            return;
        awaked = true;
        itsFirstCollision = true;
        detachCount = Chance.Range(detachMinMaxRandom.Min, detachMinMaxRandom.Max + 1);
        polyColl2D = Get<Collider2D>()!;
        rigid2D = Get<Body2D>()!;
        myCarController = Above<CarController>();
        myCarClingshotController = Above<CarSlingshotController>();
    }

    protected override void OnFirstFrame()
    {
        foreach (var part in partToEnabled)
        {
            if (part == null)
                continue;
            part.Prepare();
            part.DisableCollider();
        }
    }

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (!Enabled || other.IsTrigger || !CarAfterJumpDelay || SideViewLayers.IsOfCar(other.Object)
            || other.Object.Tag == SideViewLayers.HarmlessTag || Time.Now < nextDetachTime)
        {
            return;
        }
        if (itsFirstCollision)
        {
            itsFirstCollision = false;
            detachCount = 0;
        }
        nextDetachTime = Time.Now + HitInterval;
        if (--detachCount <= 0)
            EnableRigid(addForce: false, inverseForceX: false);
    }

    /// <summary>Detaches the part from the car.</summary>
    /// <param name="addForce">Whether to throw the part upward, away from the car.</param>
    /// <param name="inverseForceX">Whether to throw the part back over the car with a spin.</param>
    public void EnableRigid(bool addForce, bool inverseForceX)
    {
        if (!Enabled)
            return;
        var velocity = CarVelocity;
        var spin = CarAngularVelocity * (inverseForceX ? WildSpin : 1);
        if (addForce)
        {
            velocity = SideViewVehicle.Rotated(velocity, Chance.Range(5f, 25f)) * Chance.Range(0.8f, 1.2f);
            spin *= Chance.Range(1f, 1.5f);
        }
        else
        {
            velocity *= Chance.Range(0.8f, 1f);
            spin *= Chance.Range(0.8f, 1f);
        }
        if (inverseForceX)
            velocity.X *= BackwardShare;
        Transform.SetParent(null);
        polyColl2D.IsTrigger = false;
        rigid2D.Kinematic = false;
        rigid2D.Velocity = velocity;
        rigid2D.AngularVelocity = spin;
        // Switch this part off first. A connected part also calls EnableRigid for the parts connected to it, which may include this one.
        Enabled = false;
        foreach (var part in partConnected)
            if (part != null && part.polyColl2D.IsTrigger)
                part.EnableRigid(addForce, inverseForceX);
        foreach (var part in partToEnabled)
            if (part != null && !part.waitingForEnable)
                part.EnableCollider(FreeAfter);
    }

    public void EnableCollider(double delay)
    {
        if (!Enabled)
            return;
        waitingForEnable = true;
        StartRoutine(EnableLater(delay));
    }

    private IEnumerator EnableLater(double delay)
    {
        yield return Wait.RealSeconds(delay);
        polyColl2D.Enabled = true;
    }

    public void DisableCollider() => polyColl2D.Enabled = false;

    public void AddForce(Vector2 force, ForceMode mode)
    {
        if (Enabled && !rigid2D.Kinematic)
            rigid2D.AddForce(force, mode);
    }
}
