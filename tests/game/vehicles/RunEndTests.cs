using Game.Tests.Flow;

namespace Game.Tests.Vehicles;

public class RunEndTests
{
    public enum Way
    {
        Stop,
        Skip,
        Win,
    }

    // Only the first ending counts: the run ends once, pays for its distance, and can't be won after a skip.
    [Theory]
    [InlineData(Way.Stop, Way.Skip, 1)]
    [InlineData(Way.Skip, Way.Stop, 1)]
    [InlineData(Way.Win, Way.Stop, 1)]
    [InlineData(Way.Skip, Way.Win, 1)]
    public void Run_ends_once_and_pays_its_distance_in_whichever_way_it_ends(Way first, Way second, int ends)
    {
        using var run = StartedRun();
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        vehicle.Jump();
        vehicle.rigid.Velocity = new Vector3(0, 5, 30);
        run.Run.Step(60);
        Assert.True(End(vehicle, first));
        Assert.Equal(first != Way.Skip || second != Way.Win, End(vehicle, second));
        run.Run.Step(300);
        Assert.Equal(ends, run.Events("run.ended").Length);
        Assert.True(PointsManager.Instance!.GetCurrentTotalDistance() > 0);
        Assert.False(GameManager.inGameplay);
    }

    [Fact]
    public void Skipping_before_the_jump_restarts_the_level()
    {
        using var run = StartedRun();
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        vehicle.TrySoftResetGameplay();
        Assert.False(vehicle.hasReseted);
        run.Run.Step(5);
        Assert.True(vehicle == null);
    }

    // A bonus run can't be repeated, and the coins collected so far must be paid.
    [Fact]
    public void Skipped_bonus_run_ends_on_its_result_screen()
    {
        using var run = StartedRun();
        GameManager.liveOps = true;
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        vehicle.Jump();
        run.Run.Step(60);
        vehicle.TrySoftResetGameplay();
        run.Run.Step(5);
        Assert.False(vehicle == null);
        Assert.Equal((false, Board.liveOps_resultPage), (GameManager.inGameplay, FlowRun.Boards.CurrentBoard));
    }

    [Fact]
    public void Wheels_stop_smoking_at_the_win_in_the_top_view()
    {
        using var run = new VehicleRun(MultiProjectTypeEnum.Nexilo, static (s, vehicle) =>
        {
            foreach (var wheel in vehicle.AllBelow<WheelCollider>())
            {
                s.Object("Smoke", wheel.Object).Add<ParticleSystem>();
                s.Object("Tyre", wheel.Object);
            }
        }).Start();
        run.Step(1);
        run.Vehicle.rigid.Velocity = new Vector3(15, 0, 0);
        run.Step(0.1);
        Assert.Contains(run.Vehicle.AllBelow<ParticleSystem>(), static smoke => smoke.Emission);
        GameManager.win = true;
        run.Step(0.1);
        Assert.DoesNotContain(run.Vehicle.AllBelow<ParticleSystem>(), static smoke => smoke.Emission);
    }

    private static FlowRun StartedRun()
    {
        var run = new FlowRun(
            main: static s =>
            {
                s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "Plain" }];
                s.Object("Parameters").Add<CarParameterManager>();
                var points = s.Object("Points").Add<PointsManager>();
                points.enabledPointsType[(int)PointsType.totalDistance] = true;
                points.pointsToCoinsFactor[(int)PointsType.totalDistance] = 1;
                var ground = s.Object("Floor", at: new(0, -1, 0)).Add<BoxCollider>();
                ground.Size = new(400, 2, 4000);
            },
            content: static c => c.Template("Cars/Plain", static s => VehicleRun.Build(s))).Start();
        Assert.True(run.Run.StepUntil(static () => NewCarCounterManager.Instance!.IsCarLoaded, 5));
        FlowRun.Game.StartGameplay();
        run.Run.Step(2);
        Assert.True(GameManager.inGameplay);
        return run;
    }

    private static bool End(RearWheelDrive vehicle, Way how)
    {
        switch (how)
        {
            case Way.Stop:
                vehicle.DoEndGame(true);
                return true;
            case Way.Skip:
                vehicle.SoftResetGameplay(false);
                return true;
            default:
                return vehicle.SceneWin();
        }
    }
}
