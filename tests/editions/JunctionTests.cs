using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class JunctionTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start(new RunOptions { Content = Product.Content("Quenvoss"), Hooks = Product.Hooks() });

    public void Dispose()
    {
        _run.Dispose();
    }

    [Fact]
    public void Short_jump_ends_in_a_train_and_derails_its_cars()
    {
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => Search.All<TrainKinematicRigid>().Count > 10, 10));
        _run.Step(120);
        _run.Pointer.Down(540, 900);
        Assert.True(_run.StepUntil(static () => Search.All<TrainKinematicRigid>().Exists(static railcar => !railcar.Enabled), 30));
        Assert.All(Search.All<TrainKinematicRigid>(), static railcar => Assert.Equal(railcar.Enabled, railcar.Get<Body>()!.Kinematic));
        // The tender was detached from the engine.
        Assert.Null(Search.First<DetachTrailer>()!.Transform.Parent);
        Assert.Empty(_run.Failures);
    }

    /// <summary>
    /// The engine has no upgrades. The player lets go too late, too early, at a good moment (yellow boards) and at the best (green boards).
    /// </summary>
    [Fact]
    public void Better_timed_release_takes_the_engine_farther()
    {
        var runs = new[] { TapTiming.Late, TapTiming.Early, TapTiming.Great, TapTiming.Perfect }.Select(how => Play(how)).ToArray();
        for (var i = 1; i < runs.Length; i++)
            Assert.InRange(runs[i].Distance, runs[i - 1].Distance * 1.08f, 500);
        Assert.Equal([false, false, false, true], runs.Select(static one => one.Won));
    }

    [Fact]
    public void Saving_the_boost_by_letting_go_gains_no_distance()
    {
        Levels.Choose(1);
        foreach (var upgrade in new[] { "engineUpgradeIndex", "tiresUpgradeIndex", "offlineEarningUpgradeIndex" })
            Preferences.Set(upgrade, 7);
        // Skips the lessons, which wait for the finger.
        Preferences.Set("attemptsEndCounter", 9);
        Preferences.Set("attemptsCounter", 9);
        var held = Play(TapTiming.Late).Distance;
        Preferences.Set("AttemptsPerLevel", 0);
        Assert.InRange(Play(TapTiming.Late, savesBoost: true).Distance, 0, held + 5);
    }

    /// <summary>The more upgrades the engine has, the faster the first train has to be to catch it.</summary>
    [Theory]
    [InlineData(25)]
    [InlineData(60)]
    public void First_train_catches_a_fast_engine(int upgrades)
    {
        Levels.Choose(2);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        _run.Step(90);
        _run.Pointer.Down(540, 900);
        Assert.True(_run.StepUntil(static () => Search.First<RoofRun>()?.Now is not null, 20));
    }

    private (int Distance, bool Won) Play(TapTiming how, bool savesBoost = false)
    {
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        _run.Step(90);
        _run.Pointer.Down(540, 900);
        if (savesBoost)
        {
            Assert.True(
                _run.StepUntil(static () => GameManager.inGameplay && NewCarCounterManager.Instance!.CarScript is { afterJump: true }, 20)
            );
            _run.Step(18);
            _run.Pointer.Up();
            Assert.True(_run.StepUntil(static () => Search.First<RoofRun>()!.Now is not null, 20));
            Assert.True(_run.StepUntil(static () => Search.First<RoofRun>()!.Now is null, 20));
            _run.Pointer.Down(540, 900);
        }
        var isDown = true;
        Assert.True(_run.StepUntil(
            () =>
            {
                var now = Search.First<RoofRun>()?.Now;
                if (isDown && now == how)
                    _run.Pointer.Up();
                else if (!isDown && now == null)
                    _run.Pointer.Down(540, 900);
                isDown = now != how;
                return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            40));
        _run.Pointer.Up();
        return (ResultScreenManager.Instance!.totalDistance, GameManager.win);
    }

    [Fact]
    public void Terminus_is_in_view_after_a_lost_run()
    {
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        _run.Step(90);
        _run.Pointer.Down(540, 900);
        Assert.True(_run.StepUntil(static () => CameraMove.Instance!.cameraState == CameraMove.State.finish, 40));
        Assert.False(GameManager.win);
        AssertTerminusSeen();
        _run.Step(90);
        AssertTerminusSeen();
        // The help text counts the well-timed jumps.
        Assert.True(_run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 10));
        Assert.EndsWith(
            " 0/2",
            ResultScreenManager.Instance!.AllBelow<UiText>().First(static text => text.Object.Name == "Help").Text,
            StringComparison.Ordinal
        );
    }

    private static void AssertTerminusSeen()
    {
        var seen = CameraMove.Instance!.Cam.WorldToViewport(Bullseye.MiddleOf(SceneTarget.Ins!));
        Assert.InRange(seen.X, 0, 1);
        Assert.InRange(seen.Y, 0, 0.9f);
        Assert.InRange(seen.Z, 0, 3000);
    }

    [Fact]
    public void Multiplier_shown_on_the_train_matches_the_dial_after_a_failed_video()
    {
        _run.Load("Main");
        Assert.True(
            _run.StepUntil(
                static () => NewCarCounterManager.Instance is { IsCarLoaded: true } && GameManager.Instance is { IsInited: true },
                10
            )
        );
        _run.Step(30);
        BoardManager.Instance!.ShowBoard(Board.resultPage);
        var dial = ResultScreenManager.Instance!.multiplierIndicator!;
        Assert.True(_run.StepUntil(() => dial.PositionNormalized > 0, 10));
        AssertShown(dial);
        Assert.True(_run.StepUntil(() => dial.GetCurrentMultiplier() == 4, 10));
        dial.StopCounter(true);
        _run.Step(30);
        ResultScreenManager.Instance.VideoAdCancelOrFail();
        _run.Step(30);
        AssertShown(dial);
    }

    private static void AssertShown(MultiplierIndicator dial) =>
        Assert.Equal(dial.train!.multiplierTxt!.Text, FormattableString.Invariant($"x{dial.GetCurrentMultiplier()}"));
}
