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
    public void A_short_jump_ends_in_a_train_and_knocks_railcars_off_their_track()
    {
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => Search.All<TrainKinematicRigid>().Count > 10, 10));
        _run.Step(120);
        _run.Pointer.Down(540, 900);
        Assert.True(_run.StepUntil(static () => Search.All<TrainKinematicRigid>().Exists(static railcar => !railcar.Enabled), 30));
        Assert.All(Search.All<TrainKinematicRigid>(), static railcar => Assert.Equal(railcar.Enabled, railcar.Get<Body>()!.Kinematic));
        // The engine came without its tender.
        Assert.Null(Search.First<DetachTrailer>()!.Transform.Parent);
        Assert.Equal(0, _run.Exceptions);
    }

    [Fact]
    public void Who_lets_go_at_the_edge_of_a_roof_comes_to_the_next_train()
    {
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        _run.Step(90);
        _run.Pointer.Down(540, 900);
        for (var train = 0; train < 2; train++)
        {
            Assert.True(_run.StepUntil(static () => Search.First<RoofRun>() is { IsAtEdge: true }, 30));
            _run.Step(20);
            if (train == 0)
                _run.Pointer.Up();
            _run.Step(10);
        }
    }

    [Fact]
    public void Who_has_not_arrived_sees_the_terminus_in_the_end()
    {
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        _run.Step(90);
        _run.Pointer.Down(540, 900);
        Assert.True(_run.StepUntil(static () => CameraMove.Instance!.cameraState == CameraMove.State.finish, 40));
        Assert.False(GameManager.win);
        _run.Step(90);
        var seen = CameraMove.Instance!.Cam.WorldToViewport(Bullseye.MiddleOf(SceneTarget.Ins!));
        Assert.InRange(seen.X, 0, 1);
        Assert.InRange(seen.Y, 0, 0.9f);
        Assert.InRange(seen.Z, 0, 3000);
    }

    [Fact]
    public void The_goods_train_pays_what_it_shows_also_when_the_video_has_failed()
    {
        _run.Load("Main");
        Assert.True(_run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true } && GameManager.Instance is { IsInited: true }, 10));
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
