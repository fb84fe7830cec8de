using Game;
using GameContent;
using Palvane.Engine;
using Palvane.Localization;
using UI.CarSelect;
using UI.LevelSelect;

namespace Content.Tests.Scenes;

public class MainSceneTests
{
    [Fact]
    public void Holding_the_finger_plays_a_run_to_its_result_and_the_next_can_begin()
    {
        var events = new List<string>();
        using (var run = Start(events))
        {
            run.Pointer.Down(540, 900);
            Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 120));
            run.Pointer.Up();
            run.Step(360);
            Assert.True(run.TryPress("resultPage/Get") || run.TryPress("resultPage/NextLevel"));
            run.Step(6);
            run.Pointer.Up();
            run.Step(2);
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
            Assert.Empty(run.Failures);
        }
        Assert.Equal(
            ["board.shown", "board.shown", "run.started", "vehicle.jumped", "vehicle.landed", "board.shown", "run.ended", "board.shown"],
            events.Where(static name => name is "board.shown" or "run.started" or "run.ended" or "vehicle.jumped" or "vehicle.landed"));
    }

    /// <summary>
    /// Fails when players get more or fewer coins per metre than before. Change the expected number only if the new reward is intended.
    /// </summary>
    [Fact]
    public void Distance_of_100_metres_pays_150_coins()
    {
        using var run = Start([]);
        PointsManager.Instance!.AddTotalDistancePoints(100);
        Assert.True(run.StepUntil(static () => ResultScreenManager.Instance!.TotalReward > 0, seconds: 5));
        Assert.Equal(150, ResultScreenManager.Instance!.TotalReward);
    }

    [Fact]
    public void Tap_between_buttons_does_not_start_a_run()
    {
        using (var run = Start([], static () => Product.PlayBefore(4, 0)))
        {
            foreach (var gap in (ReadOnlySpan<Vector2>)[new(368, 220), new(208, 336), new(457, 494), new(956, 1676)])
            {
                Tap(gap);
                Assert.False(GameManager.inGameplay);
                Assert.True(BoardManager.Instance!.CurrentBoardIs(Board.playMenu));
            }
            Tap(new Vector2(540, 900));
            Assert.True(GameManager.inGameplay);

            void Tap(Vector2 at)
            {
                run.Pointer.Down(at.X, at.Y);
                run.Step(6);
                run.Pointer.Up();
                run.Step(2);
            }
        }
    }

    /// <param name="missing">Number of coins that the player lacks to buy the upgrade.</param>
    [Theory]
    [InlineData(7, "7 MORE COINS")]
    [InlineData(0, "UPGRADED!")]
    public void Tap_on_an_upgrade_shows_the_missing_coins_or_that_it_was_bought(int missing, string note)
    {
        using (var run = Start([], static () => Product.PlayBefore(4, 0)))
        {
            var upgrades = CarParameterManager.Instance!;
            CoinsManager.Instance!.AllowToOpenCoinsStore = false;
            CoinsManager.Instance.SpendCoins(CoinsManager.Instance.CoinsValue - (uint)(upgrades.GetCoinsUpgradePrice() - missing));
            upgrades.UpdateBoard(0);
            run.Step(60);
            Assert.True(run.TryPress("playMenu/Upgrades/COINS"));
            run.Step(6);
            run.Pointer.Up();
            run.Step(2);
            Assert.Equal(note, Search.Named("Note")!.Get<Label>()!.Text);
            CoinsManager.Instance.AllowToOpenCoinsStore = true;
        }
    }

    [Fact]
    public void Picture_of_each_selected_vehicle_is_stored_once()
    {
        using var run = Start([], static () => Product.PlayBefore(12, 0));
        var file = Path.Combine(Folders.Persistent, ScreenshotController.ScreenshotName);
        BoardManager.Instance!.ShowBoard(Board.carSelect);
        run.Step(60);
        Assert.True(IsStoredByPress());
        Assert.False(IsStoredByPress());
        NewCarCounterManager.Instance!.ChangeCar(1, false);
        run.Step(10);
        Assert.True(IsStoredByPress());

        bool IsStoredByPress()
        {
            File.Delete(file);
            Assert.True(run.TryPress("carSelect/Card/Photo"));
            run.Step(6);
            run.Pointer.Up();
            run.Step(6);
            return File.Exists(file);
        }
    }

    [Fact]
    public void Run_ends_even_with_the_screens_hidden()
    {
        using (var run = Start([]))
        {
            DebugController.SetDebugValue(DebugValueType.HUD_ENABLED, false);
            run.Pointer.Down(540, 900);
            Assert.True(run.StepUntil(static () => GameManager.wasInGameplay && !GameManager.inGameplay, seconds: 60));
        }
        DebugController.SetDebugValue(DebugValueType.HUD_ENABLED, true);
    }

    [Fact]
    public void Old_scenes_are_released_from_memory()
    {
        using (var run = Start([]))
        {
            var held = new List<(string Name, WeakReference Root)>();
            for (var level = 0; level < 4; level++)
            {
                Restart(run, level);
                if (level > 0)
                    Check(held);
                Play(run, held);
            }
        }

        // These are separate methods, because a local variable in the test itself would keep its object in memory until the test ends.
        static void Restart(GameRun run, int level)
        {
            LevelSelectController.Instance!.SetCurrentLevel(level);
            GameManager.Instance!.RestartLevel();
            // In the next frame, the game deletes the old scenes and frees their memory. Objects that are still referenced in that frame
            // stay in memory for long.
            run.Step();
        }

        static void Play(GameRun run, List<(string, WeakReference)> held)
        {
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
            run.Step(60);
            run.Pointer.Down(540, 900);
            run.Step(900);
            run.Pointer.Up();
            held.Clear();
            foreach (var scene in Stage.Scenes.All)
                foreach (var root in scene.Roots)
                    held.Add(($"{scene.Name}/{root.Name}", new WeakReference(root)));
        }

        static void Check(List<(string Name, WeakReference Root)> held)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            GC.Collect();
            Assert.Equal([], held.Where(static entry => entry.Root.IsAlive).Select(static entry => entry.Name));
        }
    }

    [Fact]
    public void Vehicle_survives_a_change_of_level_and_of_mode()
    {
        using (var run = Start([]))
        {
            var vehicle = NewCarCounterManager.Instance!.CarScript!;
            var levels = LevelSelectController.Instance!;
            levels.SetCurrentLevel(2);
            levels.CallLater(levels.LoadCurrentLevel, 0);
            run.Step(5);
            Check("another level", vehicle);
            var billboards = Search.All<GadsmeCrossPromoObject>();
            Assert.NotEmpty(billboards);
            Assert.All(
                billboards,
                static billboard => Assert.True(billboard.crossPromoContent!.Active && billboard.icon!.Sprite is not null)
            );
            var game = GameManager.Instance!;
            game.CallLater(game.ButtonLiveOps, 0);
            run.Step(5);
            Check("the bonus mode", vehicle);
            Assert.True(levels.itsLiveOpsScene);
            game.ButtonExitLiveOps(false);
            run.Step(2);
            Assert.True(vehicle == null);
        }

        static void Check(string where, RearWheelDrive vehicle)
        {
            Assert.True(vehicle != null && vehicle.Object.Active, where);
            Assert.True(LevelSelectController.Instance!.IsLevelLoaded, where);
            Assert.Equal(StartingPlayerLocation.Instance!.Transform, vehicle.Transform.Parent);
        }
    }

    [Fact]
    public void Each_level_after_the_first_has_its_own_aim_and_some_bring_a_vehicle()
    {
        using (var run = Start([]))
        {
            var aims = new List<string>();
            var vehicles = new List<string>();
            var count = LevelSelectController.Instance!.levelParameters.Length;
            for (var level = 1; level < count; level++)
            {
                // A newly won level selects its own vehicle, even if the player has chosen a slower one before.
                NewCarCounterManager.Instance!.ChangeCar(0, true);
                NewCarCounterManager.DoForceDefaultCarOnNewLevel = true;
                LevelSelectController.Instance!.UnlockLevel(level);
                LevelSelectController.Instance.SetCurrentLevel(level);
                GameManager.Instance!.RestartLevel();
                run.Step(30);
                var aim = Search.First<LevelAim>();
                Assert.True(aim != null, $"Level {level} shows no aim");
                aims.Add(aim.key);
                vehicles.Add(Vehicle());
            }
            Assert.Equal(count - 1, aims.Distinct().Count());
            Assert.Equal(6, vehicles.Distinct().Count());

            // A level never replaces the chosen vehicle with one that the player already has.
            NewCarCounterManager.Instance!.ChangeCar(0, true);
            run.Step(30);
            NewCarCounterManager.DoForceDefaultCarOnNewLevel = true;
            GameManager.Instance!.RestartLevel();
            run.Step(30);
            Assert.Equal(vehicles[0], Vehicle());

            static string Vehicle() => NewCarCounterManager.Instance!.SelectedCarSettings!.name;
        }
    }

    [Fact]
    public void Player_who_finds_all_vehicles_owns_them_and_drives_the_fastest()
    {
        using var run = Start([]);
        var speed = 0f;
        for (var level = 1; level < Levels.Count; level++)
        {
            NewCarCounterManager.DoForceDefaultCarOnNewLevel = true;
            LevelSelectController.Instance!.UnlockLevel(level);
            LevelSelectController.Instance.SetCurrentLevel(level);
            GameManager.Instance!.RestartLevel();
            run.Step(30);
            var driven = NewCarCounterManager.Instance!.SelectedCarSettings!;
            Assert.True(driven.speedMultiplier >= speed, $"Level {level + 1} replaces a faster vehicle with the {driven.name}.");
            speed = driven.speedMultiplier;
        }
        var roster = NewCarCounterManager.Instance!;
        Assert.All(Enumerable.Range(0, roster.CarParameters.Length), id => Assert.True(roster.IsCarUnlocked(id)));
    }

    [Fact]
    public void New_vehicle_is_unlocked_but_does_not_replace_a_faster_one_that_the_player_has_chosen()
    {
        var next = Enumerable.Range(1, Levels.Count - 1).First(static level => Garage.VehicleOf(level) != Garage.VehicleOf(0));
        using var run = Start([]);
        var cars = NewCarCounterManager.Instance!.CarParameters;
        var fastest = Array.IndexOf(cars, cars.MaxBy(static car => car.speedMultiplier));
        Preferences.Set($"cu{fastest}", 1);
        NewCarCounterManager.Instance.ChangeCar(fastest, true);
        // A vehicle that is only lent for the last run doesn't replace the player's choice.
        NewCarCounterManager.Instance.ChangeCar(Enumerable.Range(2, cars.Length - 2).First(id => id != fastest), true);
        NewCarCounterManager.DoForceDefaultCarOnNewLevel = true;
        LevelSelectController.Instance!.UnlockLevel(next);
        LevelSelectController.Instance.SetCurrentLevel(next);
        GameManager.Instance!.RestartLevel();
        run.Step(30);
        var roster = NewCarCounterManager.Instance!;
        Assert.True(roster.IsCarLoaded);
        Assert.Equal(fastest, roster.SelectedCarID);
        Assert.True(roster.IsCarUnlocked(Array.FindIndex(roster.CarParameters, car => car.name == Garage.VehicleOf(next))));
    }

    [Fact]
    public void List_of_vehicles_opens_at_a_new_vehicle()
    {
        var level = Enumerable.Range(1, Levels.Count - 1).First(static level => Garage.VehicleOf(level) != Garage.VehicleOf(0));
        using var run = Start([], () => Product.ChooseLevel(level));
        var list = CarSelectPanel.Instance!.Below<ScrollView>(inactive: true)!;
        BoardManager.Instance!.ShowBoard(Board.carSelect);
        run.Step(30);
        var place = NewCarCounterManager.Instance!.SelectedCarID / (NewCarCounterManager.Instance.CarParameters.Length - 1f);
        Assert.Equal(1 - place, list.VerticalPosition, 0.001f);
    }

    [Fact]
    public void Found_vehicle_has_no_badge_if_the_player_opens_the_list_at_once()
    {
        var next = Enumerable.Range(1, Levels.Count - 1).First(static level => Garage.VehicleOf(level) != Garage.VehicleOf(0));
        using var run = Start([], static () => Preferences.Set("attemptsEndCounter", 16));
        NewCarCounterManager.DoForceDefaultCarOnNewLevel = true;
        LevelSelectController.Instance!.UnlockLevel(next);
        LevelSelectController.Instance.SetCurrentLevel(next);
        GameManager.Instance!.RestartLevel();
        run.Step(2);
        Assert.True(run.StepUntil(static () => UnlockCarNotification.Instance!.notificationAnim!.show, seconds: 5));
        BoardManager.Instance!.ShowBoard(Board.carSelect);
        run.Step(30);
        BoardManager.Instance.ShowBoard(Board.playMenu);
        run.Step(120);
        Assert.False(NewCarCounterManager.Instance!.newCarBadge!.ActiveSelf);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_or_killing_the_game_after_a_win_keeps_the_vehicle_of_the_next_level(bool killed)
    {
        var next = Enumerable.Range(1, Levels.Count - 1).First(static level => Garage.VehicleOf(level) != Garage.VehicleOf(0));
        var data = Directory.CreateTempSubdirectory("vehicle").FullName;
        var save = Path.Combine(data, "preferences.txt");
        using (var run = Start([], () => Product.ChooseLevel(next - 1), data: data))
        {
            GameManager.win = true;
            BoardManager.Instance!.ShowBoard(Board.resultPage);
            run.Step(10);
            Preferences.Flush();
            File.Copy(save, save + ".killed");
        }
        if (killed)
            File.Move(save + ".killed", save, overwrite: true);
        using (Start([], data: data))
        {
            Assert.Equal(next, LevelSelectController.CurrentLevelIndex);
            Assert.Equal(Garage.VehicleOf(next), NewCarCounterManager.Instance!.SelectedCarSettings!.name);
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void Badge_marks_new_levels_until_the_list_is_opened()
    {
        using (var run = Start([], static () => Preferences.Set("LevelSelectCount", 1)))
        {
            var badge = Assert.Single(LevelSelectPanelBadge.Instance!.badgeObjects);
            Assert.True(badge.ActiveSelf);
            BoardManager.Instance!.ShowBoard(Board.levelSelect);
            run.Step(2);
            BoardManager.Instance.ShowBoard(Board.playMenu);
            Assert.False(badge.ActiveSelf);
        }
    }

    [Theory]
    [InlineData(0, 5, 20, false)]
    [InlineData(1, 3, 100, false)]
    [InlineData(2, 4, 50, false)]
    [InlineData(0, 0, 8, true)]
    public void Strong_vehicle_hits_the_target_instead_of_flying_over_it(int level, int vehicle, int upgrades, bool extreme)
    {
        using (var run = Start([]))
        {
            LevelSelectController.Instance!.UnlockLevel(level);
            LevelSelectController.Instance.SetCurrentLevel(level);
            GameManager.Instance!.RestartLevel();
            run.Step(60);
            if (extreme)
            {
                LevelSelectController.Instance.UnlockLevel(level + 1);
                Search.First<ExtremeModeController>()!.SwitchMode();
            }
            NewCarCounterManager.Instance!.ChangeCar(vehicle, false);
            CarParameterManager.Instance!.ChangeEngineVal(upgrades);
            CarParameterManager.Instance.ChangeTiresVal(upgrades);
            run.Step(30);
            run.Pointer.Down(540, 900);
            Assert.True(run.StepUntil(static () => GameManager.win, seconds: 40));
            Assert.Empty(run.Failures);
        }
    }

    [Fact]
    public void After_the_last_level_a_new_round_starts_with_the_other_levels_locked()
    {
        using (var run = Start([]))
        {
            var count = LevelSelectController.Instance!.levelParameters.Length;
            LevelSelectController.Instance.SetCurrentLevel(count);
            GameManager.Instance!.RestartLevel();
            run.Step(30);
            Assert.DoesNotContain(Enumerable.Range(1, count - 1), LevelSelectController.Instance!.IsLevelUnlocked);
            BoardManager.Instance!.ShowBoard(Board.levelSelect);
            run.Step(30);
            var tile = Search.All<LevelSelectButton>(inactive: true).Find(static tile => tile.Index == 0)!;
            Assert.Equal($"{count + 1}", tile.AllBelow<Label>(inactive: true).Find(static label => label.Name == "Title")!.Parameters[0]);
        }
    }

    // After four runs a tap on the coin counter opens the store. For new players it does nothing, because they can't buy anything yet.
    [Theory]
    [InlineData(0, Board.playMenu)]
    [InlineData(4, Board.coinsStore)]
    public void Tap_on_the_coin_counter_opens_the_store_and_never_starts_a_run(int runs, Board shown)
    {
        using var run = Start([], () => Product.PlayBefore(runs, 0));
        run.Step(120);
        run.Pointer.Down(195, 1819);
        run.Step(6);
        run.Pointer.Up();
        run.Step(60);
        Assert.Equal((false, shown), (GameManager.inGameplay, BoardManager.Instance!.CurrentBoard));
    }

    [Fact]
    public void Certificate_after_the_last_level_comes_before_the_rating_question()
    {
        using (var run = Start([]))
        {
            Preferences.Set("TotalLevelID", LevelSelectController.Instance!.levelParameters.Length + 1);
            GameManager.PopupType = PopupTypeEnum.RateMe;
            GameManager.Instance!.RestartLevel();
            run.Step(30);
            Assert.True(ResultScreenLoopNotif.IsShowed);
            run.Step(120);
            Assert.True(BoardManager.Instance!.CurrentBoardIs(Board.playMenu));
            Press(run, "LoopNotice/Card/Take");
            Assert.True(BoardManager.Instance.CurrentBoardIs(Board.rateMe));
            Press(run, "rateMe/Card/Later", wait: 6);
            Assert.True(BoardManager.Instance.CurrentBoardIs(Board.playMenu) && !ResultScreenLoopNotif.IsShowed);
            // A second, impatient tap on "later" must not start a run.
            run.Pointer.Down(540, 900);
            run.Step(6);
            run.Pointer.Up();
            run.Step(40);
            Assert.False(GameManager.inGameplay);
        }
    }

    [Fact]
    public void Player_who_returns_to_the_store_can_collect_what_he_earned_while_away()
    {
        using var run = Start([], static () => Product.PlayBefore(4, 0));
        run.Step(60);
        Press(run, "Canvas-Dynamic/Store");
        run.Pause(1000);
        run.Step(120);
        var before = CoinsManager.Instance!.CoinsValue;
        Press(run, "offlineEarnings/Card/Get");
        Assert.True(CoinsManager.Instance.CoinsValue > before);
        Assert.True(BoardManager.Instance!.CurrentBoardIs(Board.coinsStore));
    }

    [Theory]
    [InlineData(Board.resultPage)]
    [InlineData(Board.liveOps_resultPage)]
    public void Each_absence_is_paid_even_if_the_player_returns_to_a_result(Board result)
    {
        using var run = Start([], static () =>
        {
            Product.PlayBefore(4, 0);
            OfflineEarningsManager.OfflineEarningsTimeStart = TimeUtils.GetNowSeconds() - 1000;
        });
        run.Step(120);
        Press(run, "offlineEarnings/Card/Get");
        var boards = BoardManager.Instance!;
        boards.ShowBoard(result);
        run.Pause(1000);
        run.Step(120);
        Assert.Equal(result, boards.CurrentBoard);
        boards.ShowBoard(Board.playMenu);
        run.Step(120);
        Assert.Equal(Board.offlineEarnings, boards.CurrentBoard);
    }

    [Fact]
    public void Certificate_comes_before_what_the_player_earned_while_away()
    {
        using var run = Start([], static () => Product.PlayBefore(4, 0));
        Preferences.Set("TotalLevelID", LevelSelectController.Instance!.levelParameters.Length + 1);
        GameManager.Instance!.RestartLevel();
        run.Step(60);
        run.Pause(1000);
        run.Step(120);
        Assert.True(BoardManager.Instance!.CurrentBoardIs(Board.playMenu));
        Press(run, "LoopNotice/Card/Take");
        Assert.True(BoardManager.Instance.CurrentBoardIs(Board.offlineEarnings));
    }

    [Fact]
    public void Second_tap_on_the_button_of_the_mystery_box_does_not_start_a_run()
    {
        using var run = Start([], static () => Product.PlayBefore(14, 0));
        MysteryBoxPanel.Instance!.ShowPanel();
        run.Step(120);
        Press(run, "MysteryBox/Panel/Card/Take", wait: 20);
        run.Pointer.Down(540, 700);
        run.Step(6);
        run.Pointer.Up();
        run.Step(60);
        Assert.False(GameManager.inGameplay);
        run.Pointer.Down(540, 700);
        run.Step(6);
        Assert.True(GameManager.inGameplay);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Quick_taps_meant_for_the_result_screen_buy_nothing(bool wheelOpens)
    {
        using var run = Start([], static () =>
        {
            Product.PlayBefore(10, 0);
            Preferences.Set("gemsValueString", "30");
            Preferences.Set(FortuneWheelPopup.TimeStartDataName, 1);
        });
        if (wheelOpens)
            GameManager.PopupType = PopupTypeEnum.FortuneWheel;
        GameManager.Instance!.RestartLevel();
        for (var tap = 0; tap < 10; tap++)
            TapUpgrade(run, pause: 13);
        Assert.Equal(wheelOpens, FortuneWheelPopup.IsShowed);
        Assert.Equal((5000u, 30u), (CoinsManager.Instance!.CoinsValue, CoinsManager.Instance.GemsValue));
        if (wheelOpens)
            return;
        run.Step(25);
        TapUpgrade(run, pause: 5);
        Assert.NotEqual(5000u, CoinsManager.Instance.CoinsValue);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(4, 14)]
    public void Upgrades_can_be_bought_by_a_player_who_keeps_tapping(int tapsPerSecond, int taps)
    {
        using var run = Start([], static () => Product.PlayBefore(10, 0));
        GameManager.Instance!.RestartLevel();
        for (var tap = 0; tap < taps; tap++)
            TapUpgrade(run, pause: 60 / tapsPerSecond - 5);
        Assert.NotEqual(5000u, CoinsManager.Instance!.CoinsValue);
    }

    private static void TapUpgrade(GameRun run, int pause)
    {
        run.Pointer.Down(540, 180);
        run.Step(5);
        run.Pointer.Up();
        run.Step(pause);
    }

    [Fact]
    public void Notice_of_a_new_vehicle_waits_until_the_wheel_is_closed()
    {
        using var run = Start([], static () => Product.PlayBefore(4, 0));
        var notice = UnlockCarNotification.Instance!.notificationAnim!;
        var wheel = FortuneWheelPopup.Instance!;
        wheel.Show();
        NewCarCounterManager.Instance!.ShowUnlockedCarNotification(1, showUseButton: false);
        run.Step(120);
        Assert.False(notice.show);
        wheel.Hide();
        run.Step(10);
        Assert.True(notice.show);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    [InlineData(10, false)]
    [InlineData(15, true)]
    public void Rating_question_comes_only_after_certain_levels(int level, bool isAsked)
    {
        using var run = Start([], () =>
        {
            Product.PlayBefore(10, level - 1);
            Product.ChooseLevel(level - 1);
        }, Publish);
        QvPluginsBinding.isInReview = false;
        var question = RateMeController.Instance!;
        Assert.False(question.CanShowRateMe);
        question.TryForceRateMeOnNextAttempt();
        Assert.Equal(isAsked, question.CanShowRateMe);
        RateMeController.forceShowRateMe = false;
    }

    /// <summary>Gives the game a page in the app store. Without such a page the game never asks for a rating.</summary>
    private static void Publish(ContentRegistry content) =>
        content.Text(
            "Android/AndroidConfiguration",
            static () => "<plist><dict><key>appId</key><string>com.game</string></dict></plist>"u8.ToArray()
        );

    private static void Press(GameRun run, string element, int wait = 60)
    {
        Assert.True(run.TryPress(element));
        run.Step(6);
        run.Pointer.Up();
        run.Step(wait);
    }

    private static GameRun Start(List<string> events, Action? prepare = null, Action<ContentRegistry>? content = null, string? data = null)
    {
        var run = FreshRun.Start(new RunOptions
        {
            DataFolder = data,
            Content = content is null ? Product.Content() : [.. Product.Content(), content],
            Hooks = Product.Hooks(),
            Events = line => events.Add(line.Split(' ')[2]),
        });
        prepare?.Invoke();
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(30);
        return run;
    }
}
