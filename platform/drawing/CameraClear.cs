namespace Stage;

/// <summary>What a camera does with the picture before it draws.</summary>
public enum CameraClear
{
    Sky,
    Color,
    Depth,
    Nothing,
}
