/*
 * Stores values, textures and texture frames in arrays that run parallel to the shader's property
 * list. PropertyId turns a name into a number shared by all materials, and Info.Place turns that
 * number into an array index, which is negative when the shader lacks the property. In that case
 * getters return zero or null and setters do nothing. Changed values raise Revision, which
 * MaterialLook.Of compares to decide whether the cached look must be read again. Queue, sidedness
 * and keywords go through OrderChanged, which also raises the static OrderRevision.
 */
namespace Stage;

/// <summary>How a surface is drawn: a shader with its values and keywords, and a place in the drawing order.</summary>
public sealed class Material : EngineObject
{
    /// <summary>
    /// Must stay above ColorId and MainTextureId: static initializers run in textual order, and
    /// both of those already call PropertyId, which uses this dictionary.
    /// </summary>
    private static readonly Dictionary<string, int> PropertyIds = [];
    private static readonly Dictionary<string, int> KeywordBits = [];

    internal static readonly int ColorId = PropertyId("_Color");
    internal static readonly int MainTextureId = PropertyId("_MainTex");

    /// <summary>Increases when any material changes in a way that can affect its shader or the drawing order.</summary>
    internal static int OrderRevision { get; private set; }

    private readonly Vector4[] _values;
    private readonly Texture?[] _textures;
    /// <summary>
    /// X and Y hold the offset of the texture, Z and W its scale.
    /// </summary>
    private readonly Vector4[] _textureFrames;
    private Dictionary<string, string>? _tags;
    /// <summary>
    /// Any negative value makes DrawQueue fall back to the queue of the shader.
    /// </summary>
    private int _queue = -1;
    private bool _twoSided;

    public Material(string shader = Shaders.Universal)
    {
        ShaderName = shader;
        // Keeps the part after the last slash: "A/Glass" gives "Glass". Without a slash
        // LastIndexOf returns -1, so the slice starts at 0 and keeps the whole name.
        Name = shader[(shader.LastIndexOf('/') + 1)..];
        Info = ShaderInfo.Of(shader);
        var properties = Info.Properties;
        _values = new Vector4[properties.Length];
        _textures = new Texture?[properties.Length];
        _textureFrames = new Vector4[properties.Length];
        for (var i = 0; i < properties.Length; i++)
        {
            _values[i] = properties[i].Default;
            // Offset 0, 0 and scale 1, 1 leave the texture coordinates unchanged.
            _textureFrames[i] = new Vector4(0, 0, 1, 1);
        }
    }

    /// <summary>
    /// The arrays and tags are duplicated, so later changes to one material do not reach the other,
    /// but the textures themselves are shared. Look stays null and is built when the copy first
    /// needs it.
    /// </summary>
    public Material(Material other)
    {
        ShaderName = other.ShaderName;
        Name = other.Name;
        Info = other.Info;
        IsCopy = true;
        _values = [.. other._values];
        _textures = [.. other._textures];
        _textureFrames = [.. other._textureFrames];
        _tags = other._tags is null ? null : new Dictionary<string, string>(other._tags);
        _queue = other._queue;
        _twoSided = other._twoSided;
        Keywords = other.Keywords;
    }

    public string ShaderName { get; }

    internal ShaderInfo Info { get; }

    /// <summary>
    /// Cache owned by MaterialLook.Of, which creates it on first use and refreshes it when Revision
    /// has moved.
    /// </summary>
    internal MaterialLook? Look;

    internal bool IsCopy { get; }

    internal ulong Keywords { get; private set; }

    /// <summary>
    /// Starts at 0 while a new look starts at -1, so the first look is always read. A setter that
    /// changes something MaterialLook reads must raise this, or the old look stays in use.
    /// </summary>
    internal int Revision { get; private set; }

    /// <summary>
    /// Returns the number of a property. Code that sets a value in every frame can use it in place of the name, which is faster.
    /// </summary>
    public static int PropertyId(string name)
    {
        // Keeps lookup and insertion together, so two threads cannot give the same number to
        // different names.
        lock (PropertyIds)
        {
            // Count is read before the entry is added, so numbers run 0, 1, 2 and so on. Even a
            // mere query with an unknown name registers it.
            if (!PropertyIds.TryGetValue(name, out var id))
                PropertyIds[name] = id = PropertyIds.Count;
            return id;
        }
    }

    public Color Color
    {
        get => GetColor(ColorId);
        set => SetColor(ColorId, value);
    }

    public Texture? MainTexture
    {
        get => GetTexture(MainTextureId);
        set => SetTexture(MainTextureId, value);
    }

    public Vector2 MainTextureOffset
    {
        get => GetTextureOffset(MainTextureId);
        set => SetTextureOffset(MainTextureId, value);
    }

    public Vector2 MainTextureScale
    {
        get => GetTextureScale(MainTextureId);
        set => SetTextureScale(MainTextureId, value);
    }

    /// <summary>Place in the drawing order: 2000 for opaque and 3000 for transparent things. -1 uses the queue of the shader.</summary>
    public int Queue
    {
        get => _queue;
        set
        {
            if (_queue == value)
                return;
            _queue = value;
            OrderChanged();
        }
    }

    internal int DrawQueue => _queue < 0 ? Info.Queue : _queue;

    public bool TwoSided
    {
        get => _twoSided;
        set
        {
            if (_twoSided == value)
                return;
            _twoSided = value;
            OrderChanged();
        }
    }

