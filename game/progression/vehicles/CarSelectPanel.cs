using Game;
using static Game.MultiProjectTypeEnum;

namespace UI.CarSelect;

/// <summary>
/// The screen on which the player selects a vehicle. It has one button, called a tile, for each vehicle and keeps them up to date. In the
/// edition in which two cars race, the tiles show the vehicles of <see cref="CarTypeController"/>.
/// </summary>
public sealed class CarSelectPanel : BehaviourSingleton<CarSelectPanel>
{
    private const int None = -1;

    /// <summary>The vehicle to which the list scrolls when this screen is shown next, or -1 for none.</summary>
    public static int ShowSliderOnID = None;

    private static readonly EditionSet MatchingRace = Kembrit;
    private static SceneObject? trashParent;

    /// <summary>The first tile, and the template of the others.</summary>
    public CarSelectButton? originButton;

    /// <summary>Speed at which each vehicle's tile slides in, by its position in the list.</summary>
    public Curve guiSpeedCurve = Curve.EaseInOut(0, 0.7f, 10, 0.2f);

    /// <summary>Shown below the last tile to announce more vehicles.</summary>
    public Transform? comingSoonTrans;

    public Vector3 comingSoonDelta = new(0, -330, 0);

    /// <summary>Order in which special vehicles are shown, by type. All others follow in the order of the list of vehicles.</summary>
    public List<int> specialTypeOrder = [];

    private NewCarCounterManager? carManager;
    private CarSelectButton[] carButtons = [];
    private ScrollView? scrollRect;
    private bool itsFirstShowPanel = true;
    private bool isLevelSelectController;

    /// <summary>Raised when the tiles have been created.</summary>
    public static event Action? ButtonsCreatedEvent;

    /// <summary>A hidden object that becomes the parent of tiles, and of parts of tiles, that are not needed.</summary>
    public static Transform TrashParent
    {
        get
        {
            if (trashParent == null)
            {
                trashParent = new SceneObject("Trash", Instance?.Object);
                trashParent.SetActive(false);
            }
            return trashParent.Transform;
        }
    }

    /// <summary>Number of visible tiles.</summary>
    public int EnabledCarButtons { get; private set; }

    private bool OnlyForcedVehicles =>
        isLevelSelectController && carManager.OrNone() is { UseDefaultWithForcedVehicles: false } &&
        LevelSelectController.Instance is { IsForcedVehicle: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        scrollRect = Below<ScrollView>(inactive: true);
        originButton.OrNone()?.Object.SetActive(false);
        isLevelSelectController = LevelSelectController.Instance is not null;
        if (!MatchingRace.HasCurrent)
            NewCarCounterManager.CarManagerInitialized += CarManagerInitialized;
    }

    protected override void OnFirstFrame()
    {
        if (!MatchingRace.HasCurrent)
            return;
        CarTypeController.CarUnlockedEvent += CarUnlocked;
        CarTypeControllerInitialized();
    }

    protected override void OnDestroyed()
    {
        NewCarCounterManager.CarManagerInitialized -= CarManagerInitialized;
        NewCarCounterManager.UnlockedCarEvent -= UnlockedCarEvent;
        NewCarCounterManager.UnlockedTemporaryCarEvent -= UnlockedCarEvent;
        NewCarCounterManager.WatchedVideoCarEvent -= WatchedVideoCarEvent;
        NewCarCounterManager.TimerStartEvent -= TimerStart;
        NewCarCounterManager.TimerEndEvent -= TimerEnd;
        CarTypeController.CarUnlockedEvent -= CarUnlocked;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= BoardShow;
        trashParent = null;
    }

    public void CarManagerInitialized()
    {
        NewCarCounterManager.CarManagerInitialized -= CarManagerInitialized;
        if (NewCarCounterManager.Instance is not { } manager || originButton == null)
            return;
        carManager = manager;
        var roster = manager.CarParameters;
        carButtons = CopyTiles(roster.Length);
        var countOfKind = new int[4];
        for (var id = 0; id < roster.Length; id++)
            carButtons[id].Init(id, countOfKind[(int)KindOf(roster[id])]++, roster[id]);
        SortSpecialButtons(roster);
        var hideNormal = OnlyForcedVehicles;
        EnabledCarButtons = 0;
        foreach (var tile in carButtons)
        {
            tile.CleanUp();
            if (!hideNormal || tile.carSettings is { ItsSpecial: true })
            {
                EnabledCarButtons++;
                continue;
            }
            tile.Object.SetActive(false);
            tile.Transform.SetParent(TrashParent);
        }
        NewCarCounterManager.UnlockedCarEvent += UnlockedCarEvent;
        NewCarCounterManager.UnlockedTemporaryCarEvent += UnlockedCarEvent;
        NewCarCounterManager.WatchedVideoCarEvent += WatchedVideoCarEvent;
        NewCarCounterManager.TimerStartEvent += TimerStart;
        NewCarCounterManager.TimerEndEvent += TimerEnd;
        FinishTiles();
    }

    public void CarTypeControllerInitialized()
    {
        if (CarTypeController.Instance is not { Cars.Count: > 0 } race || originButton == null)
            return;
        carButtons = CopyTiles(race.Cars.Count);
        for (var i = 0; i < carButtons.Length; i++)
            carButtons[i].Init(race.Cars[i].carType, race.GetSprite(race.Cars[i].carType));
        PlaceTiles();
        foreach (var tile in carButtons)
            tile.CleanUp();
        FinishTiles();
    }

