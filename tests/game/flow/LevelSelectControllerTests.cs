namespace Game.Tests.Flow;

public class LevelSelectControllerTests
{
    [Fact]
    public void New_installation_has_only_the_first_level_unlocked()
    {
        using var run = new FlowRun().Start();
        Assert.Equal(
            (0, 1, 0),
            (FlowRun.Levels.CurrentSelectedLevelIndex, FlowRun.Levels.TotalLevelID, FlowRun.Levels.LastUnlockedLevelIndex)
        );
        Assert.True(FlowRun.Levels.IsLevelLoaded);
        Assert.Equal(500, FlowRun.Levels.currentLevelFinishDistance);
    }

    // Losses count only for the level in which they happened, so the game forgets them when the next level begins.
    [Fact]
    public void Unlocking_the_next_level_clears_the_losses()
    {
        using var run = new FlowRun().Start();
        FlowRun.Game.AttemptsPerLevel = 3;
        Assert.True(FlowRun.Levels.UnlockNextLevel());
        Assert.Equal(0, FlowRun.Game.AttemptsPerLevel);
    }

    [Fact]
    public void Levels_below_an_unlocked_one_are_unlocked_too()
    {
        using var run = new FlowRun();
        Preferences.Set("lu30", 1);
        run.Start();
        Assert.Equal(["level.unlocked level=1"], run.Events("level.unlocked"));
        Assert.Equal(1, Preferences.Get("lu20", 0));
    }

    // After the last of three levels, some editions go on to a fourth one, and others return to the first.
    [Theory]
    [InlineData(false, 3, 2, 4, 0, true)]
    [InlineData(true, 3, 0, 4, 1, false)]
    [InlineData(false, 0, 0, 1, 0, true)]
    [InlineData(true, 1, 1, 2, 0, true)]
    public void Next_level_after_the_last_one_depends_on_the_edition(
        bool loop,
        int chosen,
        int current,
        int total,
        int passes,
        bool lastStaysUnlocked
    )
    {
        using var run = new FlowRun(levels: levels => levels.loopLevels = loop);
        foreach (var id in new[] { 20, 30 })
            Preferences.Set("lu" + id, 1);
        Preferences.Set("currentSelectedLevelPrefsID", 30);
        Preferences.Set("TotalLevelID", 3);
        run.Start();
        FlowRun.Levels.SetCurrentLevel(chosen);
        Assert.Equal(
            (current, total, passes),
            (FlowRun.Levels.CurrentSelectedLevelIndex, FlowRun.Levels.TotalLevelID, FlowRun.Levels.TotalLoopCount)
        );
        Assert.Equal(lastStaysUnlocked, FlowRun.Levels.IsLevelUnlocked(2));
        Assert.Equal(lastStaysUnlocked && !loop, FlowRun.Levels.IsLevelUnlocked(3));
    }

    [Fact]
    public void Locked_current_level_is_replaced_by_the_last_unlocked_one()
    {
        using var run = new FlowRun();
        Preferences.Set("lu20", 1);
        Preferences.Set("currentSelectedLevelPrefsID", 30);
        LevelSelectController.lastSelectedUnlockedLevelIndex = 1;
        run.Start();
        Assert.Equal(1, FlowRun.Levels.CurrentSelectedLevelIndex);
    }

    [Fact]
    public void Missing_level_scene_is_reported_and_prevents_runs()
    {
        var told = new List<(string, bool)>();
        using var run = new FlowRun(levels: levels => levels.levelParameters[0].sceneName = "Nowhere");
        LevelSelectController.LevelLoadedEvent += (name, success, _) => told.Add((name, success));
        run.Start();
        Assert.Equal([("Nowhere", false)], told);
        Assert.Equal("", SceneLoader.Instance.LoadedScene);
    }

    [Fact]
    public void Changing_levels_leaves_one_scene_even_if_both_share_its_name()
    {
        using var run = new FlowRun().Start();
        FlowRun.Levels.SetCurrentLevel(2);
        FlowRun.Levels.LoadCurrentLevel();
        Assert.False(FlowRun.Levels.IsLevelLoaded);
        run.Run.Step(3);
        Assert.True(FlowRun.Levels.IsLevelLoaded);
        Assert.Equal(["Main", "LevelA"], Scenes.All.Select(static scene => scene.Name));
    }

