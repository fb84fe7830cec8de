namespace Game.Tests.Vehicles;

public class SlingshotTests
{
    // The finger presses 1000 pixels above the lower edge of the screen. At this height, full power needs a pull of 660 pixels. The press
    // itself already counts as 144 pixels.
    [Theory]
    [InlineData(true, 0, 22, "25")]
    [InlineData(true, 200, 52, "75")]
    [InlineData(true, 900, 100, "100")]
    [InlineData(false, 200, 100, "100")]
    public void Slingshot_shoots_by_the_pull_or_with_full_power(bool aims, int drag, int power, string release)
    {
        RampSlingshotController sling = null!;
        using var run = new VehicleRun(build: (s, _) =>
        {
            sling = s.Object("Slingshot").Add<RampSlingshotController>();
            sling.enableAiming = aims;
        });
        run.Start();
        sling.HandleGameplayStart();
        Assert.Same(run.Vehicle, sling.carOnSlingshot);

        // A finger still held down from the menu must not pull the slingshot.
        run.Pointer.Up();
        run.Step(0.5);
        Assert.True(sling.SlingshotEnabled);

        var before = run.Vehicle.rigid.Position.Z;
        run.Pointer.Down(540, 1000);
        run.Step(1);
        run.Pointer.Move(540, 1000 - drag);
        run.Step(0.2);
        Assert.Equal(Math.Min(1, (144 + drag) / 660f) * 3.8f, before - run.Vehicle.rigid.Position.Z, 0.05f);
        run.Pointer.Up();
        Assert.True(run.Run.StepUntil(() => !sling.SlingshotEnabled, 1));
        Assert.Equal(release, sling.GetReleasePostfix());
        Assert.Equal(power * 0.15f, run.Vehicle.rigid.Velocity.Z, 0.5f);
    }
}