    private CarSelectButton[] CopyTiles(int count)
    {
        var tiles = new CarSelectButton[count];
        for (var i = 0; i < count; i++)
            tiles[i] = i == 0 ? originButton! : EngineObject.Copy(originButton!, originButton!.Transform.Parent);
        return tiles;
    }

    private void PlaceTiles()
    {
        for (var place = 0; place < carButtons.Length; place++)
        {
            carButtons[place].Transform.SiblingIndex = place;
            TilePlacing.Place(carButtons[place], guiSpeedCurve.At(place));
        }
    }

    private void FinishTiles()
    {
        Above<BoardAnim>()?.RefreshAdditionalContent(false);
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += BoardShow;
        ButtonsCreatedEvent?.Invoke();
    }

    /// <summary>
    /// Sorts the tiles. The first one is the vehicle that the player can unlock next by visiting another game. The other special vehicles
    /// follow, and the normal ones come last.
    /// </summary>
    private void SortSpecialButtons(CarSettings[] roster)
    {
        var order = DisplayOrder(
            roster,
            car => carManager!.CrossPromoOrderIndex(car.crossPromoType),
            id => carManager!.IsCarUnlocked(id),
            specialTypeOrder);
        var byId = carButtons;
        carButtons = Array.ConvertAll(order, id => byId[id]);
        PlaceTiles();
    }

    /// <summary>Returns the indices of all vehicles in the order in which this screen shows them.</summary>
    internal static int[] DisplayOrder(
        CarSettings[] roster,
        Func<CarSettings, int> promotionPlace,
        Func<int, bool> isUnlocked,
        List<int> specialTypes
    )
    {
        int[] OfKind(Kind kind) => [.. Enumerable.Range(0, roster.Length).Where(id => KindOf(roster[id]) == kind)];

        var promoted = OfKind(Kind.Promoted).OrderBy(id => promotionPlace(roster[id])).ToArray();
        var locked = Array.FindAll(promoted, id => !isUnlocked(id));
        return
        [
            .. locked.Take(1),
            .. OfKind(Kind.Social),
            .. OfKind(Kind.Special).OrderBy(id => (uint)specialTypes.IndexOf(roster[id].specialType)),
            .. locked.Skip(1),
            .. promoted.Except(locked),
            .. OfKind(Kind.Normal),
        ];
    }

    private static Kind KindOf(CarSettings car) =>
        car.ItsCrossPromo ? Kind.Promoted
        : car.ItsSocial ? Kind.Social
        : car.ItsSpecial ? Kind.Special
        : Kind.Normal;

    public void BoardShow(Board board)
    {
        if (board != Board.carSelect)
            return;
        if (itsFirstShowPanel)
        {
            itsFirstShowPanel = false;
            scrollRect.OrNone()?.VerticalPosition = 1;
            PlaceComingSoon();
        }
        TrySetSliderInitPos();
        RefreshButtons();
    }

    private void PlaceComingSoon()
    {
        if (comingSoonTrans == null || carButtons.Length == 0)
            return;
        var at = comingSoonTrans.LocalPosition;
        comingSoonTrans.LocalPosition = at with { Y = carButtons[^1].Transform.LocalPosition.Y } + comingSoonDelta;
    }

    /// <summary>Scrolls once to the vehicle that was selected or unlocked last.</summary>
    public void TrySetSliderInitPos()
    {
        if (ShowSliderOnID == None || OnlyForcedVehicles)
            return;
        if (scrollRect != null)
        {
            var place = Array.FindIndex(carButtons, static tile => tile.Index == ShowSliderOnID);
            var share = (place >= 0 ? place : ShowSliderOnID) / (float)(carButtons.Length - 1);
            scrollRect.VerticalPosition = 1 - (MatchingRace.HasCurrent ? ShareOfColumn(share) : share);
        }
        ShowSliderOnID = None;
    }

    /// <summary>
    /// The vehicles for the race are arranged in three columns. Converts a vehicle's position in the whole list to its position in its
    /// column, both from 0 to 1.
    /// </summary>
    private static float ShareOfColumn(float share) => Maths.Clamp01(
        share <= 0.33f ? share / 0.33f
        : share <= 0.66f ? (share - 0.33f) / 0.33f
        : (share - 0.66f) / 0.34f);

    public void RefreshButtons()
    {
        foreach (var tile in carButtons)
        {
            if (MatchingRace.HasCurrent)
                tile.SetButtonState(CarTypeController.Instance?.IsCarUnlocked(tile.carTypeEnum) ?? false);
            else if (carManager != null)
                tile.SetButtonState(
                    carManager.IsCarUnlocked(tile.Index),
                    carManager.IsCarUnlockedTemporary(tile.Index),
                    carManager.CanTryCarByVideo(tile.Index)
                );
        }
    }

    private CarSelectButton? TileOf(CarSettings car) => Array.Find(carButtons, tile => tile.carSettings == car);

    private void UnlockedCarEvent(CarSettings car) => RefreshButtons();

    private void CarUnlocked(CarTypeEnum carType) => RefreshButtons();

    private void WatchedVideoCarEvent(CarSettings car, int watched) => TileOf(car)?.RefreshVideoCount(watched);

    private void TimerStart(CarSettings car, int seconds) => TileOf(car)?.ShowTimerObject(seconds);

    private void TimerEnd(CarSettings car, int seconds) => TileOf(car)?.HideTimerObject(seconds);

    private enum Kind
    {
        Promoted,
        Social,
        Special,
        Normal,
    }
}
