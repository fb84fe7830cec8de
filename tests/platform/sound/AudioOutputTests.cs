/*
 * Plays a clip through the real audio start-up, once with SDL's dummy driver and once with a
 * driver that doesn't exist, and checks that playback ends in both cases.
 */
using System.Diagnostics;
using SDL;

namespace Platform.Tests.Sounds;

public sealed class AudioOutputTests
{
    [Theory]
    [InlineData("dummy")]
    [InlineData("no such driver")]
    public void Clip_ends_on_time_with_and_without_an_audio_device(string driver)
    {
        using var run = new GameRun();
        // Must come before Sound.Start, which is to pick up the driver.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, driver);
        Sound.Start(new RunOptions { Window = true });
        SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
        var source = new SceneObject("Radio").Add<AudioSource>();
        // 9600 samples at 48000 per second last 0.2 s. No frame runs during the wait, so real time
        // alone must end the clip.
        source.Clip = new AudioClip("short", new float[9600]);
        source.Play();
        run.Step();
        var clock = Stopwatch.StartNew();
        while (source.IsPlaying && clock.Elapsed.TotalSeconds < 5)
            Thread.Sleep(2);
        Assert.InRange(clock.Elapsed.TotalSeconds, 0.1, 4);
    }
}
