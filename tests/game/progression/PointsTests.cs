using Game.Tests.Flow;

namespace Game.Tests.Progression;

public sealed class PointsTests
{
    private const int CoinsPerTrick = 30;

    // The vehicle rolls and then flips by the given angles, in degrees. Full turns pay coins.
    [Theory]
    [InlineData(175, 0, 0)]
    [InlineData(185, 0, CoinsPerTrick)]
    [InlineData(0, -185, CoinsPerTrick)]
    [InlineData(0, 1000, 3 * CoinsPerTrick)]
    [InlineData(185, -185, 4 * CoinsPerTrick)]
    public void Rolls_and_flips_pay_and_several_in_a_row_pay_more(float roll, float pitch, int coins)
    {
        using var run = Start(out var body);
        PointsManager.Instance!.StartCheckingPoints();
        Turn(run, body, new Vector3(0, 0, roll));
        Turn(run, body, new Vector3(pitch, 0, 0));
        body.Spin = Vector3.Zero;
        run.Run.Step(900);
        Assert.False(PointsManager.Instance.pointsNotificationCorutineRunning);
        Assert.Equal(coins, ResultScreenManager.Instance!.TotalReward);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 24)]
    public void Long_flight_pays_for_its_air_time(int seconds, int coins)
    {
        using var run = Start(out _);
        PointsManager.Instance!.StartCheckingPoints();
        PointsManager.Instance.StartAddAirTimePoints();
        run.Run.Step(seconds * 60);
        PointsManager.Instance.StopAirTimePoints();
        PointsManager.Instance.StopAirTimePoints();
        Assert.Equal(coins, ResultScreenManager.Instance!.TotalReward);
    }

    [Fact]
    public void Air_time_at_the_end_of_the_run_is_included_in_the_reward()
    {
        using var run = Start(out _);
        var shown = Ui.Element<UiText>(Ui.Canvas("Canvas"), "Sum", Place.Sized(100, 50));
        ResultScreenManager.Instance!.getButtonTxts = [shown];
        GameManager.skipWasUsed = true;
        FlowRun.Game.StartGameplay();
        PointsManager.Instance!.StartCheckingPoints();
        PointsManager.Instance.StartAddAirTimePoints();
        run.Run.Step(180);
        FlowRun.Game.EndGameplay();
        Assert.Equal(("48", 24f), (shown.Text, ResultScreenManager.Instance.TotalReward));
    }

    private static void Turn(FlowRun run, Body body, Vector3 degrees)
    {
        const int frames = 30;
        body.Spin = degrees / (Maths.ToDegrees * frames / 60);
        run.Run.Step(frames);
    }

    private static FlowRun Start(out Body body)
    {
        Body? made = null;
        var run = new FlowRun(main: s =>
        {
            s.Object("Page").Add<ResultScreenManager>();
            var points = s.Object("Points").Add<PointsManager>();
            foreach (var type in (PointsType[])[PointsType.barrelRolls, PointsType.frontFlips, PointsType.backFlips])
            {
                points.enabledPointsType[(int)type] = true;
                points.pointsToCoinsFactor[(int)type] = CoinsPerTrick;
            }
            points.enabledPointsType[(int)PointsType.airTime] = true;
            points.pointsToCoinsFactor[(int)PointsType.airTime] = 2;
            made = s.Object("Vehicle").Add<Body>();
            made.UseGravity = false;
            made.AngularDrag = 0;
            made.MaxSpin = 250;
        }).Start();
        body = made!;
        PointsManager.Instance!.ChangeTargetTrans(body);
        return run;
    }
}
