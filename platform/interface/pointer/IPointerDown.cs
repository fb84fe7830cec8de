namespace Stage;

/// <summary>A component that is notified of presses on its element, even while the component is disabled.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerInfo pointer);
}
