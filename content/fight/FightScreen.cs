namespace GameContent;

/// <summary>The screen during a fight: health bars, and the buttons that control the player's fighter.</summary>
internal static class FightScreen
{
    public const string PlayerSide = "Player";
    public const string OpponentSide = "Opponent";

    private const string Health = "Health";
    private const string Face = "Face";
    private const int Labels = 8;

    private static readonly Color CooldownColor = Color.Hex("5A6884");

    public static void Build(BoardAnim board)
    {
        var screen = board.Object;
        var bars = Ui.Group(screen, "Bars", Place.Top(0, 175, 1080, 190));
        AddSide(bars, PlayerSide, 1, ScreenLook.Green);
        AddSide(bars, OpponentSide, -1, ScreenLook.Red);
        board.sceneObjects = [AddOpening(screen)];

        var buttons = Ui.Group(screen, "Buttons", Place.Bottom(0, 60, 1080, 620));
        AddButton(
            buttons,
            "Block",
            "block",
            FighterButton.Action.block,
            Place.BottomLeft(50, 0, 300, 300),
            FightIcons.Cover,
            ScreenLook.Blue
        );
        AddButton(
            buttons,
            "Punch",
            "punch",
            FighterButton.Action.hit,
            Place.BottomRight(50, 0, 340, 340),
            FightIcons.Glove,
            ScreenLook.Sun
        );
        AddButton(
            buttons,
            "Kick",
            "kick",
            FighterButton.Action.hit2,
            Place.BottomRight(340, 240, 230, 230),
            FightIcons.Boot,
            ScreenLook.Green
        );
        AddPoints(board.Object);
        board.guiRectAnims =
        [
            ScreenLook.Slide(bars, GuiRectAnim.AnimDirection.up),
            ScreenLook.Slide(buttons, GuiRectAnim.AnimDirection.down),
        ];
    }

    /// <summary>Connects a fighter to the health bar and the pictures of his face on one side of the screen.</summary>
    public static void Connect(FighterLifeController life, string side, FighterLook look)
    {
        life.healthBarName = side + Health;
        life.avatarImageName = side + Face;
        life.avatarSprite = FighterPortrait.Of(look);
    }

    /// <param name="direction">1 for the left side, -1 for the right one.</param>
    private static void AddSide(SceneObject bars, string name, int direction, Color color)
    {
        var track = Ui.Box(bars, name, Place.Middle(direction * -245, -8, 450, 76), ScreenLook.Bar.Track).Object;
        // Leave room for the fighter's face beside the health bar, so that the face doesn't hide the end of the bar.
        const float faceWidth = 78;
        var border = ScreenLook.Bar.Track.BorderWidth;
        var room = new Padding(direction > 0 ? faceWidth : border, direction > 0 ? border : faceWidth, border, border);
        var health = Ui.Box(
            track,
            name + Health,
            Place.Fill(room),
            new BoxStyle
            {
                Fill = color,
                Shine = Color.White.WithAlpha(0.3f),
                Radius = BoxStyle.Round,
            }
        );
        health.Mode = ImageMode.Filled;
        health.FillFrom = direction > 0 ? Side.Left : Side.Right;
        AddFace(bars, name + Face, Place.Middle(direction * -437, 0, 146, 146), direction, color);
    }

    private static void AddFace(SceneObject parent, string name, Place place, int direction, Color color)
    {
        var disc = Ui.Box(
            parent,
            "Disc",
            place,
            new BoxStyle
            {
                Fill = Color.Lerp(color, Color.White, 0.35f),
                Border = ScreenLook.Ink,
                BorderWidth = 9,
                Radius = BoxStyle.Round,
            }
        );
        var face = Ui.Picture(disc.Object, name, Place.Sized(192, 192), null);
        face.Color = Color.White;
        // Pictures always have their natural size, so the scale sets the size of the face. The face on the right looks to the
        // left.
        face.Transform.LocalScale = new Vector3(direction * place.Size.X / 215, place.Size.X / 215, 1);
    }

