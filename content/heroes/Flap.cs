namespace GameContent;

/// <summary>Each tap is a beat of the wings, as long as he has strength for it. Warm air gives it back to him.</summary>
internal sealed class Flap : Trick
{
    /// <summary>Beats of whoever has rested, and so many are enough to learn it.</summary>
    private const int Most = 4, Lesson = 3;

    /// <summary>What warm air gives back.</summary>
    private const int Rested = 1;

    /// <summary>Seconds of gliding for one more.</summary>
    private const float Breath = 3.5f;

    /// <summary>Metres a second.</summary>
    private const float Lift = 4, Push = 3.5f;

    /// <summary>Of the speed at which he sinks, what is left when a beat begins.</summary>
    private const float Caught = 5;

    /// <summary>Seconds that his wings stay open between two taps: no beat costs him his flight.</summary>
    private const float Patience = 0.7f;

    /// <summary>Metres before the target that he glides.</summary>
    private const float Home = 60;

    private int _beats;
    private float _left = Most;
    private float _top;
    private HeroHand _hand = null!;
    private List<Thermal> _thermals = [];

    public override string Hint => "tap_on_arrows";

    public override bool IsByTaps => true;

    public override bool Leads => true;

    public override bool IsPossible => Flier.IsSteered;

    public void Rest() => _left = Math.Min(_left + Rested, Most);

    protected override void OnFirstFrame() => (_top, _hand, _thermals) = (Body.Position.Y, Get<HeroHand>()!, Search.First<FlightWay>()?.AllBelow<Thermal>() ?? []);

    /// <returns>Not a number where the finger is on none.</returns>
    private float FindGoal()
    {
        foreach (var thermal in _thermals)
            if (thermal.IsTapped(CameraMirrorController.ScenePointer))
                return thermal.Transform.Position.X;
        return float.NaN;
    }

    // The vehicle that he came from has its own idea of what is left.
    protected override void LateStep()
    {
        if (!Flier.IsSteered)
            return;
        _left = Math.Min(_left + Time.Delta / Breath, Most);
        if (PlayerInput.PointerHeld)
            Flier.FliesOnFor = Patience;
        if (PlayerInput.PointerDown)
            _hand.Goal = FindGoal();
        if (PlayerInput.PointerDown && _left >= 1 && Body.Position.Y < _top && !(SceneTarget.Ins.OrNone()?.EndPos.Z - Body.Position.Z < Home))
        {
            _left--;
            if (++_beats >= Lesson)
                Learn();
            var strength = MathF.Sqrt(HeroWay.Strength);
            Body.Velocity = new Vector3(Body.Velocity.X, Math.Max(Body.Velocity.Y, -Caught) + Lift * strength, Body.Velocity.Z + Push * strength);
            SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
        }
        BoostBar.Instance?.BarFillAmount(_left / Most);
    }
}
