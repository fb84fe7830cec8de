using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class TrainTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start(new RunOptions { Content = Product.Content("Korvallo"), Hooks = Product.Hooks() });

    // The name of the game would cover what is pressed.
    public TrainTests() => Preferences.Set(StartLogoController.ENABLED_KEY, 0);

    public void Dispose()
    {
        _run.Dispose();
    }

    private static TrainGameTutorial Tutorial => TrainGameTutorial.Instance!;

    private static TrainContainer Train => TrainGameManager.Instance!.mainTrain!;

    private void Press(string path)
    {
        Assert.True(_run.TryPress(path), path);
        _run.Step(5);
        _run.Pointer.Up();
        _run.Step(5);
    }

    private void WaitFor(TrainGameTutorial.TutorialStep step, double seconds) =>
        Assert.True(_run.StepUntil(() => Tutorial.tutorialBoard!.Active && Tutorial.currentStep == (int)step, seconds), step.ToString());

    [Fact]
    public void A_new_player_is_led_through_the_first_level_into_the_second()
    {
        _run.Load("Main");
        _run.Step(10);
        Press("Tutorial/Card/Button");
        Press("Tutorial/Card/Button");
        Assert.Equal(100, TrainCoinsManager.Instance!.GetCoins());
        // Whoever spends the money elsewhere is given the first wagon: time stands still until it is bought.
        TrainCoinsManager.Instance.SetCoins(20);
        WaitFor(TrainGameTutorial.TutorialStep.buy_a_hopper, 6);
        Press("WAGON");
        Press("hopper/Face");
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
        Assert.Equal(3, Train.railcars.Count);
        Assert.Equal(0, _run.Exceptions);
    }

    [Fact]
    public void Each_tap_at_the_fire_makes_the_train_faster_but_not_before_a_station()
    {
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("trainString", "0;2");
        _run.Load("Main");
        _run.Step(300);
        var before = Train.currentSpeed;
        for (var tap = 0; tap < 4; tap++)
            Press("Stoke");
        _run.Step(30);
        Assert.True(Train.currentSpeed > before * 1.5f);
        // Coins lie on the rails.
        Assert.True(_run.StepUntil(static () => TrainCoinsManager.Instance!.GetCoins() > 0, 20));
        Assert.True(_run.StepUntil(static () => Train.trainMoveState == TrainMoveState.stop, 40));
        Assert.InRange(Train.speedFactorGlobalMultiplier, 0.99f, 1.01f);
    }

    [Fact]
    public void Who_holds_the_fire_button_is_fast_until_the_steam_escapes()
    {
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("trainString", "0;2");
        _run.Load("Main");
        _run.Step(300);
        Assert.True(_run.TryPress("Stoke"));
        Assert.True(_run.StepUntil(static () => Train.speedFactorGlobalMultiplier > 2, 4));
        Assert.True(_run.StepUntil(static () => Train.speedFactorGlobalMultiplier == 1, 4));
    }

    [Fact]
    public void Taking_a_railcar_out_of_the_train_rebuilds_it_when_applied()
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
        Assert.Equal(4, Train.railcars.Count);
        Press("Card/Apply");
        Assert.Equal(["locomotive", "boxcar", "hopper"], Train.railcars.Select(static car => car.railcarType.ToString()));
        Assert.Equal("0;7;2", Preferences.Get("trainString", ""));
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Who_left_the_game_before_choosing_the_first_railcar_chooses_it_later_and_is_never_stuck()
    {
        for (var step = 0; step < 3; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("train_coins", 100);
        _run.Load("Main");
        _run.Step(30);
        Press("WAGON");
        Assert.Equal(0, TrainCoinsManager.Instance!.GetCoins());
        _run.TryPressKey("Escape");
        _run.Step(30);
        Assert.Equal(0, Time.Scale);
        // Nobody wants to travel on this level.
        Press("passenger/Face");
        Press("passenger/Choose");
        Assert.Single(Train.railcars);
        // Who owns such a railcar all the same has no money left.
        AddRailcarManager.Instance!.ButtonAddRailcarClicked((int)TrainGameManager.RailcarType.passenger);
        Press("WAGON");
        Press("hopper/Face");
        Assert.Equal(["locomotive", "passenger", "hopper"], Train.railcars.Select(static car => car.railcarType.ToString()));
        Press("WAGON");
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Who_closes_the_game_on_a_board_keeps_the_finished_level_and_the_first_money()
    {
        Preferences.Set("TutorialStep0", 0);
        _run.Load("Main");
        _run.Step(10);
        Press("Tutorial/Card/Button");
        Assert.Equal(100, TrainCoinsManager.Instance!.GetCoins());
        TrainGameManager.Instance!.CurrentLevelCompleted();
        _run.End();
        Assert.Equal(1, Preferences.Get("currentLevel", 0));
    }

    [Fact]
    public void After_the_last_place_the_first_one_wants_something_else()
    {
        Product.ChooseLevel(2);
        _run.Load("Main");
        _run.Step(10);
        TrainGameManager.Instance!.GoToNextLevel();
        _run.Step(30);
        Assert.Equal(0, TrainGameManager.Instance.currentLevelIndex);
        var station = Assert.Single(TrainLevelManager.Instance!.trainStopTriggers);
        Assert.Equal((TrainGameManager.CargoType.fuel, 4), (station.cargoTypeToInteraction, station.railcarsCapacity));
        // Its order shows what could carry that.
        Assert.NotNull(Search.First<WantedRailcar>()!.picture!.Sprite);
        Assert.Equal(0, _run.Exceptions);
    }

    [Theory]
    [InlineData("0;2;x;1")]
    [InlineData("0;9")]
    [InlineData("")]
    public void An_unreadable_train_leaves_the_locomotive(string stored)
    {
        for (var step = 0; step < 11; step++)
            Preferences.Set($"TutorialStep{step}", 0);
        Preferences.Set("trainString", stored);
        _run.Load("Main");
        _run.Step(30);
        TrainManager.Instance!.AddNewRailcar(TrainGameManager.RailcarType.hopper);
        Assert.Equal(["locomotive", "hopper"], Train.railcars.Select(static car => car.railcarType.ToString()));
        Assert.Equal("0;2", Preferences.Get("trainString", ""));
    }

    [Fact]
    public void After_the_advised_railcar_any_other_can_be_chosen()
    {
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
