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

    /// <summary>Increases when all texture pages have been cleared. All texts must then look up their glyphs again.</summary>
    public static int Generation { get; private set; }

    public static int PageCount => Pages.Count;

    /// <summary>Drops all texture pages if there are too many. Must be called before anything in a frame refers to a page.</summary>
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

    /// <summary>Reserves space for a glyph on the newest texture page. Pages are filled in rows from the lower edge upwards.</summary>
    public static GlyphPage Reserve(int width, int height, out int x, out int y)
    {
        // Leaves free pixels around the glyph, so that it does not touch the smoothed edges of its neighbours.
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
