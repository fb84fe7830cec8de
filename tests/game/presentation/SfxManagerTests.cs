namespace Game.Tests.Presentation;

public sealed class SfxManagerTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();
    private readonly SceneObject _icon;
    private readonly SfxManager _sfx;

    public SfxManagerTests()
    {
        var clips = new AudioClip?[40];
        clips[(int)ClipType.buttonDown] = new AudioClip("buttonDown", new float[4800]);
        clips[(int)ClipType.engineLoop] = new AudioClip("engineLoop", new float[4800]);
        _icon = new SceneObject("On");
        var service = new SceneObject("Sounds").Add<SfxManager>();
        service.clips = clips;
        service.sfxOnSceneObject = [null, _icon];
        _sfx = SfxManager.Instance!;
    }

    public void Dispose()
    {
        GameManager.inGameplay = false;
        _run.Dispose();
    }

    private AudioSource Source(ClipType clip) => _sfx.All<AudioSource>()[(int)clip];

    public static TheoryData<string, bool, bool, bool, bool, bool, bool, float> Cases => new()
    {
        // Test data: the operation, and whether the clip is ignored, sound is on, the clip already plays, and it loops. Expected: whether
        // it plays, whether it is restarted, and its pitch.
        { "once", false, true, false, false, true, true, 2 },
        { "once", false, true, true, true, true, true, 2 },
        { "once", false, false, false, false, false, false, 1 },
        { "once", false, false, true, true, true, false, 1 },
        { "once", true, true, true, true, true, false, 1 },
        { "loop", false, true, false, false, true, true, 2 },
        { "loop", false, true, true, true, true, false, 1 },
        { "if can", false, true, true, false, true, false, 1 },
        { "if can", false, true, false, false, true, true, 2 },
        { "stop", false, true, true, true, false, false, 1 },
        { "stop", false, false, true, true, true, false, 1 },
        { "stop", true, true, true, true, true, false, 1 },
        { "pause", false, true, true, true, false, false, 1 },
        { "pitch", false, true, true, true, true, false, 2 },
        { "pitch", false, true, false, false, false, false, 1 },
        { "pitch", false, false, true, true, true, false, 1 },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Each_sound_operation_works_in_each_state(
        string operation, bool ignored, bool on, bool playing, bool looping, bool plays, bool anew, float pitch)
    {
        const ClipType clip = ClipType.engineLoop;
        var source = Source(clip);
        if (playing)
            _sfx.PlaySound(clip, 1, 1, 0, looping);
        _run.Step(3);
        if (!on)
            _sfx.SwitchSoundEnabled();
        if (ignored)
            _sfx.IgnoreClipType(clip, false);

        switch (operation)
        {
            case "once": _sfx.PlaySound(clip, 0.5f, 2, 0, false); break;
            case "loop": _sfx.PlaySound(clip, 0.5f, 2, 0, true); break;
            case "if can": _sfx.PlaySoundIfCan(clip, 0.5f, 2, 0, false); break;
            case "stop": _sfx.StopSound(clip); break;
            case "pause": _sfx.PauseSound(clip); break;
            case "pitch": _sfx.SetSoundPitch(clip, 2, true); break;
        }

        Assert.Equal((plays, pitch), (source.IsPlaying, source.Pitch));
        if (anew)
            Assert.Equal(0.5f, source.Volume);
        Assert.Equal(plays && !ignored, _sfx.IsPlaying(clip));
    }

    [Fact]
    public void Loops_return_at_their_set_volume_when_sound_is_switched_on_again()
    {
        var told = new List<bool>();
        void Listen() => told.Add(SfxManager.AudioEnabled);
        SfxManager.SwitchAudioStateEvent += Listen;
        _sfx.PlaySound(ClipType.engineLoop, 0.3f, 1, 0, true);
        _sfx.SetSoundVolume(ClipType.engineLoop, 0.7f, false);
        Assert.Equal(0.3f, Source(ClipType.engineLoop).Volume);

        _sfx.SwitchSoundEnabled();
        Assert.False(_icon.ActiveSelf);
        Assert.Equal((true, 0f), (Source(ClipType.engineLoop).IsPlaying, Source(ClipType.engineLoop).Volume));
        GameManager.inGameplay = true;
        _sfx.SetSoundVolume(ClipType.engineLoop, 0.4f, false);
        Assert.Equal(0, Source(ClipType.engineLoop).Volume);

        _sfx.SwitchSoundEnabled();
        Assert.Equal((0.4f, 1f), (Source(ClipType.engineLoop).Volume, Source(ClipType.buttonDown).Volume));
        Assert.True(_sfx.IsPlaying(ClipType.buttonDown));
        Assert.Equal([false, true], told);
        SfxManager.SwitchAudioStateEvent -= Listen;
    }

    [Fact]
    public void Missing_clips_are_silent()
    {
        foreach (var clip in new[] { ClipType.flag, ClipType.burnout, (ClipType)(-1) })
        {
            _sfx.PlaySound(clip);
            _sfx.SetSoundPitch(clip, 3, true);
            Assert.Equal((false, 1f), (_sfx.IsPlaying(clip), _sfx.GetSoundPitch(clip)));
        }
    }

    [Fact]
    public void Delay_and_duration_of_a_sound_count_from_its_request()
    {
        var handler = new SceneObject("Horn").Add<SfxPlayHandler>();
        handler.clips.Add(ClipType.engineLoop);
        handler.useTimeForDelay = true;
        handler.loop = true;
        handler.delay = 2;
        handler.playDuration = 3;
        handler.InvokePlaySfx();
        _run.Step(119);
        Assert.False(_sfx.IsPlaying(ClipType.engineLoop));
        _run.Step(2);
        Assert.True(_sfx.IsPlaying(ClipType.engineLoop));
        _run.Step(178);
        Assert.True(_sfx.IsPlaying(ClipType.engineLoop));
        _run.Step(2);
        Assert.False(_sfx.IsPlaying(ClipType.engineLoop));

        handler.delay = 0;
        handler.InvokePlaySfx();
        _run.Step(179);
        Assert.True(_sfx.IsPlaying(ClipType.engineLoop));
        _run.Step(2);
        Assert.False(_sfx.IsPlaying(ClipType.engineLoop));

        handler.useTimeForDelay = false;
        handler.InvokePlaySfx();
        Assert.True(_sfx.IsPlaying(ClipType.engineLoop));
        handler.Object.SetActive(false);
        Assert.False(_sfx.IsPlaying(ClipType.engineLoop));
    }
}
