using Game.Tests.Flow;

namespace Game.Tests.Presentation;

public sealed class SparksAndFirstViewTests
{
    /// <summary>The component sits on the vehicle itself, so it must move only the sparks to the contact.</summary>
    [Fact]
    public void Sparks_move_to_the_contact_without_moving_the_vehicle()
    {
        ParticleSystem burst = null!;
        Transform hull = null!;
        using var flow = new FlowRun(main: s =>
        {
            s.Object("Ground", at: new Vector3(0, -0.5f, 0)).Add<BoxCollider>().Size = new Vector3(20, 1, 20);
            var vehicle = s.Object("Hull", at: new Vector3(3, 1.2f, 2));
            vehicle.Add<BoxCollider>().Size = new Vector3(2);
            vehicle.Add<Body>();
            burst = s.Object("Burst", at: new Vector3(0, 50, 0)).Add<ParticleSystem>();
            vehicle.Add<VehicleParticle>().hitParticle = [burst];
            hull = vehicle.Transform;
        });
        flow.Start();
        FlowRun.Game.StartGameplay();
        hull.Position = new Vector3(3, 2, 2);
        flow.Run.Step(90);
        Assert.InRange(hull.Position.Y, 0.9f, 1.1f);
        Assert.InRange(burst.Transform.Position.Y, -0.1f, 0.1f);
    }

    /// <summary>Without it the screen would stay empty for the rest of the run.</summary>
    [Fact]
    public void Main_camera_returns_when_the_first_press_ends_the_opening_view()
    {
        CameraMove rig = null!;
        CameraPOV view = null!;
        using var flow = new FlowRun(main: s =>
        {
            rig = s.Object("Rig").Add<CameraMove>();
            s.Object("Eye", rig.Object, new Vector3(0, 6, 0)).Add<Camera>();
            s.Object("Roster").Add<NewCarCounterManager>();
            view = s.Object("View").Add<CameraPOV>();
            view.myCam = view.Object.Add<Camera>();
            view.disableSceneobjectOnInput = true;
        });
        flow.Start();
        flow.Run.Step(60);
        Assert.False(rig.Cam.Enabled);
        flow.Run.Pointer.Down(500, 900);
        flow.Run.Step(3);
        Assert.True(rig.Cam.Enabled);
        Assert.False(view.Object.ActiveSelf);
        flow.Run.Pointer.Up();
        flow.Run.Step(1);
    }
}
