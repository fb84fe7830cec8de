namespace Stage;

/// <summary>What happens to the previous image before a camera draws.</summary>
public enum CameraClear
{
    Sky,
    Color,
    Depth,
    Nothing,
}
