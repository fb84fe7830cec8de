namespace GameContent;

/// <summary>
/// The card that most screens of the game consist of: a title at the top, a back button at the bottom, and the dimmed game behind it. This
/// class also has other elements that several screens use.
/// </summary>
internal static class Sheet
{
    public const float Width = 980;

    public static SceneObject Build(BoardAnim board, string title, float height)
    {
        board.guiImageAnims = [ScreenLook.Dimmer(board.Object)];
        var card = Ui.Box(board.Object, "Card", Place.Middle(0, 0, Width, height), ScreenLook.Card).Object;
        board.guiRectAnims = [ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down)];
        ScreenLook.Text(card, "Title", Place.Top(0, 44, Width - 120, 110), title, 88, outline: 10);
        return card;
    }

    /// <summary>A back button at the bottom of the card. The device's back key presses it, too.</summary>
    public static Button BackButton(SceneObject card)
    {
        var back = ScreenLook.Button(card, "Back", Place.Bottom(0, 40, 420, 140), "back", ScreenLook.Track);
        back.Object.Add<BackButtonHandler>();
        return back;
    }

    /// <summary>Adds a round close button with a cross.</summary>
    public static Button CloseButton(SceneObject parent, Place place)
    {
        var close = Ui.Button(parent, "Close", place, ScreenLook.Key(ScreenLook.Red) with { Radius = BoxStyle.Round, Shine = Color.Clear });
        foreach (var turn in new[] { -45, 45 })
        {
            var stroke = Ui.Box(close.Object, "Stroke", Place.Middle(0, 6, 64, 16), Color.White, 8);
            stroke.TakesPointer = false;
            stroke.Transform.LocalEuler = new Vector3(0, 0, turn);
        }
        return close;
    }

    /// <summary>Adds an amount of money and the picture of a coin, centred together.</summary>
    public static UiText Sum(SceneObject parent, Place place, int size, Sprite? coin = null)
    {
        var line = Ui.Row(parent, "Sum", place, spacing: size * 0.2f);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        var amount = ScreenLook.Number(line.Object, "Amount", Place.Sized(400, size * 1.3f), size, outline: size * 0.11f);
        // The coin is in a group of its own, because rows show pictures at their natural size.
        Picture(Ui.Group(line.Object, "Coin", Place.Sized(size, size)), "Picture", Place.Fill(), coin ?? Icons.Coin);
        return amount;
    }

    /// <summary>A list of tiles between title and back button. The tiles slide in one by one.</summary>
    public static ScrollView List(BoardAnim board, SceneObject card, float height)
    {
        var list = Ui.List(card, "List", Place.Top(0, 176, Width - 60, height), spacing: 22);
        board.additionalControlAnimParent = [list.Content];
        return list;
    }

    /// <summary>Adds a place to the list, and the button that slides into this place.</summary>
    /// <param name="slides">False for lists that appear as a whole.</param>
    public static (SceneObject Tile, Button Face) Tile(ScrollView list, string name, float height, bool slides = true)
    {
        var tile = Ui.Group(list.Content!.Object, name, Place.Sized(Width - 60, height));
        var face = Ui.Button(tile, "Face", Place.Fill(new Padding(10, 10, 4, 4)), new BoxStyle { Fill = Color.Clear });
        if (slides)
            ScreenLook.Slide(face.Object, GuiRectAnim.AnimDirection.right).dontChangeButton = true;
        return (tile, face);
    }

    /// <summary>Adds one of several looks of a tile. Only the look that matches the tile's state is shown.</summary>
    public static SceneObject Look(SceneObject face, string name, Color color)
    {
        var look = Ui.Box(face, name, Place.Fill(), ScreenLook.Key(color) with { Shine = Color.Clear });
        look.TakesPointer = false;
        return look.Object;
    }

    /// <summary>Adds a frame that marks the selected tile.</summary>
    public static SceneObject Selection(SceneObject face)
    {
        var frame = Ui.Box(
            face,
            "Selected",
            Place.Fill(),
            new BoxStyle
            {
                Fill = ScreenLook.Blue,
                Radius = 44,
                Border = ScreenLook.Sun,
                BorderWidth = 14,
            }
        );
        frame.TakesPointer = false;
        return frame.Object;
    }

    public static Image Picture(SceneObject parent, string name, Place place, Sprite? sprite)
    {
        var picture = Ui.Picture(parent, name, place, sprite);
        picture.TakesPointer = false;
        return picture;
    }

    /// <summary>A star on top of its empty outline.</summary>
    public static SceneObject Star(SceneObject parent, Place place)
    {
        Picture(parent, "Slot", place, MenuIcons.Star).Color = ScreenLook.Ink.WithAlpha(0.75f);
        return Picture(parent, "Star", place, MenuIcons.Star).Object;
    }

    /// <summary>
    /// The icon on offers for which the player watches a video. Players who own a ticket see a ticket instead, because tickets are used
    /// first.
    /// </summary>
    public static SceneObject Film(SceneObject parent, Place place)
    {
        var mark = Ui.Group(parent, "Film", place);
        var price = mark.Add<TicketIconContent>();
        price.videoContents = [Picture(mark, "Video", Place.Fill(), MenuIcons.Video).Object];
        price.ticketContents = [Picture(mark, "Ticket", Place.Fill(), ToolIcons.Ticket).Object];
        return mark;
    }

    /// <summary>A plain button with a film icon, for offers for which the player watches a video.</summary>
    public static Button VideoButton(SceneObject parent, string name, Place place, string key)
    {
        var button = Ui.Button(parent, name, place, ScreenLook.Key(ScreenLook.Offer) with { Radius = 34, Shine = Color.Clear });
        Film(button.Object, Place.Left(16, 5, 58, 58));
        ScreenLook.Text(button.Object, "Text", Place.Fill(new Padding(80, 16, 8, 18)), key, 46, outline: 5);
        return button;
    }

    public static SceneObject NewMark(SceneObject parent, Place place)
    {
        var mark = Ui.Box(parent, "New", place, ScreenLook.Red, BoxStyle.Round);
        mark.TakesPointer = false;
        ScreenLook.Text(mark.Object, "Text", Place.Fill(new Padding(14, 14, 4, 4)), "new", 34, outline: 4);
        return mark.Object;
    }
}
