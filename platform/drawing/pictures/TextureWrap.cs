namespace Stage;

public enum TextureWrap
{
    Repeat,
    Clamp,
}
