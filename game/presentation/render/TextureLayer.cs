namespace Osrandi.Gaming.Engine;

/// <summary>One moving texture layer of a pool.</summary>
public sealed class TextureLayer
{
    public string layerName = "_MainTex";

    // Minimum and maximum speed in each direction
    public Vector2 LeftRight = new(0, 1);
    public Vector2 ForwardBack = new(0, 1);

    /// <summary>Current offset of the texture, which moves it across the water.</summary>
    public Vector2 vOffset;
}
