namespace Stage;

/// <summary>
/// A component that is notified when a press on its element ends, wherever the finger is at that moment. Each press causes exactly one
/// such notification.
/// </summary>
public interface IPointerUp
{
    void OnPointerUp(PointerInfo pointer);
}
