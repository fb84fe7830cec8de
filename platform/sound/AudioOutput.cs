using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>
/// Sends the mixed sound to an audio device from a thread of its own. Without a device, the thread discards the sound in real time.
/// </summary>
internal sealed unsafe class AudioOutput : IDisposable
{
    private const int BlockFrames = Mixer.Rate / 100;
    private const int QueuedFrames = Mixer.Rate / 20;
    private const int FrameBytes = 2 * sizeof(float);

    private readonly SDL_AudioStream* _stream;
    private readonly Thread _thread;
    private readonly float[] _block = new float[BlockFrames * 2];
    private float _loudness = 1;
    private volatile bool _closing;

    public AudioOutput()
    {
        _stream = Open();
        _thread = new Thread(Feed) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
        _thread.Start();
    }

    private static SDL_AudioStream* Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            EngineLog.Warning($"There is no sound: {SDL_GetError()}");
            return null;
        }
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, null, 0);
        if (stream is null)
            EngineLog.Warning($"There is no sound device: {SDL_GetError()}");
        else
            SDL_ResumeAudioStreamDevice(stream);
        return stream;
    }

    private void Feed()
    {
        var clock = Stopwatch.StartNew();
        var given = 0L;
        while (!_closing)
        {
            if (Notices.Paused)
            {
                if (_stream is not null && _loudness > 0)
                    GiveBlock(0);
                given = clock.ElapsedTicks * Mixer.Rate / Stopwatch.Frequency;
            }
            else if (_stream is not null)
            {
                while (SDL_GetAudioStreamQueued(_stream) < QueuedFrames * FrameBytes && GiveBlock(1))
                {
                }
            }
            else
            {
                for (; given < clock.ElapsedTicks * Mixer.Rate / Stopwatch.Frequency; given += BlockFrames)
                    Mixer.Render(_block);
            }
            Thread.Sleep(5);
        }
    }

    /// <summary>
    /// Sends one block of sound to the speaker. The last block before a pause fades out and the first block after it fades in, so that no
    /// click is heard.
    /// </summary>
    private bool GiveBlock(float loudness)
    {
        Mixer.Render(_block);
        if (loudness != _loudness)
        {
            for (var i = 0; i < _block.Length; i++)
                _block[i] *= _loudness + (loudness - _loudness) * i / _block.Length;
            _loudness = loudness;
        }
        fixed (float* samples = _block)
            return SDL_PutAudioStreamData(_stream, (nint)samples, _block.Length * sizeof(float));
    }

    public void Dispose()
    {
        _closing = true;
        _thread.Join();
        if (_stream is not null)
            SDL_DestroyAudioStream(_stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
