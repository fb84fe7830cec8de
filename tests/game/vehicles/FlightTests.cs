namespace Game.Tests.Vehicles;

public class FlightTests
{
    // Test data: how long the finger is held down after the jump, how much is then left of one second of boost, and whether the boost still
    // pushes.
    [Theory]
    [InlineData(0, 1f, false)]
    [InlineData(0.5, 0.5f, false)]
    [InlineData(2, 0f, false)]
    public void Boost_is_used_only_while_the_finger_is_down(double held, float left, bool pushes)
    {
        using var run = new VehicleRun().Start();
        if (held > 0)
            run.Pointer.Down(540, 900);
        run.JumpInAir();
        run.Step(held);
        if (held > 0)
            run.Pointer.Up();
        run.Step(0.5);
        Assert.InRange(run.Vehicle.boostTimeNormalized, left - 0.06f, left + 0.06f);
        Assert.Equal(pushes, run.Vehicle.addFlyingBoost);
    }

    [Fact]
    public void Boost_bar_is_full_before_the_ramp_has_given_any_boost()
    {
        using var run = new VehicleRun();
        Assert.Equal(1, run.Vehicle.boostTimeNormalized);
    }

    [Fact]
    public void Short_boost_without_reserve_works_only_in_some_editions()
    {
        foreach (
            var (edition, expected) in ((MultiProjectTypeEnum, int)[])[(MultiProjectTypeEnum.Morvalt, 0), (MultiProjectTypeEnum.Nexilo, 1)]
        )
        {
            using var run = new VehicleRun(edition).Start();
            var begun = 0;
            run.JumpInAir();
            run.Pointer.Down(540, 900);
            run.Step(1.5);
            run.Pointer.Up();
            run.Step(0.1);
            run.Vehicle.OnBoostStateChanged.Add(on => begun += on ? 1 : 0);
            run.Pointer.Down(540, 900);
            run.Step(0.1);
            Assert.Equal(expected, begun);
        }
    }

    // After the jump, the boost pushes the vehicle in each frame, more and more weakly. In total, the vehicle gains about
    // 15 * jumpBoost * jumpBoost metres per second. A jumpBoost above 1.1 counts as 1.1.
    [Theory]
    [InlineData(0.3f, 1.5f)]
    [InlineData(0.7f, 7.7f)]
    [InlineData(1.1f, 18.7f)]
    [InlineData(5f, 18.7f)]
    public void Jump_pushes_the_vehicle_by_its_boost_upgrades(float jumpBoost, float kick)
    {
        using var run = new VehicleRun().Start();
        CarParameterManager.Instance!.currentParameters.jumpBoost = jumpBoost;
        run.Vehicle.rigid.Drag = 0;
        run.JumpInAir(3000);
        var before = run.Vehicle.rigid.Velocity;
        run.Step(1);
        var gained = run.Vehicle.rigid.Velocity - before + new Vector3(0, 9.81f, 0);
        Assert.InRange(gained.Length(), kick * 0.85f, kick * 1.15f);
    }

    [Fact]
    public void Jump_push_stops_while_the_game_is_paused()
    {
        using var run = new VehicleRun().Start();
        CarParameterManager.Instance!.currentParameters.jumpBoost = 1;
        run.JumpInAir(3000);
        run.Step(0.1);
        var before = run.Vehicle.rigid.Velocity;
        Time.Scale = 0;
        run.Step(2);
        Time.Scale = 1;
        Assert.Equal(before, run.Vehicle.rigid.Velocity);
    }
}
