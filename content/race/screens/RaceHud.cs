namespace GameContent;

/// <summary>The display during the race: the progress of both vehicles, name tags, and praise.</summary>
internal static class RaceHud
{
    private const float ProgressLength = 760;

    private static readonly string[] Praise = ["perfect", "great", "awesome"];

    private static readonly Color[] CountColors =
    [
        Color.White,
        Color.White,
        ScreenLook.SunLight,
        ScreenLook.Sun,
        Palette.ConeOrange,
        ScreenLook.Red,
        Palette.Pink,
    ];

    /// <param name="vehicles">The vehicle buttons, which are hidden together with this display.</param>
    public static void Build(SceneBuilder s, BoardAnim board, ChunkPicker vehicles)
    {
        var progress = Ui.Group(board.Object, "Way", Place.Top(0, 205, ProgressLength + 120, 110));
        AddProgress(board, progress);
        var praise = AddPraise(board.Object);
        AddCoins(s);
        board.guiRectAnims = [ScreenLook.Slide(progress, GuiRectAnim.AnimDirection.up)];
        // Let the vehicle buttons slide out when this display is hidden. Don't deactivate them, because they have to react to events of the
        // race.
        foreach (var panel in vehicles.gameplayAnims)
            board.OnHideEvent.Bind(panel, static p => p.Hide());
        board.OnShowEvent.Bind(praise, static p => p.Show());
        board.OnHideEvent.Bind(praise, static p => p.Hide());
    }

    private static void AddProgress(BoardAnim board, SceneObject progress)
    {
        Ui.Box(progress, "Track", Place.Middle(0, 0, ProgressLength + 60, 44), ScreenLook.Bar.Track).TakesPointer = false;
        // This component has to be active before the race display is shown, so it is added to the display's root object, which is always
        // active.
        var distance = board.Object.Add<DistanceManager>();
        distance.startTrans = Ui.Group(progress, "From", Place.Middle(-ProgressLength / 2, 0, 0, 0)).Transform;
        distance.endTrans = Ui.Group(progress, "To", Place.Middle(ProgressLength / 2, 0, 0, 0)).Transform;
        var mark = Ui.Box(progress, "Mark", Place.Middle(0, 0, 8, 30), Color.White.WithAlpha(0.75f), 4);
        distance.marker = mark.Transform;
        Ui.Picture(progress, "Finish", Place.Middle(ProgressLength / 2 + 22, 34, 78, 78), FinishFlag).TakesPointer = false;
        distance.opponentMiddleObjects = [Knob(progress, "Opponent", ScreenLook.Track, 50)];
        distance.middleObjects = [Knob(progress, "Player", ScreenLook.Red, 66)];
    }

    private static Sprite FinishFlag => Portrait.Of("finish flag", new Vector3(0, 14, 0), static mesh =>
    {
        mesh.Paint(Palette.Steel).Rod(new(-0.9f, -1.2f, 0), new(-0.9f, 1, 0), 0.08f, 6);
        for (var x = 0; x < 5; x++)
            for (var y = 0; y < 4; y++)
                mesh.Paint((x + y) % 2 == 0 ? Palette.Dark : Palette.White)
                    .Box(new(-0.7f + x * 0.35f, 0.85f - y * 0.35f, 0), new(0.35f, 0.35f, 0.1f));
    });

    private static Transform Knob(SceneObject progress, string name, Color color, float size)
    {
        var knob = Ui.Box(progress, name, Place.Middle(-ProgressLength / 2, 0, size, size), ScreenLook.Bar.Knob with { Fill = color });
        knob.TakesPointer = false;
        return knob.Transform;
    }

    private static GuiRectAnim AddPraise(SceneObject screen)
    {
        // The praise has only one line, because coins rise from the vehicle just below the text.
        var group = Ui.Group(screen, "Praise", Place.Top(0, 320, 1000, 150));
        var label = group.Add<PerfectLabel>();
        var words = Ui.Group(group, "Words", Place.Left(20, 0, 740, 150));
        label.labelTypes = Array.ConvertAll(Praise, key =>
        {
            var text = ScreenLook.Text(words, key, Place.Fill(), key, 96, outline: 14);
            text.Color = ScreenLook.Sun;
            return text.Object;
        });
        var anim = words.Add<AnimatedObject>();
        anim.animDuration = 1.1f;
        anim.useScale = true;
        anim.scaleCurve = Curve.Flat((0, 0), (0.16f, 1.2f), (0.3f, 1), (0.85f, 1), (1.1f, 0));
        label.anims = [anim];

        var count = ScreenLook.Number(group, "Count", Place.Right(10, 0, 220, 130), 96, outline: 12);
        var beat = count.Object.Add<AnimatedObject>();
        beat.animDuration = 0.3f;
        beat.useScale = true;
        beat.scaleCurve = Curve.Flat((0, 1), (0.1f, 1.25f), (0.3f, 1));
        label.indicatorValues = [count];
        label.indicatorValueColors = CountColors;
        return ScreenLook.Slide(group, GuiRectAnim.AnimDirection.up);
    }

