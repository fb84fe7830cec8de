using Game.Tests.Flow;
using UI.CarSelect;

namespace Game.Tests.Progression;

public class VehicleBoardTests
{
    private static readonly CarSettings[] Roster =
    [
        new() { name = "plain 0" },
        new() { name = "app late", crossPromoType = DisplayAppEnumType.Abrelo },
        new() { name = "special b", specialType = 2 },
        new() { name = "network", socialType = SocialTypeEnum.DISCORD },
        new() { name = "special unlisted", specialType = 9 },
        new() { name = "app first", crossPromoType = DisplayAppEnumType.Bexhal },
        new() { name = "special a", specialType = 1 },
        new() { name = "app had", crossPromoType = DisplayAppEnumType.Corvash },
        new() { name = "plain 1" },
    ];

    [Theory]
    [InlineData(7, "app first, network, special a, special b, special unlisted, app late, app had, plain 0, plain 1")]
    [InlineData(5, "app late, network, special a, special b, special unlisted, app had, app first, plain 0, plain 1")]
    public void Vehicles_earned_by_a_store_visit_are_listed_first(int unlocked, string expected)
    {
        List<DisplayAppEnumType> promotions = [DisplayAppEnumType.Bexhal, DisplayAppEnumType.Abrelo, DisplayAppEnumType.Corvash];
        var order = CarSelectPanel.DisplayOrder(Roster, car => promotions.IndexOf(car.crossPromoType), id => id == unlocked, [1, 2]);
        Assert.Equal(expected, string.Join(", ", order.Select(static id => Roster[id].name)));
    }

    [Theory]
    [InlineData(true, false, "unlockedObjects unlockedContent", 1)]
    [InlineData(false, true, "lockedObjects temporaryUnlocked", 1)]
    [InlineData(false, false, "lockedObjects lockedContent temporaryLocked", 0.35f)]
    public void Tile_shows_the_state_of_its_vehicle(bool unlocked, bool tried, string expected, float tint)
    {
        using var run = TileRun(out var tile);
        tile.SetButtonState(unlocked, tried, true);
        Assert.Equal((expected, tint), (Shown(tile), tile.carImage!.Color.R));
        // Setting the same state again must not undo changes by other code.
        tile.lockedObjects[0].SetActive(!unlocked ^ true);
        var changed = Shown(tile);
        tile.SetButtonState(unlocked, tried, true);
        Assert.Equal(changed, Shown(tile));
        // A vehicle that was lent can be unlocked for good later.
        tile.SetButtonState(true, tried, true);
        tile.SetButtonState(true, false, true);
        Assert.Contains("unlockedContent", Shown(tile));
        Assert.DoesNotContain("temporary", Shown(tile));
    }

    [Fact]
    public void Vehicle_board_scrolls_once_to_a_new_vehicle_and_shows_the_time()
    {
        using var run = BoardRun().Start();
        var list = Search.First<ScrollView>()!;
        var tiles = Search.All<CarSelectButton>();
        Assert.Equal(5, CarSelectPanel.Instance!.EnabledCarButtons);
        // The time until the next vehicle is updated every second.
        run.Run.Step(65);
        Assert.Equal([false, true, false, false, false], tiles.Select(static tile => tile.timerObject!.ActiveSelf));
        FlowRun.Boards.ShowBoard(Board.carSelect);
        Assert.Equal(1, list.VerticalPosition);
        NewCarCounterManager.Instance!.UnlockCarByVideo(3);
        CarSelectPanel.ShowSliderOnID = 3;
        FlowRun.Boards.ShowBoard(Board.carSelect);
        Assert.Equal(0.25f, list.VerticalPosition, 0.001f);
        Assert.Equal(-1, CarSelectPanel.ShowSliderOnID);

        tiles[3].button!.OnClick.Raise();
        Assert.Equal(0, NewCarCounterManager.Instance.SelectedCarID);
        Preferences.Set("cu3", 1);
        CarSelectPanel.Instance.RefreshButtons();
        tiles[3].button!.OnClick.Raise();
        Assert.Equal(3, NewCarCounterManager.Instance.SelectedCarID);
    }

    private static FlowRun BoardRun() => new(main: static s =>
    {
        var roster = s.Object("Roster").Add<NewCarCounterManager>();
        roster.carParameters =
        [
            .. Enumerable.Range(0, 5).Select(static i => new CarSettings { name = "car " + i, weight = 100 * i + 100 }),
        ];
        roster.timerSceneObject = s.Object("Timer");
        var canvas = Ui.Canvas("Canvas");
        var panel = canvas.Add<CarSelectPanel>();
        var list = Ui.List(canvas, "List", Place.Sized(400, 300));
        panel.originButton = AddTile(list.Content!.Object);
    });

    private static FlowRun TileRun(out CarSelectButton tile)
    {
        CarSelectButton made = null!;
        var run = new FlowRun(main: s =>
        {
            s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "only" }];
            made = AddTile(Ui.Canvas("Canvas"));
        }).Start();
        tile = made;
        tile.Init(0, 0, NewCarCounterManager.Instance!.CarParameters[0]);
        return run;
    }

    private static CarSelectButton AddTile(SceneObject parent)
    {
        var tile = Ui.Group(parent, "Tile", Place.Sized(400, 200)).Add<CarSelectButton>();
        var face = Ui.Group(tile.Object, "Face", Place.Fill());
        tile.button = face.Add<Button>();
        tile.carImage = face.Add<Image>();
        SceneObject Part(string name) => new(name, face);
        tile.lockedObjects = [Part("lockedObjects")];
        tile.unlockedObjects = [Part("unlockedObjects")];
        tile.lockedContent = Part("lockedContent");
        tile.unlockedContent = Part("unlockedContent");
        tile.temporaryLockedContent = Part("temporaryLocked");
        tile.temporaryUnlockedContent = Part("temporaryUnlocked");
        tile.timerObject = Part("timer");
        return tile;
    }

    private static string Shown(CarSelectButton tile) =>
        string.Join(' ', tile.button!.Transform.Children.Where(static part => part.Object.ActiveSelf).Select(static part => part.Name));
}
