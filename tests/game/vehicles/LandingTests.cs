namespace Game.Tests.Vehicles;

public class LandingTests
{
    // The vehicle hits a crate some time after the jump. The hit always scores once, but counts as a landing only if enough time has
    // passed. Time that the player spends away from the game does not count.
    [Theory]
    [InlineData(12, 0.3, false)]
    [InlineData(12, 0.3, false, 5)]
    [InlineData(12, 0.7, true)]
    [InlineData(16, 0.7, false)]
    [InlineData(16, 1.4, true)]
    public void Hits_count_as_a_landing_only_some_time_after_the_jump(int edition, double delay, bool lands, double secondsAway = 0)
    {
        SceneObject? crate = null;
        var scream = new RagdollAudio.AudioEntity { clip = new AudioClip("scream", new float[9600]), loop = true };
        using var run = new VehicleRun((MultiProjectTypeEnum)edition, (s, vehicle) =>
        {
            vehicle.Object.Add<RagdollAudio>().whenFlyingAudio = [scream];
            crate = s.Object("Crate", at: new(0, 0, -100));
            crate.Add<BoxCollider>();
            var body = crate.Add<Body>();
            body.UseGravity = false;
        });
        var collisions = 0;
        void Count() => collisions++;
        RearWheelDrive.AdditionalEvents.OnCollisionEvent += Count;
        try
        {
            run.Start().JumpInAir();
            run.Run.Pause(secondsAway);
            run.Step(delay);
            crate!.Get<Body>()!.Position = run.Vehicle.rigid.Position + new Vector3(0, 1, 0);
            crate.Get<Body>()!.Velocity = run.Vehicle.rigid.Velocity - new Vector3(0, 3, 0);
            run.Step(0.15);
        }
        finally
        {
            RearWheelDrive.AdditionalEvents.OnCollisionEvent -= Count;
        }
        Assert.True(collisions > 0);
        Assert.Equal("hitPointAdded", crate.Tag);
        Assert.Equal((lands, lands, !lands), (run.Vehicle.braking, run.Vehicle.afterFirstHit, scream.source!.IsPlaying));
    }

    [Fact]
    public void Landed_vehicle_comes_to_rest_and_ends_the_run_once()
    {
        using var run = new VehicleRun().Start();
        var ends = 0;
        run.Vehicle.additionalEvents.StopVehicleEvent.Add(() => ends++);
        run.JumpInAir(12);
        run.Vehicle.rigid.Velocity = new Vector3(0, 0, 20);
        Assert.True(run.Run.StepUntil(() => ends > 0, 40));
        Assert.True(RearWheelDrive.carStopped);
        Assert.InRange(run.Vehicle.rigid.Velocity.Length(), 0, 0.6f);
        run.Vehicle.DoEndGame(true);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Trembling_vehicle_counts_as_stopped()
    {
        using var run = new VehicleRun().Start();
        run.JumpInAir(12);
        Assert.True(run.Run.StepUntil(() => run.Vehicle.braking, 10));
        var place = run.Vehicle.rigid.Position;
        var direction = 1;
        Time.Scale = 0.3f;
        Assert.True(run.Run.StepUntil(
            () =>
            {
                run.Vehicle.rigid.Position = place;
                run.Vehicle.rigid.Velocity = new Vector3(0, 0, 4 * (direction = -direction));
                return RearWheelDrive.carStopped;
            },
            2.5));
    }

    [Fact]
    public void Vehicle_at_the_top_of_a_slow_motion_jump_does_not_count_as_stopped()
    {
        using var run = new VehicleRun().Start();
        run.JumpInAir(12);
        Assert.True(run.Run.StepUntil(() => run.Vehicle.braking, 10));
        Time.Scale = 0.2f;
        run.Vehicle.rigid.Position = new Vector3(0, 50, 0);
        run.Vehicle.rigid.Velocity = new Vector3(0, 1.3f, 1);
        run.Step(4);
        Assert.False(RearWheelDrive.carStopped);
    }

    [Fact]
    public void Fast_hit_in_a_protecting_volume_does_nothing_and_a_slow_one_brakes()
    {
        using var run = new VehicleRun().Start();
        run.Vehicle.undestroyableSemafor = 1;
        run.JumpInAir(12);
        run.Vehicle.rigid.Velocity = new Vector3(0, 0, 20);
        run.Step(2);
        Assert.False(run.Vehicle.braking);
        run.Vehicle.rigid.Velocity = Vector3.Zero;
        run.Vehicle.rigid.Position += new Vector3(0, 0.6f, 0);
        run.Vehicle.rigid.Rotation = Maths.FromEuler(0, 0, 180);
        run.Step(1);
        Assert.Equal((true, false), (run.Vehicle.braking, run.Vehicle.afterFirstHit));
    }
}
