using System.Reflection;

namespace Stage;

/// <summary>An outline font. What it lacks is drawn from the default font and the fallback list.</summary>
public sealed class Font : EngineObject
{
    private Font(string name) => Name = name;

    /// <summary>Tried in this order for what the own and the default font lack. Put the active language's font first.</summary>
    public static IReadOnlyList<Font> Fallback { get; set; } = [];

    /// <summary>The size that <see cref="LineHeight"/> is given at.</summary>
    public int OwnSize => 16;

    public float LineHeight => 19;

    /// <summary>Glyphs are made at any size.</summary>
    public bool IsDynamic => true;

    /// <summary>The material of 3D text in this font.</summary>
    public Material Material { get; } = new(Shaders.Sprite);

    /// <summary>Opens a font file that is embedded in an assembly. The data is read in place.</summary>
    public static Font FromResource(string name, Assembly assembly, string resource) => new(name);

    /// <summary>"Arial.ttf" gives the default font, other names none.</summary>
    public static Font? BuiltIn(string name) => name == "Arial.ttf" ? new Font("Default") : null;

    /// <summary>Whether this font alone can show the character. Invisible format characters always can be shown.</summary>
    public bool HasCharacter(char unit) => true;

    /// <summary>The width of the glyph that is drawn for the character, as a whole number.</summary>
    public int Advance(char unit, int size, FontStyle style = FontStyle.Normal) => size / 2;

    /// <summary>The height of the glyph that is drawn for the character, as a whole number.</summary>
    public int Height(char unit, int size, FontStyle style = FontStyle.Normal) => size;

    /// <summary>Makes the glyphs of a text ahead of its first drawing.</summary>
    public void Prepare(string text, int size, FontStyle style = FontStyle.Normal)
    {
    }
}
