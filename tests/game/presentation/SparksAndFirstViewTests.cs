using Game.Tests.Flow;

namespace Game.Tests.Presentation;

public sealed class SparksAndFirstViewTests
{
    /// <summary>The sparks go to the contact; what carries the component is the vehicle itself.</summary>
    [Fact]
    public void Sparks_of_a_hit_leave_the_vehicle_in_its_place()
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

    /// <summary>Otherwise the screen stays empty for the rest of the run.</summary>
    [Fact]
    public void A_view_that_ends_at_the_first_press_gives_the_picture_back()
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
