namespace Stage;

/// <summary>Hears presses that end over the same element, after their release.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerInfo pointer);
}
