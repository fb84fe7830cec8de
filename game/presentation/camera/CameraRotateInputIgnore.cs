namespace Game;

/// <summary>A control that does not turn the view of the start screen when pressed.</summary>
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

    /// <summary>Simulates a press on the control. Called by events of the scene.</summary>
    public void ForcePointerDown() => eventTrigger?.Send(PointerEventKind.Down);

    public void ForcePointerUp() => eventTrigger?.Send(PointerEventKind.Up);
}
