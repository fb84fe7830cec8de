namespace Stage;

/// <summary>Hears exactly one release for every press on its element, wherever the finger is by then.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerInfo pointer);
}
