namespace Stage;

/// <summary>Motions that a 2D body does not make.</summary>
[Flags]
public enum Freeze2D
{
    None = 0,
    X = 1,
    Y = 2,
    Rotation = 4,
}
