using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class LastPictureTests
{
    [Fact]
    public void A_winner_is_seen_whole_and_from_the_front_whatever_he_has_lost()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(0);
        // The lessons of the first runs stop the time.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", 6);
        Preferences.Set("tiresUpgradeIndex", 6);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10));
        run.Step(60);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var parts = vehicle.AllBelow<MeshRenderer>().ToArray();
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => GameManager.win, 40));
        run.Step(60);
        Assert.Contains(vehicle.AllBelow<WheelCollider>(), static wheel => !wheel.Enabled);
        Assert.All(parts, part => Assert.Same(vehicle, part.Above<RearWheelDrive>()));
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == CameraMove.State.finish, 40));
        run.Step(90);
        var toEye = CameraMove.Instance!.Cam.Transform.Position - vehicle.Rigid.Position;
        Assert.InRange(Maths.Angle(toEye with { Y = 0 }, vehicle.Transform.Forward with { Y = 0 }), 0, 85);
    }
}
