/*
 * Builds the clinic's three canvases in code and wires their widgets into the components that run
 * them. Build makes the state canvas with progress, patience, hand, close button and coin labels,
 * and returns its MiniGameManager. BuildTools makes the tool buttons and returns the ToolButtons,
 * whose Show must run before the buttons have pictures. BuildReport fills the report fields of a
 * Rounds component, which later shows the card and handles its button. Panels that slide are set
 * to hide at once on awake, so nothing shows until the game logic asks for it.
 */
using Palvane.Localization;

namespace GameContent;

/// <summary>The user interface of the clinic: progress, the patient's patience, and the tools to choose from.</summary>
internal static class ClinicScreen
{
    /// <summary>
    /// Number of coin labels made in advance and put into the manager's hitPoints. They start
    /// inactive.
    /// </summary>
    private const int CoinLabels = 8;
    private const float BarWidth = 620;
    private const float BarHeight = 52;

    private static readonly Color Face = Color.Hex("DCEBFA");

    public static MiniGameManager Build()
    {
        var screen = Ui.Canvas("Canvas-Clinic", order: 12);
        var manager = screen.Add<MiniGameManager>();
        manager.canvas = screen.Get<Canvas>()!;
        AddState(screen, manager);
        manager.fingerLoopAnimation = AddHand(screen);
        AddCloseButton(screen);
        for (var i = 0; i < CoinLabels; i++)
            manager.hitPoints.Add(AddCoinLabel(screen));
        return manager;
    }

    private static void AddState(SceneObject screen, MiniGameManager manager)
    {
        var panel = Ui.Group(screen, "State", Place.Top(0, 36, 1000, 120));
        manager.miniGamePanel = ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.up);
        manager.miniGamePanel.hideImmediatelyAtAwake = true;
        var done = Ui.Box(panel, "Done", Place.Left(0, 0, 230, 108), ScreenLook.Pill);
        manager.surgeryProgressLabel = ScreenLook.Text(done.Object, "Percent", Place.Fill(new Padding(20, 20, 8, 8)), "", 66, outline: 8);
        // The percentage is set directly because it is finished text, while the text argument
        // elsewhere takes keys such as "choose_tool".
        manager.surgeryProgressLabel.SetTextDirectly("0%");

