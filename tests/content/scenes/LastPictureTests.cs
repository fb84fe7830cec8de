using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

/// <summary>What is seen when a run is decided.</summary>
public sealed class LastPictureTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(6, true)]
    public void The_vehicle_shows_its_face_and_a_winner_is_whole(int upgrades, bool wins)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 3 });
        Product.ChooseLevel(0);
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true } && NewCarCounterManager.Instance!.IsCarLoaded, 10));
        run.Step(60);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var parts = vehicle.AllBelow<MeshRenderer>().ToArray();
        run.Pointer.Down(540, 900);
        if (wins)
        {
            Assert.True(run.StepUntil(static () => GameManager.win, 40));
            run.Step(60);
            Assert.All(parts, part => Assert.Same(vehicle, part.Above<RearWheelDrive>()));
            Assert.Contains(vehicle.AllBelow<WheelCollider>(), static wheel => !wheel.Enabled);
        }
        Assert.True(run.StepUntil(static () => CameraMove.Instance!.cameraState == CameraMove.State.finish, 40));
        run.Step(90);
        Assert.Equal(wins, GameManager.win);
        var toEye = CameraMove.Instance!.Cam.Transform.Position - vehicle.Rigid.Position;
        Assert.InRange(Maths.Angle(toEye with { Y = 0 }, vehicle.Transform.Forward with { Y = 0 }), 0, 90);
    }
}
