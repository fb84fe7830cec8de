namespace Stage;

/// <summary>An animated WebP file with a separate sound file.</summary>
public sealed class VideoClip : EngineObject
{
    public VideoClip(string name, byte[] file, AudioClip? sound = null)
    {
        Name = name;
        File = file;
        Sound = sound;
        using var read = VideoFile.Open(file);
        (Width, Height, Length) = read is null ? (0, 0, 0) : (read.Width, read.Height, read.Length);
    }

    public AudioClip? Sound { get; }

    internal byte[] File { get; }

    /// <summary>Width in pixels, or 0 if the file can't be read.</summary>
    public int Width { get; }

    public int Height { get; }

    /// <summary>Length in seconds.</summary>
    public double Length { get; }
}
