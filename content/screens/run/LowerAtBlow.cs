namespace GameContent;

/// <summary>
/// Holds a number that stands between the coins and the level as long as the way ahead matters. From the first blow on that is
/// what the run is about: it comes down below them, where there is room, and grows. So does a stunt's name, in the open sky.
/// </summary>
internal sealed class LowerAtBlow : Component
{
    /// <summary>From the left edge.</summary>
    private const float Margin = 42;

    private const float Rate = 24;

    /// <summary>Real seconds that it is told aloft. Then the way ahead matters again.</summary>
    private const float Aloft = 1.1f;

    private const float Unseen = 0.01f;

    /// <summary>Between the coins and the level, clear of both.</summary>
    private const float HighRoom = 310;

    public BlowPlace place = null!;

    /// <summary>The place after a win.</summary>
    public BlowPlace won = null!;

    /// <summary>The same in flight, if it does not stay above.</summary>
    public BlowPlace? aloft;

    /// <summary>What is told there: a number, and the words above it.</summary>
    public UiText? words, number;

    /// <summary>Of what is told there, 0 for nothing: as long as it is seen, nothing else is told in the lower place.</summary>
    public Func<float> width = static () => 0;

    private RectTransform _holder = null!;
    private Vector2 _high;
    private Vector2 _at;
    private float _growth = 1;
    private Vector2 _weights = Vector2.One;
    private float _half;
    private bool _hasGauge;
    private bool _isDown;
    private float _told;
    private bool _isRoll;
    private string _name = "";

    public static LowerAtBlow Build(SceneObject board, string name, BlowPlace place, BlowPlace won)
    {
        var holder = Ui.Group(board, name, RunTexts.Crest).Add<LowerAtBlow>();
        holder.place = place;
        holder.won = won;
        return holder;
    }

    protected override void OnCreated()
    {
        _holder = (RectTransform)Transform;
        _high = _at = _holder.AnchoredPosition;
    }

    // What is told there has its width by then.
    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var isDown = vehicle is { afterJump: true } && (vehicle.braking || vehicle.isOnWaterHit || vehicle.hasReseted);
        if (isDown && !_isDown)
            _hasGauge = Search.First<DamageCounter>(inactive: true) is not null;
        _isDown = isDown;
        var wide = width();
        // The next stunt's name may come before the last one is gone.
        var name = words.OrNone()?.Text ?? "";
        var comes = _told == 0;
        _told = wide == 0 ? 0 : name == _name ? _told + Time.RealDelta : Time.RealDelta;
        // It is seen a little longer than it counts as shown.
        _isRoll =
            PointsManager.Instance is { currentShownNotificationType: PointsType.barrelRolls } || _isRoll && wide > 0 && name == _name;
        _name = name;
        var flies = aloft != null && !isDown && vehicle is { afterJump: true };
        // What was done in the air is over in the water, and before it when something else is told above it.
        var isOver = flies
            ? _told is 0 or > Aloft || RunTexts.IsTold(RunText.SpeedGain)
            : aloft != null && vehicle is { isOnWaterHit: true } && _isRoll;
        var low = isDown ? GameManager.win ? won : place : flies ? aloft : null;
        var screen = ((RectTransform)_holder.Parent!).Width;
        var growth = low?.Growth ?? 1;
        if (wide > 0 && low != null && !isOver)
        {
            wide *= low.Weights.X;
            _half = wide / 2 * growth;
            if (isDown)
                RunTexts.HasRoom(RunText.Blow);
        }
        if (wide > 0)
            growth = Math.Min(growth, (low?.Room ?? HighRoom) / wide);
        var right = low?.Right ?? Margin + _half - screen / 2;
        // A smaller one does not hang lower.
        var wanted =
            low == null
                ? _high
                : new Vector2(right, (low.Growth - growth) * _holder.Height / 2 - low.Down - (isDown && _hasGauge ? low.Gauge : 0));
        var step = Math.Min(Rate * Time.RealDelta, 1);
        // What is not seen yet is there at once, and what goes does so where it is.
        _at = comes || _growth < Unseen ? wanted : isOver ? _at : Vector2.Lerp(_at, wanted, step);
        _growth = Maths.Lerp(_growth, isOver ? 0 : growth, step);
        _holder.AnchoredPosition = _at;
        _holder.LocalScale = new Vector3(_growth);
        _weights = Vector2.Lerp(_weights, low?.Weights ?? Vector2.One, step);
        words.OrNone()?.Transform.LocalScale = new Vector3(_weights.X);
        number.OrNone()?.Transform.LocalScale = new Vector3(_weights.Y);
    }
}
