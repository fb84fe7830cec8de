namespace Stage;

/// <summary>Moving pictures: an animated WebP file, with its sound beside it.</summary>
public sealed class VideoClip : EngineObject
{
    public VideoClip(string name, byte[] file, AudioClip? sound = null)
    {
        Name = name;
        File = file;
        Sound = sound;
    }

    public AudioClip? Sound { get; }

    internal byte[] File { get; }

    /// <summary>Readable before anything plays; 0 when the file cannot be read.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Seconds.</summary>
    public double Length { get; private set; }
}
