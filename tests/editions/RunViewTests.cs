using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;
using Phase = Game.CameraMove.State;

namespace Editions.Tests;

/// <summary>A whole run as the player sees it, frame by frame.</summary>
public sealed class RunViewTests
{
    private const float Width = 1080;
    private const float Height = 1920;

    /// <summary>Largest allowed jerk of the vehicle on the screen, in pixels per frame. The boost's shaking alone reaches 23.</summary>
    private const float MaxJerk = 30;

    /// <summary>Largest allowed jerk during a crash, in pixels per frame. In a crash the vehicle itself shakes, not the camera.</summary>
    private const float MaxCrashJerk = 60;

    /// <summary>Largest allowed change of the camera's speed from frame to frame, in metres per second.</summary>
    private const float MaxSpeedChange = 5;

    /// <summary>
    /// If the camera turns by more than this within a frame, it has cut to another view. The value is the cosine of the angle.
    /// </summary>
    private const float CutThreshold = 0.9f;

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(1, true)]
    public void Vehicle_stays_in_frame_and_the_camera_cuts_only_to_the_jump_view_and_back(int level, bool isMirrored)
    {
        var phases = new List<Phase>();
        var cuts = 0;
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() }))
        {
            Product.ChooseLevel(level);
            CameraMirrorController.CameraMirrorVerticalEnabled = isMirrored;
            run.Load("Main");
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
            run.Step(60);
            run.Pointer.Down(540, 900);
            var former = Place();
            var before = Place();
            var look = CameraMove.Instance!.Cam.Transform.Forward;
            run.StepUntil(() =>
            {
                var rig = CameraMove.Instance!;
                if (phases.Count == 0 || phases[^1] != rig.cameraState)
                    phases.Add(rig.cameraState);
                var now = Place();
                Assert.True(now.X is > 0.2f and < 0.8f && now.Y is > 0.2f and < 0.7f, $"{rig.cameraState}: at {now}");
                var turned = rig.Cam.Transform.Forward;
                if (Vector3.Dot(look, turned) < CutThreshold)
                {
                    former = before = now;
                    cuts++;
                }
                look = turned;
                var jerk = (now - 2 * before + former) * new Vector2(Width, Height);
                var max = rig.cameraState == Phase.landing ? MaxCrashJerk : MaxJerk;
                Assert.True(jerk.Length() < max, $"{rig.cameraState}: {jerk}");
                former = before;
                before = now;
                return rig.cameraState == Phase.finish || phases.Count > 20;
            }, seconds: 40);
            Assert.Empty(run.Failures);
        }
        Assert.Equal(2, cuts);
        // Ignores the slow motion shortly before the target. Only runs that nearly reach the target have this phase.
        phases.Remove(Phase.closeToTarget);
        Assert.Equal([Phase.start, Phase.downhill, Phase.beforeJump, Phase.jump, Phase.flying, Phase.landing], phases.Take(6));
        Assert.Equal(Phase.finish, phases[^1]);
    }

    [Fact]
    public void Camera_slows_down_smoothly_after_a_landing_in_the_sea()
    {
        using (var run = Drive(2, isTaught: true))
        {
            Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == Phase.flying, seconds: 40));
            run.Pointer.Up();
            var rig = CameraMove.Instance!.Transform;
            var place = rig.Position;
            var speed = Vector3.Zero;
            for (var after = 0; after < 180; after += TriggerReset.isReseted ? 1 : 0)
            {
                run.Step();
                var now = (rig.Position - place) / Math.Max(Time.Delta, 1e-4f);
                Assert.True(!TriggerReset.isReseted || (now - speed).Length() < MaxSpeedChange, $"{after}: from {speed} to {now}");
                place = rig.Position;
                speed = now;
            }
            Assert.True(speed.Length() < 1, $"speed {speed}");
            Assert.Equal(Phase.finish, CameraMove.Instance.cameraState);
            Assert.Empty(run.Failures);
        }
    }

    [Fact]
    public void Vehicle_stays_in_the_middle_of_the_screen_after_a_skip()
    {
        using var run = Drive(1, isTaught: true);
        Skip(run);
        for (var i = 0; i < 240; i++)
        {
            run.Step();
            Assert.True(Place() is { X: > 0.2f and < 0.8f, Y: > 0.4f and < 0.7f }, $"{i}: at {Place()}");
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    public void Lost_run_ends_with_the_vehicle_and_the_target_in_view(int level)
    {
        using var run = Drive(level);
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == Phase.finish, seconds: 40));
        run.Step(90);
        Assert.False(GameManager.win);
        Assert.True(Place() is { X: > 0.15f and < 0.85f, Y: > 0.15f and < 0.6f }, $"vehicle at {Place()}");
        var vehicle = CameraMove.Instance!.target!;
        // The missed target is above the vehicle.
        Assert.True(
            Place(Bullseye.MiddleOf(SceneTarget.Ins!)) is { X: > 0.25f and < 0.95f, Y: > 0.5f and < 1 },
            $"target at {Place(Bullseye.MiddleOf(SceneTarget.Ins!))}"
        );
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20));
        run.Step(180);
        var flag = FlagMarker.Instance!.Transform.Position;
        Assert.True(Place(flag).X is > 0 and < 1, $"flag {flag} at {Place(flag)}, vehicle {vehicle.Position}");
        // The vehicle is between the result screen's texts and the dial.
        Assert.InRange(Place().Y, 0.45f, 0.62f);
    }

    [Fact]
    public void Result_shows_a_vehicle_that_stopped_below_the_target_above_the_dial()
    {
        using var run = WaitingRun.Start("Tavrinel", upgrades: 1);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == Phase.finish, seconds: 40));
        run.Step(60);
        Assert.True(Search.First<BelowTarget>() is { IsShown: true });
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20));
        run.Step(180);
        Assert.InRange(Place().Y, 0.45f, 0.62f);
    }

    [Fact]
    public void Vehicle_that_falls_into_the_sea_after_a_skip_floats()
    {
        using var run = Drive(2, isTaught: true);
        Skip(run);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.isOnWaterHit, seconds: 10));
        var surface = RearWheelDrive.WorldPos.Y;
        run.Step(180);
        Assert.InRange(RearWheelDrive.WorldPos.Y, surface - 1, surface + 1);
    }

    [Fact]
    public void Bonnet_stays_in_place_in_every_frame_from_the_driver_s_seat()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Sorvello"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, seconds: 10));
        run.Step(120);
        run.Pointer.Down(540, 1000);
        var cuts = 0;
        var wasSeated = false;
        Assert.True(run.StepUntil(
            () =>
            {
                var view = CameraMove.Instance!.Get<Closeups>()!;
                if (view.IsSeated)
                    Assert.InRange(
                        Vector3.Distance(
                            Assert.Single(Search.All<Bonnet>()).Transform.Position,
                            CameraMove.Instance.Cam.Transform.Position
                        ),
                        0,
                        0.01f
                    );
                cuts += view.IsSeated && !wasSeated ? 1 : 0;
                wasSeated = view.IsSeated;
                return cuts == 2 && !wasSeated;
            },
            seconds: 40));
    }

    [Fact]
    public void Loose_parts_never_hide_a_rider_thrown_far_from_the_bike()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Olvane"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance is { IsCarLoaded: true }, seconds: 10));
        run.Step(120);
        // Moves the target out of reach, so that the rider misses it.
        SceneTarget.Ins!.Transform.Position += 300 * Vector3.UnitZ;
        run.Pointer.Down(540, 1000);
        Assert.True(
            run.StepUntil(
                static () =>
                    Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } thrown } left
                    && Vector3.Distance(thrown.Position, left.Transform.Position) > 14,
                seconds: 40
            )
        );
        var rider = Search.First<RagdollSimpleController>()!;
        var wheel = Search
            .All<MeshRenderer>(inactive: true)
            .First(static look => look.Name == "WheelModel" && look.Above<RearWheelDrive>() is null);
        var loose = wheel.Transform.Parent!;
        loose.Get<Body>()?.Kinematic = true;
        wheel.Transform.LocalPosition = default;
        for (var i = 0; i < 30; i++)
        {
            loose.Position =
                i < 20
                    ? rider.mainRigid!.Position + 50 * Vector3.UnitY
                    : Vector3.Lerp(CameraMove.Instance!.Cam.Transform.Position, rider.mainRigid!.Position, 0.3f);
            run.Step();
        }
        Assert.Equal(Phase.landing, CameraMove.Instance!.cameraState);
        Assert.False(wheel.Enabled);
        Assert.All(Search.All<MeshKind>().Where(look => look.Transform.IsBelow(rider.Transform)), static look => Assert.True(look.Enabled));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(11)]
    public void Jump_closeup_keeps_the_ramp_top_in_frame(int level)
    {
        using var run = Drive(level);
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.Get<Closeups>() is { Now: Moment.Jump }, seconds: 40));
        for (var i = 0; i < 3; i++)
        {
            run.Step(4);
            var vehicle = Place();
            var start = Place(StartingPlayerLocation.Instance!.Transform.Position);
            Assert.True(start is { X: > 0.05f and < 0.95f, Y: > 0.6f and < 0.85f }, $"start at {start}");
            Assert.InRange(Math.Abs(start.X - vehicle.X), 0.3f, 0.7f);
            foreach (var post in (ReadOnlySpan<float>)[-5.3f, 5.3f])
                Assert.InRange(Place(StartingPlayerLocation.Instance.Transform.Position + new Vector3(post, 7, -17.5f)).X, 0, 1);
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(6, -6)]
    [InlineData(6, 6)]
    public void Camera_follows_through_the_target_and_then_shows_the_vehicle_from_the_front(int level, float sideways)
    {
        using var run = Drive(level);
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.Get<Closeups>() is { Now: Moment.Jump }, seconds: 40));
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.Get<Closeups>() is { Now: Moment.None }, seconds: 5));
        var target = SceneTarget.Ins!;
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var camera = CameraMove.Instance!.Cam.Transform;
        var middle = Bullseye.MiddleOf(target);
        body.Position = middle + new Vector3(sideways * target.Transform.Scale.Y, 1, -25);
        body.Velocity = new Vector3(0, 0, 70);
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 3));
        run.Step(3);
        Assert.True(camera.Position.Z < middle.Z, "The camera is already behind the target as it bursts");
        Assert.True(run.StepUntil(() => camera.Position.Z > body.Position.Z, seconds: 2));
        Assert.True(body.Position.Z > middle.Z + 3, "The camera passed the vehicle in front of the target");
        Assert.InRange(Place(middle).X, -0.3f, 1.3f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(13)]
    public void Menu_view_shows_the_whole_vehicle_the_ramp_s_end_and_the_target(int level)
    {
        using var run = Wait(level);
        var rig = CameraMove.Instance!;
        Assert.True(
            Place(Bullseye.MiddleOf(SceneTarget.Ins!)) is { X: > 0.35f and < 0.6f, Y: > 0.7f and < 0.84f },
            $"target at {Place(Bullseye.MiddleOf(SceneTarget.Ins!))}"
        );
        var (low, high) = VehicleOutline.InPicture(rig.Cam, rig.target!, rig.Get<RunView>()!.Shape);
        Assert.True(low is { X: > 0.3f, Y: > 0.27f } && high is { X: < 0.98f, Y: < 0.63f }, $"vehicle from {low} to {high}");
        // Nothing hides the ramp's end from the camera.
        var camera = rig.Cam.Transform.Position;
        var lip = Search.First<JumpTrigger>()!.Transform.Position + Vector3.UnitY;
        Assert.False(
            Casts.Ray(camera, Vector3.Normalize(lip - camera), out var hit, Vector3.Distance(camera, lip), triggers: false),
            $"{hit.Collider?.Object.Name} before the jump"
        );
    }

    [Fact]
    public void Car_is_drawn_at_an_angle_in_the_menu_and_straight_in_the_run()
    {
        using var run = Wait(1);
        var car = NewCarCounterManager.Instance!.CarScript!;
        Assert.InRange(SidewaysAngle(car.inputRotationTrans!), -30, -20);
        Assert.InRange(SidewaysAngle(car.Transform), -1, 1);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(() => Math.Abs(SidewaysAngle(car.inputRotationTrans!)) < 2, seconds: 1));

        static float SidewaysAngle(Transform seen) => MathF.Atan2(seen.Forward.X, seen.Forward.Z) * Maths.ToDegrees;
    }

    /// <summary>Starts a run by putting the finger down.</summary>
    /// <param name="isTaught">Whether to skip the lessons of the first runs, which stop the time while the finger is up.</param>
    private static GameRun Drive(int level, bool isTaught = false)
    {
        var run = Wait(level, isTaught);
        run.Pointer.Down(540, 900);
        return run;
    }

    private static void Skip(GameRun run)
    {
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == Phase.flying, seconds: 40));
        run.Pointer.Up();
        GameManager.Instance!.ButtonSoftResetGameplay();
    }

    /// <summary>Opens the menu of a level.</summary>
    private static GameRun Wait(int level, bool isTaught = false)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() });
        Product.ChooseLevel(level);
        if (isTaught)
            Preferences.Set("attemptsEndCounter", 5);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        return run;
    }

    /// <summary>Where the vehicle's middle is on the screen, 0 to 1 from the lower left.</summary>
    private static Vector2 Place() => Place(CameraMove.Instance!.target!.Position + new Vector3(0, 0.7f, 0));

    private static Vector2 Place(Vector3 thing)
    {
        var point = CameraMove.Instance!.Cam.WorldToViewport(thing);
        return new Vector2(point.X, point.Y);
    }
}