    /// <summary>
    /// Adds large pictures of both faces, shown while the fighters walk to the middle. The pictures cover the health bars, which aren't
    /// needed yet.
    /// </summary>
    private static SceneObject AddOpening(SceneObject screen)
    {
        var opening = Ui.Group(screen, "Opening", Place.Top(0, 158, 1020, 300));
        Ui.Box(opening, "Plate", Place.Fill(), ScreenLook.Pill with { Fill = ScreenLook.Ink }).TakesPointer = false;
        AddFace(opening, PlayerSide + Face + "2", Place.Middle(-330, 0, 270, 270), 1, ScreenLook.Green);
        AddFace(opening, OpponentSide + Face + "2", Place.Middle(330, 0, 270, 270), -1, ScreenLook.Red);
        ScreenLook.Number(opening, "Against", Place.Sized(240, 200), 150, outline: 16).Text = "VS";
        var pop = opening.Add<AnimatedObject>();
        pop.animDuration = 1.7f;
        pop.useScale = true;
        pop.scaleCurve = Curve.Lines((0, 0), (0.18f, 1.15f), (0.28f, 1), (1.35f, 1), (1.45f, 1.1f), (1.7f, 0));
        opening.Add<Introduction>().faces = pop;
        return opening;
    }

    private static void AddButton(
        SceneObject parent,
        string name,
        string word,
        FighterButton.Action action,
        Place place,
        Sprite picture,
        Color color
    )
    {
        var face = Ui.Box(
            parent,
            name,
            place,
            new BoxStyle
            {
                Fill = ScreenLook.Ink,
                Radius = BoxStyle.Round,
                Shadow = Color.Black.WithAlpha(0.3f),
                ShadowDrop = 10,
                ShadowSoftness = 20,
            }
        ).Object;
        var isHeld = action == FighterButton.Action.block;
        if (isHeld)
            AddBlockLight(face);
        var light = Ui.Box(face, "Light", Place.Fill(-16), Color.White.WithAlpha(0.85f), BoxStyle.Round);
        light.TakesPointer = false;
        Ui.Box(face, "Rim", Place.Fill(), ScreenLook.Ink, BoxStyle.Round).TakesPointer = false;
        if (isHeld)
            Ui.Box(face, "Rest", Place.Fill(12), color, BoxStyle.Round).TakesPointer = false;
        var fill = Ui.Box(face, "Fill", Place.Fill(12), color, BoxStyle.Round);
        fill.Mode = ImageMode.Filled;
        fill.FillStyle = FillStyle.Round;
        fill.FillFrom = Side.Top;
        fill.TakesPointer = false;
        Ui.Picture(face, "Picture", Place.Fill(place.Size.X * 0.17f), picture).TakesPointer = false;
        ScreenLook.Text(face, "Word", Place.Bottom(0, -14, place.Size.X, 74), word, 56, outline: 9);
        var button = face.Add<FighterButton>();
        button.action = action;
        button.fillImage = fill;
        button.highlights = [light.Object];
        button.coolDownColor0 = CooldownColor;
        button.coolDownColor05 = Color.Lerp(CooldownColor, color, 0.6f);
        button.coolDownColor1 = color;
        if (!isHeld)
            return;
        // The button is lit as long as the finger is on it.
        button.useCoolDownTimer = false;
        button.highlightTime = fill.FillAmount = 0;
        button.coolDownColor1 = Color.Lerp(color, Color.White, 0.4f);
    }

    private static void AddBlockLight(SceneObject face)
    {
        var light = Ui.Box(face, "Now", Place.Fill(-34), ScreenLook.Sun, BoxStyle.Round);
        light.TakesPointer = false;
        light.Enabled = false;
        var signal = face.Add<FightSignal>();
        signal.light = light;
        // Only the first opponent comes with a hint. After that, players know what the lit button means.
        if (!Levels.IsBeginning)
            return;
        signal.hint = ScreenLook.Text(face, "Hint", Place.Top(60, -150, 500, 96), "hold_now", 76, outline: 12).Object;
        signal.hint.SetActive(false);
        FighterController? player = null;
        // End the lesson on blocking only when the player blocks, not when the opponent's hit is over.
        SlowLesson.AddTo(
            face,
            isNow: () => HitWindUp.IsVisible(player.OrNone()?.targetOpponent),
            isDone: () => (player ??= FighterController.FindPlayer()).OrNone()?.IsBlocking() == true,
            maxWait: float.PositiveInfinity
        );
    }

    /// <summary>Adds the labels that fly up at each hit and show the points for it, such as "+10".</summary>
    private static void AddPoints(SceneObject screen)
    {
        var points = screen.Add<PointsManager>();
        points.stringForamt = "+#,0";
        points.enabledPointsType[(int)PointsType.hit] = true;
        points.pointsToCoinsFactor[(int)PointsType.hit] = 1;
        points.hitNotificationAnimBuffer = new HitPointAnim[Labels];
        for (var i = 0; i < Labels; i++)
            points.hitNotificationAnimBuffer[i] = PointsDisplay.AddHitLabel(screen, i);
    }
}
