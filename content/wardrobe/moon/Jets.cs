namespace GameContent;

/// <summary>
/// An astronaut's jets, which hold him up while the finger is down. Sets their strength in each level by the upgrades, and
/// tells the player when to hold and when to let go.
/// </summary>
internal sealed class Jets : Trick
{
    /// <summary>Upward speed of the jump out of the vehicle, in metres per second.</summary>
    private const float JumpSpeed = 5;

    /// <summary>Forward speed without any upgrade, relative to the speed that reaches the target in the intended flight time.</summary>
    private const float SlowestSpeed = 0.66f;

    /// <summary>Forward speed with all upgrades, relative to the speed that reaches the target in the intended flight time.</summary>
    private const float FastestSpeed = 1.35f;

    /// <summary>Upward push of the astronaut's jets without any upgrade, relative to gravity.</summary>
    private const float WeakestJets = 0.42f;

    /// <summary>Upward push of the astronaut's jets with all upgrades, relative to gravity.</summary>
    private const float StrongestJets = 1.1f;

    /// <summary>
    /// Fraction of the upgrades' full effect, depending on the fraction of upgrades bought. The first upgrades add the most.
    /// </summary>
    private static readonly Curve GainByUpgrades = Curve.Lines((0, 0), (0.02f, 0.3f), (0.05f, 0.5f), (0.1f, 0.65f), (0.3f, 0.8f), (1, 1));

    /// <summary>
    /// Number of upgrades that players usually have when they come to a level, for each level of the game. Only further upgrades make the
    /// jets stronger there.
    /// </summary>
    private static readonly Curve UsualUpgrades = Curve.Lines((0, 0), (1, 2), (2, 5), (36, 40));

    /// <summary>
    /// Number of bottles caught in one flight after which a player knows when to hold and when to let go.
    /// </summary>
    private const int BottlesToLearn = 3;

    /// <summary>Time that a player needs to react to a hint, in seconds.</summary>
    private const float Reaction = 0.5f;

    private int _caught;
    private BottleGuide? _line;

    public override string Hint => "hold";

    public override string Order =>
        Next is null ? "hold_to_target"
        : IsToHold ? "hold"
        : "let_go_bottle_below";

    /// <summary>
    /// True if the player should hold the finger down now: the next bottle isn't below the astronaut, or no bottle is left.
    /// </summary>
    public bool IsToHold => Next is not { } next || next.Transform.Position.Y > Flier.position.Y + StillToRise(Flier);

    /// <summary>
    /// How far the astronaut will still rise (or sink, if negative) before the player can react, in metres.
    /// </summary>
    public static float StillToRise(RagdollController flier) => flier.velocity.Y * Reaction;

    /// <summary>The hints for using the jets continue for the whole flight.</summary>
    protected override float Longest => float.PositiveInfinity;

    public override bool IsPossible => Flier.isAloft && !GameManager.win;

    /// <summary>How far up and forward a waiting astronaut is drawn, in metres, so that he sits on the roof.</summary>
    private static readonly Vector2 OnRoof = new(1.15f, 0.4f);

    /// <summary>Whether the astronaut's jets burn now.</summary>
    public bool Lifts => Flier.isAloft && PlayerInput.PointerHeld;

    /// <summary>True if the player has lifted the finger at any time in this flight.</summary>
    public bool HasRested { get; private set; }

    public static void AddTo(SceneBuilder _, RearWheelDrive vehicle)
    {
        vehicle.ragdollController!.Object.Add<Jets>();
        vehicle.ragdollController.Object.Add<TargetDive>();
        vehicle.Get<StartingPose>()!.onRoof = OnRoof;
    }

    /// <summary>
    /// Intended duration of a flight, in seconds. It grows more slowly than the distance, so the astronaut flies faster to far targets.
    /// </summary>
    public static float TimeTo(float distance) => 6 + 0.01f * distance;

    protected override void OnCreated()
    {
        base.OnCreated();
        JumpTrigger.OnJumpEvent += SetStrength;
    }

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= SetStrength;

    private AirBottle? Next => _line.OrNone()?.Next;

    protected override void OnFirstFrame() => _line = Search.First<BottleGuide>();

    private void SetStrength()
    {
        if (SceneTarget.Ins is not { } target || LevelUpgrades.Ins is not { } throws)
            return;
        DriverThrow.LetOut(Flier);
        // Leave out the random torque: otherwise it could decide whether the astronaut reaches the first bottle.
        Flier.SetCustomAddTorque(default, default);
        var distance = target.Transform.Position.Z - Flier.position.Z;
        var speed = distance / TimeTo(distance);
        var gravity = -PhysicsWorld.Gravity.Y * RagdollRotationHandler.StiffMass;
        throws.minUpgradeLvl = UsualUpgrades.At(DriverThrow.LevelNumber);
        throws.maxUpgradeLvl = CarParameterManager.MaxEngineUpgradesLevels;
        throws.curve = GainByUpgrades;
        throws.startVelocityMin = new Vector3(0, JumpSpeed, speed * SlowestSpeed);
        throws.startVelocityMax = new Vector3(0, JumpSpeed, speed * FastestSpeed);
        throws.flyingVelocityMin = new Vector3(0, gravity * WeakestJets, 0);
        throws.flyingVelocityMax = new Vector3(0, gravity * StrongestJets, 0);
    }

    public void Count() => _caught++;

    protected override void LateStep()
    {
        HasRested |= Flier.isAloft && !PlayerInput.PointerHeld;
        // The hints continue until the astronaut has landed.
        if (!Flier.isAloft && _caught >= BottlesToLearn)
            Learn();
    }
}
