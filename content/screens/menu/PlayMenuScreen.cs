namespace GameContent;

/// <summary>
/// The menu before a run. Upgrades are at the bottom, buttons to other screens at the edges or above the upgrades. A press anywhere else
/// starts the run.
/// </summary>
internal static class PlayMenuScreen
{
    /// <summary>Distance between the upgrades and the bottom of the screen, in pixels.</summary>
    public const float BottomMargin = 56;

    public static void Build(BoardAnim board, GameManager game, CarParameterManager upgrades, NewCarCounterManager roster, MainParts parts)
    {
        var screen = board.Object;
        var start = AddStart(board, parts.StartText, parts.HoldText, parts.HasFreeDeck);
        if (parts.Hits is { } hits)
            ChoiceMenu.Build(board, start, hits);
        else
            start.OnPress.Add(() => parts.OnMenuPress(game));
        var layout = MenuButtonsLayout.Build(screen, parts.HasFreeDeck);
        var buttons = MenuButtons.Build(
            screen,
            layout,
            game,
            roster,
            parts.HasVehicleBoard ? parts.Choice.Title : "store",
            parts.HasVehicleBoard
        );
        MoreIncome.Build(screen, layout, hasRoomAtTop: parts.HasVehicleBoard && parts.Targets == 0);
        MoreMenuButtons.Build(layout);
        ExtremeSwitch.Build(screen, layout);
        layout.KeepFree(buttons[0]);
        board.controllsAnims = [.. buttons, .. UpgradeCards.Build(screen, upgrades, BottomMargin, parts.Skills[0], parts.Skills[1])];
        var room = screen.Add<RoomForUpgrades>();
        room.prompt = board.guiRectAnims[0]!;
        room.menuButtons = layout;
        room.upgrades = upgrades;
    }

    /// <summary>Makes a press anywhere start the run, except on buttons that are added after this call.</summary>
    public static void AddStart(BoardAnim board, GameManager game) =>
        AddStart(board, "tap_and_hold", "land_on_wheels", isAboveWays: false).OnPress.Bind(game, static g => g.StartGameplay());

    private static StartArea AddStart(BoardAnim board, string text, string aimKey, bool isAboveWays)
    {
        // Don't add the start area to board.controllsAnims, because these are hidden in the first runs.
        var start = Ui.Blocker(board.Object, "Start").Object;
        board.sceneObjects = [start];

        // The prompt is between the buttons and the vehicle, without covering the vehicle.
        var prompt = Ui.Group(
            board.Object,
            "Prompt",
            Place.Bottom(
                0,
                BottomMargin + UpgradeCards.Height + (isAboveWays ? MenuButtonsBar.Height + 2 * MenuButtonsLayout.Gap : 30),
                900,
                156
            )
        );
        ScreenLook.Text(prompt, "Tap", Place.Top(0, 0, 900, 100), text, 88, outline: 10);
        if (aimKey.Length > 0)
            prompt.Add<NewUpgradesNote>().text = prompt.Add<LevelAimNote>().text = ScreenLook.Text(
                prompt,
                "Drive",
                Place.Bottom(0, 0, 900, 56),
                aimKey,
                42,
                outline: 6
            );
        board.guiRectAnims = [ScreenLook.Appear(prompt)];
        var area = start.Add<StartArea>();
        start.Add<PointerEvents>().OnDown.Bind(area, static a => a.Press());
        return area;
    }
}
