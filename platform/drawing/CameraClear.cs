namespace Stage;

/// <summary>What a camera fills the image with before it draws.</summary>
public enum CameraClear
{
    Sky,
    Color,
    Depth,
    Nothing,
}
