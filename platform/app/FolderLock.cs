namespace Stage;

/// <summary>
/// Allows one run at a time in a data folder. Each run keeps all values in memory, so the last one to end would overwrite the others.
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
            // Starts without the lock. Where nothing can be written, no saved values can be lost either.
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
            // Failure is harmless: the player can find the other window himself.
        }
    }

    /// <summary>True once after somebody tried to start the game again.</summary>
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
            // The other program may still be writing the file.
            return false;
        }
    }

    public void Dispose() => _file?.Dispose();
}
