namespace GameContent;

/// <summary>
/// The jets of an astronaut hold him up while the finger is down, and each bottle of air throws him higher. This sets how upgrades
/// do that in a level, and tells the player when to hold and when to let go.
/// </summary>
internal sealed class Jets : Trick
{
    /// <summary>Upward speed of the leap out of the vehicle, in metres a second.</summary>
    private const float Leap = 5;

    // The speed of the leap as shares of the one that reaches the target in the usual time, and the push of the jets as shares of
    // gravity: without any upgrade and with all.
    private const float SlowestLeap = 0.66f;
    private const float FastestLeap = 1.35f;
    private const float WeakestJets = 0.42f;
    private const float StrongestJets = 1.1f;

    /// <summary>The share of all that upgrades can add, by the share of upgrades: the first ones do the most.</summary>
    private static readonly Curve ByUpgrades = Curve.Lines((0, 0), (0.02f, 0.3f), (0.05f, 0.5f), (0.1f, 0.65f), (0.3f, 0.8f), (1, 1));

    /// <summary>The empty vehicle is faster than he is, and is not to fly along below him.</summary>
    private const float VehicleDrag = 2.5f;

    /// <summary>Bottles in one flight: who has caught so many knows when to hold and when to let go.</summary>
    private const int Lesson = 3;

    /// <summary>Seconds by which a finger comes later than it is told to.</summary>
    private const float Reaction = 0.5f;

    private int _caught;
    private AirLine? _line;

    public override string Hint => "hold";

    public override string Order =>
        Next is null ? "hold_to_target"
        : IsToHold ? "hold"
        : "let_go_bottle_below";

    /// <summary>The next bottle does not hang below him.</summary>
    public bool IsToHold => Next is not { } next || next.Transform.Position.Y > Flier.position.Y + StillToRise(Flier);

    /// <summary>Metres that he goes on up, or down, until a finger does something else.</summary>
    public static float StillToRise(RagdollController flier) => flier.velocity.Y * Reaction;

    /// <summary>The whole flight.</summary>
    protected override float Longest => float.PositiveInfinity;

    public override bool IsPossible => Flier.isAloft && !GameManager.win;

    /// <summary>See <see cref="StartingPose.onRoof"/>.</summary>
    private static readonly Vector2 OnRoof = new(1.15f, 0.4f);

    /// <summary>They burn.</summary>
    public bool Lifts => Flier.isAloft && PlayerInput.PointerHeld;

    /// <summary>The finger was up in this flight.</summary>
    public bool HasRested { get; private set; }

    public static void AddTo(SceneBuilder _, RearWheelDrive vehicle)
    {
        vehicle.ragdollController!.Object.Add<Jets>();
        vehicle.ragdollController.Object.Add<TargetDive>();
        vehicle.Get<StartingPose>()!.onRoof = OnRoof;
    }

    /// <summary>Seconds to a target: the farther it is, the faster he flies.</summary>
    public static float TimeTo(float distance) => 6 + 0.01f * distance;

    protected override void OnCreated()
    {
        base.OnCreated();
        JumpTrigger.OnJumpEvent += SetStrength;
    }

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= SetStrength;

    private AirBottle? Next => _line.OrNone()?.Next;

    protected override void OnFirstFrame() => _line = Search.First<AirLine>();

    private void SetStrength()
    {
        if (SceneTarget.Ins is not { } target || LevelUpgrades.Ins is not { } throws)
            return;
        DriverThrow.LetOut(Flier, VehicleDrag);
        // Otherwise chance would push him, and decide whether he reaches the first bottle.
        Flier.SetCustomAddTorque(default, default);
        var way = target.Transform.Position.Z - Flier.position.Z;
        var pace = way / TimeTo(way);
        var gravity = -PhysicsWorld.Gravity.Y * RagdollRotationHandler.StiffMass;
        throws.maxUpgradeLvl = CarParameterManager.MaxEngineUpgradesLevels;
        throws.curve = ByUpgrades;
        throws.startVelocityMin = new Vector3(0, Leap, pace * SlowestLeap);
        throws.startVelocityMax = new Vector3(0, Leap, pace * FastestLeap);
        throws.flyingVelocityMin = new Vector3(0, gravity * WeakestJets, 0);
        throws.flyingVelocityMax = new Vector3(0, gravity * StrongestJets, 0);
    }

    public void Count() => _caught++;

    protected override void LateStep()
    {
        HasRested |= Flier.isAloft && !PlayerInput.PointerHeld;
        // Until he has come down he is told.
        if (!Flier.isAloft && _caught >= Lesson)
            Learn();
    }
}
