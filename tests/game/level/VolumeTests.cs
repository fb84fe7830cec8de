using Game.Tests.Flow;
using Game.Tests.Vehicles;
using static Game.MultiProjectTypeEnum;

namespace Game.Tests.Level;

public class VolumeTests
{
    public enum Falls
    {
        Vehicle,
        RiddenVehicle,
        Character,
        Crate,
    }

    // Water ends the run when the player's character falls in, or his vehicle if no character rides on it. One edition counts only the
    // vehicle. After a win the vehicle may fall into water.
    [Theory]
    [InlineData(Morvalt, Falls.Vehicle, false, true)]
    [InlineData(Morvalt, Falls.RiddenVehicle, false, false)]
    [InlineData(Morvalt, Falls.Character, false, true)]
    [InlineData(Morvalt, Falls.Crate, false, false)]
    [InlineData(Morvalt, Falls.Vehicle, true, false)]
    [InlineData(Morvalt, Falls.Character, true, true)]
    [InlineData(Olvane, Falls.RiddenVehicle, false, true)]
    [InlineData(Olvane, Falls.Character, false, false)]
    public void Water_ends_the_run_only_for_the_player(MultiProjectTypeEnum edition, Falls falls, bool won, bool resets)
    {
        using var run = new FlowRun(edition, s =>
        {
            var water = s.Object("Water").Add<BoxCollider>();
            water.Size = new Vector3(20, 2, 20);
            water.IsTrigger = true;
            water.Object.Add<TriggerReset>();
            AddFalling(s, falls);
        }).Start();
        GameManager.win = won;
        run.Run.Step(120);
        Assert.Equal(resets, TriggerReset.isReseted);
    }

    private static void AddFalling(SceneBuilder s, Falls what)
    {
        var thing = what is Falls.Vehicle or Falls.RiddenVehicle ? VehicleRun.Build(s).Object : s.Object("Thing");
        thing.Transform.Position = new Vector3(0, 2, 0);
        if (what == Falls.RiddenVehicle)
            thing.Get<RearWheelDrive>()!.ragdollController = s.Object("Rider", at: new Vector3(0, 100, 0)).Add<RagdollController>();
        if (what is Falls.Vehicle or Falls.RiddenVehicle)
            return;
        thing.Add<BoxCollider>();
        thing.Add<Body>();
        if (what == Falls.Character)
            thing.Add<RagdollSoundController>();
    }

    [Fact]
    public void Trampoline_returns_more_speed_than_the_fall_had()
    {
        using var run = new VehicleRun(build: static (s, _) =>
        {
            var sheet = s.Object("Trampoline", at: new Vector3(0, 300, 0)).Add<BoxCollider>();
            sheet.Size = new Vector3(20, 1, 200);
            sheet.IsTrigger = true;
            sheet.Object.Add<TrampolineTrigger>();
        }).Start();
        var body = run.Vehicle.rigid;
        body.Position = new Vector3(0, 301.2f, 0);
        body.UseGravity = false;
        body.Drag = 0;
        body.Velocity = new Vector3(0, -10, 20);
        Assert.True(run.Run.StepUntil(() => body.Velocity.Y > 0, 0.3));
        Assert.InRange(body.Velocity.Y, 17.5f, 19);
        Assert.Equal(21, body.Velocity.Z, 0.5f);
    }

    [Fact]
    public void Trigger_event_fires_once_for_a_whole_vehicle_and_ignores_other_objects()
    {
        var entered = 0;
        using var run = new VehicleRun(build: (s, _) =>
        {
            var gate = LevelRun.AddVolume(s, new Vector3(0, 300, 0), new Vector3(20, 20, 4));
            gate.Add<ColliderTriggerEvent>().TriggerEnteredEvent.Add(() => entered++);
            var crate = s.Object("Crate", at: new Vector3(0, 302, 0));
            crate.Add<BoxCollider>();
            crate.Add<Body>().UseGravity = false;
        }).Start();
        run.Step(0.2);
        Assert.Equal(0, entered);
        for (var i = 0; i < 2; i++)
        {
            run.Vehicle.rigid.Position = new Vector3(0, 300, -8);
            run.Vehicle.rigid.Velocity = new Vector3(0, 0, 40);
            run.Step(0.5);
        }
        Assert.Equal(1, entered);
    }

