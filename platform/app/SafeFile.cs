namespace Stage;

/// <summary>
/// Writes files safely: writes a new file, flushes it to disk and then renames it, so that a complete file always exists.
/// </summary>
public static class SafeFile
{
    /// <param name="previous">If given, the old file is kept under this name.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, string? previous = null)
    {
        // Create the folder again if it was deleted while the game was running.
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        var beside = path + ".new";
        using (var file = new FileStream(beside, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (previous is not null && File.Exists(path))
            File.Replace(beside, path, previous);
        else
            File.Move(beside, path, overwrite: true);
    }
}
