using Game.Tests.Flow;

namespace Game.Tests.Level;

public class OpeningTests
{
    // The opening scene ends when the vehicle reaches the character. The vehicle drives on at the speed set by velocityMgn.
    [Fact]
    public void Opening_vehicle_drives_into_the_character()
    {
        AnimationBeginningGame opening = null!;
        var body = (Body?)null;
        using var run = new LevelRun(s =>
        {
            var made = s.Object("Truck", at: new(0, 0, -30));
            body = made.Add<Body>();
            body.Kinematic = true;
            opening = made.Add<AnimationBeginningGame>();
            opening.isRigidVehicle = true;
            opening.actionTime = 1.5f;
        });
        run.Step(0.5);
        Assert.Equal(-30, body!.Position.Z, 0.01f);
        opening.StartAnimation();
        run.Step(0.5);
        Assert.Equal((-20, true), (MathF.Round(body.Position.Z), opening.isDuring));
        Assert.True(run.Flow.Run.StepUntil(() => !opening.isDuring, 2));
        Assert.Equal(-1, body.Position.Z, 1f);
        run.Step(0.1);
        Assert.Equal(25, body.Velocity.Z, 0.5f);
    }

    // A setting decides whether the objects of the opening scene start to move when the player taps or only when the vehicle hits the
    // character. Slow motion ends by itself.
    [Theory]
    [InlineData(false, 0.5)]
    [InlineData(true, 0)]
    public void Opening_releases_its_props_and_ends_its_slow_motion(bool atTap, double thrown)
    {
        AnimationBeginningGame opening = null!;
        Body prop = null!;
        using var run = new LevelRun(s =>
        {
            opening = s.Object("Opening").Add<AnimationBeginningGame>();
            opening.actionTime = 0.5f;
            opening.useSlowMotionOnHit = true;
            opening.relesedRigidsWillIgnoreActionTime = atTap;
            opening.velocityMin = opening.velocityMax = new Vector3(0, 10, 5);
            prop = s.Object("Prop", opening.Object, new(30, 50, 0)).Add<Body>();
            prop.Kinematic = true;
            prop.UseGravity = false;
            opening.releaseRigids = [prop];
        });
        var seconds = -1.0;
        var begun = Time.RealNow;
        opening.OnJump.Add(() => begun = Time.RealNow);
        void Released() => seconds = Time.RealNow - begun;
        AnimationBeginningGame.OnRigidReleased += Released;
        opening.StartAnimation();
        run.Step(0.6);
        AnimationBeginningGame.OnRigidReleased -= Released;
        Assert.Equal(thrown, seconds, 0.04);
        Assert.Null(prop.Transform.Parent);
        Assert.Equal(0.05f, Time.Scale, 0.001f);
        run.Step(1.5);
        Assert.Equal(1, Time.Scale);
        Assert.Equal(5, prop.Velocity.Z, 0.1f);
    }

    // The first value is a setting: with 2, every second tap starts slow motion. Taps are counted across levels until the program ends.
    [Theory]
    [InlineData("2", 2)]
    [InlineData("0", 0)]
    [InlineData("-1", 4)]
    public void Slow_motion_comes_at_every_configured_number_of_taps(string interval, int granted)
    {
        using var run = new FlowRun(
            main: static s => s.Object("Opening").Add<AnimationBeginningGame>(),
            remoteValues: "GAME_SLOWMOTION_INTERVAL = " + interval).Start();
        Assert.True(run.Run.StepUntil(static () => QvPluginsBinding.IsReady, 10));
        var opening = Search.First<AnimationBeginningGame>()!;
        // The count of taps may not start at zero, because other tests in this process tap as well.
        opening.StartAnimation();
        var count = 0;
        for (var i = 0; i < 4; i++)
        {
            opening.StartAnimation();
            count += AnimationBeginningGame.SlowMotionEnabled ? 1 : 0;
        }
        Assert.Equal(granted, count);
    }
}
