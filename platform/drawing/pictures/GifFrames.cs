namespace Stage;

/// <summary>
/// Counts the frames of a GIF file without decoding them. Files with too many frames are refused, because decoding them could stop the game
/// for minutes.
/// </summary>
internal static class GifFrames
{
    /// <summary>Maximum number of frames: more than a minute and a half at 30 frames per second.</summary>
    public const int MaxCount = 3000;

    private const int HeaderLength = 13;
    private const int FrameHeaderLength = 10;
    private const byte Extension = 0x21;
    private const byte Frame = 0x2C;

    /// <summary>Counts the frames. Returns 0 for other file formats.</summary>
    public static int Count(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith("GIF8"u8) || file.Length < HeaderLength)
            return 0;
        var count = 0;
        var at = HeaderLength + PaletteLength(file[10]);
        while (at < file.Length)
        {
            if (file[at] == Extension)
            {
                at = SkipData(file, at + 2);
            }
            else if (file[at] == Frame && at + FrameHeaderLength <= file.Length)
            {
                count++;
                at = SkipData(file, at + FrameHeaderLength + PaletteLength(file[at + FrameHeaderLength - 1]) + 1);
            }
            else
            {
                break;
            }
        }
        return count;
    }

    private static int PaletteLength(byte flags) => (flags & 0x80) == 0 ? 0 : 3 << ((flags & 7) + 1);

    /// <summary>
    /// Skips a series of data blocks and returns the position behind it. Each block begins with its length, and an empty one ends the
    /// series.
    /// </summary>
    private static int SkipData(ReadOnlySpan<byte> file, int at)
    {
        while (at < file.Length && file[at] > 0)
            at += file[at] + 1;
        return at + 1;
    }
}