    public bool HasProperty(string name) => HasProperty(PropertyId(name));

    public bool HasProperty(int property) => Info.Place(property) >= 0;

    public Color GetColor(string name) => GetColor(PropertyId(name));

    public Color GetColor(int property)
    {
        var value = Read(property);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public void SetColor(string name, Color value) => SetColor(PropertyId(name), value);

    public void SetColor(int property, Color value) => Write(property, value);

    public float GetFloat(string name) => GetFloat(PropertyId(name));

    public float GetFloat(int property) => Read(property).X;

    public void SetFloat(string name, float value) => SetFloat(PropertyId(name), value);

    /// <summary>
    /// Fills all four components, so GetColor on the same property returns the number in each
    /// channel; GetFloat reads only X.
    /// </summary>
    public void SetFloat(int property, float value) => Write(property, new Vector4(value));

    /// <summary>Returns a number that was set as an integer or float, rounded toward zero.</summary>
    public int GetInt(string name) => (int)GetFloat(PropertyId(name));

    public int GetInt(int property) => (int)GetFloat(property);

    /// <summary>
    /// The integer is stored as a float, so it is exact only up to 16,777,216 in magnitude.
    /// </summary>
    public void SetInt(string name, int value) => SetFloat(PropertyId(name), value);

    public Texture? GetTexture(string name) => GetTexture(PropertyId(name));

    public Texture? GetTexture(int property) => Info.Place(property) is >= 0 and var place ? _textures[place].OrNone() : null;

    public void SetTexture(string name, Texture? value) => SetTexture(PropertyId(name), value);

    public void SetTexture(int property, Texture? value)
    {
        if (Info.Place(property) is < 0 and _)
            return;
        _textures[Info.Place(property)] = value;
        // Raised even if the same texture is set again, unlike in Write, which skips equal values.
        Revision++;
    }

    public Vector2 GetTextureOffset(string name) => GetTextureOffset(PropertyId(name));

    public Vector2 GetTextureOffset(int property) =>
        Info.Place(property) is >= 0 and var place ? new Vector2(_textureFrames[place].X, _textureFrames[place].Y) : default;

    public void SetTextureOffset(string name, Vector2 value) => SetTextureOffset(PropertyId(name), value);

    public void SetTextureOffset(int property, Vector2 value)
    {
        if (Info.Place(property) is not (>= 0 and var place))
            return;
        _textureFrames[place].X = value.X;
        _textureFrames[place].Y = value.Y;
        Revision++;
    }

    /// <summary>
    /// A property the shader lacks gives scale 0, 0, not the 1, 1 that a new material has.
    /// </summary>
    public Vector2 GetTextureScale(int property) =>
        Info.Place(property) is >= 0 and var place ? new Vector2(_textureFrames[place].Z, _textureFrames[place].W) : default;

    public void SetTextureScale(int property, Vector2 value)
    {
        if (Info.Place(property) is not (>= 0 and var place))
            return;
        _textureFrames[place].Z = value.X;
        _textureFrames[place].W = value.Y;
        Revision++;
    }

    public bool IsKeywordOn(string keyword) => (Keywords & KeywordBit(keyword)) != 0;

    public void EnableKeyword(string keyword) => SetKeyword(keyword, true);

    public void DisableKeyword(string keyword) => SetKeyword(keyword, false);

    public void SetKeyword(string keyword, bool on)
    {
        var bit = KeywordBit(keyword);
        var keywords = on ? Keywords | bit : Keywords & ~bit;
        // An unchanged set ends here, so repeated calls do not raise the revisions. This also
        // covers a keyword without a bit, whose mask is 0.
        if (keywords == Keywords)
            return;
        Keywords = keywords;
        OrderChanged();
    }

    /// <summary>
    /// Gives each keyword one of 64 bits, shared by all materials, in order of first use: the first
    /// gets 1, the second 2, the third 4. Queries claim a bit too. Once all are taken, a new
    /// keyword gets 0, so IsKeywordOn returns false for it.
    /// </summary>
    internal static ulong KeywordBit(string keyword)
    {
        lock (KeywordBits)
        {
            if (KeywordBits.TryGetValue(keyword, out var bit))
                return 1UL << bit;
            if (KeywordBits.Count == 64)
            {
                EngineLog.Warning($"There are too many shader keywords; \"{keyword}\" has no effect.");
                return 0;
            }
            KeywordBits[keyword] = bit = KeywordBits.Count;
            return 1UL << bit;
        }
    }

    public string GetTag(string name) => _tags is not null && _tags.TryGetValue(name, out var value) ? value : "";

    /// <summary>
    /// Creates the dictionary on the first tag. Tags do not raise Revision, so setting one does not
    /// cause the look to be read again.
    /// </summary>
    public void SetTag(string name, string value) => (_tags ??= [])[name] = value;

    private Vector4 Read(int property) => Info.Place(property) is >= 0 and var place ? _values[place] : default;

    private void Write(int property, Vector4 value)
    {
        // Skipping equal values keeps Revision still, so setting the same colour in every frame
        // does not rebuild the look.
        if (Info.Place(property) is not (>= 0 and var place) || _values[place] == value)
            return;
        _values[place] = value;
        Revision++;
    }

    private void OrderChanged()
    {
        Revision++;
        OrderRevision++;
    }

    internal override void Released() => RenderWorld.Changed();
}
