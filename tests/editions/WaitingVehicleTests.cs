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
}
