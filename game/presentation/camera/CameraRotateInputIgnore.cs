namespace Game;

/// <summary>A control whose press does not turn the view of the start screen.</summary>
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

    /// <summary>Presses the control without a finger; for events of the scene.</summary>
    public void ForcePointerDown() => eventTrigger?.Send(PointerEventKind.Down);

    public void ForcePointerUp() => eventTrigger?.Send(PointerEventKind.Up);
}
