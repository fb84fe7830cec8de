namespace GameContent;

/// <summary>The screen after a run: how far the vehicle got, how many coins the player earned, and what the player can do next.</summary>
internal static class ResultScreen
{
    /// <summary>
    /// Distance from the middle of the screen to the middle of the reward on the left and of the bonus on the right, in pixels.
    /// </summary>
    private const float SumOffset = 385;

    /// <summary>Distance from the lower edge of the screen to the sums beside the dial, in pixels.</summary>
    private const float SumBottom = 510;

    private const float SumWidth = 220;
    private const float SumHeight = 146;

    /// <summary>Scale of the dial. It is less than 1, to leave space above it for the vehicle or the character.</summary>
    private const float DialScale = 0.7f;

    private static readonly BoxStyle RowStyle = ScreenLook.Pill with { Fill = ScreenLook.Ink.WithAlpha(0.88f) };

    /// <summary>
    /// The edition that shows the distance as a percentage and makes the collect button 50% larger.
    /// </summary>
    public static readonly EditionSet CountsPercent = MultiProjectTypeEnum.Brisolt;

    /// <summary>Editions that first show how the throw ended, and darken the screen later.</summary>
    private static readonly EditionSet ShadesLater = new(EditionSet.Thrown, MultiProjectTypeEnum.Sarvedel);

    /// <param name="dial">Builds the dial that selects a multiplier for the reward. Null builds a dial with a needle.</param>
    /// <param name="targets">Number of targets in each level, if there are several.</param>
    public static void Build(BoardAnim board, Func<SceneObject, Place, MultiplierIndicator>? dial = null, int targets = 0) => Build(
        board,
        (sums, page) =>
        {
            var (distance, notes) = ResultHeader.Add(sums, page);
            if (targets > 0)
                TargetsRow.AddTo(page, distance, targets);
            else
                ResultHeader.AddBar(distance, notes, page);
        },
        dial);

    /// <param name="addHead">Adds the part of the screen above the reward.</param>
    public static ResultScreenManager Build(
        BoardAnim board,
        Action<SceneObject, ResultScreenManager> addHead,
        Func<SceneObject, Place, MultiplierIndicator>? dial = null
    )
    {
        var screen = board.Object;
        // This component has to be active before the result is shown, so it is added to the screen's root object, which is always active.
        var page = screen.Add<ResultScreenManager>();
        // The distance counts up on the screen, but the coins for the distance are shown at once.
        page.forceShowProgressBarAnim = true;
        page.distanceAnimDuration = 0.3f;

        // This layer darkens the screen slowly and only a little, because the run may still be ending behind it. After a fall into the sea,
        // for example, the result appears at once.
        var dimmer = ScreenLook.Dimmer(screen, 0.06f);
        dimmer.speed = 0.06f;
        AddShade(dimmer.Object, page);
        AddHeadShade(dimmer.Object);
        page.confetti = AddConfetti(Ui.Canvas("Canvas-Confetti", order: -1));
        var sums = Ui.Group(screen, "Sums", Place.Top(0, 160, 1080, 560));
        addHead(sums, page);
        (page.rewardAnim, page.rewardTxt) = AddSum(screen, "Reward", -1, "reward");
        (page.bonusAnim, page.bonusTxt) = AddSum(screen, "Bonus", 1, "bonus");
        page.bonusObjects = [AddShareOfVehicle(page.bonusAnim.Object)];
        AddOffer(screen, page, dial ?? MultiplierDial.Build);
        AddButtons(screen, page);
        board.guiImageAnims = [dimmer];
        // Show the sums only after the speed display and the skip button have disappeared, because these are in the same place during a
        // run.
        board.guiRectAnims = [ScreenLook.Appear(sums, wait: 0.18f)];
        if (ShadesLater.HasCurrent)
        {
            board.guiRectAnims = [.. board.guiRectAnims, ScreenLook.Appear(dimmer.Object, wait: 1.5f)];
            dimmer.Get<FadeInPlace>()!.fades = true;
        }
        return page;
    }

    /// <summary>Adds a dark area behind the buttons. It covers nothing but ground.</summary>
    private static void AddShade(SceneObject dimmer, ResultScreenManager page)
    {
        const float softness = 460;
        var shade = Ui.Box(dimmer, "Shade", Place.Bottom(0, -softness, 1080 + 2 * softness, 2 * softness + 200), ScreenLook.Ink);
        shade.Softness = softness;
        shade.TakesPointer = false;
        var look = shade.Object.Add<ButtonShade>();
        look.shade = shade;
        look.page = page;
    }

    /// <summary>
    /// Adds a dark area behind the texts at the top. After a near miss, the bright target is behind these texts and would make them hard to
    /// read.
    /// </summary>
    private static void AddHeadShade(SceneObject dimmer)
    {
        const float softness = 240;
        var shade = Ui.Box(
            dimmer,
            "HeadShade",
            Place.Top(0, -2 * softness, 1080 + 4 * softness, 2 * softness + 760),
            ScreenLook.Ink.WithAlpha(0.45f)
        );
        shade.Softness = softness;
        shade.TakesPointer = false;
    }

