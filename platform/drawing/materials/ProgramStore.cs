/*
 * Turns a shader kind, keyword bits and features into a compiled MaterialProgram and caches it
 * under those three values. Keywords are expected to have gone through Reduce, so that surfaces
 * differing only in ineffective keywords share a program. On a cache miss, Get lets Make translate
 * the bits into defines and pick the sources. Cached programs count only for one value of
 * Gpu.Life: after a change, Has returns false and the next Get empties the cache.
 */
using System.Diagnostics;

namespace Stage;

/// <summary>Compiles shaders and keeps them. There is one for each combination of keywords and features that is used.</summary>
internal static class ProgramStore
{
    /// <summary>
    /// The order matters: a later entry wins in Reduce, entry 0 never becomes a define, and Burnt
    /// picks Lambert by its index 2.
    /// </summary>
    private static readonly string[] LightKeywords =
        ["LIGHTING_UNLIT", "LIGHTING_VERTEXLIT", "LIGHTING_LAMBERT", "LIGHTING_BLINNPHONG", "LIGHTING_ORENNAYAR"];

    private static readonly string[] OtherKeywords =
    [
        "USE_COLOR", "USE_VC", "USE_COLOR_AND_VC", "USE_TEXTURE", "USE_BUMPMAP", "USE_REFLECTIONS", "USE_SKYBOX",
        "DISABLE_FOG", "_EMISSION", "_ALPHATEST_ON", "_ALPHABLEND_ON", "_ALPHAPREMULTIPLY_ON", "COAT",
        "WATER", "WAVES", "WIND", "CROWD", "WET", "SHINES",
    ];

    /// <summary>
    /// Runs parallel to LightKeywords by index. Static fields are initialised from top to bottom,
    /// so the names must stay above the bits.
    /// </summary>
    private static readonly ulong[] LightBits = Array.ConvertAll(LightKeywords, Material.KeywordBit);
    private static readonly ulong[] OtherBits = Array.ConvertAll(OtherKeywords, Material.KeywordBit);

    private static readonly Dictionary<(ShaderKind, ulong, ProgramFeatures), MaterialProgram> Programs = [];
    private static int _life;

    /// <summary>
    /// Removes keywords that have no effect. Of several light models, only the one that comes last in <see cref="LightKeywords"/> is kept.
    /// A surface without any light model is unlit.
    /// </summary>
    public static ulong Reduce(ShaderKind kind, ulong keywords)
    {
        if (kind != ShaderKind.Universal)
            return 0;
        var result = 0UL;
        foreach (var bit in OtherBits)
            result |= keywords & bit;
        // With the vertex-lit and Blinn-Phong bits both set, index 3 matches first and vertex-lit
        // is dropped. The loop stops before index 0, so an explicit unlit keyword gives the same
        // key as no light keyword.
        for (var i = LightBits.Length - 1; i > 0; i--)
            if ((keywords & LightBits[i]) != 0)
                return result | LightBits[i];
        return result;
    }

    /// <summary>
    /// Looks up the key as given, whereas Get sets the keywords to 0 for depth programs. For those,
    /// pass 0 here too.
    /// </summary>
    public static bool Has(ShaderKind kind, ulong keywords, ProgramFeatures features) =>
        _life == Gpu.Life && Programs.ContainsKey((kind, keywords, features));

    /// <param name="keywords">Keywords that were simplified by <see cref="Reduce"/>.</param>
    public static MaterialProgram Get(ShaderKind kind, ulong keywords, ProgramFeatures features)
    {
        if (_life != Gpu.Life)
        {
            Programs.Clear();
            _life = Gpu.Life;
        }
        // The depth fragment shader is empty, so surfaces can share a depth program whatever their
        // keywords. This also leaves out the vertex motion of WAVES, WIND and CROWD.
        if ((features & ProgramFeatures.Depth) != 0)
            keywords = 0;
        if (Programs.TryGetValue((kind, keywords, features), out var known))
            return known;
        var watch = Stopwatch.GetTimestamp();
        var program = new MaterialProgram(Make(kind, keywords, features));
        Programs[(kind, keywords, features)] = program;
        var taken = Stopwatch.GetElapsedTime(watch).TotalMilliseconds;
        if (taken > 100)
            EngineLog.Info($"A shader took {(int)taken} ms to compile.");
        return program;
    }

    private static GpuProgram Make(ShaderKind kind, ulong keywords, ProgramFeatures features)
    {
        var defines = new List<string>();
        for (var i = 1; i < LightBits.Length; i++)
            if ((keywords & LightBits[i]) != 0)
                defines.Add(LightKeywords[i]);
        for (var i = 0; i < OtherBits.Length; i++)
            if ((keywords & OtherBits[i]) != 0)
                defines.Add(OtherKeywords[i]);
        Define(ProgramFeatures.Short, "SHORT");
        Define(ProgramFeatures.Skinned, "SKINNED");
        Define(ProgramFeatures.TwoSided, "TWO_SIDED");
        Define(ProgramFeatures.Solid, "SOLID");
        Define(ProgramFeatures.Mask, "MASK");
        Define(ProgramFeatures.Depth, "DEPTH");
        Define(ProgramFeatures.Faceted, "FACETED");
        // This is not part of the cache key, so a cached program keeps the setting it was compiled
        // with.
        if (Gpu.IsSoftware)
            defines.Add("SOFTWARE");
        if (kind == ShaderKind.Ring)
            defines.Add("RING");
        if (kind == ShaderKind.Glow)
            defines.Add("GLOW");
        // Picture, Ring, Soft and Glow share the quad sources; only the RING and GLOW defines
        // above tell them apart. The depth case must precede the plain Universal one, which would
        // otherwise catch it.
        var (vertex, fragment) = kind switch
        {
            ShaderKind.Universal when (features & ProgramFeatures.Depth) != 0 => (ShaderSource.MeshVertex, ShaderSource.ShadowFragment),
            ShaderKind.Universal => (ShaderSource.MeshVertex, ShaderSource.MeshFragment),
            ShaderKind.Sky => (ShaderSource.SkyVertex, ShaderSource.SkyFragment),
            _ => (ShaderSource.QuadVertex, ShaderSource.QuadFragment),
        };
        return new GpuProgram(vertex, fragment, [.. defines]);

        void Define(ProgramFeatures feature, string word)
        {
            if ((features & feature) != 0)
                defines.Add(word);
        }
    }

    /// <summary>Returns the shader keywords that a surface gets when its vehicle is burnt black. Null for unlit surfaces.</summary>
    public static ulong? Burnt(ulong keywords)
    {
        var lights = 0UL;
        foreach (var bit in LightBits)
            lights |= bit;
        // Any light model is replaced by Lambert, and the other keywords stay. The unlit bit
        // counts as a light here, but Reduce has already removed it from simplified keywords.
        return (keywords & lights) == 0 ? null : keywords & ~lights | LightBits[2] | Material.KeywordBit("_EMISSION");
    }
}
