namespace Game.Tests.Flow;

public class HitButtonTests
{
    private static FlowRun Run(Action<PreGameplayBoard> fill)
    {
        var run = new FlowRun(main: s =>
        {
            var canvas = Ui.Canvas("Canvas");
            var board = canvas.Add<PreGameplayBoard>();
            board.preGameplayButtonsSceneObjects =
            [
                .. Enumerable.Range(0, 3).Select(i => Ui.Group(canvas, "Button" + i, Place.Middle(100 * i - 100, 0, 90, 90))),
            ];
            board.preGameplayButtonsGuiAnims = [.. board.preGameplayButtonsSceneObjects.Select(static b => b.Add<GuiRectAnim>())];
            board.adBadges = [null, Ui.Group(canvas, "Badge1", Place.Fill()), Ui.Group(canvas, "Badge2", Place.Fill())];
            fill(board);
        }).Start();
        QvPluginsBinding.isInReview = false;
        return run;
    }

    private static PreGameplayBoard Board => PreGameplayBoard.Instance!;

    [Fact]
    public void Locked_hit_button_offers_a_video_and_an_unlocked_one_starts_the_run()
    {
        using var run = Run(static _ => { });
        PowerIndicator.power = 0.5f;
        Board.StartPreGameplay();
        Board.PreButtonAction(2);
        Assert.Equal((2, 0.5f, false), (PreGameplayBoard.LastButtonIndex, PowerIndicator.power, GameManager.inGameplay));
        Board.UnlockedButtonCompleted();
        Assert.Equal((true, false, 1), (Board.IsButtonUnlocked(2), Board.IsButtonUnlocked(1), Preferences.Get("h2l0", 0)));
        Board.PreButtonAction(2);
        Assert.Equal((1.15f, true), (PowerIndicator.power, GameManager.inGameplay));
    }

    [Fact]
    public void Hit_button_pressed_during_loading_starts_the_run_afterwards()
    {
        using var run = new FlowRun(main: static _ => Ui.Canvas("Canvas").Add<PreGameplayBoard>());
        run.Run.Load("Main");
        run.Run.Step();
        Board.PreButtonAction(0);
        Assert.False(GameManager.inGameplay);
        run.WaitUntilInited().Run.Step(2);
        Assert.True(GameManager.inGameplay);
    }

    [Fact]
    public void Power_bar_weakens_the_launch()
    {
        using var run = Run(static board => board.usePowerBar = true);
        Board.StartPreGameplay();
        Board.PreButtonActionDown(0);
        run.Run.Step(72);
        Board.PreButtonAction(0);
        Assert.InRange(PowerIndicator.power, 0.42f, 0.5f);
    }

    [Fact]
    public void Power_bar_ends_when_the_finger_leaves_the_button()
    {
        SceneObject bar = null!;
        using var run = Run(board =>
        {
            bar = Ui.Group(board.Object, "Bar", Place.Fill());
            board.usePowerBar = true;
            board.powerBarPerButtonParent = [bar];
        });
        Board.StartPreGameplay();
        run.Run.Pointer.Down(100, 100);
        Board.CallLater(static () => Board.PreButtonActionDown(0), 0.1);
        run.Run.Step(60);
        Assert.True(bar.ActiveSelf);
        run.Run.Pointer.Up();
        run.Run.Step(2);
        Assert.False(bar.ActiveSelf);
        Board.PreButtonActionDown(0);
        Assert.True(bar.ActiveSelf);
    }

    [Fact]
    public void Only_the_selected_object_hits_and_it_uses_the_power_bar()
    {
        SceneObject[] things = [];
        using var run = new FlowRun(main: s =>
        {
            var board = Ui.Canvas("Canvas").Add<PreGameplayBoard>();
            board.usePowerBar = true;
            board.startLevelOnButtonDown = false;
            var parent = s.Object("HIT OBJECTS");
            things = [s.Object("Hand", parent), s.Object("Pan", parent)];
        }).Start();
        QvPluginsBinding.isInReview = false;
        Board.StartPreGameplay();
        Board.PreButtonAction(0);
        Board.PreButtonActionDown(1);
        run.Run.Step(72);
        Board.PreButtonAction(1);
        Assert.InRange(PowerIndicator.power, 0.45f, 0.55f);
        Assert.Equal([false, true], things.Select(static thing => thing.ActiveSelf));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0.5)]
    public void Pressing_the_selected_button_again_shoots_at_once(int pressed, double after)
    {
        using var run = Run(static board =>
        {
            board.forceShootAfterClick = true;
            board.forceShootAfterClickDelay = 0.5f;
        });
        Preferences.Set("h1l0", 1);
        Board.StartPreGameplay();
        Board.PreButtonActionDown(pressed);
        Assert.Equal(after == 0, GameManager.inGameplay);
        run.Run.Step(33);
        Assert.True(GameManager.inGameplay);
    }

    [Fact]
    public void First_run_offers_one_large_button()
    {
        using var run = Run(static board => board.hardcodedCenterFirstItemOnFirstAttempt = true);
        Board.StartPreGameplay();
        var first = Board.preGameplayButtonsSceneObjects[0].Transform;
        Assert.Equal((0, 1.5f), (first.LocalPosition.X, first.LocalScale.X));
        Assert.Equal([true, false, false], Board.preGameplayButtonsSceneObjects.Select(static b => b.ActiveSelf));
    }

    [Fact]
    public void Crate_unlocks_its_button_for_free()
    {
        UnlockHitCrate crate = null!;
        using var run = new FlowRun(main: s =>
        {
            Ui.Canvas("Canvas").Add<PreGameplayBoard>();
            crate = s.Object("Crate").Add<UnlockHitCrate>();
        }).Start();
        QvPluginsBinding.isInReview = false;
        crate.Collect();
        Assert.True(Board.IsButtonUnlocked(1));
        crate.UpdateVisibility();
        Assert.False(crate.Object.ActiveSelf);
    }
}