    [Fact]
    public void Exactly_one_sun_is_on_in_every_level_and_bonus_scene()
    {
        SceneObject[] suns = [];
        using var run = new FlowRun(levels: levels =>
        {
            suns = [.. new[] { "first", "second", "third", "bonus", "common" }.Select(name => new SceneObject(name, levels.Object))];
            foreach (var sun in suns)
                sun.SetActive(false);
            for (var i = 0; i < 3; i++)
                levels.levelParameters[i].customLightObject = suns[i];
            levels.liveOpsSceneParameters.customLightObject = suns[3];
            levels.defaultDirectionalLightObject = suns[4];
        }).Start();
        string Shining() => string.Join(' ', suns.Where(static sun => sun.Active).Select(static sun => sun.Name));
        Assert.Equal("first", Shining());
        LevelSelectController.videoTryAvailable[2] = true;
        FlowRun.Levels.CallLater(static () => FlowRun.Levels.ButtonLevel(2), 0);
        run.Run.Step(5);
        Assert.Equal("third", Shining());
        FlowRun.Game.CallLater(FlowRun.Game.ButtonLiveOps, 0);
        run.Run.Step(5);
        Assert.Equal("bonus", Shining());
    }

    [Theory]
    [InlineData("100;150", 1, 1.5f, 3)]
    [InlineData("100;150;many", 2, 2, 3)]
    [InlineData("50;50;1e2;7", 0.5f, 0.5f, 1)]
    [InlineData("", 2, 2, 3)]
    public void Remote_multipliers_replace_all_or_none(string list, float first, float second, float third)
    {
        using var run = new FlowRun(
            levels: levels => Array.ForEach(levels.levelParameters, level => level.boostMultiplierPerLevel = level.prefsID == 30 ? 3 : 2),
            remoteValues: $"_GAME_LEVEL_SETTINGS_BOOST_MULTIPLIER_PERCENTAGES = {list}").Start();
        Assert.Equal([first, second, third], FlowRun.Levels.levelParameters.Select(static level => level.BoostMultiplierPerLevel));
    }

    [Fact]
    public void Variants_of_a_level_are_played_before_the_next_level()
    {
        using var run = new FlowRun(content: static c => c.Scene("LevelA", static s =>
        {
            var variants = s.Object("Variants").Add<LevelVariants>();
            variants.variantParent = variants.Transform;
            for (var i = 0; i < 3; i++)
                s.Object("Variant" + i, variants.Object);
        })).Start();
        bool[] Shown() => [.. LevelVariants.Instance!.Transform.Children.Select(static child => child.Object.Active)];
        Assert.Equal([true, false, false], Shown());
        Assert.False(FlowRun.Levels.UnlockNextLevelVariant());
        FlowRun.Game.RestartLevel();
        run.Run.Step();
        run.WaitUntilInited();
        Assert.Equal([false, true, false], Shown());
        Assert.False(FlowRun.Levels.UnlockNextLevelVariant());
        Assert.True(FlowRun.Levels.UnlockNextLevelVariant());
        Assert.Equal(1, FlowRun.Levels.CurrentSelectedLevelIndex);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Later_rounds_look_different(int pass, bool later)
    {
        SceneObject added = null!, removed = null!, moved = null!;
        using var run = new FlowRun(main: s =>
        {
            added = s.Object("Added");
            removed = s.Object("Removed");
            moved = s.Object("Moved");
            added.Add<GameLoopActivator>();
            removed.Add<GameLoopDeactivator>();
            moved.Add<GameLoopEvent>().gameLoopTrans.Add(new() { trans = moved.Transform, posForLoop = Vector3.UnitX });
        });
        Preferences.Set("TotalLoopCount", pass);
        run.Start();
        Assert.Equal((later, !later, later ? 1 : 0), (added.Active, removed.Active, moved.Transform.Position.X));
    }

    [Fact]
    public void Extreme_mode_ends_on_a_level_whose_successor_is_locked()
    {
        ExtremeModeController mode = null!;
        using var run = new FlowRun(main: s => mode = s.Object("Extreme").Add<ExtremeModeController>());
        Preferences.Set("lu20", 1);
        ExtremeModeController.IsExtreme = true;
        run.Start();
        Assert.True(ExtremeModeController.IsExtreme);
        var changes = 0;
        mode.OnModeChange += () => changes++;
        FlowRun.Levels.SetCurrentLevel(1);
        FlowRun.Levels.CallLater(FlowRun.Levels.LoadCurrentLevel, 0);
        run.Run.Step(4);
        Assert.Equal((false, 0, 1), (ExtremeModeController.IsExtreme, Preferences.Get("ExtremeMode", 1), changes));
    }
}
