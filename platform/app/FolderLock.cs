namespace Stage;

/// <summary>
/// Prevents two running games from using the same data folder. Each game keeps all saved values in memory, so the game that ends last
/// would overwrite the values of the other.
/// </summary>
internal sealed class FolderLock : IDisposable
{
    private static readonly int[] SharingViolations = [11, 35, unchecked((int)0x80070020)];

    private readonly string _call;
    private readonly FileStream? _file;

    public FolderLock(string folder)
    {
        _call = Path.Combine(folder, "call");
        try
        {
            _file = new FileStream(
                Path.Combine(folder, "lock"),
                FileMode.OpenOrCreate,
                FileAccess.ReadWrite,
                FileShare.None,
                1,
                FileOptions.DeleteOnClose
            );
        }
        catch (IOException error) when (SharingViolations.Contains(error.HResult))
        {
            TryCall();
            throw new StartException("The game is already open.", error);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Starts the game without the lock if the folder can't be written to. Nothing is saved then, so no saved values can be
            // overwritten.
        }
    }

    private void TryCall()
    {
        try
        {
            File.WriteAllText(_call, "");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Ignores a failure to bring the window of the running game to the front: the player can find it himself.
        }
    }

    /// <summary>Whether the player has tried to start the game a second time. Returns true only once for each attempt.</summary>
    public bool TakeCall()
    {
        if (!File.Exists(_call))
            return false;
        try
        {
            File.Delete(_call);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The game that was started a second time may still be writing the file. The next call of this method deletes the file.
            return false;
        }
    }

    public void Dispose() => _file?.Dispose();
}
