using Game.Tests.Vehicles;

namespace Game.Tests.Presentation;

/// <summary>Tests of the slow-motion volume, with a vehicle that is moved into it and out again.</summary>
public sealed class SlowMotionTests : IDisposable
{
    private static readonly Vector3 Inside = new(0, 0.6f, 100);
    private static readonly Vector3 Outside = new(0, 0.6f, 0);

    private VehicleRun _run = null!;
    private SlowMotionTrigger _volume = null!;

    private void Build(int edition = 12, Action<SlowMotionTrigger>? setUp = null)
    {
        _run = new VehicleRun((MultiProjectTypeEnum)edition, (s, _) =>
        {
            var box = s.Object("Volume", at: Inside).Add<BoxCollider>();
            box.Size = new Vector3(10, 10, 10);
            box.IsTrigger = true;
            _volume = box.Object.Add<SlowMotionTrigger>();
            setUp?.Invoke(_volume);
        });
        GameManager.inGameplay = true;
        Put(Outside);
    }

    public void Dispose()
    {
        _run.Dispose();
        GameManager.win = GameManager.skipWasUsed = false;
    }

    private void Put(Vector3 place)
    {
        _run.Vehicle.rigid.Position = place;
        _run.Run.Step(3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Result_screen_after_a_skip_does_not_run_in_slow_motion(bool isTimed)
    {
        Build(setUp: volume => volume.useSlowMotionWithDuration = isTimed);
        GameManager.skipWasUsed = true;
        Put(Inside);
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData(12, 0.2f)]
    [InlineData(9, 0.4f)]
    [InlineData(4, 1)]
    public void Time_is_slow_while_the_vehicle_is_in_the_volume(int edition, float scale)
    {
        Build(edition);
        Put(Inside);
        _run.Step(3);
        Assert.Equal(scale, Time.Scale);
        Put(Outside);
        _run.Step(0.4);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Time_speeds_up_gradually_after_a_win_and_is_not_slowed_again()
    {
        Build();
        Put(Inside);
        GameManager.win = true;
        _run.Step(1);
        Assert.Equal(0.2f, Time.Scale);
        Put(Outside);
        _run.Step(0.4);
        Assert.InRange(Time.Scale, 0.4f, 0.7f);
        _run.Step(0.6);
        Put(Inside);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Win_during_the_slowdown_reverses_it()
    {
        Build();
        _volume.ForceSlowMotion();
        GameManager.win = true;
        _run.Step(0.4);
        Assert.InRange(Time.Scale, 0.5f, 0.7f);
        _run.Step(0.5);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Timed_slow_motion_lasts_for_its_real_time_wherever_the_vehicle_is()
    {
        Build(setUp: static volume =>
        {
            volume.useSlowMotionWithDuration = true;
            volume.slowMotionDuration = 1;
        });
        RagdollSkeleton.WasSlowMotion = false;
        Put(Inside);
        Put(Outside);
        Assert.True(RagdollSkeleton.WasSlowMotion);
        _run.Step(0.7);
        Assert.Equal(0.2f, Time.Scale);
        _run.Step(0.6);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Volume_pulls_the_vehicle_toward_the_target()
    {
        Build(setUp: static volume =>
        {
            volume.forceToTarget = true;
            var target = new SceneObject("Target");
            target.Transform.Position = Inside + new Vector3(0, 0, 500);
            target.Add<SceneTarget>();
        });
        Put(Inside);
        _run.Step(0.5);
        Assert.True(_run.Vehicle.rigid.Velocity.Z > 15);
    }
}
