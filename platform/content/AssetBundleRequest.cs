namespace Stage;

/// <summary>
/// An <see cref="AssetBundle"/> that is being loaded. The result is null if the file is not a bundle or is already loaded.
/// </summary>
public sealed class AssetBundleRequest
{
    private readonly Task<byte[]?> _file;
    private AssetBundle? _bundle;
    private bool _parsed;

    internal AssetBundleRequest(string path) => _file = Read(path);

    private static async Task<byte[]?> Read(string path)
    {
        try
        {
            return await File.ReadAllBytesAsync(path).ConfigureAwait(false);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    public bool Done => _file.IsCompleted;

    public float Progress => Done ? 1 : 0;

    public AssetBundle? Bundle
    {
        get
        {
            if (!_parsed && Done)
            {
                _parsed = true;
                _bundle = _file.Result is { } file ? AssetBundle.Parse(file) : null;
            }
            return _bundle.OrNone();
        }
    }
}
