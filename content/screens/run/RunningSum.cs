using System.Globalization;

namespace GameContent;

/// <summary>
/// Adds up the pay for everything that the vehicle hits in quick succession, and shows one large sum. Small numbers at each hit would
/// hide the crash. The sum waits while the gain from a ring is shown, because nobody reads two numbers at once.
/// </summary>
internal sealed class RunningSum : Component
{
    /// <summary>How long the sum stays after the last hit, in seconds of real time.</summary>
    private const float StayTime = 1.2f;

    /// <summary>How long the sum takes to disappear, in seconds of real time.</summary>
    private const float LeaveTime = 0.08f;

    /// <summary>Scale to which the sum shrinks before it disappears. Smaller texts can't be read.</summary>
    private const float MinScale = 0.7f;

    private const float BounceSize = 0.2f;

    /// <summary>Usual scale of the text that shows the sum, beside the coin counter.</summary>
    private const float Scale = 0.66f;

    /// <summary>Largest width of the sum beside the coin counter, in screen units.</summary>
    private const float MaxWidth = 390;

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
        var waits = RunTexts.IsShown(RunText.SpeedGain);
        if (!waits)
            _left -= Time.RealDelta;
        if (_left <= 0)
            _sum = 0;
        var all = points.currentPoints[(int)PointsType.hit];
        // Once the distance has been paid, the pay for the distance replaces the sum of the hits.
        var isOver = points.currentPoints[(int)PointsType.totalDistance] > 0;
        if (isOver)
            _left = Math.Min(_left, LeaveTime);
        else if (all > _seen)
        {
            _sum = _sum + all - _seen;
            _left = StayTime;
            _bounce = BounceSize;
            text.Text = MathF.Round((GameManager.CoinsMultiplier + 1) * _sum).ToString(points.stringForamt, CultureInfo.CurrentCulture);
            _width = text.PreferredWidth;
        }
        _seen = all;
        _bounce = Maths.MoveTowards(_bounce, 0, Time.RealDelta * 2);
        // In bonus runs there is no sum, because each hit shows its own pay.
        text.Enabled = _sum > 0 && !waits && !GameManager.win && !GameManager.liveOps && RunTexts.HasRoom(RunText.Sum);
        // The sum shrinks instead of fading, because the outline of a fading text would show through.
        text.Transform.LocalScale = new Vector3(
            Math.Min(Scale, MaxWidth / _width) * (1 + _bounce) * Maths.Lerp(MinScale, 1, _left / LeaveTime)
        );
        singles.Alpha = GameManager.liveOps ? 1 : 0;
    }
}
