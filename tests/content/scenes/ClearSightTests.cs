using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

/// <summary>Flies through each place and looks whether anything stands between the eye and the vehicle, and where the target is.</summary>
public sealed class ClearSightTests
{
    private const int LevelsOfRound = 15;

    /// <summary>That near to the vehicle things may cover it: that is the crash.</summary>
    private const float Crash = 4;

    /// <summary>In seconds of play: a post that flits past is a sign of speed.</summary>
    private const float MostHidden = 0.2f;

    /// <summary>Real seconds after the jump, in which the leap is seen from the front.</summary>
    private const float Leap = 1;

    /// <summary>Metres before the target.</summary>
    private const float Passing = 30;

    /// <summary>Metres above the ground: the eye turns to where somebody will crash.</summary>
    private const float Low = 4;

    /// <summary>The share of the picture's width that a target takes at least, however far off it is.</summary>
    private const float LeastTarget = 0.145f;

    /// <summary>The same for the vehicle, whatever its size, while the leap is seen from the front.</summary>
    private const float LeastVehicle = 0.5f;

    /// <summary>Of the picture, by which the disc that keeps the target in sight may lie beside it.</summary>
    private const float MostBeside = 0.004f;

    // Of the picture, from below at the left: there are the gauges.
    private const float GaugesRight = 0.3f;
    private const float GaugesFoot = 0.82f;

    // Then once through all seasons.
    public static TheoryData<int> Places => [.. Levels.Places, .. Enumerable.Range(2 * LevelsOfRound, 7)];

    [Theory]
    [MemberData(nameof(Places))]
    public void The_player_sees_his_vehicle_and_where_it_flies(int level)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(level);
        // The lessons of the first runs stop the time.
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
        var afloat = Search.All<BelowGauges>();
        run.StepUntil(() =>
        {
            if (Time.Frame % 3 == 0 && Between(things) is { } name)
                hidden[name] = hidden.GetValueOrDefault(name) + Time.Delta * 3;
            if (CameraMove.Instance!.Cam.Transform.Position.Z > RearWheelDrive.WorldPos.Z && flown is > 0 and < Leap / 3)
                vehicle = Math.Min(vehicle, Vehicle());
            if (
                CameraMove.Instance!.cameraState is CameraMove.State.jump or CameraMove.State.flying
                && (flown += Time.RealDelta) > Leap
                && !IsEnding()
            )
            {
                var (share, isSeen) = Target();
                smallest = Math.Min(smallest, share);
                astray += isSeen ? 0 : Time.RealDelta;
                beside = Math.Max(beside, Beside());
                Assert.DoesNotContain(
                    afloat,
                    static one =>
                        CameraMove.Instance!.Cam.WorldToViewport(one.thing.Position)
                            is { X: > 0 and < GaugesRight, Y: > GaugesFoot and < 1, Z: > 0 }
                );
            }
            return CameraMove.Instance!.cameraState == CameraMove.State.finish;
        }, seconds: 40);
        Assert.Equal(0, run.Exceptions);
        Assert.True(
            hidden.Values.All(static time => time < MostHidden),
            string.Join(", ", hidden.Select(static one => $"{one.Key} {one.Value:0.00} s"))
        );
        Assert.True(astray < MostHidden, $"The target is out of the picture for {astray:0.00} s");
        Assert.True(beside < MostBeside, $"The clear disc lies {beside:0.000} of the picture beside the target");
        Assert.True(vehicle > LeastVehicle, $"The vehicle takes only {vehicle:0.000} of the picture's width in its leap");
        Assert.True(smallest > LeastTarget, $"The target takes only {smallest:0.000} of the picture's width");
    }

    [Fact]
    public void A_hit_is_recorded_from_near_by_on_the_far_side_of_the_vehicle()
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

    /// <summary>He flies past the target, or comes down.</summary>
    private static bool IsEnding() => RearWheelDrive.WorldPos.Y < Low || RearWheelDrive.WorldPos.Z > SceneTarget.Ins!.EndPos.Z - Passing;

    /// <summary>The share of the picture's width that it takes, and whether its middle is there.</summary>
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

    /// <summary>The share of the picture's width that it takes.</summary>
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
        // From near its tiles are seen in its place.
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
        var eye = rig.Cam.Transform.Position;
        var way = rig.target!.Position + new Vector3(0, 0.7f, 0) - eye;
        way *= Math.Max(way.Length() - Crash, 0) / way.Length();
        foreach (var thing in things)
            if (thing != null && thing.Running && Sightline.Meets(thing, eye, way))
                return $"{thing.Object.Name} at {thing.Transform.Position.Z:0}";
        return null;
    }
}
