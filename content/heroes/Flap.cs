namespace GameContent;

/// <summary>
/// Each tap is a beat of the wings. On the arrows of warm air it is a great one that costs nothing; anywhere else it is small,
/// and tires him.
/// </summary>
internal sealed class Flap : Trick
{
    /// <summary>Beats of whoever has rested, and so many on arrows are enough to learn it.</summary>
    private const int Most = 4, Lesson = 2;

    /// <summary>What warm air gives back.</summary>
    private const int Rested = 1;

    /// <summary>Seconds of gliding for one more.</summary>
    private const float Breath = 3.5f;

    // Metres a second: upward, forward, and at which he still sinks when the beat begins.
    private static readonly (float Lift, float Push, float Caught) Great = (8, 8, 1), Small = (2.5f, 0, 8);

    /// <summary>
    /// Seconds that his wings stay open after a tap on arrows, which is time for the next ones, even if he misses some; and after
    /// any other tap.
    /// </summary>
    private const float Glide = 3.2f, Patience = 2;

    /// <summary>Seconds by which each upgrade lets a resting finger hold his wings open for longer.</summary>
    private const float Stamina = 1;

    /// <summary>Metres before the target that he glides, back from the last warm air to the middle.</summary>
    private const float Home = 60;

    /// <summary>Metres above the middle of the target.</summary>
    private const float Spare = 7;

    private int _beats;
    private float _left = Most;
    private float _top, _target;

    /// <summary>Seconds since a beat of his wings, or warm air.</summary>
    private float _spread;

    private HeroHand _hand = null!;
    private List<Thermal> _thermals = [];
    private Thermal? _next;

    public override string Hint => "tap_on_arrows";

    public override bool IsByTaps => true;

    public override bool Leads => true;

    public override bool IsPossible => Flier.IsSteered && _thermals.Exists(static one => one.IsToTap);

    private bool IsHome => _target - Body.Position.Z < Home;

    /// <summary>Above the way down from the edge: who were carried up there would fly over the target.</summary>
    public bool IsHigh => Body.Position.Y > Maths.Lerp(_top, Bullseye.Middle + Spare, Body.Position.Z / _target);

    public void Rest() => (_left, _spread) = (Math.Min(_left + Rested, Most), 0);

    protected override void OnFirstFrame()
    {
        _top = Body.Position.Y;
        _target = SceneTarget.Ins.OrNone()?.EndPos.Z ?? float.PositiveInfinity;
        _hand = Get<HeroHand>()!;
        _thermals = Search.First<FlightWay>()?.AllBelow<Thermal>() ?? [];
        SlowLesson.AddTo(Object, isNow: () => _thermals.Exists(static one => one.IsToTap), isDone: () => _beats > 0);
    }

    private Thermal? FindTapped()
    {
        // Nobody knows yet in his very first flight: any tap means what is shown.
        var isNew = _beats == 0 && GameManager.Instance is { AttemptsCounter: <= 1 };
        foreach (var thermal in _thermals)
            if (thermal.IsTapped(CameraMirrorController.ScenePointer) || isNew && thermal.IsToTap)
                return thermal;
        return null;
    }

    private void Tap()
    {
        if (FindTapped() is { } thermal)
        {
            _next = thermal;
            thermal.Follow();
            if (++_beats >= Lesson)
                Learn();
            Beat(Great);
            StayOpen(Glide);
            return;
        }
        if (_thermals.Exists(static one => one.IsToTap))
            Search.First<SpeedGain>()?.Call("beside_arrows");
        foreach (var missed in _thermals)
            missed.Call();
        // Who taps once more is still on his way there.
        if (_next.OrNone() is not { IsAhead: true })
        {
            _next = null;
            _hand.Goal = float.NaN;
        }
        if (_left < 1)
            return;
        _left--;
        Beat(Small);
    }

    private void Beat((float Lift, float Push, float Caught) beat)
    {
        _spread = 0;
        if (IsHome)
            return;
        var strength = MathF.Sqrt(HeroWay.Strength);
        var rise = IsHigh ? Body.Velocity.Y : Math.Max(Body.Velocity.Y, -beat.Caught) + beat.Lift * strength;
        Body.Velocity = new Vector3(Body.Velocity.X, rise, Body.Velocity.Z + beat.Push * strength);
        if (beat.Push > 0)
            Search.First<SpeedGain>()?.Show(beat.Push * strength);
        SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
    }

    private void StayOpen(float seconds) => Flier.FliesOnFor = Math.Max(Flier.FliesOnFor, seconds);

    // The vehicle that he came from has its own idea of what is left.
    protected override void LateStep()
    {
        if (!Flier.IsSteered)
            return;
        _left = Math.Min(_left + Time.Delta / Breath, Most);
        if (PlayerInput.PointerDown)
            Tap();
        // From the middle he sees the next arrows, on whichever side they are.
        if (_next != null || IsHome)
            _hand.Goal = _next.OrNone() is { IsAhead: true } thermal ? thermal.Transform.Position.X : 0;
        _spread += Time.Delta;
        if (IsHome || PlayerInput.PointerHeld && _spread < Glide + Stamina * (CarParameterManager.Instance?.AvgUpgradesLvl ?? 0))
            StayOpen(Patience);
        // Wings that are only held open carry nobody for long.
        else if (PlayerInput.PointerHeld)
            Flier.SetConstantForce(Vector3.Zero);
        BoostBar.Instance?.BarFillAmount(_left / Most);
    }
}
