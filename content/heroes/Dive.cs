namespace GameContent;

/// <summary>
/// With his arms at his sides, a hero shoots ahead while he falls. Whoever opens them again in time gets farther than by gliding
/// alone.
/// </summary>
internal sealed class Dive : Trick
{
    /// <summary>Metres a second, each second.</summary>
    private const float Push = 11;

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
        Flier.SetConstantForce(new Vector3(0, 0, Push * Hero.Mass));
        if (Flier.IsSteered && (_dived += Time.Delta) >= Least)
            Learn();
    }
}