    /// <summary>Adds the reward or the bonus beside the dial. Above the dial, it would cover the vehicle.</summary>
    private static (GuiRectAnim Panel, UiText Amount) AddSum(SceneObject screen, string name, int side, string key)
    {
        var place = Place.Bottom(side * SumOffset, SumBottom, SumWidth, SumHeight);
        var box = Ui.Box(screen, name, place, RowStyle with { Radius = 44 }).Object;
        ScreenLook.Text(box, "Title", Place.Top(0, 14, SumWidth - 30, 52), key, 38);
        var line = Ui.Row(box, "Sum", Place.Bottom(0, 12, SumWidth - 10, 70), spacing: 8);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        var amount = ScreenLook.Number(line.Object, "Amount", Place.Sized(150, 70), 46);
        amount.Color = ScreenLook.Sun;
        AddCoin(line.Object, Place.Sized(50, 50));
        return (HiddenPanel(box, side < 0 ? GuiRectAnim.AnimDirection.left : GuiRectAnim.AnimDirection.right), amount);
    }

    public static void AddGems(BoardAnim board)
    {
        var page = board.Get<ResultScreenManager>()!;
        var row = Ui.Box(board.Object, "Gems", Place.Bottom(-SumOffset, SumBottom + SumHeight + 16, SumWidth, 84), RowStyle).Object;
        page.rewardGemsTxt = Sheet.Sum(row, Place.Fill(), 50, ToolIcons.Gem);
        page.rewardGemsAnim = HiddenPanel(row, GuiRectAnim.AnimDirection.left);
    }

    /// <summary>Shows by how much the selected vehicle increases the bonus. Only some vehicles increase it.</summary>
    private static SceneObject AddShareOfVehicle(SceneObject row)
    {
        var mark = Ui.Box(
            row,
            "Vehicle",
            Place.Top(0, -52, 150, 66),
            new BoxStyle
            {
                Fill = ScreenLook.Green,
                Border = Color.White,
                BorderWidth = 5,
                Radius = BoxStyle.Round,
            }
        );
        mark.TakesPointer = false;
        ScreenLook.Number(mark.Object, "Share", Place.Fill(8), 38).Text = "+20%";
        mark.Object.SetActive(false);
        return mark.Object;
    }

    /// <summary>The dial with the multipliers, and the button that stops it.</summary>
    private static void AddOffer(SceneObject screen, ResultScreenManager page, Func<SceneObject, Place, MultiplierIndicator> buildDial)
    {
        var offer = screen.Add<VideoOffer>();
        var dial = buildDial(screen, Place.Bottom(0, 456, 640, 330));
        dial.Transform.LocalScale = new Vector3(DialScale, DialScale, 1);
        page.multiplierIndicator = dial;
        page.videoMultiplierTxt = MultiplierDial.AddPlain(dial);
        page.multiplierContentAnim = HiddenPanel(dial.Object, GuiRectAnim.AnimDirection.left);

        var button = Ui.Button(screen, "Multiply", Place.Bottom(0, 326, 440, 118), ScreenLook.Key(ScreenLook.Offer));
        var content = Ui.Row(button.Object, "Content", Place.Fill(new Padding(30, 30, 10, 24)), spacing: 18);
        content.ChildWidth = content.ChildHeight = ChildSize.Preferred;
        offer.film = Sheet.Film(content.Object, Place.Sized(58, 58));
        var amount = ScreenLook.Number(content.Object, "Amount", Place.Sized(300, 80), 54, outline: 6);
        AddCoin(content.Object, Place.Sized(58, 58));
        page.videoRewardTxt = dial.rewardValueText = amount;
        page.videoButtonAnim = HiddenPanel(button.Object, GuiRectAnim.AnimDirection.right);
        button.OnClick.Bind(page, static p => p.ButtonVideoAd());

        // After the video, the amount that it paid is shown in place of the button.
        var earned = Ui.Box(screen, "Earned", Place.Bottom(0, 340, 700, 130), RowStyle).Object;
        var paid = ScreenLook.Text(earned, "Text", Place.Fill(new Padding(40, 40, 12, 12)), "earned_counter", 64, outline: 8);
        paid.Color = ScreenLook.Sun;
        page.earnedVideoRewardTxt = paid;
        page.videoAdRewardAnim = HiddenPanel(earned, GuiRectAnim.AnimDirection.right);

        offer.Watch(page.videoButtonAnim, page.multiplierContentAnim);
    }

