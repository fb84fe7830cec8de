namespace Game;

/// <summary>
/// Constraints that prevent a body from moving along or rotating about a world axis. Several can be combined by adding them.
/// </summary>
public static class Freeze
{
    public const int PositionX = 2;
    public const int PositionY = 4;
    public const int PositionZ = 8;
    public const int RotationX = 16;
    public const int RotationY = 32;
    public const int RotationZ = 64;
    public const int Rotation = RotationX | RotationY | RotationZ;
}
