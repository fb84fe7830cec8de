namespace Game;

/// <summary>A scroll bar that returns to zero when released.</summary>
public sealed class CameraScrollbar : Component
{
    /// <summary>How fast the released bar returns to zero, in lengths of the bar per second.</summary>
    public float returnSpeed = 4;

    private Scrollbar? _scrollbar;

    protected override void OnFirstFrame() => _scrollbar = Get<Scrollbar>();

    protected override void FrameStep()
    {
        if (!PlayerInput.PointerHeld && _scrollbar != null && _scrollbar.Value > 0)
            _scrollbar.Value = Maths.MoveTowards(_scrollbar.Value, 0, returnSpeed * Time.Delta);
    }
}
