namespace Stage;

/// <summary>Names of the shaders that materials can be made for.</summary>
public static class Shaders
{
    /// <summary>Everything solid, and what fades; features by keyword.</summary>
    public const string Universal = "CustomMobile/Universal";

    /// <summary>Pictures and 3D text: the authored colour, no light, no fog.</summary>
    public const string Sprite = "Game/Sprite";

    /// <summary>A sprite of which "_Arc2" degrees are hidden.</summary>
    public const string Ring = "Game/Ring";

    /// <summary>The universal shader for fading coins. Its opacity is the property "AlphaModifierText".</summary>
    public const string PickedCoin = "Game/PickedCoin";

    /// <summary>Particles, trails and lines, blended by alpha.</summary>
    public const string Soft = "Game/Soft";

    /// <summary>Particles, trails and lines that add their light.</summary>
    public const string Glow = "Game/Glow";

    /// <summary>"_Horizon", "_Middle" and "_Top" colour.</summary>
    public const string Sky = "Game/Sky";
}
