/*
 * Checks two creatures that rest until something sets them off: a sheep that a marked body turns
 * into a moving one, and a dragon that rises when gameplay begins. The sheep needs only a small
 * scene, while the dragon needs a whole FlowRun with a car roster and a camera.
 */
using Game.Tests.Flow;

namespace Game.Tests.Level;

public class CreatureTests
{
    [Fact]
    public void Only_marked_bodies_wake_a_sheep()
    {
        using var run = FreshRun.Start();
        run.Load(static s =>
        {
            var sheep = s.Object("Sheep");
            sheep.Add<BoxCollider>();
            sheep.Add<Body>().UseGravity = false;
            sheep.Add<Sheep>();
        });
        run.Step(2);
        var sheep = Search.First<Sheep>()!;
        var touched = 0;
        sheep.OnTouched.Add(() => touched++);
        // The first visitor is unmarked and changes nothing, the second wakes the sheep, and the
        // third finds it awake, so the event must still have fired only once.
        foreach (var marked in new[] { false, true, true })
        {
            Assert.Equal(touched == 0, sheep.Get<Body>()!.Kinematic && sheep.Get<Collider>()!.IsTrigger);
            var visitor = new SceneObject("Visitor");
            visitor.Add<SphereCollider>();
            visitor.Add<Body>().UseGravity = false;
            if (marked)
                visitor.Add<AffectOnKinematicRigids>();
            run.Step(5);
            // The visitor is removed before the next one appears at the same place, so that each
            // contact is a new one.
            EngineObject.Destroy(visitor);
            run.Step(2);
        }
        Assert.Equal(1, touched);
        Assert.False(sheep.Get<Body>()!.Kinematic || sheep.Get<Collider>()!.IsTrigger);
    }

    [Fact]
    public void Dragon_flies_up_when_the_run_starts()
    {
        using var run = new FlowRun(main: static s =>
        {
            s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "car" }];
            s.Object("Camera").Add<CameraMove>();
            var dragon = s.Object("Dragon").Add<CastleDragon>();
            dragon.gameplayTargetPos = new Vector3(0, 3, 0);
            dragon.startLookingDelay = 0.5f;
        }).Start();
        var dragon = Search.First<CastleDragon>()!;
        run.Run.Step(60);
        // A second without gameplay must not move the dragon.
        Assert.Equal(0, dragon.Transform.Position.Y);
        FlowRun.Game.EnableGameplayState();
        run.Run.Step(60);
        Assert.InRange(dragon.Transform.Position.Y, 1.3f, 1.6f);
        run.Run.Step(60);
        // After one second of gameplay it is about halfway, and after two it has nearly reached
        // the target height of 3.
        Assert.Equal(3, dragon.Transform.Position.Y, 0.11f);
    }
}
