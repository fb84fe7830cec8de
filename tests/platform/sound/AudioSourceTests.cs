/*
 * Checks audio sources by the samples they produce and by the frame in which they stop. The
 * constructor loads a scene with one source and sets Sound.Tap, which appends each mixed block to
 * a shared list; a test configures the source, steps the run and examines that list. Sound
 * advances with the frames, not with real time: 60 frames are one second, or 800 pairs of samples
 * per frame. Hear clears the list first, so its result covers just the frames it runs.
 */
namespace Platform.Tests.Sounds;

public sealed class AudioSourceTests : IDisposable
{
    private readonly GameRun _run = new();
    /// <summary>
    /// Left and right samples alternate, so loops over one ear advance by 2.
    /// </summary>
    private readonly List<float> _heard = [];
    private AudioSource _source = null!;

    public AudioSourceTests()
    {
        _run.Load(s => _source = s.Object("Radio").Add<AudioSource>());
        Sound.Tap = block => _heard.AddRange(block.Span);
    }

    public void Dispose() => _run.Dispose();

    private static AudioClip Tone(float frequency, float seconds, float level = 0.1f)
    {
        var samples = new float[(int)(seconds * 48000)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = level * MathF.Sin(MathF.Tau * frequency * i / 48000);
        return new AudioClip("tone", samples);
    }

    /// <summary>
    /// Gives the peak level of a sine from its mean square: for a level of 0.1 the mean is 0.005,
    /// doubled 0.01, and the root is 0.1. Ear 0 is left, 1 is right. Without recorded samples the
    /// result is NaN, so a frame must run first.
    /// </summary>
    private float Loudness(int ear = 0)
    {
        var sum = 0.0;
        for (var i = ear; i < _heard.Count; i += 2)
            sum += _heard[i] * _heard[i];
        return (float)Math.Sqrt(sum / (_heard.Count / 2) * 2);
    }

    private float Hear(int frames)
    {
        _heard.Clear();
        _run.Step(frames);
        return Loudness();
    }

    [Theory]
    [InlineData(1, 440)]
    [InlineData(1.5f, 660)]
    [InlineData(0.5f, 220)]
    public void Pitch_changes_the_tone(float pitch, int expected)
    {
        // One second holds exactly 440 periods, so the loop has no jump that would add a crossing.
        _source.Clip = Tone(440, 1);
        _source.Loop = true;
        _source.Pitch = pitch;
        _source.Play();
        _run.Step(1);
        Hear(60);
        var rises = 0;
        // Counts upward crossings of zero in one second, which is the frequency. Periods cut off
        // at the ends explain the tolerance of 1.
        for (var i = 2; i < _heard.Count; i += 2)
            if (_heard[i - 2] < 0 && _heard[i] >= 0)
                rises++;
        Assert.InRange(rises, expected - 1, expected + 1);
    }

    [Theory]
    [InlineData(0, 1, 30)]
    [InlineData(0.25, 1, 45)]
    [InlineData(0.25, 2, 30)]
    [InlineData(0.25, 2, 30, false)]
    public void Source_plays_from_the_call_to_the_end_of_the_clip(double delay, float pitch, int frames, bool isHeard = true)
    {
        // Without a tap nobody takes the samples, and the source must still end in the same frame.
        if (!isHeard)
            Sound.Tap = null;
        _source.Clip = Tone(440, 0.5f);
        _source.Pitch = pitch;
        _source.PlayDelayed(delay);
        // Stopped game time must hold up neither the delay nor the clip. A delay of 0.25 s and 0.5
        // s of sound at pitch 2 make 0.5 s, or 30 frames.
        Time.Scale = 0;
        _run.Step(frames - 1);
        Assert.True(_source.IsPlaying);
        _run.Step(1);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void Loop_that_nobody_hears_is_not_generated_until_its_end_matters()
    {
        Sound.Tap = null;
        var isGenerated = false;
        _source.Clip = new AudioClip("loop", new Recording(() =>
        {
            isGenerated = true;
            return new float[48000];
        }));
        _source.Loop = true;
        _source.Play();
        _run.Step(90);
        Assert.True(_source.IsPlaying);
        Assert.False(isGenerated);
        // After 90 frames the one-second loop is halfway through its second pass. With looping
        // off, it has 30 frames left.
        _source.Loop = false;
        _run.Step(29);
        Assert.True(_source.IsPlaying);
        _run.Step(1);
        Assert.False(_source.IsPlaying);
    }

    /// <summary>
    /// The volume is full up to 1 m and zero at 40 m. At 20.5 m it is (40 - 20.5) / 39 = 0.5.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(20.5f, 0.5f)]
    [InlineData(40, 0)]
    public void Volume_falls_linearly_with_distance(float distance, float expected)
    {
        _source.Clip = Tone(440, 5);
        _source.SpatialBlend = 1;
        _source.Transform.Position = new Vector3(0, 0, distance);
        _source.Play();
        Assert.Equal(0.1f * expected, Hear(30), 3);
    }

    [Fact]
    public void Recorded_clip_keeps_its_sample_rate_length_and_channels()
    {
        using var file = typeof(AudioSourceTests).Assembly.GetManifestResourceStream("tone.ogg")!;
        _source.Clip = AudioClip.FromOgg("tone", file);
        Assert.Equal((22050, 2, 0.1f), (_source.Clip.Recording.Rate, _source.Clip.Recording.Channels, _source.Clip.Length));
        _source.Play();
        Assert.Equal(0.5f, Hear(5), 0.06f);
        Assert.Equal(0.25f, Loudness(1), 0.04f);
        Assert.True(_source.IsPlaying);
        // The clip lasts 0.1 s, which is 6 frames: it still plays after 5 and has ended after 7.
        _run.Step(2);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void Source_at_one_side_is_louder_on_that_side()
    {
        _source.Clip = Tone(440, 5);
        _source.SpatialBlend = 1;
        _source.Transform.Position = new Vector3(5, 0, 0);
        _source.Play();
        Hear(30);
        Assert.True(Loudness(1) > Loudness() * 1.2f);
    }

    /// <summary>
    /// A muted source keeps its place: 1 + 59 muted frames and 29 + 1 audible ones are the 90
    /// frames of the clip.
    /// </summary>
    [Fact]
    public void Muted_source_plays_on_and_direct_sources_ignore_the_listener_s_volume()
    {
        _source.Clip = Tone(440, 1.5f);
        _source.Mute = true;
        _source.Play();
        _run.Step(1);
        Assert.Equal(0, Hear(59), 4);
        _source.Mute = false;
        // Two decimals only, because the sound may still be rising at the start of this stretch.
        Assert.Equal(0.1f, Hear(29), 2);
        _run.Step(1);
        Assert.False(_source.IsPlaying);

        Sound.ListenerVolume = 0;
        _source.Play();
        _run.Step(1);
        Assert.Equal(0, Hear(20), 4);
        _source.Direct = true;
        _run.Step(1);
        Assert.Equal(0.1f, Hear(20), 3);
    }

    /// <summary>
    /// The clip has 60 frames: 30 before the pause and 30 after it. The 100 frames between must not
    /// count, and Play must resume instead of starting over.
    /// </summary>
    [Fact]
    public void Paused_source_continues_where_it_was()
    {
        _source.Clip = Tone(440, 1);
        _source.Play();
        _run.Step(30);
        _source.Pause();
        Assert.False(_source.IsPlaying);
        _run.Step(100);
        _source.Play();
        _run.Step(28);
        Assert.True(_source.IsPlaying);
        _run.Step(2);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void Stopping_a_source_never_clicks()
    {
        // A constant signal makes any sudden change of level visible as a difference between
        // neighbouring samples. Stopping at once would show as a jump of 0.1, far above the
        // allowed 0.005.
        var full = new float[48000];
        Array.Fill(full, 0.5f);
        _source.Clip = new AudioClip("flat", full);
        _source.Play();
        _run.Step(10);
        _heard.Clear();
        _source.Volume = 0.2f;
        _run.Step(5);
        _source.Stop();
        _run.Step(5);
        for (var i = 2; i < _heard.Count; i += 2)
            Assert.InRange(Math.Abs(_heard[i] - _heard[i - 2]), 0, 0.005f);
        Assert.Equal(0, _heard[^1]);
    }

    [Fact]
    public void Loop_that_starts_at_full_volume_fades_in_smoothly()
    {
        var full = new float[4800];
        Array.Fill(full, 0.5f);
        _source.Clip = new AudioClip("flat", full);
        _source.Loop = true;
        _source.Play();
        Hear(3);
        // At no more than 0.005 per sample, the rise to 0.5 takes at least 100 samples.
        for (var i = 2; i < _heard.Count; i += 2)
            Assert.InRange(_heard[i] - _heard[i - 2], -0.001f, 0.005f);
        Assert.Equal(0.5f, _heard[^1], 3);
    }

    [Fact]
    public void Takes_of_a_clip_alternate_and_an_interrupted_one_fades_out()
    {
        // Take 0 has level 0.1, take 1 has 0.2 and take 2 has 0.3, so the level tells which one
        // plays. The fourth call returns to the first take.
        _source.Clip = new AudioClip("takes", new Recording(3, static take =>
        {
            var level = new float[48000];
            Array.Fill(level, 0.1f * (take + 1));
            return level;
        }));
        foreach (var level in (ReadOnlySpan<float>)[0.1f, 0.2f, 0.3f, 0.1f])
        {
            _source.Play();
            Assert.True(_source.IsPlaying);
            // Each take lasts 60 frames, so the next Play interrupts it. After 8 frames the old
            // take must be gone, or it would add to the level.
            _run.Step(8);
            Assert.Equal(level, _heard[^1], 3);
        }
        _source.Stop();
        // The source counts as stopped at once, though its fade can still be heard: about half the
        // level after 2 frames, silence after 6.
        Assert.False(_source.IsPlaying);
        Hear(2);
        Assert.InRange(_heard[^1], 0.03f, 0.07f);
        _run.Step(4);
        Assert.Equal(0, _heard[^1]);
    }

    /// <summary>
    /// The engine's sound consists of loops of different pitch, with one beat for each turn of the engine. Between two pitches both loops
    /// play, and their beats must coincide.
    /// </summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.7f)]
    [InlineData(1.5f)]
    [InlineData(6)]
    public void Engine_loops_stay_in_phase_at_every_pitch(float pitch)
    {
        _source.Clip = new AudioClip("motor", new Recording([0.5f, 1, 2], static at =>
        {
            // Each loop holds 7 whole beats of 480 / at samples, for example 960 for pitch 0.5. At
            // pitch 1 that makes 100 beats per second.
            var loop = new float[(int)(480 / at) * 7];
            for (var i = 0; i < loop.Length; i++)
                loop[i] = 0.1f * MathF.Sin(MathF.Tau * i * at / 480);
            return loop;
        }));
        _source.Loop = true;
        _source.Pitch = pitch;
        _source.Play();
        _run.Step(200);
        // Two loops in step add up to the full level of 0.1. If their beats drifted apart, they
        // would partly cancel and the level would drop.
        Assert.Equal(0.1f / MathF.Sqrt(2), Hear(60) / MathF.Sqrt(2), 0.001f);
        var rises = 0;
        for (var i = 2; i < _heard.Count; i += 2)
            if (_heard[i - 2] < 0 && _heard[i] >= 0)
                rises++;
        Assert.InRange(rises, 100 * pitch - 1, 100 * pitch + 1);
    }

    [Theory]
    [InlineData(0.6f, 3.9f)]
    [InlineData(3.9f, 0.6f)]
    public void Engine_sound_repeats_without_a_click(float from, float to)
    {
        _source.Clip = new AudioClip("motor", new Recording([0.5f, 1, 2, 4], static at =>
        {
            var level = new float[4800];
            // The level stands for the pitch: the loop for pitch 4 has 0.5. Between loops the
            // mixture should come near pitch / 8, for example 0.4875 at 3.9.
            Array.Fill(level, at / 8);
            return level;
        }));
        _source.Loop = true;
        _source.Pitch = from;
        _source.Play();
        _run.Step(10);
        _heard.Clear();
        // The jump in pitch passes over the loops for 1 and 2, and the mixture must glide there
        // without a step.
        _source.Pitch = to;
        _run.Step(10);
        for (var i = 2; i < _heard.Count; i += 2)
            Assert.InRange(Math.Abs(_heard[i] - _heard[i - 2]), 0, 0.001f);
        Assert.InRange(_heard[^1] / (to / 8), 0.9f, 1.1f);
    }

    /// <summary>
    /// Play does nothing without a clip or on an inactive object. Deactivating the object or
    /// exchanging the clip stops playback, and activating it again doesn't resume it.
    /// </summary>
    [Fact]
    public void Missing_clip_plays_nothing()
    {
        _source.Play();
        Assert.False(_source.IsPlaying);
        _source.Clip = Tone(440, 1);
        _source.Play();
        _source.Object.SetActive(false);
        Assert.False(_source.IsPlaying);
        _source.Play();
        Assert.False(_source.IsPlaying);
        _source.Object.SetActive(true);
        Assert.False(_source.IsPlaying);
        _source.Play();
        _source.Clip = Tone(220, 1);
        Assert.False(_source.IsPlaying);
        _source.Play();
        EngineObject.Destroy(_source.Object);
        // Six frames leave time for a fade; after that the mixer must not keep a voice for the
        // destroyed source.
        _run.Step(6);
        Assert.Equal(0, Mixer.VoiceCount);
    }
}
