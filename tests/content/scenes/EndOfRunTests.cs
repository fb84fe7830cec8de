using System.Numerics;
using Game;
using GameContent;
using Palvane;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class EndOfRunTests
{
    [Fact]
    public void Winning_vehicle_is_shown_whole_and_from_the_front_even_after_losing_parts()
    {
        using var run = Begin(level: 0, upgrades: 6, out var vehicle);
        var parts = vehicle.AllBelow<MeshRenderer>().ToArray();
        Assert.True(run.StepUntil(static () => GameManager.win, 40));
        run.Step(60);
        Assert.Contains(vehicle.AllBelow<WheelCollider>(), static wheel => !wheel.Enabled);
        Assert.All(parts, part => Assert.Same(vehicle, part.Above<RearWheelDrive>()));
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == CameraMove.State.finish, 40));
        run.Step(90);
        Assert.InRange(FromFront(vehicle), 0, 85);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(11)]
    [InlineData(14)]
    public void Vehicle_that_falls_short_is_shown_in_front_of_the_target(int level)
    {
        using var run = Begin(level, upgrades: level, out var vehicle);
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == CameraMove.State.finish, 40));
        Assert.False(GameManager.win);
        run.Step(45);
        Assert.InRange(CameraMove.Instance!.Cam.WorldToViewport(Bullseye.MiddleOf(SceneTarget.Ins!)).X, 0.3f, 1.1f);
        StandStill(run, vehicle);
        Assert.InRange(WidthOf(vehicle), 0.45f, 1);
    }

    [Theory]
    [InlineData(12)]
    [InlineData(13)]
    public void Crash_view_shows_the_target_beside_the_vehicle(int level)
    {
        using var run = Begin(level, upgrades: 3 * level / 2, out var vehicle);
        Assert.True(run.StepUntil(() => vehicle.braking, 40));
        run.Step(27);
        var camera = CameraMove.Instance!.Cam;
        var (middle, radius) = TargetOutline.InPicture(camera)!.Value;
        Assert.InRange(middle.X + radius / (2 * camera.HalfHeight() * camera.Aspect), 0.7f, 1.05f);
        Assert.InRange(WidthOf(vehicle), 0.4f, 1);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    [InlineData(13)]
    public void Debris_flies_on_both_sides_of_a_crash_until_the_result_screen(int level)
    {
        using var run = Begin(level, upgrades: 3 * level / 2, out var vehicle);
        Assert.True(run.StepUntil(() => vehicle.braking || vehicle.isOnWaterHit, 40));
        run.Step(8);
        var camera = CameraMove.Instance!.Cam;
        var things = Search.All<FlyingDebris>().SelectMany(static one => one.AllBelow<MeshRenderer>()).ToArray();
        var places = things
            .Where(static thing => thing.Enabled)
            .Select(thing => camera.WorldToViewport(thing.Transform.Position))
            .ToArray();
        Assert.Contains(places, static place => place.X < 0.3f);
        Assert.Contains(places, static place => place.X > 0.7f);
        Assert.All(places, static place => Assert.InRange(place.Y, 0.1f, 0.55f));
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 40));
        run.Step(90);
        Assert.DoesNotContain(things, static thing => thing.Enabled);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(6)]
    public void Last_object_has_landed_on_the_roof_before_the_result_screen(int level)
    {
        using var run = Begin(level, upgrades: level, out var vehicle);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 40));
        StandStill(run, vehicle);
        var thing = Search.First<RoofLanding>()!.Transform.Position - vehicle.Transform.Position;
        Assert.InRange(thing.Y, 0.8f, 2.5f);
        Assert.InRange(new Vector2(thing.X, thing.Z).Length(), 0, 1.05f);
        Assert.InRange(vehicle.Rigid.Velocity.Length(), 0, 4);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    public void Objects_keep_bursting_under_a_bouncing_wreck_until_the_result_screen(int level)
    {
        using var run = Begin(level, upgrades: 3 * level / 2, out _);
        Assert.True(run.StepUntil(static () => Search.First<RoofLanding>() is not null, 40));
        run.Step(40);
        var things = Search.First<GroundBurst>()!.AllBelow<MeshRenderer>().ToArray();
        var camera = CameraMove.Instance!.Cam;
        var frames = 0;
        var bare = 0;
        for (; !BoardManager.Instance!.CurrentBoardIs(Board.resultPage); frames++)
        {
            run.Step(1);
            bare += things.Any(thing =>
                thing.Enabled && camera.WorldToViewport(thing.Transform.Position) is { X: > 0 and < 1, Y: > 0 and < 0.5f }
            )
                ? 0
                : 1;
        }
        Assert.InRange(frames, 60, 400);
        Assert.InRange(bare, 0, frames / 5);
    }

    [Fact]
    public void Vehicle_sags_under_the_last_object_while_its_wheels_stay_on_the_ground()
    {
        using var run = Begin(level: 0, upgrades: 0, out var vehicle);
        Assert.True(run.StepUntil(() => vehicle.inputRotationTrans!.LocalPosition.Y < -0.03f, 40));
        Assert.All(
            vehicle.AllBelow<WheelCollider>().Where(static wheel => wheel is { Enabled: true, Transform.ChildCount: > 1 }),
            static wheel => Assert.InRange(wheel.Transform.Child(1).Position.Y - wheel.Radius, -0.1f, 0.1f));
    }

    [Theory]
    [InlineData(0, 0.5f, "way_below")]
    [InlineData(-12, 2, "way_leftward")]
    [InlineData(12, 2, "way_rightward")]
    [InlineData(12, 2, "way_leftward", true)]
    [InlineData(0, 6, "way_past")]
    public void Result_screen_says_how_the_target_was_missed(float sideways, float height, string key, bool isMirrored = false)
    {
        using var run = Begin(level: 0, upgrades: 0, out var vehicle);
        CameraMirrorController.CameraMirrorVerticalEnabled = isMirrored;
        Assert.True(run.StepUntil(() => vehicle.afterJump, 30));
        var target = SceneTarget.Ins!.Transform;
        vehicle.Rigid.Position = target.ToWorld(new Vector3(sideways, height * Bullseye.Foot, 4));
        vehicle.Rigid.Velocity = new Vector3(0, 0, 40);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 20));
        run.Step(60);
        var told = ResultScreenManager.Instance!.distanceLeftText!.Object.Parent!.AllBelow<UiText>();
        var reason = Core.Localization!.GetString(key).Split("{0}")[^1];
        Assert.Single(told, text => text.Text.EndsWith(reason, StringComparison.Ordinal));
        Assert.Single(told, static text => text.Name is "Left" or "Missed");
    }

    private static GameRun Begin(int level, int upgrades, out RearWheelDrive vehicle)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(level);
        // Skip the tutorial of the first runs, because it pauses the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Step(60);
        vehicle = NewCarCounterManager.Instance!.CarScript!;
        run.Pointer.Down(540, 900);
        return run;
    }

    /// <summary>
    /// Waits until the visible wreck has stopped bouncing. Objects that land on its roof don't move the wreck's physics body.
    /// </summary>
    private static void StandStill(GameRun run, RearWheelDrive vehicle) =>
        Assert.True(run.StepUntil(() => Vector3.Distance(vehicle.Transform.Position, vehicle.Rigid.Position) < 0.1f, 2));

    /// <summary>Returns the vehicle's width on screen, from wheel to wheel, as a fraction of the frame's width.</summary>
    private static float WidthOf(RearWheelDrive vehicle)
    {
        var places = vehicle
            .AllBelow<WheelCollider>()
            .Select(static wheel => CameraMove.Instance!.Cam.WorldToViewport(wheel.Transform.Position).X)
            .ToArray();
        return places.Max() - places.Min();
    }

    /// <summary>The angle between the vehicle's front and the direction to the camera, in degrees.</summary>
    private static float FromFront(RearWheelDrive vehicle) =>
        Maths.Angle(
            (CameraMove.Instance!.Cam.Transform.Position - vehicle.Rigid.Position) with
            {
                Y = 0,
            },
            vehicle.Transform.Forward with
            {
                Y = 0,
            }
        );
}
