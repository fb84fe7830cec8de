namespace GameContent;

/// <summary>A certificate with a stamp for players who have finished all levels.</summary>
internal static class LoopNotice
{
    /// <summary>
    /// The edition in which the certificate appears each time the player has finished all levels. In other editions it appears only once.
    /// </summary>
    private static readonly EditionSet ComesAgain = MultiProjectTypeEnum.Lussomar;

    private const float RoundSpacing = 160;

    /// <summary>Number of level pictures in each row of the certificate.</summary>
    private const int Columns = 5;

    /// <summary>Distance from one picture to the next, in pixels.</summary>
    private const float PictureSpacing = 132;

    public static void Build(SceneObject canvas)
    {
        var root = Ui.Group(canvas, "LoopNotice", Place.Fill());
        var notice = root.Add<ResultScreenLoopNotif>();
        notice.showOnStart = true;
        notice.inputBlock = Ui.Blocker(root, "Blocker").Object;
        notice.inputBlock.SetActive(false);
        var dimmer = ScreenLook.Dimmer(root);
        dimmer.disableObjectOnHide = true;
        notice.guiImage = [dimmer];

        Sprite[] done = Levels.HasFinishedFirstRound ? Levels.FirstPictures : [];
        var room = (done.Length + Columns - 1) / Columns * PictureSpacing;
        if (room > 0)
        {
            var confetti = root.Add<RoadConfetti>().confetti = ResultScreen.AddConfetti(root);
            confetti.Object.Add<EndsWithMenu>();
        }
        var card = Prize.Card(root, "Card", "next_run", out var take, 800 + room);
        take.OnClick.Bind(notice, static n => n.Hide());
        take.Object.Add<BackButtonHandler>();
        var slide = ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down);
        // Keep the hidden card inactive, so that the stamp doesn't move before the card is first shown.
        slide.disableObjectOnHide = true;
        notice.guiAnims = [slide];

        var paper = Ui.Box(
            card,
            "Paper",
            Place.Top(0, 50, 720, 460 + room),
            new BoxStyle
            {
                Fill = Color.Hex("#FFF6DC"),
                Border = ScreenLook.Sun,
                BorderWidth = 14,
                Radius = 24,
            }
        ).Object;
        var title = ScreenLook.Text(paper, "Title", Place.Top(0, 40, 640, 90), "congratulations", 72);
        title.Color = ScreenLook.Ink;
        var text = ScreenLook.Text(
            paper,
            "Text",
            Place.Top(0, 140 + room, 620, 130),
            room > 0 ? "all_places_seen" : "all_levels_played",
            44
        );
        text.Color = ScreenLook.Ink;
        for (var i = 0; i < done.Length; i++)
            Sheet.Picture(
                paper,
                "Done",
                Place.Top((i % Columns - (Columns - 1) / 2f) * PictureSpacing, 134 + i / Columns * PictureSpacing, 126, 126),
                done[i]
            );
        AddRounds(paper);
    }

    private static void AddRounds(SceneObject paper)
    {
        var count = ComesAgain.HasCurrent ? 3 : 1;
        var certificate = paper.Add<ResultPageCertyficat>();
        certificate.checkmarks = new Image[count];
        certificate.stempelAnim = new SceneObject[count];
        for (var i = 0; i < count; i++)
        {
            var place = Place.Bottom((i - (count - 1) / 2f) * RoundSpacing, 44, 104, 104);
            var field = Ui.Box(
                paper,
                "Round",
                place,
                new BoxStyle
                {
                    Fill = Color.White,
                    Border = ScreenLook.Track,
                    BorderWidth = 7,
                    Radius = 22,
                }
            );
            if (count > 1)
            {
                var number = ScreenLook.Text(field.Object, "Levels", Place.Fill(12), "", 52);
                number.Color = ScreenLook.Track;
                number.Object.Add<LevelsOfRounds>().rounds = i + 1;
            }
            certificate.checkmarks[i] = Sheet.Picture(field.Object, "Check", Place.Fill(12), MenuIcons.Check);
            certificate.stempelAnim[i] = AddStamp(paper, place);
        }
    }

    /// <summary>Adds a rubber stamp that comes down on the certificate and goes up again.</summary>
    private static SceneObject AddStamp(SceneObject paper, Place place)
    {
        var stamp = Sheet.Picture(paper, "Stamp", place with { Size = new Vector2(130, 158) }, ToolIcons.Stamp);
        var press = stamp.Object.Add<AnimatedObject>();
        press.showOnEnableDisable = true;
        press.useIndependentTime = true;
        press.animDuration = 2;
        press.usePosition = true;
        press.useAlpha = true;
        press.yPositionCurveAdd = Curve.Flat((0, 30), (1.3f, 0), (1.5f, 0), (2, 30));
        press.alphaCurve = Curve.Lines((0, 0), (0.3f, 1), (1.8f, 1), (2, 0));
        return stamp.Object;
    }
}
