namespace Game;

/// <summary>Keeps an element between a minimum and a maximum size. This can be limited to screens of certain aspect ratios.</summary>
public sealed class ImageRectClamp : Component
{
    public bool setSizeWithCurrentAnchors;
    public Vector2 minSize;
    public Vector2 maxSize = new(9999);
    public bool onlyWhenAspectBigger;
    public bool onlyWhenAspectLower;

    /// <summary>
    /// Aspect ratio of the screen (width divided by height) with which <see cref="onlyWhenAspectBigger"/> and
    /// <see cref="onlyWhenAspectLower"/> compare.
    /// </summary>
    public float aspectTrigger = 0.67f;

    private bool isReady;
    private bool isSizeClamped;

    protected override void OnEnabled() => ClampRect();

    protected override void OnFirstFrame()
    {
        isReady = true;
        ClampRect();
    }

    public void ClampRect()
    {
        if (!isReady || isSizeClamped)
            return;
        isSizeClamped = true;
        var aspect = Screen.Size.X / Screen.Size.Y;
        if (onlyWhenAspectBigger && aspect < aspectTrigger || onlyWhenAspectLower && aspect > aspectTrigger)
            return;
        var rect = Rect;
        var size = Vector2.Min(Vector2.Max(rect.Size, minSize), maxSize);
        if (size == rect.Size)
            return;
        if (!setSizeWithCurrentAnchors)
            rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.SetSize(size.X, size.Y);
    }

    /// <summary>Brings the element's current size within the limits again.</summary>
    public void TestClamp()
    {
        isReady = true;
        isSizeClamped = false;
        ClampRect();
    }
}
