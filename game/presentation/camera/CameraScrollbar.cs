namespace Game;

/// <summary>Springs back to zero when it is let go.</summary>
public sealed class CameraScrollbar : Component
{
    /// <summary>Shares of the whole bar that it goes back in a second.</summary>
    public float returnSpeed = 4;

    private Scrollbar? _scrollbar;

    protected override void OnFirstFrame() => _scrollbar = Get<Scrollbar>();

    protected override void FrameStep()
    {
        if (!PlayerInput.PointerHeld && _scrollbar != null && _scrollbar.Value > 0)
            _scrollbar.Value = Maths.MoveTowards(_scrollbar.Value, 0, returnSpeed * Time.Delta);
    }
}
