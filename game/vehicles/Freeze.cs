namespace Game;

/// <summary>World axes along or about which a body may be held, to be added up for its constraints.</summary>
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
