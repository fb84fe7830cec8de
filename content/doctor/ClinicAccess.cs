namespace GameContent;

/// <summary>
/// Adds the clinic to a game as a bonus level: a button on the play menu, a screen that offers the level now and then, and the result
/// screen.
/// </summary>
internal static class ClinicAccess
{
    private const int BonusLevelId = 100;

    /// <summary>The clinic appears after this many runs, so that new players learn the game first.</summary>
    private const int FirstRuns = 3;

    public static bool IsHere => EditionSet.MiniGames.HasCurrent;

    public static LevelSelectController.LevelSettings Settings => new()
    {
        sceneName = Clinic.LevelName,
        prefsID = BonusLevelId,
        skyboxMaterial = Daylight.Noon.Sky,
        ambientColor = Daylight.Noon.Ambient,
    };

    public static void Build(BoardManager boards, SceneObject popups)
    {
        var manager = ClinicScreen.Build();
        AddButton(boards.GetBoard(Board.playMenu)!.Object, manager);
        BuildResult(boards.GetBoard(Board.liveOps_resultPage)!);
        BuildOffer(popups);
    }

    /// <summary>
    /// Hides the game's top bar in the clinic, because the clinic has its own top bar. Also hides the level's name on the clinic's result
    /// screen.
    /// </summary>
    public static void MakeRoom(SceneObject topBar)
    {
        foreach (var element in topBar.AllBelow<CommonBoardElement>(inactive: true))
        {
            element.showOnBoards.Remove(Board.liveOps_playMenu);
            if (element.Below<LevelTitle>() != null)
                element.showOnBoards.Remove(Board.liveOps_resultPage);
        }
    }

    /// <summary>Adds the clinic's button in the place where other editions have the button for missions.</summary>
    private static void AddButton(SceneObject screen, MiniGameManager manager)
    {
        var layout = screen.Below<MenuButtonsLayout>(inactive: true)!;
        var holder = MoreMenuButtons.AddHolder(layout.Object, "Clinic", layout.PlaceOf(2), layout.SlidesFrom(2), FirstRuns);
        holder.Get<CommonBoardElement>()!.hideWhenFortuneWheel = true;

        var face = MenuButton.Put(holder, "Open", Place.Fill(), Patient, "Play");
        face.OnClick.Bind(manager, static m => m.PlayMiniGameVideoButton());
        manager.minigameButton = face.Object;
        manager.videoIconButton = Sheet.Film(face.Object, MenuButton.Corner);
        manager.buttonNotificationContent = MenuButtons.Badge(face.Object);
        manager.buttonLabel = face.Below<Palvane.Localization.Label>();
    }

    /// <summary>Picture of a crash test dummy's head with a sticking plaster.</summary>
    public static Sprite Patient => Portrait.Of("patient", new Vector3(-8, 14, 0), static mesh =>
    {
        DummyArt.AddPortrait(mesh);
        mesh.Push().Move(DummyArt.OnHead(2.4f, 3) - new Vector3(0, 0, 0.3f)).Turn(0, 0, 40).Scale(1.5f).Add(InjuryArt.Plaster).Pop();
    }, scale: 2);

    private static void BuildResult(BoardAnim board)
    {
        var screen = board.Object;
        // Add the result page to the screen and not to a panel inside it: the game doesn't find components of objects that were never
        // active.
        var page = screen.Add<BonusLevelResultPage>();
        var sums = Ui.Group(screen, "Sums", Place.Top(0, 190, 1080, 220));
        page.boardAnim = ScreenLook.Slide(sums, GuiRectAnim.AnimDirection.up);
        var bad = ScreenLook.Text(sums, "Bad", Place.Fill(), "patient_gone", 110, outline: 14);
        var good = ScreenLook.Text(sums, "Good", Place.Fill(), "patient_well", 130, outline: 15);
        good.Color = bad.Color = ScreenLook.Sun;
        good.Object.Add<HidesOther>().other = bad.Object;
        good.Object.SetActive(false);
        page.winParticle = good.Object;
        BonusPayment.Build(screen, page, static p => p.ButtonVideoAd());
    }

    private static void BuildOffer(SceneObject popups)
    {
        var root = Ui.Group(popups, "ClinicOffer", Place.Fill());
        var popup = root.Add<BonusLevelPopup>();
        var dimmer = ScreenLook.Dimmer(root);
        dimmer.disableObjectOnHide = true;
        var card = Ui.Box(root, "Card", Place.Middle(0, 0, 900, 960), ScreenLook.Card).Object;
        var slide = ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down);
        slide.disableObjectOnHide = true;
        popup.guiRectAnims = [slide];
        popup.guiImageAnims = [dimmer];
        ScreenLook.Text(card, "Title", Place.Top(0, 50, 800, 190), "patient_waits", 84, outline: 10);
        Sheet.Picture(card, "Patient", Place.Top(0, 250, 400, 400), Patient);
        var help = ScreenLook.Button(card, "Help", Place.Bottom(0, 70, 560, 180), "Play", ScreenLook.Green, 84);
        Sheet.Film(help.Object, Place.TopLeft(-24, -26, 110, 110));
        help.OnClick.Bind(popup, static p => p.ButtonOk());
        var close = Sheet.CloseButton(card, Place.TopRight(-26, -26, 116, 116));
        close.OnClick.Bind(popup, static p => p.ButtonCancel());
        close.Object.Add<BackButtonHandler>();
    }
}
