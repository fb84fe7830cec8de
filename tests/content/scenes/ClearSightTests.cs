using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

/// <summary>Flies through every place and checks that nothing hides the vehicle from the camera and that the target is in view.</summary>
public sealed class ClearSightTests
{
    /// <summary>
    /// Objects this close to the vehicle, in metres, may hide it from the camera, because the vehicle is just crashing into them.
    /// </summary>
    private const float CrashDistance = 4;

    /// <summary>How long one object may hide the vehicle, in seconds of play. Posts that flash past are fine: they show speed.</summary>
    private const float MaxHiddenTime = 0.2f;

    /// <summary>For this long after the jump, in real seconds, the camera may show the vehicle from the front.</summary>
    private const float JumpViewTime = 1;

    /// <summary>The check ends this many metres before the target.</summary>
    private const float TargetDistance = 30;

    /// <summary>Below this height, in metres, the camera turns to the place of the coming crash.</summary>
    private const float CrashHeight = 8;

    /// <summary>Minimum width of the target on screen at any distance, as a fraction of the frame's width.</summary>
    private const float MinTargetWidth = 0.145f;

    /// <summary>Minimum width of the vehicle on screen while it is shown from the front, as a fraction of the frame's width.</summary>
    private const float MinVehicleWidth = 0.5f;

    /// <summary>
    /// The target is marked by a transparent disc. The disc may be this far from the target on screen, as a fraction of the frame.
    /// </summary>
    private const float MaxDiscOffset = 0.004f;

    /// <summary>Right edge of the gauges in the upper left corner, as a fraction of the frame's width from the left.</summary>
    private const float GaugesRight = 0.3f;

    /// <summary>Lower edge of the gauges in the upper left corner, as a fraction of the frame's height from below.</summary>
    private const float GaugesBottom = 0.82f;

    // Each different level once. In addition, the first seven levels of the third round, because they show all seven seasons.
    public static TheoryData<int> Places => [.. Levels.Places, .. Enumerable.Range(2 * Levels.Count, 7)];

