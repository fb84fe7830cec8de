using Game;
using GameContent;
using UI.LevelSelect;

namespace Editions.Tests;

public sealed class PickedLevelTests
{
    [Fact]
    public void Level_picked_from_the_list_brings_its_own_vehicle()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Ostrivo"), Hooks = Product.Hooks() });
        Levels.Choose(5);
        // The player was lent a vehicle for the last run.
        Preferences.Set("overrideCar", 9);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        Assert.Equal("SchoolBus", Vehicle);
        var levels = LevelSelectController.Instance!;
        levels.ShowBoard();
        // The level is chosen in the middle of a frame, as by a button press.
        levels.CallLater(() => levels.ButtonLevel(4), 0.1);
        Assert.True(run.StepUntil(static () => Vehicle == "FireEngine", seconds: 5));
        Assert.Empty(run.Failures);
    }

    [Theory]
    [InlineData("Morvalt")]
    [InlineData("Fenwarl")]
    public void Progress_is_measured_to_the_target_of_the_picked_level(string edition)
    {
        using var run = WaitingRun.Start(edition, level: 2, runs: 8);
        LevelSelectController.Instance!.ButtonLevel(1);
        run.Step(60);
        Assert.Equal(SceneTarget.Ins!.EndPos.Z, ResultScreenManager.Instance!.endPos);
    }

    /// <summary>The chosen level has the first index after the edition's last level.</summary>
    [Fact]
    public void Run_starts_at_once_when_the_chosen_level_does_not_exist()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Nexilo"), Hooks = Product.Hooks() });
        Levels.Choose(3);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(120);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 2));
    }

    [Fact]
    public void Level_with_a_missing_star_can_be_replayed_from_the_list()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Farrowen"), Hooks = Product.Hooks() });
        Levels.Choose(2);
        Preferences.Set("ReachedStars_1", 2);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        var levels = LevelSelectController.Instance!;
        BoardManager.Instance!.ShowBoard(Board.levelSelect);
        run.Step(60);
        Assert.Equal(
            [true, true, false],
            Search.All<LevelSelectButton>().Find(static tile => tile.Index == 0)!.starsObjects.ConvertAll(static star => star.Active)
        );
        levels.CallLater(() => levels.ButtonLevel(0), 0.1);
        Assert.True(
            run.StepUntil(
                static () => LevelSelectController.CurrentLevelIndex == 0 && BoardManager.Instance.CurrentBoardIs(Board.playMenu),
                seconds: 5
            )
        );
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CarController.Instance is { afterJumpDelay: true }, seconds: 20));
        Assert.Empty(run.Failures);
    }

    [Fact]
    public void Level_picked_from_the_list_still_hides_what_covers_the_thrown_character()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Estrago"), Hooks = Product.Hooks() });
        Levels.Choose(1);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        var levels = LevelSelectController.Instance!;
        levels.ShowBoard();
        levels.CallLater(() => levels.ButtonLevel(0), 0.1);
        Assert.True(
            run.StepUntil(
                static () => LevelSelectController.CurrentLevelIndex == 0 && BoardManager.Instance!.CurrentBoardIs(Board.playMenu),
                seconds: 5
            )
        );
        run.Step(60);
        var wall = new SceneObject("Wall").Add<MeshRenderer>();
        wall.Mesh = new MeshBuilder().Box(default, Vector3.One).Build("wall");
        wall.SharedMaterial = Paints.Matte;
        run.Pointer.Down(540, 1000);
        run.Step(5);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == CameraMove.State.finish, seconds: 40));
        var camera = CameraMove.Instance!.Cam.Transform;
        var thrown = CameraMove.Instance.target!;
        for (var i = 0; i < 20; i++)
        {
            wall.Transform.Position = Vector3.Lerp(thrown.Position, camera.Position, 0.7f);
            run.Step();
        }
        Assert.False(wall.Enabled);
    }

    private static string? Vehicle => NewCarCounterManager.Instance?.SelectedCarSettings?.name;
}
