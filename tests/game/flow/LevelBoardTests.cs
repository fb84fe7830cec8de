using Palvane.Localization;
using UI.LevelSelect;

namespace Game.Tests.Flow;

public class LevelBoardTests
{
    private static FlowRun Run(MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt, string? data = null, int levels = 3) =>
        new(
            edition,
            main: Build,
            levels: controller =>
                controller.levelParameters = [
                    .. Enumerable
                        .Range(0, levels)
                        .Select(static i => new LevelSelectController.LevelSettings { sceneName = "LevelA", prefsID = 10 * (i + 1) }),
                ],
            data: data
        );

    private static void Build(SceneBuilder s)
    {
        var canvas = Ui.Canvas("Canvas");
        canvas.Add<LevelSelectPanelBadge>().badgeObjects = [s.Object("EntryBadge", canvas)];
        var panel = canvas.Add<LevelSelectPanel>();
        var list = Ui.List(canvas, "List", Place.Sized(400, 300));
        var tile = Ui.Group(list.Content!.Object, "Tile", Place.Sized(400, 200)).Add<LevelSelectButton>();
        var parts = Ui.Group(tile.Object, "Parts", Place.Fill());
        tile.button = parts.Add<Button>();
        tile.title = Ui.Element<UiText>(parts, "Title", Place.Fill());
        tile.lockedContent = s.Object("locked", parts);
        tile.unlockedContent = s.Object("open", parts);
        tile.tryContent = s.Object("try", parts);
        tile.comingSoonContent = s.Object("soon", parts);
        tile.videoUnlockContent = s.Object("video", parts);
        tile.levelCompletedContent = s.Object("done", parts);
        tile.Object.Add<LevelSelectButtonBadge>().badgeObjects = [s.Object("new", parts)];
        panel.originButton = tile;
    }

    private static LevelSelectButton[] Tiles => [.. Search.All<LevelSelectButton>()];

    private static string Shown(LevelSelectButton tile) =>
        string.Join(
            ' ',
            tile.button!.Transform.Children.Where(static part => part.Name != "Title" && part.Object.ActiveSelf)
                .Select(static part => part.Name)
        );

    [Fact]
    public void Each_level_tile_shows_whether_it_is_open_locked_or_unlockable()
    {
        using var run = Run();
        Preferences.Set("lu20", 1);
        run.Start();
        Assert.Equal(["open done", "open", "locked try", "locked soon"], Tiles.Select(Shown));
        Assert.Equal(["LEVEL: 1", "LEVEL: 2", "LEVEL: 3", "LEVEL: 4"], Tiles.Select(static tile => tile.title!.Text));
        FlowRun.Boards.ShowBoard(Board.levelSelect);
        Tiles[2].button!.OnClick.Raise();
        Assert.Equal(Board.levelSelect, FlowRun.Boards.CurrentBoard);

        FlowRun.Levels.UnlockLevel(2);
        Assert.Equal("open done", Shown(Tiles[2]));
        Tiles[2].button!.OnClick.Raise();
        Assert.Equal((2, Board.playMenu), (FlowRun.Levels.CurrentSelectedLevelIndex, FlowRun.Boards.CurrentBoard));
    }

    [Fact]
    public void Level_on_trial_can_be_played_once_and_is_not_stored()
    {
        using var run = Run().Start();
        LevelSelectController.videoTryAvailable[1] = true;
        FlowRun.Boards.ShowBoard(Board.levelSelect);
        Assert.Equal("locked open", Shown(Tiles[1]));
        Tiles[1].button!.OnClick.Raise();
        Assert.Equal((1, 10), (FlowRun.Levels.CurrentSelectedLevelIndex, Preferences.Get("currentSelectedLevelPrefsID", 10)));
        run.Run.Step(3);
        // A mission in between doesn't use the trial up.
        GameManager.liveOps = true;
        FlowRun.Boards.ShowBoard(Board.gamePlay);
        GameManager.liveOps = false;
        Assert.True(FlowRun.Levels.IsLevelUnlockedTemporary(1));
        FlowRun.Boards.ShowBoard(Board.playMenu);
        FlowRun.Game.StartGameplay();
        Assert.False(FlowRun.Levels.IsLevelUnlockedTemporary(1));
    }