    private static void AddButtons(SceneObject screen, ResultScreenManager page)
    {
        var (get, getAmount) = AddButton(screen, "Get", "collect", CountsPercent.HasCurrent ? 40 : 110);
        get.OnClick.Bind(page, static p => p.ButtonGet());
        AddLock(get);
        page.resultPageGetButtonBgImage = [get.TargetGraphic as Image];
        page.getButtonAnim = HiddenPanel(get.Object, GuiRectAnim.AnimDirection.down);
        var (next, nextAmount) = AddButton(screen, "NextLevel", "next_level", 110);
        next.OnClick.Bind(page, static p => p.ButtonNextLevel());
        page.nextLevel2Anim = HiddenPanel(next.Object, GuiRectAnim.AnimDirection.down);
        page.nextLevelVideoContents = [AddFilm(next, page)];
        page.getButtonTxts = [getAmount, nextAmount];
        var go = ScreenLook.Button(screen, "Continue", Place.Bottom(0, 110, 620, 192), "next_run", ScreenLook.Green, 76);
        go.OnClick.Bind(page, static p => p.ButtonContinue());
        TakeEnter(go);
        page.continueButtonAnim = HiddenPanel(go.Object, GuiRectAnim.AnimDirection.down);
    }

    private static (Button Button, UiText Amount) AddButton(SceneObject screen, string name, string key, float bottom)
    {
        var button = Ui.Button(screen, name, Place.Bottom(0, bottom, 620, 192), ScreenLook.Key(ScreenLook.Green));
        ScreenLook.Text(button.Object, "Title", Place.Top(0, 12, 560, 92), key, 72, outline: 8);
        var line = Ui.Row(button.Object, "Sum", Place.Bottom(0, 24, 560, 64), spacing: 12);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        var amount = ScreenLook.Number(line.Object, "Amount", Place.Sized(300, 66), 52, outline: 6);
        AddCoin(line.Object, Place.Sized(56, 56));
        TakeEnter(button);
        return (button, amount);
    }

    /// <summary>
    /// Adds the video icon to the button for the next level if that level costs a video. The button is then yellow.
    /// </summary>
    private static SceneObject AddFilm(Button next, ResultScreenManager page)
    {
        var look = Sheet.Look(next.Object, "ForVideo", ScreenLook.Sun);
        look.Transform.SetAsFirstSibling();
        var mark = Ui.Box(
            look,
            "Mark",
            Place.TopLeft(-56, -44, 112, 112),
            new BoxStyle
            {
                Fill = Color.White,
                Border = ScreenLook.Ink,
                BorderWidth = 6,
                Radius = BoxStyle.Round,
            }
        );
        mark.TakesPointer = false;
        Sheet.Film(mark.Object, Place.Middle(0, 0, 76, 76));
        // Players who don't want a video, or can't get one, take their coins here and play the same level again.
        var stay = ScreenLook.Button(look, "Stay", Place.Bottom(0, -98, 340, 88), "collect", ScreenLook.Track, 44);
        stay.OnClick.Bind(page, static p =>
        {
            SfxManager.PlayClick();
            p.AddResultCoins(EventType.RESULT_GET, false);
            GameManager.Instance?.ResetGameplay();
        });
        return look;
    }

    private static void TakeEnter(Button button)
    {
        var key = button.Object.Add<ButtonKey>();
        key.key = KeyCode.Enter;
        key.useOnlyInEditor = false;
        key.needsFreeButton = true;
    }

    /// <summary>Locks the button for a time that remote settings define. By default it isn't locked.</summary>
    private static void AddLock(Button button)
    {
        var clock = Ui.Box(
            button.Object,
            "Lock",
            Place.TopRight(-18, -18, 84, 84),
            new BoxStyle
            {
                Fill = ScreenLook.Ink,
                Border = Color.White,
                BorderWidth = 6,
                Radius = BoxStyle.Round,
            }
        );
        clock.TakesPointer = false;
        var wait = button.Object.Add<GetButtonDelay>();
        wait.content = clock.Object;
        wait.timer = ScreenLook.Number(clock.Object, "Left", Place.Fill(), 46);
    }

    /// <summary>
    /// Adds a picture of a coin to a row. The coin is inside a group, because a row would show the picture itself at its natural size.
    /// </summary>
    private static void AddCoin(SceneObject parent, Place place) =>
        Ui.Picture(Ui.Group(parent, "Coin", place), "Picture", Place.Fill(), Icons.Coin).TakesPointer = false;

    /// <summary>Adds a small amount of confetti behind all texts. More confetti would hide the winner.</summary>
    public static Window_Confetti AddConfetti(SceneObject canvas)
    {
        var rain = Ui.Group(canvas, "Confetti", Place.Fill());
        var piece = Ui.Box(rain, "Piece", Place.Sized(20, 30), Color.White, 3);
        piece.TakesPointer = false;
        piece.Object.SetActive(false);
        var confetti = rain.Add<Window_Confetti>();
        confetti.pfConfetti = piece.Object;
        confetti.SPAWN_TIMER_MAX = 0.055f;
        confetti.colorArray = [Palette.Pink, Palette.Yellow, Palette.Green, Palette.Cyan, Palette.ConeOrange, Palette.White];
        return confetti;
    }

    /// <summary>A panel that is hidden until the result screen shows it.</summary>
    public static GuiRectAnim HiddenPanel(SceneObject panel, GuiRectAnim.AnimDirection from) => HiddenPanel(ScreenLook.Slide(panel, from));

    public static GuiRectAnim HiddenPanel(GuiRectAnim panel)
    {
        panel.hideImmediatelyAtAwake = panel.disableObjectOnHide = true;
        return panel;
    }
}
