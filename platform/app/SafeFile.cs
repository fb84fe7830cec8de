namespace Stage;

/// <summary>Writes beside the old file, forces it to disk and renames, so that one of the two is always whole.</summary>
public static class SafeFile
{
    /// <param name="previous">Keeps the old file under this name.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, string? previous = null)
    {
        // Somebody may have tidied up while the game was running.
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