        // This pill is 720 wide. Together with the 230 of the progress pill it leaves 50 of the
        // panel's 1000 free between them, so a larger BarWidth soon makes the two overlap.
        var bar = Ui.Box(panel, "Patience", Place.Right(0, 0, BarWidth + 100, 108), ScreenLook.Pill).Object;
        Sheet.Picture(bar, "Clock", Place.Left(12, 0, 84, 84), MenuIcons.Clock);
        var track = Ui.Box(bar, "Track", Place.Right(26, 0, BarWidth - 46, BarHeight), ScreenLook.Bar.Track).Object;
        var fill = manager.patienceBar = Ui.Picture(track, "Fill", Place.Fill(8), PatiencePicture(ScreenLook.Green));
        fill.Mode = ImageMode.Filled;
        fill.TakesPointer = false;
        // The green sprite is kept beside the orange and red ones, so that the bar can return to
        // it after a change of colour. The three have the same shape and differ only in colour.
        manager.defaultPatienceSprite = fill.Sprite;
        manager.orangePatienceSprite = PatiencePicture(Palette.RampLight);
        manager.redPatienceSprite = PatiencePicture(ScreenLook.Red);
        // The curve swells to 1.05 and is back at 1 by 0.3, so the second half of the 0.6 is a
        // rest between beats.
        manager.patienceBarAnimation = Treatment.Pulse(bar, Curve.Lines((0, 1), (0.12f, 1.05f), (0.3f, 1)), 0.6f);
    }

    /// <summary>Draws the full patience bar. The screen shows less and less of it while the patient waits.</summary>
    private static Sprite PatiencePicture(Color color) => ContentStore.Shared($"patience {color}", () =>
    {
        const int width = 280;
        const int height = 18;
        var picture = new Texture(width, height) { Name = "patience" };
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                // Distance from the pixel's centre to the nearer end. Capped at half the height
                // below, it makes both ends round and leaves the middle straight. At x = 0, y = 0
                // the distance to the circle's centre is about 12, so cover is 0 and the corner is
                // clear. From x = 9 to x = 270 the distance is at most 8.5, so cover is 1. Values
                // in between smooth the edge.
                var inside = Math.Min(x + 0.5f, width - x - 0.5f);
                var middle = new Vector2(Math.Min(inside, height / 2f), y + 0.5f);
                var cover = Maths.Clamp01(height / 2f + 0.5f - Vector2.Distance(middle, new Vector2(height / 2f)));
                picture.SetPixel(x, y, (y > height * 0.6f ? Color.Lerp(color, Color.White, 0.3f) : color).WithAlpha(cover));
            }
        }
        picture.Apply();
        return new Sprite(picture);
    });

    /// <summary>Adds the close button. It is only visible during the choice of a tool, when the clock is stopped.</summary>
    private static void AddCloseButton(SceneObject screen)
    {
        var close = Sheet.CloseButton(screen, Place.TopRight(36, 180, 110, 110));
        // The GameManager is looked up at each click, so a click without one does nothing.
        close.OnClick.Bind(close, static _ => GameManager.Instance?.ButtonExitLiveOps(true));
        close.Object.Add<BackButtonHandler>();
        ScreenLook.Slide(close.Object, GuiRectAnim.AnimDirection.right).hideImmediatelyAtAwake = true;
        close.Object.Add<CommonBoardElement>().showOnBoards = [Board.liveOps_playMenu];
    }

    /// <summary>Adds the picture of a hand that shows players where to press and hold to treat the next wound.</summary>
    private static SceneObject AddHand(SceneObject screen)
    {
        // HandAtWound moves this outer group, while the pulse works on the picture inside it, so
        // the two don't disturb each other. The picture's offset of (60, -70) is relative to the
        // point that has to be pressed.
        var hand = Ui.Group(screen, "Hand", Place.Sized(190, 190));
        hand.Add<HandAtWound>();
        var picture = Sheet.Picture(hand, "Picture", Place.Middle(60, -70, 190, 190), MenuIcons.Hand).Object;
        // The hand shrinks to 0.85, holds until 1.4 as if pressing, and grows again. The first and
        // last values are both 1.1, so the loop has no jump.
        var press = Treatment.Pulse(picture, Curve.Lines((0, 1.1f), (0.25f, 0.85f), (1.4f, 0.85f), (1.7f, 1.1f)), 1.7f);
        press.loop = press.showOnEnableDisable = true;
        hand.SetActive(false);
        return hand;
    }

    private static HitPointAnim AddCoinLabel(SceneObject screen)
    {
        // The holder has no size and serves as an anchor point. The coin spans -172 to -88 and the
        // text -84 to 176 around it, so with left alignment the amount starts next to the coin,
        // however many digits it has.
        var holder = Ui.Group(screen, "Coins", Place.Sized(0, 0));
        var text = ScreenLook.Number(holder, "Amount", Place.Middle(46, 0, 260, 110), 76, outline: 10);
        text.Alignment = Alignment.MiddleLeft;
        text.Color = ScreenLook.Sun;
        var label = holder.Add<HitPointAnim>();
        label.txt = text;
        label.img = Sheet.Picture(holder, "Coin", Place.Middle(-130, 0, 84, 84), Icons.Coin);
        label.speed = 1.3f;
        holder.SetActive(false);
        return label;
    }

    /// <summary>Adds the buttons with which players choose a tool.</summary>
    /// <param name="needsVideos">True if the better tools are locked until the player watches a video.</param>
    public static ToolButtons BuildTools(bool needsVideos)
    {
        var screen = Ui.Canvas("Canvas-Tools", order: 13);
        var board = screen.Add<PreGameplayBoard>();
        board.DSBoardVersion = true;
        // These arrays run in parallel: index i means the same button in each of them, and in
        // looks.pictures. A slot of adBadges stays null where the tool needs no video.
        board.preGameplayButtonsSceneObjects = new SceneObject[ToolArt.Grades];
        board.preGameplayButtonsGuiAnims = new GuiRectAnim[ToolArt.Grades];
        board.adBadges = new SceneObject?[ToolArt.Grades];
        var looks = screen.Add<ToolButtons>();
        looks.pictures = new Image[ToolArt.Grades];
        looks.tools = ToolPictures.All;
        for (var i = 0; i < ToolArt.Grades; i++)
        {
            // With three grades the buttons stand at -330, 0 and 330. They are 300 wide, which
            // leaves gaps of 30.
            var button = Ui.Button(
                screen,
                "Tool" + (i + 1),
                Place.Bottom((i - 1) * 330, 70, 300, 330),
                ScreenLook.Key(Face) with
                {
                    Shine = Color.Clear,
                }
            );
            // The picture has no sprite yet because it depends on the patient. ToolButtons.Show
            // sets it.
            looks.pictures[i] = Sheet.Picture(button.Object, "Picture", Place.Middle(0, 36, 220, 220), null);
            // One star for the first tool, two for the second and so on, centred as a row: i = 1
            // gives -33 and 33, i = 2 gives -66, 0 and 66. Dividing by 2f keeps the half step for
            // even numbers of stars.
            for (var star = 0; star <= i; star++)
                Sheet.Picture(button.Object, "Star", Place.Bottom((star - i / 2f) * 66, 24, 62, 62), MenuIcons.Star);
            if (needsVideos && i > 0)
                board.adBadges[i] = Sheet.Film(button.Object, Place.TopRight(-20, -26, 96, 96));
            // The index is passed as an argument. A lambda that captured i would share one
            // variable among the buttons and see its final value.
            button.OnClick.Bind(board, static (b, index) => b.PreButtonAction(index), i);
            var slide = ScreenLook.Slide(button.Object, GuiRectAnim.AnimDirection.down);
            slide.hideImmediatelyAtAwake = slide.disableObjectOnHide = true;
            board.preGameplayButtonsSceneObjects[i] = button.Object;
            board.preGameplayButtonsGuiAnims[i] = slide;
        }
        // The prompt is a child of the second button, so it slides in and out with it. This needs
        // at least two grades.
        ScreenLook.Text(board.preGameplayButtonsSceneObjects[1], "Prompt", Place.Top(0, -130, 980, 110), "choose_tool", 74, outline: 9);
        return looks;
    }

    /// <summary>
    /// Adds the card that tells after each patient whether the treatment has succeeded. Only used where the clinic is a scene of its own.
    /// </summary>
    public static void BuildReport(Rounds rounds)
    {
        var screen = Ui.Canvas("Canvas-Report", order: 20);
        var card = Ui.Box(screen, "Report", Place.Bottom(0, 80, 880, 600), ScreenLook.Card).Object;
        rounds.report = ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down);
        rounds.report.hideImmediatelyAtAwake = true;
        // Both results take the same place on the card. Rounds.Report activates one and
        // deactivates the other before it shows the card.
        rounds.good = ScreenLook.Text(card, "Good", Place.Top(0, 40, 800, 150), "patient_well", 96, outline: 12).Object;
        rounds.bad = ScreenLook.Text(card, "Bad", Place.Top(0, 40, 800, 150), "patient_gone", 96, outline: 12).Object;
        var sum = Ui.Row(card, "Sum", Place.Top(0, 205, 800, 130), spacing: 24);
        sum.ChildWidth = sum.ChildHeight = ChildSize.Preferred;
        Sheet.Picture(Ui.Group(sum.Object, "Coin", Place.Sized(110, 110)), "Picture", Place.Fill(), Icons.Coin);
        rounds.coins = ScreenLook.Number(sum.Object, "Coins", Place.Sized(400, 130), 110, outline: 12);
        rounds.coins.Color = ScreenLook.Sun;
        var next = ScreenLook.Button(card, "Next", Place.Bottom(0, 50, 640, 170), "next_patient", ScreenLook.Green, 64);
        // Rounds.Next ignores the click unless the card is currently shown.
        next.OnClick.Bind(rounds, static r => r.Next());
    }
}
