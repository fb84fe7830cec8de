using UI.CarSelect;

namespace GameContent;

/// <summary>All vehicles of the race: what is there, and what the others cost.</summary>
internal static class RaceSelectScreen
{
    private const float TileHeight = 300;

    public static void Build(BoardAnim board)
    {
        var card = Sheet.Build(board, "vehicles", 1600);
        card.Rect.AnchoredPosition = new Vector2(0, -70);
        var list = Sheet.List(board, card, 1224);
        board.Object.Add<CarSelectPanel>().originButton = BuildTile(list);
        MainScene.Goes(Sheet.BackButton(card), Board.playMenu);
    }

    private static CarSelectButton BuildTile(ScrollView list)
    {
        var (tile, button) = Sheet.Tile(list, "Vehicle", TileHeight);
        var face = button.Object;
        var car = tile.Add<CarSelectButton>();
        car.button = button;
        car.lockedColor = new Color(0.45f, 0.48f, 0.58f);
        car.lockedObjects = [Sheet.Look(face, "Locked", ScreenLook.Track)];
        car.unlockedObjects = [Sheet.Look(face, "Open", ScreenLook.Blue)];
        var light = Ui.Box(face, "Light", Place.Left(34, 6, 300, 264), Color.White.WithAlpha(0.16f), 60);
        light.TakesPointer = false;
        car.carImage = Sheet.Picture(face, "Picture", Place.Left(44, 6, 280, 280), null);
        car.unlockedContent = Sheet.Picture(face, "Have", Place.Right(220, 0, 150, 150), MenuIcons.Check).Object;

        var buy = Ui.Group(face, "Buy", Place.Right(30, 0, 500, 250));
        var coins = Ui.Button(buy, "Coins", Place.Top(0, 0, 480, 118), ScreenLook.Key(ScreenLook.Green) with { Radius = 34, Shine = Color.Clear });
        coins.OnClick.Bind(car, static c => c.BuyCarByCoins());
        Sheet.Picture(coins.Object, "Coin", Place.Left(28, 5, 68, 68), Icons.Coin);
        car.priceTxts = [ScreenLook.Number(coins.Object, "Price", Place.Fill(new Padding(100, 20, 6, 20)), 56, outline: 6)];
        Sheet.VideoButton(buy, "Video", Place.Bottom(0, 0, 480, 112), "unlock").OnClick.Bind(car, static c => c.BuyCarByVideo());
        car.lockedContent = buy;
        return car;
    }
}
