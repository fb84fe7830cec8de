namespace GameContent;

/// <summary>Tells the player to let go for a hoop that hangs below the hero's way.</summary>
internal sealed class Dive : Trick
{
    /// <summary>Seconds of a dive that is meant.</summary>
    private const float Least = 0.4f;

    // Metres: from him to a hoop that he comes to by a dive, aside of him and below, and seconds from there to it.
    private const float Aside = 3.5f, Below = 2, Soon = 1.6f;

    /// <summary>Metres behind it, where he is thrown up again and needs his wings.</summary>
    private const float Through = 4;

    private float _dived;
    private List<Hoop> _hoops = [];

    public override string Hint => "let_go_hoop_below";

    public override bool IsPossible => Flier.IsSteered && HasHoopBelow();

    public override bool IsToLetGo => IsPossible;

    protected override void OnFirstFrame() => _hoops = Search.First<FlightWay>()?.AllBelow<Hoop>() ?? [];

    private bool HasHoopBelow()
    {
        foreach (var hoop in _hoops)
        {
            var way = hoop.Transform.Position - Body.Position;
            if (
                hoop.isLow
                && way.Z > -Through
                && way.Z < Soon * Body.Velocity.Z
                && Math.Abs(way.X) < Aside
                && (way.Y < -Below || !PlayerInput.PointerHeld)
            )
                return true;
        }
        return false;
    }

    protected override void LateStep()
    {
        if (!GameManager.inGameplay || PlayerInput.PointerHeld)
            return;
        if (Flier.IsSteered && (_dived += Time.Delta) >= Least)
            Learn();
    }
}
