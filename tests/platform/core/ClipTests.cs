/*
 * Tests how clips move an object: played, queued, cross-faded, sampled at a given time and run in
 * real time. The constructor builds a player with three clips, each moving the child Arm one unit
 * along its own axis within a second. The arm's position therefore shows which clip acts and how
 * far it has got, with 60 frames to the second.
 */
namespace Platform.Tests.Core;

public sealed class ClipTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly ClipPlayer _player;
    private readonly Transform _arm;

    public ClipTests()
    {
        var root = new SceneObject("Player");
        // Kept inactive during the setup, so that the player is created only when its clips are in
        // place and automatic play is off.
        root.SetActive(false);
        _arm = new SceneObject("Arm", root).Transform;
        _player = root.Add<ClipPlayer>();
        _player.PlayAutomatically = false;
        _player.AddClip(Line("up", Vector3.UnitY));
        _player.AddClip(Line("side", Vector3.UnitX));
        var loop = Line("loop", Vector3.UnitZ);
        loop.Wrap = ClipWrap.Loop;
        _player.AddClip(loop);
        root.SetActive(true);
    }

    public void Dispose() => _run.Dispose();

    private static AnimationClip Line(string name, Vector3 offset)
    {
        var clip = new AnimationClip(name);
        // The track finds its object by name, so this must match the child made in the
        // constructor.
        clip.Track("Arm").Position = VectorCurve.Through(false, (0, Vector3.Zero), (1, offset));
        return clip;
    }

    [Fact]
    public void Clip_played_once_ends_on_its_last_pose_and_the_queue_follows()
    {
        _player.Play("up");
        _player.Queue("side");
        _run.Step(30);
        Assert.Equal(0.5f, _arm.LocalPosition.Y, 3);
        _run.Step(30);
        Assert.Equal(Vector3.UnitY, _arm.LocalPosition);
        Assert.True(_player.IsClipPlaying("side"));
        // One frame more than the clip's second, so that the player gets past the end and stops.
        _run.Step(61);
        Assert.Equal(Vector3.UnitX, _arm.LocalPosition);
        Assert.False(_player.IsPlaying);
        _player.Play("side");
        _run.Step(6);
        Assert.Equal(0.1f, _arm.LocalPosition.X, 3);
    }

    [Fact]
    public void Crossfade_requested_in_every_frame_still_completes()
    {
        _player.Play("loop");
        // Twenty frames last 0.33 seconds, just longer than the fade. If each request restarted
        // the fade, the weights would never reach 1 and 0.
        for (var i = 0; i < 20; i++)
        {
            _player.CrossFade("up", 0.3f);
            _run.Step();
        }
        Assert.Equal((1f, 0f), (_player["up"]!.Weight, _player["loop"]!.Weight));
        Assert.False(_player.IsClipPlaying("loop"));
    }

    [Fact]
    public void Sampling_a_clip_works_while_disabled_and_allocates_nothing()
    {
        _player.Enabled = false;
        // A looping clip wraps a negative time: -0.25 becomes 0.75.
        _player.Sample("loop", -0.25f);
        Assert.Equal(0.75f, _arm.LocalPosition.Z, 4);
        var time = 0f;
        Assert.Equal(0, Allocations.Of(() => _player.Sample("loop", time += 0.01f), 10_000));
    }

    [Fact]
    public void Real_time_clips_play_while_the_game_is_paused()
    {
        var state = _player["loop"]!;
        _player.Play("loop");
        Time.Scale = 0.5f;
        state.SetSpeedInRealTime(1);
        _run.Step(30);
        Assert.Equal(0.5f, state.Time, 3);
        Time.Scale = 0;
        state.SetSpeedInRealTime(1);
        _run.Step(30);
        // The speed is still 1 / 0.5 = 2 from the earlier call, since a scale of 0 has no such
        // quotient. The clip's time stays at 0.5, yet it counts as playing.
        Assert.Equal((2f, 0.5f, true), (state.Speed, MathF.Round(state.Time, 3), _player.IsPlaying));
    }
}
