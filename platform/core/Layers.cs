/*
 * Translates between the names and numbers of layers, where the number is the position in Names,
 * and combines names into bit masks.
 */
namespace Stage;

/// <summary>The 32 layers that scene objects can belong to. Cameras and physics use them to select objects.</summary>
public static class Layers
{
    private static readonly string[] Names =
    [
        "Default", "Car", "Ragdoll0", "Ragdoll1", "Road", "Water", "sceneTargetBricks", "car2D", "carPart2D",
        "ground2D", "ignoreCarCollisions", "Billboard",
    ];

    public const int Count = 32;
    /// <summary>
    /// As a mask, -1 has all 32 bits set.
    /// </summary>
    public const int All = -1;

    public static int Index(string? name) => string.IsNullOrEmpty(name) ? -1 : Array.IndexOf(Names, name);

    /// <summary>
    /// Numbers without an entry in Names, such as 12 to 31, give an empty text.
    /// </summary>
    public static string Name(int index) => index >= 0 && index < Names.Length ? Names[index] : "";

    /// <summary>
    /// Sets one bit per known name and skips unknown ones. "Car" and "Road" have the numbers 1 and
    /// 4, so their mask is 2 + 16 = 18.
    /// </summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Index(name) is >= 0 and var index)
                mask |= 1 << index;
        return mask;
    }
}
