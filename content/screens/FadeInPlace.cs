namespace GameContent;

/// <summary>Makes a panel appear and disappear without sliding, because a sliding panel would move across other panels.</summary>
internal sealed class FadeInPlace : Component
{
    /// <summary>Duration of the change, in seconds of real time.</summary>
    private const float Duration = 0.15f;

    /// <summary>Smallest scale at which a panel is shown, because smaller text can't be read.</summary>
    private const float MinScale = 0.6f;

    public GuiRectAnim panel = null!;
    public CanvasGroup group = null!;

    /// <summary>Time to wait until the previous panel is gone, in seconds of real time.</summary>
    public float wait;

    /// <summary>
    /// Whether the panel fades. Texts grow and shrink instead of fading, because half-faded letters with an outline look grey.
    /// </summary>
    public bool fades;

    /// <summary>
    /// Extra time for which the panel stays, in seconds of real time, so that it can be read to the end.
    /// </summary>
    public float stays;

    /// <summary>
    /// Kind of the text on this panel during a run. If several texts need the same place, the most important kind is shown.
    /// </summary>
    public RunText text;

    /// <summary>Called with true when the panel becomes visible, and with false when it has disappeared.</summary>
    public Action<bool>? turns;

    private float _shown;

    protected override void OnEnabled()
    {
        _shown = 0;
        group.Alpha = 0;
        group.BlocksPointer = false;
    }

    protected override void FrameStep()
    {
        // A text keeps its place until it has shrunk away. If a more important text needs the place, the less important one disappears at
        // once.
        var hasRoom = (panel.show || _shown > 0) && RunTexts.HasRoom(text);
        _shown = hasRoom ? Maths.MoveTowards(_shown, panel.show ? wait + Duration + stays : 0, Time.RealDelta) : 0;
        var part = Maths.Clamp01((_shown - wait) / Duration);
        var wasSeen = group.Alpha > 0;
        group.Alpha = fades ? part : MathF.Ceiling(part);
        if (wasSeen != group.Alpha > 0)
            turns?.Invoke(!wasSeen);
        if (!fades)
            Transform.LocalScale = new Vector3(MinScale + (1 - MinScale) * part);
        group.BlocksPointer = panel.show;
    }
}
