/*
 * Tests components that move or change scenery when something touches them or the run begins. Each
 * test builds a small level in the LevelRun callback, keeps the component in a local variable and
 * then steps time until the effect shows. The trigger is either the vehicle, sent off with Fly, or
 * a body that drops onto a volume and carries AffectOnKinematicRigids. StepUntil waits for an
 * event whose exact moment doesn't matter, and a fixed step afterwards checks what must follow
 * within a known time.
 */
namespace Game.Tests.Level;

public class MoverTests
{
    // A spinning object that the vehicle hits pays once, stops after a set time and flies off with the vehicle.
    [Theory]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    public void Vehicle_knocks_a_spinner_loose(float delay, bool turnsOn)
    {
        Rotate spinner = null!;
        using var run = new LevelRun(s =>
        {
            var made = s.Object("Spinner", at: new(0, 300, 15));
            made.Add<BoxCollider>().Size = new(4, 4, 1);
            made.Add<Body>().Kinematic = true;
            spinner = made.Add<Rotate>();
            spinner.rotateSpeed = new Vector3(0, 0, 90);
            spinner.disableOnCollision = spinner.disableRigidKinematicOnCollision = true;
            spinner.vehicleVelocityFactorOnCollision = 0.5f;
            spinner.pointsToAdd = new(10, 20);
            // With -1 the spinner is already disabled when its body is released. With 1 it is
            // still enabled then, and the later step of 1.2 s is just long enough for the delay to
            // run out.
            spinner.disableDelay = delay;
            // Each of the two spinners stops the other one when it is hit.
            var second = s.Object("Second").Add<Rotate>();
            second.disableWithCollision = [spinner];
            spinner.disableWithCollision = [second];
        });
        Assert.Equal("hitPointAdded", spinner.Object.Tag);
        run.Fly(new Vector3(0, 0, 30));
        Assert.True(run.Flow.Run.StepUntil(() => !spinner.Get<Body>()!.Kinematic, 2));
        Assert.Equal(turnsOn, spinner.Enabled);
        Assert.True(spinner.Get<Body>()!.Velocity.Z > 0);
        run.Step(1.2);
        Assert.False(spinner.Enabled);
    }

    [Fact]
    public void Gate_swings_when_a_thrown_body_passes_and_comes_to_rest()
    {
        HingeRotate gate = null!;
        using var run = new LevelRun(s =>
        {
            gate = LevelRun.AddVolume(s, new(0, 300, 0), new(4, 4, 4)).Add<HingeRotate>();
            gate.onlyWhenTriggered = true;
            // The body starts 10 above the centre of the gate's volume and falls into it by
            // gravity, so the gate must still be disabled before time is stepped.
            var body = s.Object("Thrown", at: new(0, 310, 0));
            body.Add<BoxCollider>();
            body.Add<Body>();
            body.Add<AffectOnKinematicRigids>();
        });
        Assert.False(gate.Enabled);
        Assert.True(run.Flow.Run.StepUntil(() => gate.Enabled, 3));
        run.Step(0.3);
        // Angles wrap at 360, so a small swing the other way reads as almost 360. The range leaves
        // out both ends and accepts a swing in either direction.
        Assert.InRange(gate.Transform.LocalEuler.Y, 0.5f, 359.5f);
        run.Step(0.5);
        Assert.False(gate.Enabled);
    }

    [Fact]
    public void Object_that_moves_once_stops_at_its_goal()
    {
        TranslateScript door = null!;
        using var run = new LevelRun(s =>
        {
            door = s.Object("Door", at: new(0, 300, 0)).Add<TranslateScript>();
            door.translateVector = new Vector3(10, 0, 0);
            door.speed = 7;
        });
        run.Step(0.5);
        // The speed can't mean units per second, because 10 units at 7 would take about 1.4 s and
        // only 0.5 s have passed. The exact comparison also requires the door to land on its goal
        // and not merely near it.
        Assert.Equal((new Vector3(10, 300, 0), false), (door.Transform.Position, door.Enabled));
    }

    [Fact]
    public void Barrier_falls_once_when_a_thrown_body_lands_on_it()
    {
        LaneAnim barrier = null!;
        using var run = new LevelRun(s =>
        {
            var lane = LevelRun.AddVolume(s, new(0, 300, 0), new(4, 4, 4));
            lane.Add<Body>().Kinematic = true;
            var clips = lane.Add<ClipPlayer>();
            clips.PlayAutomatically = false;
            // The clip lasts 9 s and the whole test less than 4 s. When IsPlaying turns false, the
            // fall has stopped the clip and not its end.
            clips.AddClip(new AnimationClip("Anim").Move("Arm", (0, default), (9, Vector3.UnitY)));
            s.Object("Arm", lane).Add<BoxCollider>();
            barrier = lane.Add<LaneAnim>();
            var body = s.Object("Thrown", at: new(0, 306, 0));
            body.Add<BoxCollider>();
            body.Add<Body>();
            body.Add<AffectOnKinematicRigids>();
        });
        barrier.PlayAnim();
        run.Step(0.1);
        Assert.True(barrier.Get<ClipPlayer>()!.IsPlaying);
        Assert.True(run.Flow.Run.StepUntil(() => !barrier.Get<Body>()!.Kinematic, 3));
        // Once the barrier has come loose, another call must not start the clip again.
        barrier.PlayAnim();
        Assert.False(barrier.Get<ClipPlayer>()!.IsPlaying);
        run.Step(0.5);
        Assert.True(barrier.Transform.Position.Y < 300);
    }

