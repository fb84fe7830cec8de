namespace Stage;

/// <summary>A component that hears presses on its element, also while it is switched off.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerInfo pointer);
}
