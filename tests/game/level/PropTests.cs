/*
 * Tests props that stay fixed until they are hit, and the memory of which objects were hit before.
 * The props come from the Add helper and wake either through EnableRigid or by contact with the
 * vehicle. A prop has woken when its body is no longer kinematic, and that is what most checks
 * look at. Waking depends on the static GameManager.wasInGameplay, so each test with props sets it
 * after the run has started. The last test uses no props but loads the same scene twice to see
 * what was stored.
 */
using Game.Tests.Vehicles;

namespace Game.Tests.Level;

public class PropTests
{
    private static readonly Vector3 VehicleSpeed = new(0, 0, 20);

    // The first active setting decides how an object flies off when the vehicle hits it. Speeds are drawn at random from a range.
    [Theory]
    [InlineData("forward", 15, 15)]
    [InlineData("vehicle", 20 * 0.625 * 0.875, 20 * 0.625 * 1.125)]
    [InlineData("local", 555 * 0.02 * 0.875, 555 * 0.02 * 1.125)]
    [InlineData("forward vehicle", 15, 15)]
    [InlineData("vehicle local", 20 * 0.625 * 0.875, 20 * 0.625 * 1.125)]
    [InlineData("character", 0, 0)]
    [InlineData("", 0, 0)]
    public void Hit_prop_flies_off_as_configured(string modes, double slowest, double fastest)
    {
        KinematicRigid prop = null!;
        using var run = new VehicleRun(build: (s, _) =>
        {
            prop = Add(s, new Vector3(50, 50, 0));
            // A quarter turn makes the prop's own forward direction the world's X axis, while the
            // vehicle drives along Z. The axis of the resulting speed therefore shows which
            // setting was used.
            prop.Transform.Euler = new Vector3(0, 90, 0);
            prop.addForwardVelocity = modes.Contains("forward");
            prop.addCarVelocity = modes.Contains("vehicle");
            prop.addCustomLocalVelocity = modes.Contains("local");
            prop.addRagdollStartVelocity = modes.Contains("character");
        }).Start();
        GameManager.wasInGameplay = true;
        run.Vehicle.rigid.Velocity = VehicleSpeed;
        prop.EnableRigid();
        run.Run.Step(2);
        var speed = prop.Get<Body>()!.Velocity;
        var along = modes.StartsWith("vehicle", StringComparison.Ordinal) ? speed.Z : speed.X;
        // The vehicle's speed gives 20 * 0.625 = 12.5, varied by an eighth either way, so from
        // about 10.9 to 14.1. The local setting gives 555 * 0.02 = 11.1, so from about 9.7 to
        // 12.5.
        Assert.InRange(along, slowest - 0.05, fastest + 0.05);
        // The horizontal speed must be no greater than the part along the expected axis, so a
        // second setting has added nothing. Y is left out because gravity changes it.
        Assert.InRange((speed with { Y = 0 }).Length(), Math.Abs(along) - 0.05, Math.Abs(along) + 0.05);
    }