    [Fact]
    public void Trying_a_locked_level_keeps_the_total_level_number()
    {
        using var run = Run().Start();
        LevelSelectController.videoTryAvailable[2] = true;
        FlowRun.Levels.ButtonLevel(2);
        FlowRun.Levels.UnlockLevel(1);
        FlowRun.Levels.SetCurrentLevel(1);
        Assert.Equal((1, 2), (FlowRun.Levels.CurrentSelectedLevelIndex, FlowRun.Levels.TotalLevelID));
    }

    [Fact]
    public void Winning_the_last_level_as_a_trial_leads_back_to_the_own_level()
    {
        using var run = Run().Start();
        var levels = FlowRun.Levels;
        levels.loopLevels = true;
        levels.UnlockLevel(1);
        levels.SetCurrentLevel(1);
        LevelSelectController.videoTryAvailable[2] = true;
        levels.ButtonLevel(2);
        levels.SetCurrentLevel(3);
        Assert.Equal((1, 2, 0), (levels.CurrentSelectedLevelIndex, levels.TotalLevelID, levels.TotalLoopCount));
        Assert.True(levels.IsLevelUnlocked(1));
    }

    [Fact]
    public void Players_in_China_unlock_the_next_level_with_a_video()
    {
        using var run = Run(MultiProjectTypeEnum.Harnuvo, levels: 8);
        Preferences.Set("lu70", 1);
        run.Start();
        Assert.Equal((6, "video"), (FlowRun.Levels.VideoIndexToUnlockLevel, Shown(Tiles[6])));
        Tiles[6].button!.OnClick.Raise();
        Assert.Equal(0, FlowRun.Levels.CurrentSelectedLevelIndex);
    }

    [Fact]
    public void No_video_is_offered_after_the_last_level()
    {
        using var run = Run(MultiProjectTypeEnum.Harnuvo, levels: 8);
        Preferences.Set("lu80", 1);
        Preferences.Set("VideoWasWatchedForLevel_80", 1);
        run.Start();
        FlowRun.Levels.SetCurrentLevel(7);
        Assert.Equal((8, false), (FlowRun.Levels.VideoIndexToUnlockLevel, FlowRun.Levels.CanShowVideoContentForUnlockNextLevel));
    }

    [Fact]
    public void New_levels_are_marked_until_the_list_was_opened()
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        using (Run(data: data, levels: 2).Start())
            Assert.Equal(("", 2), (New(), Preferences.Get("LevelSelectCount", 0)));
        using (Run(data: data, levels: 4).Start())
        {
            Assert.Equal("EntryBadge 2 3", New());
            FlowRun.Boards.ShowBoard(Board.levelSelect);
            Assert.Equal("EntryBadge 2 3", New());
            FlowRun.Boards.ShowBoard(Board.playMenu);
            Assert.Equal("", New());
        }
        using (Run(data: data, levels: 4).Start())
            Assert.Equal("", New());
        Directory.Delete(data, recursive: true);

        static string New() =>
            string.Join(
                ' ',
                (string[])
                    [
                        .. Search
                            .First<LevelSelectPanelBadge>()!
                            .badgeObjects.Where(static badge => badge.ActiveSelf)
                            .Select(static badge => badge.Name),
                        .. Tiles
                            .Where(static tile => tile.Get<LevelSelectButtonBadge>()!.badgeObjects[0].ActiveSelf)
                            .Select(static tile => tile.Index.ToString(System.Globalization.CultureInfo.InvariantCulture)),
                    ]
            );
    }
}
