namespace Game.Tests.Presentation;

/// <summary>Components that play clips on their own audio sources. The tests compare the names of the started clips.</summary>
public sealed class ScenePlayerTests : IDisposable
{
    private readonly List<string> _lines = [];
    private readonly GameRun _run;

    public ScenePlayerTests()
    {
        GameManager.inGameplay = GameManager.win = false;
        _run = FreshRun.Start(new RunOptions { Events = _lines.Add });
        _run.Load(static s => s.Object("Sounds").Add<SfxManager>());
    }

    public void Dispose()
    {
        GameManager.inGameplay = false;
        _run.Dispose();
    }

    private static AudioClip Clip(string name, float seconds = 0.5f) => new(name, new float[(int)(seconds * 48000)]);

    private static AudioEntity[] Entities(params string[] names) =>
        Array.ConvertAll(names, static name => new AudioEntity { clip = Clip(name) });

    private string Played()
    {
        var clips = _lines.Where(static line => line.Contains("sound.played")).Select(static line => line.Split("clip=")[1][0]);
        var result = string.Concat(clips);
        _lines.Clear();
        return result;
    }

    [Fact]
    public void Clip_list_plays_in_order_and_follows_the_sound_setting()
    {
        SfxManager.AudioEnabled = false;
        var player = new SceneObject("Radio").Add<AudioClipPlayer>();
        player.audioClips = Entities("a", "b", "c");
        player.playOnStart = player.loop = true;
        player.intervalRange = new Vector2(0.5f);
        _run.Step(90);
        Assert.Equal("", Played());
        SfxManager.Instance!.SwitchSoundEnabled();
        _run.Step(60 * 6 - 10);
        Assert.Contains(Played(), new[] { "abcabc", "bcabca", "cabcab" });
        SfxManager.Instance.SwitchSoundEnabled();
        _run.Step(120);
        Assert.Equal("", Played());
    }

    [Fact]
    public void Comments_do_not_repeat_across_reloads()
    {
        var heard = "";
        for (var level = 0; level < 6; level++)
        {
            _run.Load(static s =>
            {
                var crew = s.Object("Crew").Add<AudioClipPlayerPexu>();
                crew.audioClipsOnLevelStart = Entities("a", "b");
                crew.audioClipsOnGameplayEnd = Entities("x", "y");
            });
            _run.Step(10);
            GameManager.inGameplay = true;
            _run.Step(2);
            GameManager.inGameplay = false;
            _run.Step(5);
            heard += Played();
        }
        // The character never says the same line twice in a row. There are only two lines of each kind, so the two must alternate.
        Assert.Matches("^(ab){3}$|^(ba){3}$", Only("ab"));
        Assert.Matches("^(xy){3}$|^(yx){3}$", Only("xy"));

        string Only(string letters) => string.Concat(heard.Where(letters.Contains));
    }

    [Fact]
    public void Ambient_clips_play_on_muted_while_sound_is_off()
    {
        SfxManager.AudioEnabled = false;
        var place = new SceneObject("Birds").Add<PlayAudio>();
        place.audioSource = place.Object.Add<AudioSource>();
        place.audioSource.Clip = Clip("a", 2);
        place.loop = place.checkIsPlaying = true;
        _run.Step(60 * 7);
        Assert.Equal("aaaa", Played());
        Assert.True(place.audioSource.Mute);
        SfxManager.Instance!.SwitchSoundEnabled();
        Assert.False(place.audioSource.Mute);
    }
}
