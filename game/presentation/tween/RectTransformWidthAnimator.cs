namespace Game;

/// <summary>Makes an interface element wider and narrower in a steady rhythm.</summary>
public sealed class RectTransformWidthAnimator : Component
{
    public RectTransform? rectTransform;

    /// <summary>How much wider the element gets, in percent.</summary>
    public float changePercent = 10;

    private float originalWidth;
    private bool increasing = true;

    protected override void OnFirstFrame()
    {
        if (rectTransform == null)
            rectTransform = (RectTransform)Transform;
        originalWidth = rectTransform.SizeDelta.X;
    }

    protected override void FrameStep()
    {
        var amplitude = originalWidth * changePercent / 100;
        var size = rectTransform!.SizeDelta;
        if (increasing ? size.X < originalWidth + amplitude : size.X > originalWidth - amplitude)
        {
            size.X += (increasing ? amplitude : -amplitude) * Time.Delta;
            rectTransform.SizeDelta = size;
        }
        else
        {
            increasing = !increasing;
        }
    }
}
