/*
 * Tests the side camera, which moves between a near and a far offset as the car's speed changes,
 * and the slingshot edition's camera, which must be off if there is no car. Build creates the
 * scene, lets it run for three steps and hands the run to the caller, who has to dispose it.
 */
namespace Game.Tests.SideView;

public sealed class SideCameraTests
{
    private static readonly Vector3 Near = new(0, 1, -20);
    private static readonly Vector3 Far = new(0, 3, -40);

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void Side_camera_zooms_out_and_looks_ahead_as_the_car_gets_faster(float speed)
    {
        var view = Build(MultiProjectTypeEnum.Farrowen, withCar: true, out var run);
        using (run)
        {
            var car = CarController.Instance!;
            // The speed is set again before each step, so nothing in the car's own physics can
            // wear it down. Six hundred steps are ten seconds, which gives the smoothed camera
            // time to settle.
            for (var i = 0; i < 600; i++)
            {
                car.MyVelocity = new Vector2(speed, 0);
                run.Run.Step(1);
            }
            var cameraPosition = view.Transform.Child(0).LocalPosition;
            Assert.True(Vector3.Distance(speed > 0 ? Far : Near, cameraPosition) < 0.5f, cameraPosition.ToString());
            Assert.InRange(view.Transform.Position.X - car.carRigid.Position.X, speed > 0 ? 0 : -0.1f, speed > 0 ? 8 : 0.1f);
        }
    }

    [Fact]
    public void Slingshot_camera_stays_off_without_a_car_to_follow()
    {
        var view = Build(MultiProjectTypeEnum.Istrava, withCar: false, out var run);
        using (run)
            Assert.False(view.Enabled);
    }

    private static CameraMove2D Build(MultiProjectTypeEnum edition, bool withCar, out Flow.FlowRun run)
    {
        CameraMove2D view = null!;
        run = SideViewRun.Start(
            s =>
            {
                if (withCar)
                    SideViewRun.AddCar(s, new Vector2(0, 50));
                var rig = s.Object("Rig", at: new Vector3(0, 50, 0));
                s.Object("Camera", rig, Near).Add<Camera>();
                view = rig.Add<CameraMove2D>();
                view.cameraDistance0 = Near;
                view.cameraDistance1 = Far;
                // At speed 30 the car covers about 300 units in the test, so these bounds never
                // hold the camera back.
                view.minBounds0 = new Vector2(-9999);
                view.minBounds1 = new Vector2(-9999);
                view.maxBounds = new Vector2(9999);
                view.camDistanceSensitivity = 0.05f;
                view.maxDeltaSpeedMagnitude = 8;
            },
            edition);
        run.Run.Step(3);
        return view;
    }
}
