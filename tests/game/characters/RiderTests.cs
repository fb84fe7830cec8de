/*
 * Puts a rider on a vehicle in a RiderRun, sets speeds, power or input directly on them, steps the
 * simulated time and checks how the rider leaves the vehicle, flies and comes to rest. The change
 * has two stages: EnableRagdoll starts the flight, and the physical ragdoll takes over at once or
 * later, depending on its argument and on the edition. Speeds are read from the rider, the
 * vehicle's body and the ragdoll's hips. PowerIndicator.power and RearWheelDrive.carStopped are
 * static, so their values don't belong to a single run.
 */
namespace Game.Tests.Characters;

public class RiderTests
{
    [Fact]
    public void Run_ends_when_a_rider_thrown_off_in_the_air_lies_still()
    {
        using var run = new RiderRun();
        // Taken before the fall and compared at the end, so that the test judges what the fall
        // adds and not what was there before.
        var before = run.Run.Run.Exceptions;
        run.Run.JumpInAir(12);
        run.Vehicle.rigid.Velocity = new Vector3(0, 0, 12);
        // With false the rider first flies as an animated body. After half a second the physical
        // ragdoll must still be off, and it has to follow within 5 more seconds.
        run.Rider.EnableRagdoll(false);
        run.Run.Step(0.5);
        Assert.True(run.Rider.animatedRagdollEnabled);
        Assert.False(run.Rider.physicRagdollEnabled);
        // Compares with the vehicle's own vertical speed, because both have been moving for half a
        // second and neither still has its starting value.
        Assert.True(run.Rider.velocity.Y > run.Vehicle.rigid.Velocity.Y + 4, "The rider isn't thrown up from the vehicle");
        Assert.True(run.Run.Run.StepUntil(() => run.Rider.physicRagdollEnabled, 5));
        Assert.Equal(run.Hips.Position, run.Rider.position);
        Assert.True(run.Run.Run.StepUntil(static () => RearWheelDrive.carStopped, 30));
        Assert.True(run.Hips.Velocity.Length() <= 0.5f);
        Assert.Equal(before, run.Run.Run.Exceptions);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Vehicle_without_its_rider_does_not_hit_the_target(bool isMission)
    {
        // Both cases need a run of their own, since a hit turns the collider off. The case with a
        // rider proves that the vehicle does reach the target, without which the empty case would
        // prove nothing.
        foreach (var isEmpty in (ReadOnlySpan<bool>)[false, true])
        {
            Collider target = null!;
            using var run = new RiderRun(build: (s, _) =>
            {
                target = s.Object("Target", at: new Vector3(0, 60, 40)).Add<BoxCollider>();
                target.IsTrigger = true;
                ((BoxCollider)target).Size = new Vector3(8, 8, 1);
                if (isMission)
                    target.Object.Add<LiveOpsTarget>();
                else
                    target.Object.Add<SceneTarget>().dontDisableSceneObject = true;
            });
            run.Run.Step(0.1);
            if (isEmpty)
                run.Rider.EnableRagdoll(true);
            run.Run.Step(0.2);
            // Starts 10 units before the target at 40 units per second, so the vehicle gets there
            // after about a quarter of a second, well within the half second that follows.
            run.Vehicle.rigid.Position = target.Transform.Position - 10 * Vector3.UnitZ;
            run.Vehicle.rigid.Velocity = 40 * Vector3.UnitZ;
            run.Run.Step(0.5);
            Assert.Equal(isEmpty, target.Enabled);
        }
    }

    [Fact]
    public void Ragdoll_starts_with_the_rider_s_pose_and_the_vehicle_s_speed()
    {
        using var run = new RiderRun();
        run.Run.Step(0.1);
        var head = run.Rider.anim!.Transform.FindChildRecursively("Head")!;
        // An unusual pose, set right before the change with no step in between, so that no
        // animation can move the head back before the ragdoll takes it over.
        head.LocalPosition = new Vector3(0.1f, 0.5f, 0.2f);
        var ragdollHead = run.Rider.ragdollObject!.Transform.FindChildRecursively("Head")!;
        Assert.False(run.Rider.ragdollObject.Active);
        run.Vehicle.rigid.Velocity = new Vector3(1, 2, 30);
        run.Rider.EnableRagdoll(true);
        Assert.True(Vector3.Distance(head.Position, ragdollHead.Position) < 1e-4f);
        Assert.Equal(new Vector3(1, 2, 30), run.Rider.velocity);
        Assert.False(run.Rider.anim.Object.Active);
        // The vehicle still has its speed here. If a second EnableRagdoll took that speed over
        // again, the rider would read (1, 2, 30) and not the zero of its hips.
        run.Hips.Velocity = Vector3.Zero;
        run.Rider.EnableRagdoll(true);
        run.Rider.EnablePhysicRagdoll();
        Assert.Equal(Vector3.Zero, run.Rider.velocity);
    }

    // In editions that always show both the animated body and the ragdoll, the ragdoll starts without spin.
    [Theory]
    [InlineData(MultiProjectTypeEnum.Varnoque, false)]
    [InlineData(MultiProjectTypeEnum.Fenwarl, true)]
    public void Character_editions_launch_the_ragdoll_at_once(MultiProjectTypeEnum edition, bool isPlain)
    {
        using var run = new RiderRun(edition);
        Assert.True(run.Run.Run.StepUntil(() => run.Rider.physicRagdollEnabled, 0.2));
        Assert.Equal(isPlain, run.Rider.anim!.Object.Active);
        Assert.Equal(isPlain, run.Hips.Spin == Vector3.Zero);
    }

    // The level sets a speed from 10 to 20. The vehicle's extra boost of 2 multiplies it by 1.2.
    [Theory]
    [InlineData(MultiProjectTypeEnum.Varnoque, 0.5f, 1f, false, 5f)]
    [InlineData(MultiProjectTypeEnum.Varnoque, 1f, 2f, false, 12f)]
    [InlineData(MultiProjectTypeEnum.Brisolt, 0.5f, 1f, false, 10f)]
    [InlineData(MultiProjectTypeEnum.Yorvane, 0.5f, 1f, false, 10f)]
    [InlineData(MultiProjectTypeEnum.Varnoque, 1f, 1f, true, 0f)]
    public void Launch_speed_depends_on_level_power_and_vehicle(
        MultiProjectTypeEnum edition,
        float power,
        float boost,
        bool ignored,
        float speed
    )
    {
        using var run = new RiderRun(edition, (s, _) =>
        {
            var level = s.Object("Level").Add<LevelUpgrades>();
            level.startVelocityMin = new Vector3(0, 0, 10);
            level.startVelocityMax = new Vector3(0, 0, 20);
            level.maxUpgradeLvl = 10;
            s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "None", addMoreBoostFactor = boost }];
        });
        // The expected speeds start from 10, the lower end of the level's range. Varnoque
        // multiplies by power: 10 * 0.5 = 5, and with the boost 10 * 1 * 1.2 = 12. Brisolt and
        // Yorvane stay at 10 with half the power.
        PowerIndicator.power = power;
        run.Rider.isIgnoreStartingVelocity = ignored;
        run.Rider.SetBoostParameters();
        // The power is static. It is put back before the assertion, so that a wrong speed doesn't
        // carry 0.5 into other tests.
        PowerIndicator.power = 1;
        Assert.Equal(speed, run.Rider.startingVelocity.Z, 3);
    }

    // A drag of 120 pixels to the right rolls the hero to the right. The first-person view rolls less.
    [Theory]
    [InlineData(false, -90f)]
    [InlineData(true, -36f)]
    public void Dragging_rolls_the_flying_hero(bool hasEyes, float roll)
    {
        using var run = new RiderRun(MultiProjectTypeEnum.Elmaric, (s, rider) =>
        {
            if (hasEyes)
                rider.cameraFPV = s.Object("Eyes", rider.Object).Add<Camera>();
        });
        run.Vehicle.rigid.Kinematic = true;
        run.Run.Step(2.2);
        run.Run.Pointer.Down(400, 900);
        run.Run.Step(0.1);
        // The finger stays down after the move, and 5 seconds let the roll settle at its final
        // angle.
        run.Run.Pointer.Move(520, 900);
        run.Run.Step(5);
        // DeltaAngle gives a signed angle, so a roll stored as 270 degrees compares as -90. The
        // comparison rounds to whole degrees.
        Assert.Equal(roll, Maths.DeltaAngle(0, run.Rider.Transform.Euler.Z), 0);
    }

    /// <summary>
    /// The wanted height is kept between 0.75 and 1 for a flying character: 0.5 becomes 0.75 and
    /// 1.2 becomes 1. In the other edition the same 0.5 leaves the height at 1.
    /// </summary>
    [Theory]
    [InlineData(MultiProjectTypeEnum.Elmaric, 0.5f, 0.75f)]
    [InlineData(MultiProjectTypeEnum.Elmaric, 1.2f, 1f)]
    [InlineData(MultiProjectTypeEnum.Morvalt, 0.5f, 1f)]
    public void Only_flying_characters_are_squashed(MultiProjectTypeEnum edition, float wanted, float height)
    {
        using var run = new RiderRun(edition);
        run.Rider.SetAnimTransScale(wanted);
        Assert.Equal(new Vector3(1, height, 1), run.Rider.anim!.Transform.LocalScale);
    }
}