    [Fact]
    public void Looping_track_recycles_its_segments_and_stops_for_the_run()
    {
        LevelLoop track = null!;
        using var run = new LevelRun(s =>
        {
            track = s.Object("Loop").Add<LevelLoop>();
            track.parent = s.Object("Track", at: new(50, 0, 0)).Transform;
            track.trainParent = s.Object("Train").Transform;
            track.flipPosition = 100;
            track.stopOnGameplay = track.animationOnHit_v2 = true;
            // The parts lie at 60, 0 and -60 along the track, and each end marker lies 60 behind
            // its part, so every part begins where the one before it ends.
            for (var i = 0; i < 3; i++)
            {
                var part = s.Object("Part" + i, track.parent.Object, new(0, 0, 60 - i * 60));
                track.parts.Add(part.Transform);
                track.partEnds.Add(s.Object("End", part, new(0, 0, -60)).Transform);
            }
        });
        // Part1 moves to the front of the list when Part0 has been recycled to the back. The last
        // part must then again lie 60 behind its neighbour, without a gap.
        Assert.True(run.Flow.Run.StepUntil(() => track.parts[0].Name == "Part1", 2));
        Assert.Equal(track.parts[1].Position.Z - 60, track.parts[2].Position.Z, 0.01f);
        GameManager.Instance!.StartGameplay();
        // The track needs some time to slow down. After 3.1 s its speed is exactly 0 and the
        // segments stand still, while the train goes on by 100 units per second.
        run.Step(3.1);
        Assert.Equal(0, track.speed);
        var place = track.parent!.Position.Z;
        var train = track.trainParent!.Position.Z;
        run.Step(1);
        Assert.Equal(place, track.parent.Position.Z);
        Assert.Equal(train - 100, track.trainParent.Position.Z, 2f);
    }

    // The fog comes closer. The distance at which the fog begins always stays well below the distance at which it is dense. The second
    // volume on the course replaces the fog of the first volume.
    [Fact]
    public void Fog_comes_closer_as_the_vehicle_advances()
    {
        using var run = new LevelRun(static s =>
        {
            LevelRun.AddVolume(s, new(0, 300, 20), new(20, 20, 1)).Add<TriggerFog>();
            LevelRun.AddVolume(s, new(0, 300, 60), new(20, 20, 1)).Add<TriggerFog>().fogAnimStartEnd = new(10, 50);
        });
        var fog = SceneLighting.Current;
        fog.FogStart = 300;
        fog.FogEnd = 600;
        run.Fly(new Vector3(0, 0, 30));
        // At 30 units per second, 80 steps of 1/60 s bring the vehicle about 40 units forward,
        // past the volume at 20 but not the one at 60. The gap is checked after each step, because
        // it must also hold while the fog is changing.
        for (var i = 0; i < 80; i++)
        {
            run.Flow.Run.Step();
            Assert.True(fog.FogEnd >= fog.FogStart + 34.9f);
        }
        Assert.InRange(fog.FogStart, 30, 60);
        run.Step(4);
        Assert.Equal((10, 50), (MathF.Round(fog.FogStart), MathF.Round(fog.FogEnd)));
        run.Flow.Run.Load("Main");
        // Current is read again here, since the variable above was taken before the scene was
        // loaded. The new scene must not inherit the fog of the level.
        Assert.Equal((1000, 2500), (SceneLighting.Current.FogStart, SceneLighting.Current.FogEnd));
    }

    [Fact]
    public void Trigger_raises_its_event_once_and_a_delayed_one_in_real_time()
    {
        TriggerEvent volume = null!;
        using var run = new LevelRun(s =>
        {
            volume = LevelRun.AddVolume(s, new(0, 300, 20), new(20, 20, 1)).Add<TriggerEvent>();
            volume.layerMask = Layers.Mask("Car");
        });
        var now = 0;
        var later = 0;
        volume.TriggerEnteredEvent.Add(() => now++);
        volume.TriggerEnteredEventWithDelay.Add(() => later++);
        run.Fly(new Vector3(0, 0, 30));
        Assert.True(run.Flow.Run.StepUntil(() => now > 0, 2));
        // With the scale at 0, game time stands still. The delayed event still comes between 0.9
        // and 1.1 s, which shows that its delay runs in real time.
        Time.Scale = 0;
        run.Step(0.9);
        Assert.Equal((1, 0), (now, later));
        run.Step(0.2);
        Time.Scale = 1;
        Assert.Equal((1, 1), (now, later));
    }
}
