/*
 * Plays the Korvallo train edition through its buttons and checks the train, the coins, the
 * tutorial and what is stored. The test framework creates a new object for each test, so each one
 * has its own run and begins with empty progress. A test first writes the preferences it needs and
 * then loads the scene, because the game reads them while loading. Press and WaitFor drive the
 * buttons and the tutorial, and Dispose ends the run.
 */
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class TrainTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the preference set there goes into
    /// this new run.
    /// </summary>
    private readonly GameRun _run = FreshRun.Start(new RunOptions { Content = Product.Content("Korvallo"), Hooks = Product.Hooks() });

    // Skips the title screen, which would cover the buttons.
    public TrainTests() => Preferences.Set(StartLogoController.ENABLED_KEY, 0);

    public void Dispose()
    {
        _run.Dispose();
    }

    private static TrainGameTutorial Tutorial => TrainGameTutorial.Instance!;

    private static TrainContainer Train => TrainGameManager.Instance!.mainTrain!;

    /// <summary>
    /// TryPress leaves the finger down, so this lifts it after five frames and gives the game five
    /// more to react. The path appears in the failure message.
    /// </summary>
    private void Press(string path)
    {
        Assert.True(_run.TryPress(path), path);
        _run.Step(5);
        _run.Pointer.Up();
        _run.Step(5);
    }

    /// <summary>
    /// Waits until the board is open at the given step. A step that is current but not yet shown
    /// doesn't count.
    /// </summary>
    private void WaitFor(TrainGameTutorial.TutorialStep step, double seconds) =>
        Assert.True(_run.StepUntil(() => Tutorial.tutorialBoard!.Active && Tutorial.currentStep == (int)step, seconds), step.ToString());

    [Fact]
    public void Tutorial_leads_through_the_first_level_into_the_second()
    {
        _run.Load("Main");
        _run.Step(10);
        Press("Tutorial/Card/Button");
        Press("Tutorial/Card/Button");
        Assert.Equal(100, TrainCoinsManager.Instance!.GetCoins());
        // A player who can't afford the first wagon gets it for free. Otherwise he would be stuck, because the game is paused until he
        // buys the wagon.
        TrainCoinsManager.Instance.SetCoins(20);
        WaitFor(TrainGameTutorial.TutorialStep.buy_a_hopper, 6);
        Press("WAGON");
        Press("hopper/Face");
        // The balance is still 20, so the wagon was free, and the time scale of 1 shows that the
        // purchase ended the pause.
        Assert.Equal(20, TrainCoinsManager.Instance.GetCoins());
        Assert.Equal(1, Time.Scale);
        WaitFor(TrainGameTutorial.TutorialStep.buy_second_hopper, 90);
        Press("WAGON");
        Press("hopper/Face");
        WaitFor(TrainGameTutorial.TutorialStep.low_speed, 90);
        Press("POWER");
        WaitFor(TrainGameTutorial.TutorialStep.next_level, 120);
        Press("Tutorial/Card/Button");
        Assert.Equal(1, TrainGameManager.Instance!.currentLevelIndex);
        _run.Step(30);
        // The locomotive and the two hoppers bought in the first level come along into the second.
        Assert.Equal(3, Train.railcars.Count);
        Assert.Empty(_run.Failures);
    }

    [Theory]
    [InlineData("English", "Welcome to the\nworld's best train game.")]
    [InlineData("German", "Willkommen beim\nbesten Zugspiel der Welt.")]
    public void Driver_speaks_the_player_s_language_from_the_first_message_on(string language, string welcome)
    {
        // Set before loading, because the first message is already checked two frames after it.
        DeviceFacts.SystemLanguage = language;
        _run.Load("Main");
        _run.Step(2);
        Assert.Equal(welcome, Tutorial.tutorialMessage!.Text);
    }

    [Fact]
    public void Tapping_the_fire_speeds_up_the_train_except_near_a_station()
    {
        // A stored 0 marks a tutorial step as done. Marking steps 0 to 10 keeps the tutorial from
        // pausing the game.
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        // The stored train lists railcar types by number, front to back: 0 is the locomotive and 2
        // a hopper.
        Preferences.Set("trainString", "0;2");
        _run.Load("Main");
        _run.Step(300);
        var before = Train.currentSpeed;
        for (var tap = 0; tap < 4; tap++)
            Press("Stoke");
        _run.Step(30);
        Assert.True(Train.currentSpeed > before * 1.5f);
        // The train collects coins on the rails.
        Assert.True(_run.StepUntil(static () => TrainCoinsManager.Instance!.GetCoins() > 0, 20));
        Assert.True(_run.StepUntil(static () => Train.trainMoveState == TrainMoveState.stop, 40));
        // Near the station the boost must be gone, so the multiplier is back at about 1 when the
        // train stops.
        Assert.InRange(Train.speedFactorGlobalMultiplier, 0.99f, 1.01f);
    }

    [Fact]
    public void Holding_the_fire_button_speeds_up_the_train_until_steam_escapes()
    {
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("trainString", "0;2");
        _run.Load("Main");
        _run.Step(300);
        // The finger is not lifted, so the button stays held. The multiplier has to rise above 2
        // and then fall back to exactly 1 while it is still pressed.
        Assert.True(_run.TryPress("Stoke"));
        Assert.True(_run.StepUntil(static () => Train.speedFactorGlobalMultiplier > 2, 4));
        Assert.True(_run.StepUntil(static () => Train.speedFactorGlobalMultiplier == 1, 4));
    }

    [Fact]
    public void Train_is_rebuilt_without_a_removed_railcar_once_applied()
    {
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("trainString", "0;2;7;2");
        Preferences.Set("ownedRailcars_2", 2);
        Preferences.Set("ownedRailcars_7", 1);
        _run.Load("Main");
        _run.Step(30);
        Assert.Equal(4, Train.railcars.Count);
        Press("Depot");
        Assert.Equal(0, Time.Scale);
        Press("hopper/Remove");
        Assert.False(_run.TryPress("locomotive/Remove"));
        // Removing a railcar in the depot only prepares the change. The train keeps its four
        // railcars until Apply, which turns 0;2;7;2 into 0;7;2 by dropping the first hopper.
        Assert.Equal(4, Train.railcars.Count);
        Press("Card/Apply");
        Assert.Equal(["locomotive", "boxcar", "hopper"], Train.railcars.Select(static car => car.railcarType.ToString()));
        Assert.Equal("0;7;2", Preferences.Get("trainString", ""));
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Tutorial_never_gets_stuck_after_a_restart_before_the_first_railcar()
    {
        for (var step = 0; step < 3; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("train_coins", 100);
        _run.Load("Main");
        _run.Step(30);
        Press("WAGON");
        // Opening the choice already costs the 100 coins. Closing it with Escape must not let the
        // game run on, or the player would have neither coins nor railcar.
        Assert.Equal(0, TrainCoinsManager.Instance!.GetCoins());
        _run.TryPressKey("Escape");
        _run.Step(30);
        Assert.Equal(0, Time.Scale);
        // This level has no passengers, so a passenger car can't be chosen.
        Press("passenger/Face");
        Press("passenger/Choose");
        Assert.Single(Train.railcars);
        // Adds a passenger car, which earns nothing in this level. The player has no coins for another railcar, so he must get one for
        // free.
        AddRailcarManager.Instance!.ButtonAddRailcarClicked((int)TrainGameManager.RailcarType.passenger);
        Press("WAGON");
        Press("hopper/Face");
        Assert.Equal(["locomotive", "passenger", "hopper"], Train.railcars.Select(static car => car.railcarType.ToString()));
        // With a useful railcar in the train, pressing the button without coins must not pause the
        // game again.
        Press("WAGON");
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Finished_level_and_first_coins_are_kept_when_the_game_is_closed()
    {
        Preferences.Set("TutorialStep0", 0);
        _run.Load("Main");
        _run.Step(10);
        Press("Tutorial/Card/Button");
        Assert.Equal(100, TrainCoinsManager.Instance!.GetCoins());
        TrainGameManager.Instance!.CurrentLevelCompleted();
        // Stored before the game ends, because it may be killed.
        Assert.Equal(1, Preferences.Get("currentLevel", 0));
        _run.End();
        Assert.Equal(1, Preferences.Get("currentLevel", 0));
    }

    [Fact]
    public void Purchase_saves_the_upgrade_together_with_the_coins()
    {
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("train_coins", 5000);
        _run.Load("Main");
        _run.Step(10);
        TrainUpgradesManager.Instance!.UpgradeButtonClicked(TrainUpgradesManager.Power);
        // The balance between the two purchases. If the second one saved coins and upgrade
        // separately, the previous file would already hold the lower balance and the check below
        // would fail.
        var coins = TrainCoinsManager.Instance!.GetCoins();
        TrainUpgradesManager.Instance.UpgradeButtonClicked(TrainUpgradesManager.Power);
        Assert.Equal(2, TrainUpgradesManager.Instance.GetLevel(TrainUpgradesManager.Power));
        // The second purchase is written once, so the save before that is from before the purchase.
        Assert.Contains($"train_coins\t{coins}\n", File.ReadAllText(Path.Combine(Folders.Data, "preferences.txt.previous")));
    }

    [Fact]
    public void First_level_begins_again_after_the_last_one()
    {
        Product.ChooseLevel(2);
        _run.Load("Main");
        _run.Step(10);
        TrainGameManager.Instance!.CurrentLevelCompleted();
        // Restarting a finished last level stays at index 2. Only GoToNextLevel wraps round to 0.
        TrainGameManager.Instance.RestartScene();
        _run.Step(30);
        Assert.Equal(2, TrainGameManager.Instance!.currentLevelIndex);
        TrainGameManager.Instance.GoToNextLevel();
        _run.Step(30);
        Assert.Equal(0, TrainGameManager.Instance.currentLevelIndex);
        var station = Assert.Single(TrainLevelManager.Instance!.trainStopTriggers);
        Assert.Equal((TrainGameManager.CargoType.coal, 3), (station.cargoTypeToInteraction, station.railcarsCapacity));
        // The station's sign shows a railcar that can carry the cargo.
        Assert.NotNull(Search.First<WantedRailcar>()!.picture!.Sprite);
        Assert.Empty(_run.Failures);
    }

    /// <summary>
    /// One bad entry rejects the whole list. In the first case the readable hopper is dropped too,
    /// or the train would have two hoppers after the purchase below.
    /// </summary>
    [Theory]
    [InlineData("0;2;x;1")]
    [InlineData("0;9")]
    [InlineData("")]
    public void Unreadable_stored_train_becomes_a_single_locomotive(string stored)
    {
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("trainString", stored);
        _run.Load("Main");
        _run.Step(30);
        // Adding a railcar makes the game store the train again, which shows that the unreadable
        // text is replaced.
        TrainManager.Instance!.AddNewRailcar(TrainGameManager.RailcarType.hopper);
        Assert.Equal(["locomotive", "hopper"], Train.railcars.Select(static car => car.railcarType.ToString()));
        Assert.Equal("0;2", Preferences.Get("trainString", ""));
    }

    [Fact]
    public void Any_railcar_can_be_bought_after_the_recommended_one()
    {
        // Marks only the steps before buy_a_flatcar as done, so the tutorial resumes at that step.
        for (var step = 0; step < (int)TrainGameTutorial.TutorialStep.buy_a_flatcar; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("currentLevel", 1);
        Preferences.Set("train_coins", 1000);
        _run.Load("Main");
        WaitFor(TrainGameTutorial.TutorialStep.buy_a_flatcar, 20);
        Press("WAGON");
        Press("flatcar/Face");
        Press("WAGON");
        Press("passenger/Face");
        Assert.Equal(["locomotive", "flatcar", "passenger"], Train.railcars.Select(static car => car.railcarType.ToString()));
    }
}
