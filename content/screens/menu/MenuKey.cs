using Palvane.Localization;

namespace GameContent;

/// <summary>
/// One of the buttons of the play menu: a picture with the word for where it leads. They are as calm as the counters, and lie on one
/// bar above the upgrades: the vehicle and the place of the level are free.
/// </summary>
internal static class MenuKey
{
    public const float Size = 158;

    /// <summary>From one to the next.</summary>
    public const float Pitch = 166;

    public const float Top = 165;

    /// <summary>To the side of the screen.</summary>
    public const float Edge = 45;

    public static readonly BoxStyle Plate = new() { Fill = ScreenLook.Panel, Radius = 38 };

    /// <summary>For a mark at the upper left corner of the picture.</summary>
    public static readonly Place Corner = Place.Top(-64, -12, 58, 58);

    public static readonly Place RightCorner = Place.Top(64, -12, 58, 58);

    /// <summary>In the bar nothing is smaller than what the upgrades tell.</summary>
    private static readonly Place TitleInBar = Strip(14, 42);

    /// <summary>Below the coins, counted from the top.</summary>
    public static Place OnLeft(int row) => Place.TopLeft(Edge, Top + row * Pitch, Size, Size);

    public static Place OnRight(int row) => Place.TopRight(Edge, Top + row * Pitch, Size, Size);

    /// <param name="title">Key of the word for where it leads.</param>
    public static Button Put(SceneObject parent, string name, Place place, Sprite? picture, string title = "")
    {
        var key = Ui.Button(parent, name, place, IsInBar(parent) ? new BoxStyle { Fill = Color.Clear } : Plate);
        AddPicture(key.Object, picture, hasTitle: title.Length > 0);
        if (title.Length > 0)
            AddTitle(key.Object, title);
        AddMargin(key.Object);
        return key;
    }

    /// <summary>
    /// Up to the next one and to the screen's edge: a finger that comes between two of them wants neither to start nor the upper
    /// one.
    /// </summary>
    private static void AddMargin(SceneObject key) =>
        Ui.Button(key, "Margin", Place.Bottom(0, Size - Pitch, Size + 2 * Edge, Pitch - Size), new BoxStyle { Fill = Color.Clear });

    public static Image AddPicture(SceneObject key, Sprite? picture, bool hasTitle) =>
        Sheet.Picture(key, "Picture", PicturePlace(hasTitle, IsInBar(key)), picture);

    private static Place PicturePlace(bool hasTitle, bool isInBar) => (hasTitle, isInBar) switch
    {
        (true, true) => Place.Top(0, 4, 90, 90),
        (true, false) => Place.Top(0, 7, 92, 92),
        (false, true) => Place.Middle(-4, 0, 106, 106),
        _ => Place.Middle(0, 0, 120, 120),
    };

    private static void AddTitle(SceneObject key, string title)
    {
        if (IsInBar(key))
            ScreenLook.Text(key, "Title", TitleInBar, title, 36);
        else
            ScreenLook.Text(key, "Title", Place.Bottom(0, 28, Size - 16, 31), title, 30);
    }

    /// <summary>A line at the foot of the button.</summary>
    public static SceneObject AddLine(SceneObject key, string name) =>
        Ui.Group(key, name, IsInBar(key) ? Place.Bottom(0, -4, Size - 16, 26) : Place.Bottom(0, 4, Size - 16, 26));

    /// <summary>For a time: at the foot, or in the bar in place of the title, as large as that.</summary>
    public static SceneObject AddTimeLine(SceneObject key, string name) => AddTimeLine(key, key, name);

    /// <param name="parent">Below the button; what else decides whether the time is there.</param>
    public static SceneObject AddTimeLine(SceneObject key, SceneObject parent, string name)
    {
        if (!IsInBar(key))
            return AddLine(parent, name);
        var line = Ui.Group(parent, name, TitleInBar);
        line.Add<TimeForTitle>().title = key.Below<Label>(inactive: true)!.Object;
        return line;
    }

    /// <param name="left">Room for a picture before it.</param>
    public static UiText AddTime(SceneObject line, float left = 0) =>
        ScreenLook.Number(line, "Time", Place.Fill(new Padding(left, 0, 0, 0)), IsInBar(line) ? 36 : 24);

    private static bool IsInBar(SceneObject part) => part.Above<WaysLayout>() is { isRow: true };

    /// <summary>Across the button, however wide it is.</summary>
    private static Place Strip(float bottom, float height) =>
        new(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0), new Vector2(0, bottom), new Vector2(-16, height));
}