    [Fact]
    public void Each_prop_wakes_once_when_the_vehicle_comes_near()
    {
        var props = new List<KinematicRigid>();
        var woken = 0;
        using var run = new VehicleRun(build: (s, _) =>
        {
            // The 40 props form five rows of eight, with x from -3.15 to 3.15 and z from 12 to 18.
            // They are 0.8 high, so a centre at 0.4 puts their undersides at height 0.
            for (var i = 0; i < 40; i++)
            {
                var prop = Add(s, new Vector3(i % 8 * 0.9f - 3.15f, 0.4f, 12 + i / 8 * 1.5f));
                prop.ignoreGroundCollisions = true;
                prop.TriggerEnteredEvent.Add(() => woken++);
                props.Add(prop);
            }
            // Three props far away that are linked in a ring. If one wakes, all must wake, and each only once.
            for (var i = 0; i < 3; i++)
                props.Add(Add(s, new Vector3(60, 50, i * 3)));
            // The links run 40 to 41 to 42 and back to 40. Without the rule that a prop wakes only
            // once, the calls would go round without end.
            for (var i = 0; i < 3; i++)
                props[40 + i].relatedKinematics = [props[40 + (i + 1) % 3], props[0]];
        }).Start();
        GameManager.wasInGameplay = false;
        var other = props[2];
        // Outside gameplay the call has no effect, and it must not use up the prop's single chance
        // to wake.
        other.EnableRigid();
        Assert.True(other.Get<Body>()!.Kinematic);

        GameManager.wasInGameplay = true;
        for (var i = 0; i < 150; i++)
        {
            // The speed is set again before each step, since the impacts would slow the vehicle
            // down. Y is kept so that gravity and the ground still act.
            run.Vehicle.rigid.Velocity = VehicleSpeed with { Y = run.Vehicle.rigid.Velocity.Y };
            run.Run.Step();
        }
        var hit = woken;
        Assert.InRange(hit, 10, 40);
        // The number of events equals the number of loose bodies, so no prop raised its event
        // twice or came loose without it.
        Assert.Equal(hit, props.Count(static prop => !prop.Get<Body>()!.Kinematic));
        Assert.InRange(run.Vehicle.Transform.Up.Y, 0.7f, 1);

        props[40].EnableRigid();
        props[40].EnableRigid();
        Assert.All(props[40..], static prop => Assert.False(prop.Get<Body>()!.Kinematic));
    }

    [Fact]
    public void Linked_prop_waits_until_the_other_one_has_fallen()
    {
        KinematicRigid first = null!, second = null!;
        using var run = new VehicleRun(build: (s, _) =>
        {
            first = Add(s, new Vector3(30, 2, 0));
            second = Add(s, new Vector3(40, 2, 0));
            // Without the vehicle's speed the first prop isn't thrown and drops from where it is.
            first.addCarVelocity = false;
            first.relatedKinematicsOnFirstHit = [second];
        }).Start();
        GameManager.wasInGameplay = true;
        run.Step(0.1);
        second.EnableRigid();
        Assert.True(second.Get<Body>()!.Kinematic);
        first.EnableRigid();
        run.Step(1.5);
        // The second prop is still disabled 1.5 s after the first was released. After 3.5 s a call
        // can wake it.
        Assert.False(second.Enabled);
        run.Step(2);
        second.EnableRigid();
        Assert.False(second.Get<Body>()!.Kinematic);
    }

    // Players' saves identify objects by these hashes of their paths, so the values must never change.
    [Fact]
    public void Hit_prop_stays_away_after_a_reload()
    {
        Assert.Equal((371857150, 1099313834), (HitMemory.HashOf(""), HitMemory.HashOf("abc")));
        using var run = FreshRun.Start();
        // The first load stores the hit and the second one must find it. The neighbour under the
        // same parent stays active, so the object's own name has to be part of the key.
        for (var load = 0; load < 2; load++)
        {
            GameElementHelper hit = null!, other = null!;
            run.Load(s =>
            {
                var parent = s.Object("B", s.Object("A"));
                hit = s.Object("C", parent).Add<GameElementHelper>();
                other = s.Object("D", parent).Add<GameElementHelper>();
                hit.useAllParentsName = other.useAllParentsName = true;
            });
            Assert.Equal("A/B//C", hit.GetParentsNameString());
            Assert.Equal((load == 0, true), (hit.Object.Active, other.Object.Active));
            hit.SceneObjectCollide();
            Assert.True(Preferences.Has("GameElementHelper_Collide_" + HitMemory.HashOf("A/B//C")));
        }
    }

    /// <summary>
    /// The body isn't made kinematic here. KinematicRigid does that, and it is added last so that
    /// the collider and the body already exist.
    /// </summary>
    private static KinematicRigid Add(SceneBuilder s, Vector3 at)
    {
        var crate = s.Object("Crate", at: at);
        crate.Add<BoxCollider>().Size = new Vector3(0.8f);
        crate.Add<Body>().Mass = 15;
        return crate.Add<KinematicRigid>();
    }
}
