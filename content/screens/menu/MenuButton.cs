using Palvane.Localization;

namespace GameContent;

/// <summary>
/// A button of the play menu: a picture with a word that says what the button opens. The buttons look plain, so that they don't distract
/// from the vehicle and the level.
/// </summary>
internal static class MenuButton
{
    public const float Size = 158;

    /// <summary>Distance from one button to the next, in pixels.</summary>
    public const float Spacing = 166;

    public const float Top = 165;

    /// <summary>Distance from the buttons to the side of the screen, in pixels.</summary>
    public const float SideMargin = 45;

    public static readonly BoxStyle Plate = new() { Fill = ScreenLook.Panel, Radius = 38 };

    /// <summary>Place for a mark at the upper left corner of the picture.</summary>
    public static readonly Place Corner = Place.Top(-64, -12, 58, 58);

    public static readonly Place RightCorner = Place.Top(64, -12, 58, 58);

    /// <summary>
    /// Place of a button's title if the buttons are in a bar. The titles then have the same size as the texts of the upgrades.
    /// </summary>
    private static readonly Place TitleInBar = Strip(14, 42);

    /// <summary>Place of a button in the left column, below the coins. Row 0 is at the top.</summary>
    public static Place OnLeft(int row) => Place.TopLeft(SideMargin, Top + row * Spacing, Size, Size);

    public static Place OnRight(int row) => Place.TopRight(SideMargin, Top + row * Spacing, Size, Size);

    /// <param name="title">Text key of the word that says what the button opens.</param>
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
    /// Adds an invisible area that fills the gap below the button and beside it. A press there neither starts a run nor presses the button.
    /// </summary>
    private static void AddMargin(SceneObject key) =>
        Ui.Button(
            key,
            "Margin",
            Place.Bottom(0, Size - Spacing, Size + 2 * SideMargin, Spacing - Size),
            new BoxStyle { Fill = Color.Clear }
        );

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

    /// <summary>Adds an area for a line of text at the bottom of the button.</summary>
    public static SceneObject AddLine(SceneObject key, string name) =>
        Ui.Group(key, name, IsInBar(key) ? Place.Bottom(0, -4, Size - 16, 26) : Place.Bottom(0, 4, Size - 16, 26));

    /// <summary>
    /// Adds a line that shows a time. It is at the bottom of the button, or replaces the title if the buttons are in a bar.
    /// </summary>
    public static SceneObject AddTimeLine(SceneObject key, string name) => AddTimeLine(key, key, name);

    /// <param name="parent">
    /// The line's parent: the button or one of its children. The time is shown only while this parent is active.
    /// </param>
    public static SceneObject AddTimeLine(SceneObject key, SceneObject parent, string name)
    {
        if (!IsInBar(key))
            return AddLine(parent, name);
        var line = Ui.Group(parent, name, TitleInBar);
        line.Add<TimeForTitle>().title = key.Below<Label>(inactive: true)!.Object;
        return line;
    }

    /// <param name="left">Space for a picture in front of the time, in pixels.</param>
    public static UiText AddTime(SceneObject line, float left = 0) =>
        ScreenLook.Number(line, "Time", Place.Fill(new Padding(left, 0, 0, 0)), IsInBar(line) ? 36 : 24);

    private static bool IsInBar(SceneObject part) => part.Above<MenuButtonsLayout>() is { isRow: true };

    /// <summary>A horizontal strip that is as wide as the button.</summary>
    private static Place Strip(float bottom, float height) =>
        new(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0), new Vector2(0, bottom), new Vector2(-16, height));
}
