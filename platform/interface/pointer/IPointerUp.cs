namespace Stage;

/// <summary>A component that is notified of exactly one release for each press on its element, wherever the finger is then.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerInfo pointer);
}