    [Theory]
    [MemberData(nameof(Places))]
    public void Vehicle_and_target_stay_in_view_for_the_whole_flight(int level)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(level);
        // Skip the tutorial of the first runs, because it pauses the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", 40);
        Preferences.Set("tiresUpgradeIndex", 40);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Step(60);
        var things = Search
            .All<MeshRenderer>()
            .Where(static thing => thing.Object.Layer != RearWheelDrive.CarLayerValue && thing.SharedMaterial!.Queue < 3000)
            .ToArray();
        run.Pointer.Down(540, 900);
        var hidden = new Dictionary<string, float>();
        var flown = 0f;
        var astray = 0f;
        var smallest = 1f;
        var beside = 0f;
        var vehicle = 1f;
        var gauges = Search.All<BelowGauges>();
        run.StepUntil(() =>
        {
            // It depends on chance where a winner comes to rest. That may be behind something beside the road.
            if (Time.Frame % 3 == 0 && !GameManager.win && Between(things) is { } name)
                hidden[name] = hidden.GetValueOrDefault(name) + Time.Delta * 3;
            if (CameraMove.Instance!.Cam.Transform.Position.Z > RearWheelDrive.WorldPos.Z && flown is > 0 and < JumpViewTime / 3)
                vehicle = Math.Min(vehicle, Vehicle());
            if (
                CameraMove.Instance!.cameraState is CameraMove.State.jump or CameraMove.State.flying
                && (flown += Time.RealDelta) > JumpViewTime
                && !IsEnding()
            )
            {
                var (share, isSeen) = Target();
                smallest = Math.Min(smallest, share);
                astray += isSeen ? 0 : Time.RealDelta;
                beside = Math.Max(beside, Beside());
                Assert.DoesNotContain(
                    gauges,
                    static one =>
                        CameraMove.Instance!.Cam.WorldToViewport(one.floating.Position)
                            is { X: > 0 and < GaugesRight, Y: > GaugesBottom and < 1, Z: > 0 }
                );
            }
            return CameraMove.Instance!.cameraState == CameraMove.State.finish;
        }, seconds: 40);
        Assert.Empty(run.Failures);
        Assert.True(
            hidden.Values.All(static time => time < MaxHiddenTime),
            string.Join(", ", hidden.Select(static one => $"{one.Key} {one.Value:0.00} s"))
        );
        Assert.True(astray < MaxHiddenTime, $"The target is outside of the frame for {astray:0.00} s");
        Assert.True(beside < MaxDiscOffset, $"The clear disc is {beside:0.000} frame widths away from the target");
        Assert.True(vehicle > MinVehicleWidth, $"The vehicle fills only {vehicle:0.000} of the frame's width during the jump");
        Assert.True(smallest > MinTargetWidth, $"The target fills only {smallest:0.000} of the frame's width");
    }

    [Fact]
    public void Slow_motion_camera_films_a_hit_from_close_behind_the_vehicle()
    {
        const int filmSet = 8;
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(filmSet);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Pointer.Down(540, 900);
        run.Step(60);
        SlowMotionCamera.Instance!.EnableSlowMotionCamera(SceneTarget.Ins!.Transform, 1);
        run.Step(2);
        var recorded = SlowMotionCamera.Instance.Below<Camera>()!;
        Assert.True(recorded.Enabled);
        Assert.InRange(RearWheelDrive.WorldPos.Z - recorded.Transform.Position.Z, 6, 11);
        Assert.Equal(0.5f, recorded.WorldToViewport(RearWheelDrive.WorldPos).X, 0.05f);
    }

    /// <summary>Whether the vehicle is about to reach the target or the ground.</summary>
    private static bool IsEnding() =>
        RearWheelDrive.WorldPos.Y < CrashHeight || RearWheelDrive.WorldPos.Z > SceneTarget.Ins!.EndPos.Z - TargetDistance;

    /// <summary>Returns the target's width on screen, as a fraction of the frame's width, and whether its middle is visible.</summary>
    private static (float Share, bool IsSeen) Target()
    {
        var target = SceneTarget.Ins!;
        var disc = target.AllBelow<MeshRenderer>().FirstOrDefault(static part => part.Object.Name == "Disc" && part.Running);
        var half = new Vector3((disc?.Bounds.Size.X ?? Bullseye.Size * target.Transform.LocalScale.X) / 2, 0, 0);
        var camera = CameraMove.Instance!.Cam;
        var middle = Bullseye.MiddleOf(target);
        return (
            Math.Abs(camera.WorldToViewport(middle + half).X - camera.WorldToViewport(middle - half).X),
            camera.WorldToViewport(middle) is { X: > 0 and < 1, Z: > 0 }
        );
    }

    /// <summary>Returns the vehicle's width on screen, as a fraction of the frame's width.</summary>
    private static float Vehicle()
    {
        var rig = CameraMove.Instance!;
        var (low, high) = VehicleOutline.InPicture(rig.Cam, rig.target!, rig.Get<RunView>()!.Shape);
        return high.X - low.X;
    }

    private static float Beside()
    {
        if (SceneTarget.Ins!.Get<ClearDisc>() is not { glass: { Running: true, Transform: var glass }, disc: var disc })
            return 0;
        var camera = CameraMove.Instance!.Cam;
        var edge = new Vector3(Bullseye.Size / 2, Bullseye.Middle, 0);
        // The target is marked by a transparent disc. When the vehicle is close, the disc is hidden and the target itself is visible.
        var seen = disc.Get<MeshRenderer>()!.Running ? disc : SceneTarget.Ins.Transform;
        return Vector3.Distance(
            camera.WorldToViewport(glass.ToWorld(edge)) with
            {
                Z = 0,
            },
            camera.WorldToViewport(seen.ToWorld(edge)) with
            {
                Z = 0,
            }
        );
    }

    private static string? Between(MeshRenderer[] things)
    {
        var rig = CameraMove.Instance!;
        var cameraPosition = rig.Cam.Transform.Position;
        var sight = rig.target!.Position + new Vector3(0, 0.7f, 0) - cameraPosition;
        sight *= Math.Max(sight.Length() - CrashDistance, 0) / sight.Length();
        foreach (var thing in things)
            if (thing != null && thing.Running && Sightline.Crosses(thing, cameraPosition, sight))
                return $"{thing.Object.Name} at {thing.Transform.Position.Z:0}";
        return null;
    }
}
