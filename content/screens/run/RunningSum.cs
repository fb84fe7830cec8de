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
    private const float Leaving = 0.08f;

    private const float Bounce = 0.2f;
    private const float Rate = 12;

    // Beside the coins, into which it goes: the target and what is smashed stay free.
    private const float Beside = 154;
    private const float Small = 0.58f;
    private const float SmallRoom = 340;

    // From the first blow on, where there is more room.
    private const float Large = 0.86f;
    private const float LargeRoom = 460;

    public PointsManager points = null!;
    public UiText text = null!;
    public CanvasGroup singles = null!;

    private float _seen;
    private float _sum;
    private float _left;
    private float _bounce;
    private float _width;
    private float _large;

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
            _width = text.PreferredWidth;
        }
        _seen = all;
        _bounce = Maths.MoveTowards(_bounce, 0, Time.RealDelta * 2);
        // In the bonus modes each single one tells what it pays.
        var isShown = _sum > 0 && !GameManager.win && !GameManager.liveOps;
        text.Enabled = isShown;
        var isLarge = isShown && NewCarCounterManager.Instance?.CarScript is not { afterFirstHit: false } && RunTexts.HasRoom(RunText.Sum);
        _large = Maths.Lerp(_large, isLarge ? 1 : 0, Time.RealDelta * Rate);
        text.Object.Rect.AnchoredPosition = new Vector2(0, Beside * (1 - _large));
        var size = Maths.Lerp(Math.Min(Small, SmallRoom / _width), Math.Min(Large, LargeRoom / _width), _large);
        // Shrinks away: a fading text would show its outline through.
        text.Transform.LocalScale = new Vector3(size * (1 + _bounce) * Maths.Clamp01(_left / Leaving));
        singles.Alpha = GameManager.liveOps ? 1 : 0;
    }
}
