namespace Stage;

/// <summary>A component that is notified of clicks: presses that are released over the same element.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerInfo pointer);
}
