using Palvane.Localization;

namespace GameContent;

/// <summary>The player's coins and the level number at the top of the display. Screens that need the space hide them.</summary>
internal static class TopBar
{
    private static readonly Board[] ShownOn =
    [
        Board.playMenu, Board.gamePlay, Board.resultPage, Board.carSelect, Board.offlineEarnings, Board.coinsStore, Board.liveOps_playMenu,
        Board.liveOps_resultPage,
    ];

    public static void Build(SceneObject canvas, CoinsManager wallets, LiveOpsManager? missions = null)
    {
        AddCoins(canvas, wallets);
        var title = AddLevel(canvas);
        var level = title.Transform.Parent!.Object;
        var mission = ScreenLook.Text(level, "Mission", Place.Fill(new Padding(20, 20, 8, 8)), missions == null ? "bonus_level" : "", 50);
        missions.OrNone()?.missionTxt = mission;
        var heading = level.Add<LevelTitle>();
        heading.title = title;
        heading.mission = mission.Object;
    }

    public static void AddCoins(SceneObject canvas, CoinsManager wallets)
    {
        var coins = Pill(canvas, "Coins", Place.TopLeft(45, 55, 300, 92));
        // Catches taps on the counter, which would otherwise start a run.
        coins.Get<Image>()!.TakesPointer = true;
        var content = Ui.Group(coins, "Content", Place.Fill());
        Ui.Picture(content, "Coin", Place.Left(4, 0, 84, 84), Icons.Coin).TakesPointer = false;
        // The amount is a `Label`, because labels shrink to fit large numbers.
        var amount = ScreenLook.Text(content, "Amount", Place.Fill(new Padding(92, 52, 0, 0)), "", 50);
        // The hard mode has its own coins, so they have a different colour.
        var look = amount.Object.Add<ExtremeModeObject>();
        look.swapTextColor = true;
        look.extremeOnColor = ScreenLook.Sun;
        wallets.coinsTxts = [amount];
        wallets.coinsTxtsAnims = [coins.Get<GuiRectAnim>()];
        wallets.dontEnoughCoinsAnim = Shake(content);
        // Payments are shown to the right of the counter, because there is no room above it.
        wallets.spendCoinsAnim = AddChange(canvas, "Spent", Place.Sized(300, 100).Around(-0.5f, 0.5f), ScreenLook.RedLetters, -2.5f);
        // Each upgrade's button has a row of lights. A player who has filled the row gets bonus coins. Their number appears at the picture
        // on the button and rises from there.
        wallets.addCoinsAnim = AddChange(canvas, "Gained", Place.Sized(300, 100).Around(0.24f, 1.4f), ScreenLook.Sun, 1.5f);
    }

    /// <summary>Adds the level's title. The caller sets the level number.</summary>
    public static Label AddLevel(SceneObject canvas)
    {
        var level = Pill(canvas, "Level", Place.TopRight(45, 55, 300, 92));
        level.Get<CommonBoardElement>()!.hideWhenFortuneWheel = true;
        return ScreenLook.Text(level, "Title", Place.Fill(new Padding(20, 20, 8, 8)), "level_id", 50);
    }

    /// <summary>
    /// A row of check marks below the coin counter. Each stands for a mission of the level, and appears when that mission is won.
    /// </summary>
    public static void AddProgress(SceneObject canvas, LiveOpsManager missions)
    {
        const float spacing = 78;
        var pill = Pill(canvas, "Progress", Place.TopLeft(45, 162, spacing * missions.missionsCount + 16, 78));
        var progress = pill.Add<MissionProgress>();
        progress.missions = missions;
        progress.won = new SceneObject[missions.missionsCount];
        for (var i = 0; i < progress.won.Length; i++)
        {
            var place = Place.Left(10 + i * spacing, 0, 72, 72);
            Sheet.Picture(pill, "Slot", place, MenuIcons.Check).Color = ScreenLook.Ink.WithAlpha(0.75f);
            progress.won[i] = Sheet.Picture(pill, "Won", place, MenuIcons.Check).Object;
        }
    }

    /// <summary>The button that opens the store, at the end of the coin counter. It appears after a few runs.</summary>
    public static void AddStore(SceneObject canvas)
    {
        const int minRuns = 3;
        var more = Ui.Button(
            canvas,
            "Store",
            Place.TopLeft(308, 55, 92, 92),
            ScreenLook.Key(ScreenLook.Green) with
            {
                Radius = BoxStyle.Round,
                Shine = Color.Clear,
                LipHeight = 8,
            }
        );
        Sheet.Picture(more.Object, "Plus", Place.Middle(0, 3, 54, 54), ToolIcons.Plus);
        // Taps on the counter open the store, too.
        Ui.Box(more.Object, "Counter", Place.Right(92, 0, 263, 92), Color.Clear);
        more.Object.Add<ButtonOpenCoinsStore>();
        ScreenLook.Slide(more.Object, GuiRectAnim.AnimDirection.up).hideImmediatelyAtAwake = true;
        var element = more.Object.Add<CommonBoardElement>();
        element.showOnBoards = [Board.playMenu];
        element.showFromGameAttempts = minRuns;
    }

    private static SceneObject Pill(SceneObject canvas, string name, Place place)
    {
        var pill = Ui.Box(canvas, name, place, ScreenLook.Pill);
        pill.TakesPointer = false;
        ScreenLook.Slide(pill.Object, GuiRectAnim.AnimDirection.up);
        pill.Object.Add<CommonBoardElement>().showOnBoards = [.. ShownOn];
        return pill.Object;
    }

    /// <summary>A number that appears for a moment where coins are added or spent.</summary>
    private static HitPointAnim AddChange(SceneObject canvas, string name, Place place, Color color, float rise)
    {
        var text = ScreenLook.Number(canvas, name, place, 76, outline: 10);
        text.Color = color;
        var change = text.Object.Add<HitPointAnim>();
        change.txt = text;
        change.speed = 1.3f;
        change.translateSpeed = rise;
        text.Object.Add<ShrinkingLabel>().text = text;
        text.Object.Add<EndsWithMenu>();
        text.Object.SetActive(false);
        return change;
    }

    public static AnimatedObject Shake(SceneObject target)
    {
        var shake = target.Add<AnimatedObject>();
        shake.useIndependentTime = true;
        shake.animDuration = 0.4f;
        shake.usePosition = true;
        shake.xPositionCurveAdd = Curve.Lines((0, 0), (0.05f, 16), (0.12f, -14), (0.19f, 10), (0.26f, -7), (0.33f, 4), (0.4f, 0));
        return shake;
    }
}
