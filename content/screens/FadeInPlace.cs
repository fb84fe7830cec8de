namespace GameContent;

/// <summary>For a panel that would slide through others: it appears where it stands, and goes there.</summary>
internal sealed class FadeInPlace : Component
{
    // Real seconds
    private const float Duration = 0.15f;

    /// <summary>Of its size it has this much from the start: what is smaller can't be read.</summary>
    private const float Least = 0.6f;

    public GuiRectAnim panel = null!;
    public CanvasGroup group = null!;

    /// <summary>Real seconds until what stood there is gone.</summary>
    public float wait;

    /// <summary>Nothing is to be read on it. Words grow and shrink: half faded, their outline would make them grey.</summary>
    public bool fades;

    /// <summary>Real seconds that it stays longer, to be read to the end.</summary>
    public float stays;

    /// <summary>Waits for those who go first.</summary>
    public RunText text;

    /// <summary>Is told when it begins to be seen, and when it is gone.</summary>
    public Action<bool>? turns;

    private float _shown;

    protected override void OnEnabled() => (_shown, group.Alpha, group.BlocksPointer) = (0, 0, false);

    protected override void FrameStep()
    {
        // A text keeps its place until it has shrunk away. One that gives way is gone at once, as the other is already written there.
        var hasRoom = (panel.show || _shown > 0) && RunTexts.HasRoom(text);
        _shown = hasRoom ? Maths.MoveTowards(_shown, panel.show ? wait + Duration + stays : 0, Time.RealDelta) : 0;
        var part = Maths.Clamp01((_shown - wait) / Duration);
        var wasSeen = group.Alpha > 0;
        group.Alpha = fades ? part : MathF.Ceiling(part);
        if (wasSeen != group.Alpha > 0)
            turns?.Invoke(!wasSeen);
        if (!fades)
            Transform.LocalScale = new Vector3(Least + (1 - Least) * part);
        group.BlocksPointer = panel.show;
    }
}
