namespace GameContent;

/// <summary>For a panel that would slide through others: it appears where it stands, and fades there.</summary>
internal sealed class FadeInPlace : Component
{
    // Real seconds
    private const float Duration = 0.15f;

    /// <summary>Large words are read to their end.</summary>
    private const float Read = 0.2f;

    public GuiRectAnim panel = null!;
    public CanvasGroup group = null!;

    /// <summary>Real seconds until what stood there is gone.</summary>
    public float wait;

    /// <summary>For large words: half faded, their outline would make them grey.</summary>
    public bool shrinks;

    private float _shown;

    protected override void OnEnabled() => (_shown, group.Alpha, group.BlocksPointer) = (0, 0, false);

    protected override void FrameStep()
    {
        _shown = Maths.MoveTowards(_shown, panel.show ? wait + Duration + (shrinks ? Read : 0) : 0, Time.RealDelta);
        var part = Maths.Clamp01((_shown - wait) / Duration);
        group.Alpha = shrinks ? MathF.Ceiling(part) : part;
        if (shrinks)
            Transform.LocalScale = new Vector3(part);
        group.BlocksPointer = panel.show;
    }
}
