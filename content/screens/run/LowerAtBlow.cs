namespace GameContent;

/// <summary>
/// Holds a number that stands between the coins and the level as long as the way ahead matters. From the first blow on that is
/// what the run is about: it comes down below them, where there is room, and grows.
/// </summary>
internal sealed class LowerAtBlow : Component
{
    /// <summary>From the left edge.</summary>
    private const float Margin = 42;

    private const float Rate = 24;

    public BlowPlace place = null!;

    /// <summary>The place after a win.</summary>
    public BlowPlace won = null!;

    /// <summary>Of what is told there, 0 for nothing: as long as it is seen, nothing else is told in the lower place.</summary>
    public Func<float> width = static () => 0;

    private RectTransform _holder = null!;
    private Vector2 _high;
    private float _half;
    private bool _hasGauge;
    private float _part;

    public static LowerAtBlow Build(SceneObject board, string name, BlowPlace place, BlowPlace won)
    {
        var holder = Ui.Group(board, name, RunTexts.Crest).Add<LowerAtBlow>();
        (holder.place, holder.won) = (place, won);
        return holder;
    }

    protected override void OnCreated()
    {
        _holder = (RectTransform)Transform;
        _high = _holder.AnchoredPosition;
    }

    // What is told there has its width by then.
    protected override void LateStep()
    {
        var isDown = NewCarCounterManager.Instance?.CarScript is { afterJump: true } vehicle && (vehicle.braking || vehicle.isOnWaterHit || vehicle.hasReseted);
        if (isDown && _part < 0.01f)
            _hasGauge = Search.First<DamageCounter>(inactive: true) is not null;
        var low = GameManager.win ? won : place;
        if (width() is > 0 and var wide)
        {
            _half = wide / 2 * low.Growth;
            if (isDown)
                RunTexts.HasRoom(RunText.Blow);
        }
        _part = Maths.Lerp(_part, isDown ? 1 : 0, Rate * Time.RealDelta);
        var right = low.Right ?? Margin + _half - ((RectTransform)_holder.Parent!).Width / 2;
        _holder.AnchoredPosition = Vector2.Lerp(_high, new(right, -low.Down - (_hasGauge ? low.Gauge : 0)), _part);
        _holder.LocalScale = new Vector3(1 + (low.Growth - 1) * _part);
    }
}
