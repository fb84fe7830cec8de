namespace Stage;

/// <summary>Motions that are disabled for a 2D body.</summary>
[Flags]
public enum Freeze2D
{
    None = 0,
    X = 1,
    Y = 2,
    Rotation = 4,
}
