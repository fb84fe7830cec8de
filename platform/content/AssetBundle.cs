/*
 * Turns the bytes of a bundle file into a named object and lists the loaded ones. Load only starts
 * the reading; Parse runs when the request's Bundle is first read after that has finished.
 */
using System.Text;

namespace Stage;

/// <summary>A packaged file that is loaded at run time. Its first line contains the bundle's name, and the rest is the content.</summary>
public sealed class AssetBundle : EngineObject
{
    private const string Mark = "bundle ";

    private static readonly List<AssetBundle> LoadedBundles = [];

    private AssetBundle(string name, byte[] content)
    {
        Name = name;
        Content = content;
    }

    /// <summary>
    /// Destroyed bundles are left out even while still listed, so Parse accepts their names again.
    /// </summary>
    public static IEnumerable<AssetBundle> Loaded => LoadedBundles.Where(static bundle => !bundle.Gone);

    public byte[] Content { get; }

    public static AssetBundleRequest Load(string path) => new(path);

    public void Unload() => Destroy(this);

    internal override void Released() => LoadedBundles.Remove(this);

    internal static AssetBundle? Parse(ReadOnlySpan<byte> file)
    {
        var end = file.IndexOf((byte)'\n');
        // Without a line break, end is -1 and is rejected here too. In "bundle a", the mark takes
        // 7 bytes and the break is at 8, so the name is "a".
        if (end < Mark.Length || !file.StartsWith(Encoding.UTF8.GetBytes(Mark)))
            return null;
        var name = Encoding.UTF8.GetString(file[Mark.Length..end]);
        if (Loaded.Any(bundle => bundle.Name == name))
            return null;
        var made = new AssetBundle(name, file[(end + 1)..].ToArray());
        LoadedBundles.Add(made);
        return made;
    }
}
