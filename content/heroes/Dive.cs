namespace GameContent;

/// <summary>Tells the player to lift the finger when a hoop hangs below the hero's course, so that the hero dives to it.</summary>
internal sealed class Dive : Trick
{
    /// <summary>How long the finger must be up to count as a deliberate dive, in seconds.</summary>
    private const float ShortestDive = 0.4f;

    /// <summary>Largest sideways distance of a hoop that the hero can reach by a dive, in metres.</summary>
    private const float MaxSideways = 3.5f;

    /// <summary>A hoop must be at least this far below the hero to be reached by a dive, in metres.</summary>
    private const float MinBelow = 2;

    /// <summary>A hoop must be at most this far ahead to be reached by a dive, in seconds of flight.</summary>
    private const float MaxSecondsAhead = 1.6f;

    /// <summary>
    /// Distance past the hoop, in metres, at which the player should press again. The hoop has thrown the hero upward by then.
    /// </summary>
    private const float PastHoop = 4;

    private float _diveTime;
    private List<Hoop> _hoops = [];

    public override string Hint => "let_go_hoop_below";

    public override bool IsPossible => Flier.IsSteered && HasHoopBelow();

    public override bool IsToLetGo => IsPossible;

    protected override void OnFirstFrame() => _hoops = Search.First<FlightStops>()?.AllBelow<Hoop>() ?? [];

    private bool HasHoopBelow()
    {
        foreach (var hoop in _hoops)
        {
            var toHoop = hoop.Transform.Position - Body.Position;
            if (
                hoop.isLow
                && toHoop.Z > -PastHoop
                && toHoop.Z < MaxSecondsAhead * Body.Velocity.Z
                && Math.Abs(toHoop.X) < MaxSideways
                && (toHoop.Y < -MinBelow || !PlayerInput.PointerHeld)
            )
                return true;
        }
        return false;
    }

    protected override void LateStep()
    {
        if (!GameManager.inGameplay || PlayerInput.PointerHeld)
            return;
        if (Flier.IsSteered && (_diveTime += Time.Delta) >= ShortestDive)
            Learn();
    }
}
