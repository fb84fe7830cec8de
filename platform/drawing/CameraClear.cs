namespace Stage;

/// <summary>What a camera does with the old image before it draws.</summary>
public enum CameraClear
{
    Sky,
    Color,
    Depth,
    Nothing,
}
