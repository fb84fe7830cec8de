namespace GameContent;

/// <summary>
/// One of the buttons at the sides of the play menu: a picture with the word for where it leads. They look like the upgrades, so that
/// all that can be pressed is one set, and stands out before any place.
/// </summary>
internal static class MenuKey
{
    /// <summary>Small: between them stands the vehicle.</summary>
    public const float Size = 158;

    /// <summary>From one to the next. All have room for a clock below them, so that the gaps are the same with and without one.</summary>
    public const float Pitch = 216;

    public const float Top = 185;

    /// <summary>Where the deck begins in the picture: above it the way to the target lies free.</summary>
    public const float DeckTop = 760;

    /// <summary>On each side of the deck.</summary>
    public const int Rows = 3;

    /// <summary>To the side of the screen.</summary>
    public const float Edge = 45;

    private const float ClockHeight = 42;

    public static readonly BoxStyle Plate = ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear, LipHeight = 10 };

    /// <summary>For a mark at the upper left corner, below the clock of the button above.</summary>
    public static readonly Place Corner = Place.TopLeft(-14, -12, 58, 58);

    /// <summary>On each of them that has no word.</summary>
    private const float Picture = 120;

    /// <summary>Below the coins, counted from the top.</summary>
    public static Place OnLeft(int row) => Place.TopLeft(Edge, Top + row * Pitch, Size, Size);

    public static Place OnRight(int row) => Place.TopRight(Edge, Top + row * Pitch, Size, Size);

    /// <summary>Beside the vehicle, counted from the far end of the deck.</summary>
    public static Place LeftOfVehicle(int row) => Place.TopLeft(Edge, DeckTop + row * Pitch, Size, Size);

    public static Place RightOfVehicle(int row) => Place.TopRight(Edge, DeckTop + row * Pitch, Size, Size);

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
        Sheet.Picture(key, "Picture", hasTitle ? Place.Top(0, 6, 104, 104) : Place.Middle(0, 0, Picture, Picture), picture);

    private static void AddTitle(SceneObject key, string title) =>
        ScreenLook.Text(key, "Title", Place.Bottom(0, 18, Size - 20, 36), title, 33);

    /// <summary>A dark pill below the button, as wide as that.</summary>
    public static SceneObject AddPill(SceneObject key, string name)
    {
        var pill = Ui.Box(key, name, Place.Bottom(0, -6 - ClockHeight, Size, ClockHeight), ScreenLook.Pill);
        pill.TakesPointer = false;
        return pill.Object;
    }

    /// <param name="left">Room for a picture before it.</param>
    public static UiText AddTime(SceneObject pill, float left = 0) =>
        ScreenLook.Number(pill, "Time", Place.Fill(new Padding(left, 0, 0, 0)), 26);
}