    // The plane brakes to a stop within a second. At 20 m/s it glides 10 m, whatever the frame rate, and sinks to the ground meanwhile.
    [Fact]
    public void Plane_glides_to_a_landing_on_the_runway()
    {
        using var run = new VehicleRun(build: static (s, _) =>
        {
            var runway = s.Object("Runway", at: new Vector3(0, 300, 0)).Add<BoxCollider>();
            runway.Size = new Vector3(20, 4, 20);
            runway.IsTrigger = true;
            runway.Object.Add<LandingTrigger>();
        }).Start();
        var body = run.Vehicle.rigid;
        body.Position = new Vector3(0, 301, 0);
        body.Velocity = new Vector3(0, 0, 20);
        Assert.True(run.Run.StepUntil(() => body.Kinematic, 0.3));
        var start = body.Position.Z;
        Assert.True(run.Run.StepUntil(() => !body.Kinematic, 2));
        Assert.Equal(10, body.Position.Z - start, 0.5f);
        Assert.Equal(296.5f, body.Position.Y, 0.5f);
    }

    // A hit on the target pays points once, even if it doesn't win the run.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Marked_prop_breaks_the_target_without_ending_the_run(bool onlyKill)
    {
        FinishTarget target = null!;
        using var run = new FlowRun(main: s =>
        {
            s.Object("Page").Add<ResultScreenManager>();
            var points = s.Object("Points").Add<PointsManager>();
            points.enabledPointsType[(int)PointsType.hit] = true;
            target = AddTarget(s);
            target.onlyKill = onlyKill;
            var prop = s.Object("Prop", at: new Vector3(0, 4, 0));
            prop.Add<BoxCollider>();
            prop.Add<Body>();
            prop.Add<AffectOnKinematicRigids>();
        }).Start();
        GameManager.inGameplay = true;
        run.Run.Step(90);
        GameManager.inGameplay = false;
        Assert.Equal(!onlyKill, FinishTarget.IsDone);
        Assert.InRange(ResultScreenManager.Instance!.TotalReward, 500, 1000);
        Assert.All(target.shatterParent!.Children, static piece => Assert.False(piece.Get<Body>()!.Kinematic));
    }

    // The next level's target is created before the old one is destroyed.
    [Fact]
    public void Unloading_an_old_target_does_not_undo_a_hit_on_the_new_one()
    {
        using var run = FreshRun.Start();
        FinishTarget old = null!, young = null!;
        Body hitter = null!;
        run.Load(s =>
        {
            old = AddTarget(s);
            young = AddTarget(s);
            hitter = s.Object("Hitter", at: new Vector3(0, 50, 0)).Add<Body>();
        });
        run.Step();
        young.HitTarget(hitter);
        EngineObject.Destroy(old.Object);
        run.Step(2);
        Assert.True(FinishTarget.IsDone);
        EngineObject.Destroy(young.Object);
        run.Step(2);
        Assert.False(FinishTarget.IsDone);
    }

    [Fact]
    public void Shredder_takes_the_vehicle_and_as_many_parts_as_fit()
    {
        var parts = new List<SceneObject>();
        using var run = new VehicleRun(build: (s, _) =>
        {
            var shredder = AddTarget(s, new Vector3(0, 300, 0));
            shredder.itsShredder = true;
            shredder.shredderObjectCount = 4;
            shredder.shredderEndPosition = s.Object("End", at: new Vector3(0, 296, 10)).Transform;
            for (var i = 0; i < 6; i++)
            {
                parts.Add(s.Object("Part", at: new Vector3(i * 0.7f - 2, 308, 0)));
                parts[i].Add<BoxCollider>().Size = new Vector3(0.4f);
                parts[i].Add<Body>();
            }
        }).Start();
        run.Vehicle.rigid.Position = new Vector3(0, 300.5f, 0);
        run.Step(0.1);
        Assert.True(FinishTarget.IsShredding);
        Assert.True(run.Vehicle.rigid.Kinematic);
        run.Step(3);
        Assert.Equal(3, parts.Count(static part => part.Get<Body>()!.Kinematic));
        run.Step(12);
        Assert.False(FinishTarget.IsShredding);
        Assert.InRange(run.Vehicle.Transform.Scale.Y, 0.1f, 0.3f);
    }

    private static FinishTarget AddTarget(SceneBuilder s, Vector3 at = default)
    {
        var box = s.Object("Target", at: at).Add<BoxCollider>();
        box.Size = new Vector3(6, 1, 6);
        box.IsTrigger = true;
        var target = box.Object.Add<FinishTarget>();
        target.shatterParent = s.Object("Pieces", at: at).Transform;
        for (var i = 0; i < 4; i++)
        {
            var piece = s.Object("Piece", target.shatterParent.Object, new Vector3(i, -3, 0));
            piece.Add<BoxCollider>().IsTrigger = true;
            piece.Add<Body>().Kinematic = true;
        }
        return target;
    }
}
