/*
 * Tests the volumes around a ramp and at the finish, and the vehicle's way between garage and
 * level. The jump triggers are called directly, the bricks are woken by a real contact, and the
 * garage test loads and unloads a second scene. Much of what is checked lives longer than one
 * object: static events, the StartingPlayerLocation instance and a vehicle that must outlast its
 * level.
 */
namespace Game.Tests.Level;

public class RampVolumeTests
{
    [Fact]
    public void Two_jump_triggers_raise_their_events_once_per_attempt()
    {
        using var run = FreshRun.Start();
        JumpTrigger[] volumes = null!;
        run.Load(s => volumes = [Volume(s), Volume(s)]);
        run.Step();
        var jumps = 0;
        var afterJumps = 0;
        void Jump() => jumps++;
        void AfterJump() => afterJumps++;
        JumpTrigger.OnJumpEvent += Jump;
        JumpTrigger.OnAfterJumpEvent += AfterJump;
        try
        {
            // The first volume is called twice and then the second one once. Only the first of the
            // three calls may raise the events, so the limit holds for all volumes of an attempt
            // together.
            foreach (var volume in (JumpTrigger[])[volumes[0], volumes[0], volumes[1]])
            {
                volume.TriggerNow();
                volume.TriggerAfter();
            }
        }
        finally
        {
            // The events are static, so the handlers are removed even if a trigger throws.
            JumpTrigger.OnJumpEvent -= Jump;
            JumpTrigger.OnAfterJumpEvent -= AfterJump;
        }
        Assert.Equal((1, 1), (jumps, afterJumps));
        // The second volume is switched off too, although it raised nothing.
        Assert.All(volumes, static volume => Assert.False(volume.Get<BoxCollider>()!.Enabled));

        static JumpTrigger Volume(SceneBuilder s) => s.Object("Volume").Add<BoxCollider>().Object.Add<JumpTrigger>();
    }

    [Fact]
    public void Vehicle_returns_to_the_garage_before_its_level_is_unloaded()
    {
        using var run = FreshRun.Start(
            new RunOptions
            {
                Content = [static c => c.Scene("Level", static s => s.Object("Start", at: new(0, 5, 0)).Add<StartingPlayerLocation>())],
            }
        );
        SceneObject garage = null!, vehicle = null!;
        run.Load(s =>
        {
            garage = s.Object("Garage");
            vehicle = s.Object("Vehicle", garage, new Vector3(1, 2, 3));
        });
        Scenes.LoadAdding("Level");
        run.Step(2);
        StartingPlayerLocation.Instance!.SetPlayerTransform(vehicle.Transform);
        Assert.Equal(new Vector3(0, 5, 0), vehicle.Transform.Position);

        // Objects are destroyed together with the scene they belong to. The vehicle must therefore
        // be back under the garage first, at the local position it had before.
        Scenes.Unload("Level");
        run.Step(2);

        Assert.True(vehicle != null);
        Assert.Same(garage.Transform, vehicle.Transform.Parent);
        Assert.Equal(new Vector3(1, 2, 3), vehicle.Transform.LocalPosition);
    }

    // Anything wakes a brick except other bricks, the camera and the layer that it ignores.
    [Theory]
    [InlineData("Default", "", true)]
    [InlineData("sceneTargetBricks", "", false)]
    [InlineData("Default", "MainCamera", false)]
    [InlineData("Water", "", false)]
    public void Bricks_wake_when_touched(string layer, string tag, bool wakes)
    {
        using var run = FreshRun.Start();
        FinishBrick brick = null!;
        run.Load(s =>
        {
            var holder = s.Object("target_x2 left");
            holder.Layer = FinishBrick.BrickLayerValue;
            holder.Add<BoxCollider>().IsTrigger = true;
            holder.Add<Body>().Kinematic = true;
            brick = holder.Add<FinishBrick>();
            brick.ignoreLayer = "Water";
            // The other object starts half a unit away and has no gravity, so it touches the brick
            // without having to fall or be pushed.
            var other = s.Object("Other", at: new(0.5f, 0, 0));
            other.Layer = Layers.Index(layer);
            other.Tag = tag;
            other.Add<SphereCollider>();
            other.Add<Body>().UseGravity = false;
        });
        run.Step(5);
        // The brick's body stays kinematic until it wakes.
        Assert.Equal(!wakes, brick.Get<Body>()!.Kinematic);
        // The scale is 1.2 in all four cases, so it doesn't depend on waking.
        Assert.Equal(new Vector3(1.2f), brick.Transform.LocalScale);
    }
}
