/*
 * Maps a shader name to its kind, its queue number and an ordered list of properties with
 * defaults. Of returns one shared instance per known name, and Place turns a property id into an
 * index in that instance's list. Such an index holds only for the ShaderInfo it came from, since
 * the lists differ in length and order.
 */
namespace Stage;

/// <summary>The properties of materials with a certain shader, and the default place of these materials in the drawing order.</summary>
internal sealed class ShaderInfo
{
    /// <summary>
    /// An omitted default is the zero vector, and a Vector4 built from one number has it in all
    /// four components. The position in the list is the index that Place returns, so reordering
    /// entries changes those indices.
    /// </summary>
    private static readonly ShaderProperty[] UniversalProperties =
    [
        new("_Color", PropertyKind.Color, Vector4.One),
        new("_MainTex", PropertyKind.Texture),
        new("_BumpMap", PropertyKind.Texture),
        new("_Cube", PropertyKind.Texture),
        new("_EmissionColor", PropertyKind.Color, new Vector4(0, 0, 0, 1)),
        new("_ReflectionColor", PropertyKind.Color, Vector4.One),
        new("_Shininess", PropertyKind.Number, new Vector4(0.55f)),
        new("_FeatureMask", PropertyKind.Number),
        new("_BlendMode", PropertyKind.Number),
        new("_LightMode", PropertyKind.Number),
        new("_ColorMode", PropertyKind.Number),
        new("_FogDisabled", PropertyKind.Number),
        new("_ReflMode", PropertyKind.Number),
        new("_LodLimit", PropertyKind.Number, new Vector4(1000)),
        new("_SrcBlend", PropertyKind.Number, new Vector4(1)),
        new("_DstBlend", PropertyKind.Number),
        new("_ZWrite", PropertyKind.Number, new Vector4(1)),
    ];

    private static readonly ShaderProperty[] PictureProperties =
    [
        new("_Color", PropertyKind.Color, Vector4.One),
        new("_MainTex", PropertyKind.Texture),
    ];

    private static readonly ShaderProperty[] SoftProperties =
    [
        new("_Color", PropertyKind.Color, Vector4.One),
        new("_MainTex", PropertyKind.Texture),
        new("_TintColor", PropertyKind.Color, Vector4.One),
    ];

    /// <summary>
    /// Must stay below the property arrays: static fields are initialised in textual order, and the
    /// constructor would otherwise get null.
    /// </summary>
    private static readonly Dictionary<string, ShaderInfo> Known = new()
    {
        [Shaders.Universal] = new(ShaderKind.Universal, 2000, UniversalProperties),
        [Shaders.PickedCoin] = new(
            ShaderKind.Universal,
            3000,
            [.. UniversalProperties, new("AlphaModifierText", PropertyKind.Number, Vector4.One)]
        ),
        [Shaders.Sprite] = new(ShaderKind.Picture, 3000, PictureProperties),
        [Shaders.Ring] = new(ShaderKind.Ring, 3000, [.. PictureProperties, new("_Arc2", PropertyKind.Number)]),
        [Shaders.Soft] = new(ShaderKind.Soft, 3000, SoftProperties),
        [Shaders.Glow] = new(ShaderKind.Glow, 3000, SoftProperties),
        [Shaders.Sky] = new(
            ShaderKind.Sky,
            1000,
            [
                new("_Horizon", PropertyKind.Color, Color.Hex("DBF2FF")),
                new("_Middle", PropertyKind.Color, Color.Hex("6BBDFA")),
                new("_Top", PropertyKind.Color, Color.Hex("2170E6")),
            ]
        ),
    };

    /// <summary>
    /// Names already warned about, so that each unknown name is logged once and not at every
    /// lookup.
    /// </summary>
    private static readonly HashSet<string> Reported = [];

    /// <summary>
    /// Index in Properties by property id. For the ring shader, _Color is at 0, _MainTex at 1 and
    /// the appended _Arc2 at 2.
    /// </summary>
    private readonly Dictionary<int, int> _places = [];

    private ShaderInfo(ShaderKind kind, int queue, ShaderProperty[] properties)
    {
        Kind = kind;
        Queue = queue;
        Properties = properties;
        for (var i = 0; i < properties.Length; i++)
            _places[Material.PropertyId(properties[i].Name)] = i;
    }

    public ShaderKind Kind { get; }

    public int Queue { get; }

    /// <summary>
    /// Treat as read-only: the soft and glow shaders share one array, and _places is filled only in
    /// the constructor.
    /// </summary>
    public ShaderProperty[] Properties { get; }

    /// <summary>Returns the properties of the shader with this name. Unknown names get those of the universal shader.</summary>
    public static ShaderInfo Of(string name)
    {
        if (Known.TryGetValue(name, out var info))
            return info;
        if (Reported.Add(name))
            EngineLog.Warning($"There is no shader \"{name}\"; its materials are drawn with \"{Shaders.Universal}\".");
        // The caller gets the universal instance itself, so Kind, Queue and all indices are those
        // of the universal shader.
        return Known[Shaders.Universal];
    }

    /// <summary>Returns the index of a property in the materials of this shader, or -1 if they do not have it.</summary>
    public int Place(int property) => _places.TryGetValue(property, out var place) ? place : -1;
}
