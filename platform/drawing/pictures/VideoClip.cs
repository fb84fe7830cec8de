namespace Stage;

/// <summary>Moving pictures: an animated WebP file, with its sound beside it.</summary>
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

    /// <summary>0 when the file cannot be read.</summary>
    public int Width { get; }

    public int Height { get; }

    /// <summary>Seconds.</summary>
    public double Length { get; }
}
