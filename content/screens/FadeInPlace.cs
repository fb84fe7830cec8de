namespace GameContent;

/// <summary>For a panel that would slide through others: it appears where it stands, and fades there.</summary>
internal sealed class FadeInPlace : Component
{
    // Real seconds
    private const float Duration = 0.15f;

    public GuiRectAnim panel = null!;
    public CanvasGroup group = null!;

    /// <summary>Real seconds until what stood there is gone.</summary>
    public float wait;

    /// <summary>For words with an outline: half faded, that would make them grey.</summary>
    public bool shrinks;

    /// <summary>Real seconds that it stays longer, to be read to the end.</summary>
    public float stays;

    private float _shown;

    protected override void OnEnabled() => (_shown, group.Alpha, group.BlocksPointer) = (0, 0, false);

    protected override void FrameStep()
    {
        _shown = Maths.MoveTowards(_shown, panel.show ? wait + Duration + stays : 0, Time.RealDelta);
        var part = Maths.Clamp01((_shown - wait) / Duration);
        group.Alpha = shrinks ? MathF.Ceiling(part) : part;
        if (shrinks)
            Transform.LocalScale = new Vector3(part);
        group.BlocksPointer = panel.show;
    }
}
