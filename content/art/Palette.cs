/*
 * Holds the colours that the mesh builders and the picture drawing share, so that one edit here
 * recolours everything that reads the field. Each value is parsed from a hex string by Color.Hex
 * when the class is initialised, and the fields are readonly, so code that needs a variation has
 * to derive a new colour, for example with Color.Lerp.
 */
namespace GameContent;

/// <summary>The colours of the game's world: warm, bright and few.</summary>
internal static class Palette
{
    public static readonly Color RampDark = Color.Hex("FF6D12");
    public static readonly Color RampLight = Color.Hex("FF8A1F");
    public static readonly Color Arrow = Color.Hex("FFF6E4");
    public static readonly Color RailRed = Color.Hex("E8323C");
    /// <summary>
    /// This is slightly warm and not full white. Cloud is the entry with all three channels at
    /// their maximum.
    /// </summary>
    public static readonly Color White = Color.Hex("F7F5F0");
    public static readonly Color Steel = Color.Hex("D9DCE6");
    public static readonly Color SteelBlue = Color.Hex("3F6FD8");
    public static readonly Color CarRed = Color.Hex("E8141F");
    public static readonly Color Dark = Color.Hex("23232E");
    public static readonly Color Tyre = Color.Hex("2A2A33");
    public static readonly Color Grass = Color.Hex("7CC653");
    public static readonly Color GrassLight = Color.Hex("9BDC5C");
    public static readonly Color GrassDark = Color.Hex("5FB146");
    public static readonly Color Sand = Color.Hex("F0DDAA");
    public static readonly Color Straw = Color.Hex("CFA05A");
    public static readonly Color StrawLight = Color.Hex("E9C985");
    public static readonly Color StrawDark = Color.Hex("94672F");
    /// <summary>
    /// Plants blends from this colour to PineLight by tier and kind, so a change to either one
    /// shifts all the steps between them.
    /// </summary>
    public static readonly Color Pine = Color.Hex("2F9E5B");
    public static readonly Color PineLight = Color.Hex("46BF70");
    public static readonly Color Leaf = Color.Hex("6CBB3C");
    public static readonly Color LeafLight = Color.Hex("98D447");
    public static readonly Color Wood = Color.Hex("8A5A3C");
    public static readonly Color WoodLight = Color.Hex("C98B4E");
    public static readonly Color Rock = Color.Hex("A9A7B4");
    public static readonly Color RockDark = Color.Hex("8E8A9A");
    public static readonly Color Snow = Color.Hex("F4F5FA");
    public static readonly Color Water = Color.Hex("35B6D6");
    public static readonly Color Gold = Color.Hex("FFC928");
    public static readonly Color GoldDark = Color.Hex("F2A20C");
    public static readonly Color Cloud = Color.Hex("FFFFFF");
    /// <summary>
    /// Besides parts of meshes, this is the ink of the outlines in Portrait and the tint of the
    /// castle's quilting, so changing it affects pictures too.
    /// </summary>
    public static readonly Color Navy = Color.Hex("172B57");
    public static readonly Color ConeOrange = Color.Hex("FF6A1E");
    public static readonly Color Pink = Color.Hex("F2407F");
    public static readonly Color Yellow = Color.Hex("FFD400");
    public static readonly Color Green = Color.Hex("35C46B");
    public static readonly Color Cyan = Color.Hex("27C4E0");

    /// <summary>The colour of signs that tell the player to act now, or that he is in the right place.</summary>
    public static readonly Color SignalGreen = Color.Hex("3DFF5C");
}
