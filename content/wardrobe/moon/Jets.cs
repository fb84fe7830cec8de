namespace GameContent;

/// <summary>
/// An astronaut's jets, which hold him up while the finger is down. Tells the player when to hold and when to let go.
/// </summary>
internal sealed class Jets : Trick
{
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
        vehicle.Get<StartingPose>()!.onRoof = OnRoof;
    }

    private AirBottle? Next => _line.OrNone()?.Next;

    protected override void OnFirstFrame() => _line = Search.First<BottleGuide>();

    public void Count() => _caught++;

    protected override void LateStep()
    {
        HasRested |= Flier.isAloft && !PlayerInput.PointerHeld;
        // The hints continue until the astronaut has landed.
        if (!Flier.isAloft && _caught >= BottlesToLearn)
            Learn();
    }
}
