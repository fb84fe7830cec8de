namespace Game;

/// <summary>Makes a button blink by switching its image on and off.</summary>
public sealed class ButtonBlink : Component
{
    /// <summary>Interval between switching the image on and off, in seconds.</summary>
    public float blinkInterval = 0.75f;

    private Image? _image;
    private double nextBlinkTime;

    protected override void OnFirstFrame()
    {
        _image = Get<Image>();
        nextBlinkTime = Time.Now + blinkInterval;
    }

    protected override void FrameStep()
    {
        if (Time.Now <= nextBlinkTime || _image == null)
            return;
        nextBlinkTime = Time.Now + blinkInterval;
        _image.Enabled = !_image.Enabled;
    }
}
