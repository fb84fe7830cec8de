namespace Stage;

/// <summary>A bundle that is being read; none when the file is no bundle or is loaded already.</summary>
public sealed class AssetBundleRequest
{
    private readonly Task<byte[]> _file;
    private AssetBundle? _bundle;
    private bool _parsed;

    internal AssetBundleRequest(string path) => _file = File.ReadAllBytesAsync(path);

    public bool Done => _file.IsCompleted;

    public float Progress => Done ? 1 : 0;

    public AssetBundle? Bundle
    {
        get
        {
            if (!_parsed && Done)
            {
                _parsed = true;
                _bundle = _file.IsCompletedSuccessfully ? AssetBundle.Parse(_file.Result) : null;
            }
            return _bundle.OrNone();
        }
    }
}
