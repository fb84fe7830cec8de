namespace Stage;

/// <summary>Names of the shaders that materials can be made for.</summary>
public static class Shaders
{
    /// <summary>Draws meshes, opaque and transparent. Keywords select its features.</summary>
    public const string Universal = "CustomMobile/Universal";

    /// <summary>Draws images and 3D text in their own colours, without light and fog.</summary>
    public const string Sprite = "Game/Sprite";

    /// <summary>
    /// Draws a sprite but leaves out a sector of it, for example for a round progress bar. The property "_Arc2" is its angle in degrees.
    /// </summary>
    public const string Ring = "Game/Ring";

    /// <summary>
    /// Draws coins that fade after they were collected. It works like <see cref="Universal"/>, but the property "AlphaModifierText" sets
    /// the opacity.
    /// </summary>
    public const string PickedCoin = "Game/PickedCoin";

    /// <summary>Draws particles, trails and lines, blended by alpha.</summary>
    public const string Soft = "Game/Soft";

    /// <summary>Draws particles, trails and lines that add their light to the image.</summary>
    public const string Glow = "Game/Glow";

    /// <summary>Draws the sky with the colours "_Horizon", "_Middle" and "_Top".</summary>
    public const string Sky = "Game/Sky";
}
