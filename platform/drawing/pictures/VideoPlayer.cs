namespace Stage;

/// <summary>Plays a video into a render texture in real time, even while the game is paused.</summary>
public sealed class VideoPlayer : Component
{
    private static readonly List<VideoPlayer> Switched = [];

    private VideoClip? _clip;
    private string? _path;
    private VideoFile? _file;
    private Texture? _picture;
    private AudioSource? _source;
    private double _time;
    private bool _isNew;

    /// <summary>Raised each time the video reaches its end, whether it repeats or not.</summary>
    public event Action<VideoPlayer>? LoopPointReached;

    public VideoClip? Clip
    {
        get => _clip.OrNone();
        set
        {
            if (ReferenceEquals(_clip, value))
                return;
            Stop();
            _clip = value;
        }
    }

    /// <summary>A local file path, used instead of a clip.</summary>
    public string? Path
    {
        get => _path;
        set
        {
            if (_path == value)
                return;
            Stop();
            _path = value;
            _clip = value is null ? null : Load(value);
        }
    }

    private static VideoClip? Load(string path)
    {
        try
        {
            return new VideoClip(System.IO.Path.GetFileName(path), File.ReadAllBytes(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            // The file can't be read. This is reported only when the clip is played.
            return null;
        }
    }

    public RenderTexture? Target { get; set; }

    /// <summary>Whether the video's sound is played. It is not affected by the volume of the game.</summary>
    public bool HasSound { get; set; }

    public bool PlayOnCreation { get; set; } = true;

    public bool Loop { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Width in pixels. Available before the clip is played.</summary>
    public int Width => Clip?.Width ?? 0;

    public int Height => Clip?.Height ?? 0;

    /// <summary>Position in the clip, in seconds.</summary>
    public double Position => _time;

    public void Play()
    {
        if (IsPlaying || !Running)
            return;
        CloseFile();
        _file = Clip is { } clip ? VideoFile.Open(clip.File) : null;
        if (_file is null)
        {
            if (_clip is not null || _path is not null)
                EngineLog.Error($"The video \"{_path ?? _clip!.Name}\" cannot be read.", this);
            return;
        }
        _time = 0;
        _picture = new Texture(_file.Width, _file.Height, mips: false) { Wrap = TextureWrap.Clamp };
        IsPlaying = Show();
        if (IsPlaying)
            PlaySound();
    }

    public void Stop()
    {
        IsPlaying = false;
        _source?.Stop();
        CloseFile();
    }

    private void CloseFile()
    {
        _file?.Dispose();
        _file = null;
    }

    private void PlaySound()
    {
        if (!HasSound || Clip?.Sound is not { } sound)
            return;
        _source ??= Object.Add<AudioSource>();
        _source.Direct = true;
        _source.Clip = sound;
        _source.Play();
    }

    private bool Show()
    {
        if (_file!.Read(_file.FrameAt(_time), _picture!.Bytes))
        {
            _picture.Apply();
            _isNew = true;
            return true;
        }
        EngineLog.Error($"The video \"{_path ?? _clip!.Name}\" is broken.", this);
        Stop();
        return false;
    }

    /// <summary>Advances all videos by one frame of real time. Called once per frame.</summary>
    internal static void AdvanceAll()
    {
        for (var i = Switched.Count - 1; i >= 0; i--)
            if (i < Switched.Count && Switched[i].IsPlaying)
                Switched[i].Advance();
    }

    private void Advance()
    {
        var length = _file!.Length;
        var before = _file.FrameAt(_time);
        _time += Time.RealDelta;
        if (!Time.Reached(_time, length))
        {
            if (_file.FrameAt(_time) != before)
                Show();
            return;
        }
        if (Loop)
        {
            _time = length > 0 ? Math.Max(0, _time - length) : 0;
            if (Show())
                PlaySound();
        }
        else
        {
            // Stops at the end of the video. Its last frame stays visible.
            _time = length;
            Stop();
        }
        try
        {
            LoopPointReached?.Invoke(this);
        }
        catch (Exception error)
        {
            EngineLog.Failure(this, error);
        }
    }

    /// <summary>Copies new frames into their render textures.</summary>
    internal static void DrawAll()
    {
        foreach (var player in Switched)
        {
            if (!player._isNew || player.Target is not { } target || target == null)
                continue;
            player._isNew = false;
            SceneRenderer.Copy(player._picture!, target);
        }
    }

    internal override void Entered()
    {
        Switched.Add(this);
        if (PlayOnCreation)
            Play();
    }

    internal override void Left()
    {
        Switched.Remove(this);
        Stop();
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (VideoPlayer)original;
        _clip = other._clip;
        _path = other._path;
        Target = other.Target;
        HasSound = other.HasSound;
        PlayOnCreation = other.PlayOnCreation;
        Loop = other.Loop;
    }

    internal static void Reset() => Switched.Clear();
}
