namespace GameContent;

/// <summary>
/// One of the buttons of the play menu: a picture with the word for where it leads. They are as calm as the counters, and lie in one
/// row above the upgrades: the vehicle and the place of the level are free.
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

    /// <summary>For a mark at the upper left corner.</summary>
    public static readonly Place Corner = Place.TopLeft(-14, -12, 58, 58);

    /// <summary>On each of them that has no word.</summary>
    private const float Picture = 120;

    /// <summary>Below the coins, counted from the top.</summary>
    public static Place OnLeft(int row) => Place.TopLeft(Edge, Top + row * Pitch, Size, Size);

    public static Place OnRight(int row) => Place.TopRight(Edge, Top + row * Pitch, Size, Size);

    /// <param name="title">Key of the word for where it leads.</param>
    public static Button Put(SceneObject parent, string name, Place place, Sprite? picture, string title = "")
    {
        var key = Ui.Button(parent, name, place, Plate);
        AddPicture(key.Object, picture, hasTitle: title.Length > 0);
        if (title.Length > 0)
            AddTitle(key.Object, title);
        AddMargin(key.Object);
        return key;
    }

    /// <summary>Up to the next one and to the screen's edge: a finger that comes between two of them wants neither to start nor the upper one.</summary>
    private static void AddMargin(SceneObject key) =>
        Ui.Button(key, "Margin", Place.Bottom(0, Size - Pitch, Size + 2 * Edge, Pitch - Size), new BoxStyle { Fill = Color.Clear });

    public static Image AddPicture(SceneObject key, Sprite? picture, bool hasTitle) =>
        Sheet.Picture(key, "Picture", hasTitle ? Place.Top(0, 7, 92, 92) : Place.Middle(0, 0, Picture, Picture), picture);

    private static void AddTitle(SceneObject key, string title) =>
        ScreenLook.Text(key, "Title", Place.Bottom(0, 28, Size - 16, 31), title, 30);

    /// <summary>A line at the foot of the button.</summary>
    public static SceneObject AddLine(SceneObject key, string name) => Ui.Group(key, name, Place.Bottom(0, 4, Size - 16, 26));

    /// <param name="left">Room for a picture before it.</param>
    public static UiText AddTime(SceneObject line, float left = 0) =>
        ScreenLook.Number(line, "Time", Place.Fill(new Padding(left, 0, 0, 0)), 24);
}
