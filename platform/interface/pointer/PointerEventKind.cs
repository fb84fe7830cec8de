namespace Stage;

public enum PointerEventKind
{
    Down,
    Up,
    Click,
}