    /// <summary>Adds the coins above the vehicle, which are turned toward the camera.</summary>
    private static void AddCoins(SceneBuilder s)
    {
        var coins = s.Object("Coins").Add<CoinsPerfect>();
        coins.coinsPerPerfect = [0, 50, 100, 150, 200, 250];
        var content = s.Object("Content", coins.Object, euler: RaceScene.CameraAngles);
        coins.coinsContent = content.Transform;
        coins.coinsContentShift = new Vector3(-3.2f, 4.5f, 0);
        var floating = s.Object("Floating", content);
        var texts = new List<TextMesh>();
        // Four dark copies behind the text give it a rim. It can then be read in front of the sky and of confetti.
        const float rim = 0.07f;
        foreach (
            var (color, at) in (ReadOnlySpan<(Color, Vector3)>)
                [
                    (ScreenLook.Ink, new(rim, -1.6f * rim, rim)),
                    (ScreenLook.Ink, new(-rim, -1.6f * rim, rim)),
                    (ScreenLook.Ink, new(rim, rim, rim)),
                    (ScreenLook.Ink, new(-rim, rim, rim)),
                    (ScreenLook.Sun, default),
                ]
        )
        {
            var text = s.Object("Text", floating, at).Add<TextMesh>();
            text.Font = GameFonts.Screen;
            text.FontSize = 60;
            text.CharacterSize = 0.17f;
            text.Anchor = Alignment.MiddleCenter;
            text.Color = color;
            texts.Add(text);
        }
        coins.texts = [.. texts];
        var anim = floating.Add<AnimatedObject>();
        anim.animDuration = 1.5f;
        anim.usePosition = true;
        anim.useScale = true;
        anim.yPositionCurveAdd = Curve.Flat((0, 0), (1.5f, 0.4f));
        anim.scaleCurve = Curve.Flat((0, 0), (0.25f, 1.15f), (0.4f, 1), (1.25f, 1), (1.5f, 0));
        coins.anims = [anim];
    }

    public static void BuildTags(SceneObject canvas)
    {
        AddTag(canvas, "Opponent", isOpponent: true, ScreenLook.Track);
        AddTag(canvas, "Player", isOpponent: false, ScreenLook.Red);
    }

    private static void AddTag(SceneObject canvas, string name, bool isOpponent, Color color)
    {
        var tag = Ui.Group(canvas, name, Place.Middle(0, 0, 0, 0)).Add<PlayerNameLabel>();
        tag.itsOpponent = isOpponent;
        var content = Ui.Group(tag.Object, "Content", Place.Middle(0, 0, 0, 0));
        tag.content = content.Transform;
        // The name tags have different offsets, so that they don't overlap when one vehicle drives right in front of the other.
        tag.contentShift = isOpponent ? new Vector3(-130, 330, 0) : new Vector3(60, 610, 0);
        var pill = Ui.Box(content, "Pill", Place.Middle(0, 0, isOpponent ? 390 : 250, 64), ScreenLook.Pill).Object;
        pill.Add<StaysOnScreen>().screen = canvas.Rect;
        var flag = Ui.Picture(pill, "Flag", Place.Left(62, 0, 60, 40), null);
        var nick = ScreenLook.Text(pill, "Name", Place.Fill(new Padding(130, 22, 4, 4)), "", 30);
        nick.Alignment = Alignment.MiddleLeft;
        var place = Ui.Box(pill, "Place", Place.Left(-8, 0, 66, 66), ScreenLook.Bar.Knob with { Fill = color, BorderWidth = 6 });
        tag.flags = [flag];
        tag.labels = [nick];
        tag.positionLabels = [ScreenLook.Number(place.Object, "Number", Place.Fill(), 42)];
        var anim = pill.Add<AnimatedObject>();
        anim.animDuration = 0.35f;
        anim.useScale = true;
        anim.scaleCurve = Curve.Flat((0, 0), (0.25f, 1.12f), (0.35f, 1));
        tag.anims = [anim];
    }
}
