namespace Stage;

public enum LightKind
{
    Directional,
    Point,
}
