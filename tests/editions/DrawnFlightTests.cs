using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public sealed class DrawnFlightTests
{
    [Fact]
    public void A_ramp_leads_where_the_sketch_has_shown()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Abrelo"), Hooks = Product.Hooks() });
        // The lessons of the first runs stop the time.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, 10));
        run.Step(120);
        LineCreator.Instance!.RevertDefaultLines();
        var flight = Search.First<DrawnFlight>()!;
        var (end, angle, parts) = flight.Ramp;
        var way = new Vector3[25];
        Assert.Equal(way.Length, flight.Trace(way, end, angle, flight.SpeedOf(parts)));
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(() => RearWheelDrive.WorldPos.Z > way[^1].Z, 30));
        Assert.InRange(RearWheelDrive.WorldPos.Y - way[^1].Y, -4, 4);
    }
}
