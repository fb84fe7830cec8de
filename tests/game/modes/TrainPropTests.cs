using Game.Tests.Flow;

namespace Game.Tests.Modes;

public class TrainPropTests
{
    /// <summary>Adds a railcar whose collider is on its mesh, a child object.</summary>
    private static TrainKinematicRigid AddRailcar(SceneBuilder s)
    {
        var car = s.Object("Railcar");
        car.Add<Body>().UseGravity = false;
        var mesh = s.Object("Mesh", car);
        mesh.Add<BoxCollider>();
        car.Add<RailcarController>().railwayMeshTransform = mesh.Transform;
        return car.Add<TrainKinematicRigid>();
    }

    [Fact]
    public void Railcar_is_derailed_when_a_marked_body_hits_it()
    {
        using var run = FreshRun.Start();
        run.Load(static s => AddRailcar(s).addAffectOnKinematicRigidOnContact = true);
        run.Step(70);
        var car = Search.First<TrainKinematicRigid>()!;
        var loose = 0;
        car.OnContactEnterEvent.Add(() => loose++);
        foreach (var marked in new[] { false, true, true })
        {
            Assert.Equal(loose == 0, car.Get<Body>()!.Kinematic);
            var ball = new SceneObject("Ball");
            ball.Transform.Position = new Vector3(0, 0.2f, 0);
            ball.Add<SphereCollider>();
            ball.Add<Body>().UseGravity = false;
            if (marked)
                ball.Add<AffectOnKinematicRigids>();
            run.Step(4);
            EngineObject.Destroy(ball);
            run.Step(2);
        }
        Assert.Equal(1, loose);
        Assert.False(car.Get<RailcarController>()!.Enabled);
        Assert.NotNull(car.Get<AffectOnKinematicRigids>());
    }

    [Fact]
    public void Plane_dives_from_the_first_release_on_and_climbs_later()
    {
        using var run = new FlowRun(main: static s =>
        {
            var plane = s.Object("Airplane");
            plane.Add<Body>().UseGravity = false;
            var flight = plane.Add<Airplane>();
            flight.activateOnInputUp = true;
            flight.fixedVelocity = 20;
            flight.lerpSpeedSpeed = 100;
            flight.lerpRotationSpeed = 400;
            flight.flyUpDelay = 2;
            flight.targetRotationEuler = Vector3.Zero;
            flight.flyUpRotation = new Vector3(180, 0, 0);
        }).Start();
        var body = Search.First<Airplane>()!.Get<Body>()!;
        FlowRun.Game.StartGameplay();
        run.Run.Step(10);
        Assert.True(body.Kinematic);
        run.Run.Pointer.Down(540, 900);
        run.Run.Step(3);
        run.Run.Pointer.Up();
        run.Run.Step(60);
        Assert.False(body.Kinematic);
        Assert.Equal(-20, body.Velocity.Y, 0.1f);
        run.Run.Step(120);
        Assert.Equal(20, body.Velocity.Y, 0.1f);
    }
}
