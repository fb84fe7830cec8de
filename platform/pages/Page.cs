namespace Stage;

/// <summary>
/// A page on top of the game, for example an advertisement: full screen, or a strip at the lower edge. It gets the player's input before
/// the game does and works even while the game is paused. Rectangles are measured from its lower left corner.
/// </summary>
public sealed class Page
{
    internal readonly List<PageItem> Items = [];

    /// <param name="stripHeight">
    /// Height of the page if it is a strip at the lower edge of the screen. With 0, the page fills the whole screen.
    /// </param>
    public Page(string name, float stripHeight = 0)
    {
        Name = name;
        Height = stripHeight > 0 ? stripHeight : Screen.Height;
        IsStrip = stripHeight > 0;
    }

    public string Name { get; }

    public bool IsStrip { get; }

    public float Height { get; }

    /// <summary>
    /// Whether the page takes the place of another app, such as a browser, as if the player had left the game. The game stands still and is
    /// silent until the page closes.
    /// </summary>
    public bool LeavesGame { get; init; }

    public Color Background { get; init; } = Color.White;

    public bool IsOpen { get; internal set; }

    internal double OpenedAt;

    internal double Age => Time.RealNow - OpenedAt;

    public Page Box(Rect area, BoxStyle style) => Add(new PageItem { Area = area, Box = style });

    /// <summary>Plays an animated image file again and again, as large as fits into the area. False if the file can't be read.</summary>
    public bool TryAddFilm(Rect area, byte[] file)
    {
        if (VideoFile.Open(file) is not { } film)
            return false;
        var scale = Math.Min(area.Width / film.Width, area.Height / film.Height);
        var size = new Vector2(film.Width, film.Height) * scale;
        Add(
            new PageItem
            {
                Area = new Rect(area.Center - size / 2, size),
                Film = film,
                Picture = new Texture(film.Width, film.Height, mips: false),
            }
        );
        return true;
    }

    public Page Text(Rect area, string text, int size, Color color, Alignment alignment = Alignment.MiddleCenter) =>
        Add(new PageItem { Area = area, Text = text, TextSize = size, TextColor = color, Alignment = alignment });

    /// <summary>Adds a button. Pressing it closes the page and runs its action in the next frame of the game.</summary>
    /// <param name="after">Delay before the button appears, in seconds after the page opens.</param>
    /// <param name="keepsOpen">Whether the page stays open when the button is pressed.</param>
    public Page Button(
        string name,
        Rect area,
        BoxStyle style,
        string text,
        int size,
        Color color,
        Action? answer = null,
        double after = 0,
        bool keepsOpen = false
    ) =>
        Add(
            new PageItem
            {
                ButtonName = name,
                Area = area,
                Box = style,
                Text = text,
                TextSize = size,
                TextColor = color,
                Answer = answer,
                ShownAfter = after,
                KeepsOpen = keepsOpen,
            }
        );

    private Page Add(PageItem item)
    {
        Items.Add(item);
        return this;
    }

    /// <summary>
    /// Opens the page. A full-screen page is in front of all others. A page that fills only a strip of the screen stays behind full-screen
    /// pages.
    /// </summary>
    public void Open() => Pages.Open(this);

    public void Close() => Pages.Close(this);

    internal bool IsShown(PageItem item) => Time.Reached(Age, item.ShownAfter);

    /// <summary>The button that the back key presses: the only one that closes the page. Null if there are several.</summary>
    internal PageItem? OnlyExit
    {
        get
        {
            PageItem? found = null;
            foreach (var item in Items)
            {
                if (item.ButtonName is null || item.KeepsOpen || !IsShown(item))
                    continue;
                if (found is not null)
                    return null;
                found = item;
            }
            return found;
        }
    }

    internal PageItem? ButtonAt(Vector2 point)
    {
        for (var i = Items.Count - 1; i >= 0; i--)
            if (Items[i].ButtonName is not null && IsShown(Items[i]) && Items[i].Area.Contains(point))
                return Items[i];
        return null;
    }
}
