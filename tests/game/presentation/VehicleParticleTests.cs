using Game.Tests.Flow;

namespace Game.Tests.Presentation;

public sealed class VehicleParticleTests
{
    /// <summary>
    /// The component that moves the sparks to the point of contact is on the vehicle itself. The component must not move the vehicle to
    /// that point.
    /// </summary>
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
}
