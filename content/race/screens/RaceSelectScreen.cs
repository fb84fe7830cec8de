namespace GameContent;

/// <summary>Shows all vehicles of the race: the ones that the player owns, and the prices of the others.</summary>
internal static class RaceSelectScreen
{
    private static readonly Vector2 Tile = new(306, 420);
    private const int ShownRows = 3;

    public static void Build(BoardAnim board)
    {
        var card = Sheet.Build(board, "vehicles", 1640);
        card.Rect.AnchoredPosition = new Vector2(0, -70);
        // The list is as high as a whole number of rows, so that no row is cut off at its edges.
        var list = Ui.Element<ScrollView>(card, "List", Place.Top(0, 176, Sheet.Width - 50, ShownRows * Tile.Y));
        // Makes the list react to fingers in the gaps between the tiles, too.
        list.Object.Add<Image>().Color = Color.Clear;
        var shelf = Ui.Element<RaceShelf>(list.Object, "Shelf", Place.TopStrip(0, 0));
        shelf.tile = Tile;
        list.Content = shelf.Object.Rect;
        board.Object.Add<CarSelectPanel>().originButton = BuildTile(shelf.Object);
        board.additionalControlAnimParent = [shelf.Transform];
        MainScene.Goes(Sheet.BackButton(card), Board.playMenu);
    }

    private static CarSelectButton BuildTile(SceneObject shelf)
    {
        var tile = Ui.Group(shelf, "Vehicle", Place.Top(0, 0, Tile.X, Tile.Y));
        // The button slides to the tile's pivot, so the pivot is in the middle of the tile.
        tile.Rect.Pivot = new Vector2(0.5f, 0.5f);
        var button = Ui.Button(tile, "Face", Place.Fill(8), new BoxStyle { Fill = Color.Clear });
        var face = button.Object;
        ScreenLook.Slide(face, GuiRectAnim.AnimDirection.right).dontChangeButton = true;
        var car = tile.Add<CarSelectButton>();
        car.button = button;
        car.lockedColor = new Color(0.5f, 0.54f, 0.66f);
        car.lockedObjects = [Sheet.Look(face, "Locked", ScreenLook.Track)];
        car.unlockedObjects = [Sheet.Look(face, "Open", ScreenLook.Blue)];
        car.carImage = Sheet.Picture(face, "Picture", Place.Top(0, 4, 240, 240), null);
        car.unlockedContent = Sheet.Picture(face, "Have", Place.Bottom(0, 42, 116, 116), MenuIcons.Check).Object;

        var buy = Ui.Group(face, "Buy", Place.Bottom(0, 24, Tile.X - 40, 172));
        var coins = Ui.Button(
            buy,
            "Coins",
            Place.Top(0, 0, Tile.X - 40, 84),
            ScreenLook.Key(ScreenLook.Green) with
            {
                Radius = 28,
                Shine = Color.Clear,
                LipHeight = 10,
            }
        );
        coins.OnClick.Bind(car, static c => c.BuyCarByCoins());
        Sheet.Picture(coins.Object, "Coin", Place.Left(16, 4, 50, 50), Icons.Coin);
        car.priceTxts = [ScreenLook.Number(coins.Object, "Price", Place.Fill(new Padding(68, 14, 4, 14)), 42, outline: 5)];
        Sheet.VideoButton(buy, "Video", Place.Bottom(0, 0, Tile.X - 40, 84), "unlock").OnClick.Bind(car, static c => c.BuyCarByVideo());
        car.lockedContent = buy;
        return car;
    }
}
