using System.Globalization;

namespace Zentrik.HyperCasual;

/// <summary>Shows the frames per second, smoothed.</summary>
public sealed class FPSCounter : Component
{
    private const float _expSmoothingFactor = 0.9f;
    private const float _refreshFrequency = 0.4f;

    /// <summary>Position as a fraction of the screen's size.</summary>
    public float x, y;

    private float _averageFps = 1;
    private float _timeSinceUpdate;
    private string label = "0";

    public int fps { get; private set; }

    public void SetPosition(float x, float y) => (this.x, this.y) = (x, y);

    protected override void FrameStep()
    {
        _averageFps = _expSmoothingFactor * _averageFps + (1 - _expSmoothingFactor) / Math.Max(0.001f, Time.PictureDelta);
        if (_timeSinceUpdate < _refreshFrequency)
        {
            _timeSinceUpdate += Time.Delta;
            return;
        }
        _timeSinceUpdate = 0;
        var now = (int)MathF.Round(_averageFps);
        if (now == fps)
            return;
        fps = now;
        label = now.ToString(CultureInfo.InvariantCulture);
    }

    // Draws the frame rate on a button. A press has no effect.
    protected override void ScreenPass() =>
        ScreenButtons.Button(x * Screen.Width, y * Screen.Height, 0.2f * Screen.Width, 0.1f * Screen.Height, label);
}
