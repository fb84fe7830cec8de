namespace Stage;

/// <summary>All recently drawn glyphs, on a few texture pages.</summary>
internal static class GlyphAtlas
{
    private const int MaximumPages = 4;

    private static readonly Dictionary<GlyphKey, GlyphImage> Images = [];
    private static readonly List<GlyphPage> Pages = [];
    private static int _shelfBottom;
    private static int _shelfTop;
    private static int _shelfEnd;

    /// <summary>Increases when all pages were cleared. Everything that refers to them must then be created again.</summary>
    public static int Generation { get; private set; }

    public static int PageCount => Pages.Count;

    /// <summary>
    /// Call this before anything in a frame refers to a page. If there are too many pages, all of them are dropped together.
    /// </summary>
    public static void BeginPicture()
    {
        if (Pages.Count > MaximumPages)
            Clear();
    }

    public static void Clear()
    {
        Images.Clear();
        foreach (var page in Pages)
            page.Release();
        Pages.Clear();
        _shelfBottom = _shelfTop = _shelfEnd = 0;
        Generation++;
    }

    public static GlyphImage Get(FontFace face, in GlyphKey key)
    {
        if (!Images.TryGetValue(key, out var image))
            Images[key] = image = GlyphPainter.Paint(face, key);
        return image;
    }

    /// <summary>Finds room on the newest page, in rows from its lower edge upwards.</summary>
    public static GlyphPage Reserve(int width, int height, out int x, out int y)
    {
        // Free pixels around a glyph keep it out of the smoothed edges of its neighbours.
        width += 2;
        height += 2;
        if (_shelfEnd + width > GlyphPage.Size)
        {
            _shelfBottom = _shelfTop;
            _shelfEnd = 0;
        }
        if (Pages.Count == 0 || _shelfBottom + height > GlyphPage.Size)
        {
            Pages.Add(new GlyphPage());
            _shelfBottom = _shelfTop = _shelfEnd = 0;
        }
        x = _shelfEnd + 1;
        y = _shelfBottom + 1;
        _shelfEnd += width;
        _shelfTop = Math.Max(_shelfTop, _shelfBottom + height);
        return Pages[^1];
    }
}
