using System.Globalization;

namespace GameContent;

/// <summary>
/// Adds up what the vehicle hits while it goes on hitting: one large sum. For small numbers at the single hits nobody
/// would see the crash.
/// </summary>
internal sealed class RunningSum : Component
{
    // Real seconds
    private const float Quiet = 1.2f;
    private const float Leaving = 0.15f;

    private const float Bounce = 0.3f;
    private const float Rate = 12;

    // Above the middle; lower while a trick is told of.
    public const float Usual = 420;
    private const float BelowTrick = 270;

    // Until the first blow it stands between the counters, smaller: the way ahead stays free.
    private const float BetweenCounters = 735;
    private const float Small = 0.72f;

    public PointsManager points = null!;
    public GuiRectAnim trick = null!;
    public UiText text = null!;
    public CanvasGroup singles = null!;

    private float _seen;
    private float _sum;
    private float _left;
    private float _bounce;
    private float _size = 1;

    protected override void FrameStep()
    {
        _left -= Time.RealDelta;
        if (_left <= 0)
            _sum = 0;
        var all = points.currentPoints[(int)PointsType.hit];
        // Then the way is told of in the same place.
        var isOver = points.currentPoints[(int)PointsType.totalDistance] > 0;
        if (isOver)
            _left = Math.Min(_left, Leaving);
        else if (all > _seen)
        {
            (_sum, _left, _bounce) = (_sum + all - _seen, Quiet, Bounce);
            text.Text = MathF.Round((GameManager.CoinsMultiplier + 1) * _sum).ToString(points.stringForamt, CultureInfo.CurrentCulture);
        }
        _seen = all;
        _bounce = Maths.MoveTowards(_bounce, 0, Time.RealDelta * 2);
        // In the bonus modes each single one tells what it pays.
        var isShown = _sum > 0 && !GameManager.win && !GameManager.liveOps;
        text.Enabled = isShown;
        var (height, size) = NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false } ? (BetweenCounters, Small) : (trick.show ? BelowTrick : Usual, 1);
        _size = Maths.Lerp(_size, size, Time.RealDelta * Rate);
        // Shrinks away: a fading text would show its outline through.
        text.Transform.LocalScale = new Vector3(_size * (1 + _bounce) * Maths.Clamp01(_left / Leaving));
        var place = text.Rect.AnchoredPosition;
        text.Rect.AnchoredPosition = place with { Y = Maths.Lerp(place.Y, height, Time.RealDelta * Rate) };
        singles.Alpha = GameManager.liveOps ? 1 : 0;
    }
}
