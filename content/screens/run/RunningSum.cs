using System.Globalization;

namespace GameContent;

/// <summary>
/// Adds up what the vehicle hits while it goes on hitting: one large sum. For small numbers at the single hits nobody
/// would see the crash. It waits while a ring tells what it has given: of two numbers nobody reads either.
/// </summary>
internal sealed class RunningSum : Component
{
    // Real seconds
    private const float Quiet = 1.2f;
    private const float Leaving = 0.08f;

    /// <summary>Of its size, to which it shrinks before it is gone: it is read until then, and never a speck.</summary>
    private const float Smallest = 0.7f;

    private const float Bounce = 0.2f;

    // Beside the coins, into which it goes.
    private const float Size = 0.66f;
    private const float Room = 390;

    public PointsManager points = null!;
    public UiText text = null!;
    public CanvasGroup singles = null!;

    private float _seen;
    private float _sum;
    private float _left;
    private float _bounce;
    private float _width;

    protected override void FrameStep()
    {
        var waits = RunTexts.IsTold(RunText.SpeedGain);
        if (!waits)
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
            _sum = _sum + all - _seen;
            _left = Quiet;
            _bounce = Bounce;
            text.Text = MathF.Round((GameManager.CoinsMultiplier + 1) * _sum).ToString(points.stringForamt, CultureInfo.CurrentCulture);
            _width = text.PreferredWidth;
        }
        _seen = all;
        _bounce = Maths.MoveTowards(_bounce, 0, Time.RealDelta * 2);
        // In the bonus modes each single one tells what it pays.
        text.Enabled = _sum > 0 && !waits && !GameManager.win && !GameManager.liveOps && RunTexts.HasRoom(RunText.Sum);
        // A fading text would show its outline through.
        text.Transform.LocalScale = new Vector3(Math.Min(Size, Room / _width) * (1 + _bounce) * Maths.Lerp(Smallest, 1, _left / Leaving));
        singles.Alpha = GameManager.liveOps ? 1 : 0;
    }
}
