namespace Game;

/// <summary>Marks a button or slider of the start screen. Dragging it does not turn the view.</summary>
public sealed class CameraRotateInputIgnore : Component, IPointerDown, IPointerUp
{
    private PointerEvents? _et;

    public PointerEvents? eventTrigger
    {
        get
        {
            if (_et == null)
                _et = Get<PointerEvents>();
            return _et;
        }
    }

    public void OnPointerDown(PointerInfo pointer) => CameraMove.BlockRotateInput = true;

    public void OnPointerUp(PointerInfo pointer) => CameraMove.BlockRotateInput = false;

    /// <summary>Simulates a press on this button or slider. Called by events that are set up in the scene.</summary>
    public void ForcePointerDown() => eventTrigger?.Send(PointerEventKind.Down);

    public void ForcePointerUp() => eventTrigger?.Send(PointerEventKind.Up);
}
