/*
 * Drives a vehicle off the ramp and examines the skittles from the moment afterJump turns true.
 * One test calls Leap twice, with and without skittles, and compares the results. The other
 * projects skittles, vehicle and target into the camera's picture for eight frames and looks for
 * overlaps. All runs share one seed, so they differ only in what the test changes.
 */
using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class SkittleTests
{
    /// <summary>Skittles less than this far in front of the camera, in metres, are already leaving the frame.</summary>
    private const float NearCamera = 2;

    [Fact]
    public void Skittles_fly_off_without_slowing_the_vehicle()
    {
        var (speed, thrown) = Leap(hasSkittles: true);
        Assert.InRange(thrown, 10, 100);
        // The speeds are compared exactly, which works because seed and input are the same in both
        // runs. Even a tiny loss of speed to the skittles would fail here.
        Assert.Equal((speed, 0), Leap(hasSkittles: false));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(13)]
    public void Flying_skittles_hide_neither_the_vehicle_nor_the_target(int level)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(level);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 20));
        var rig = CameraMove.Instance!;
        var flying = Search.First<Skittles>()!.Transform.Children;
        var camera = rig.Cam;
        var vehicle = rig.target!;
        var middle = Bullseye.MiddleOf(SceneTarget.Ins!);
        // Without an active skittle, the loop below would pass without checking anything.
        Assert.Contains(flying, static one => one.Object.Active);
        for (var frame = 0; frame < 8; frame++, run.Step(1))
        {
            var shape = VehicleOutline.InPicture(camera, vehicle, rig.Get<RunView>()!.Shape);
            // Has no depth, so the middle minus and plus this vector gives two opposite corners of
            // an upright square around the target.
            var half = new Vector3(Bullseye.Size / 2, Bullseye.Size / 2, 0);
            var disc = (Flat(camera.WorldToViewport(middle - half)), Flat(camera.WorldToViewport(middle + half)));
            // A skittle fails the test if it meets the target's box at any depth beyond
            // NearCamera, or the vehicle's box while nearer than the vehicle. With the vehicle at
            // depth 8, a skittle at depth 10 may overlap it, but one at depth 5 may not.
            Assert.DoesNotContain(
                flying,
                one =>
                    one.Object.Active
                    && camera.WorldToViewport(one.Position).Z is > NearCamera and var depth
                    && Seen(one) is var seen
                    && (Meet(seen, disc) || depth < camera.WorldToViewport(vehicle.Position).Z && Meet(seen, shape))
            );
        }

        (Vector2 Low, Vector2 High) Seen(Transform one) => VehicleOutline.InPicture(camera, one, one.Get<MeshRenderer>()!.Mesh!.Bounds);
        static Vector2 Flat(Vector3 at) => new(at.X, at.Y);
        // Boxes that only touch do not meet: X ranges 0.2 to 0.4 and 0.4 to 0.6 give false.
        static bool Meet((Vector2 Low, Vector2 High) a, (Vector2 Low, Vector2 High) b) =>
            a.Low.X < b.High.X && b.Low.X < a.High.X && a.Low.Y < b.High.Y && b.Low.Y < a.High.Y;
    }

    /// <returns>The speed at the ramp's end, in metres per second, and how many skittles have moved.</returns>
    private static (float Speed, int Thrown) Leap(bool hasSkittles)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(0);
        run.Load("Main");
        Assert.True(
            run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10)
        );
        var skittles = Search.First<Skittles>()!;
        // The positions are saved before the skittles can be switched off and before the drive, so
        // any later change counts as moved.
        var places = Array.ConvertAll(skittles.Transform.Children, static one => (Piece: one, one.Position));
        skittles.Object.SetActive(hasSkittles);
        run.Step(60);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, 20));
        return (
            NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Length(),
            places.Count(static one => one.Piece.Position != one.Position)
        );
    }
}
