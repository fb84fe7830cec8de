using Game;
using GameContent;

namespace Editions.Tests;

public class WaitingVehicleTests
{
    /// <summary>
    /// A vehicle that rolls down the ramp before the run starts can't reach the target any more. The level of the main edition has a moving
    /// target, and the locomotive pulls a tender.
    /// </summary>
    [Theory]
    [InlineData("Morvalt", 7)]
    [InlineData("Quenvoss", 0)]
    public void Vehicle_does_not_roll_away_while_the_menu_is_open(string edition, int level)
    {
        using var run = WaitingRun.Start(edition, level);
        var vehicle = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var place = vehicle.Position;
        run.Step(600);
        Assert.Equal(place.Z, vehicle.Position.Z, 0.01f);
    }

    [Fact]
    public void Newly_selected_vehicle_waits_on_the_ramp_and_then_jumps()
    {
        using var run = WaitingRun.Start("Wendral", runs: 6);
        var roster = NewCarCounterManager.Instance!;
        Assert.True(roster.ChangeCar(1, true));
        Assert.True(run.StepUntil(() => roster.IsCarLoaded, seconds: 5));
        run.Step(60);
        var vehicle = roster.CarScript!;
        var place = vehicle.Rigid.Position;
        run.Step(900);
        Assert.Equal(place.Z, vehicle.Rigid.Position.Z, 0.01f);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(() => vehicle.afterJump, seconds: 20));
    }
}
