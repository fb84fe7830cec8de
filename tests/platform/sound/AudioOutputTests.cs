using System.Diagnostics;
using SDL;

namespace Platform.Tests.Sounds;

public sealed class AudioOutputTests
{
    [Theory]
    [InlineData("dummy")]
    [InlineData("no such driver")]
    public void A_clip_ends_in_its_time_with_a_device_and_without_one(string driver)
    {
        using var run = new GameRun();
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, driver);
        Sound.Start(new RunOptions { Window = true });
        SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
        var source = new SceneObject("Radio").Add<AudioSource>();
        source.Clip = new AudioClip("short", new float[9600]);
        source.Play();
        run.Step();
        var clock = Stopwatch.StartNew();
        while (source.IsPlaying && clock.Elapsed.TotalSeconds < 5)
            Thread.Sleep(2);
        Assert.InRange(clock.Elapsed.TotalSeconds, 0.1, 4);
    }
}
