namespace Stage;

/// <summary>
/// Here, the game's content registers everything that it provides, such as scenes and sounds. Later entries replace earlier ones of the
/// same name.
/// </summary>
public sealed class ContentRegistry
{
    private readonly HashSet<string> _own = [];

    internal ContentRegistry()
    {
    }

    public void Scene(string name, Action<SceneBuilder> build)
    {
        Claim("scene", name);
        ContentStore.AddScene(name, build);
    }

    /// <summary>Registers a template: an object tree that is built on first request and then only copied.</summary>
    public void Template(string path, Action<SceneBuilder> build)
    {
        Claim("template", path);
        ContentStore.AddTemplate(path, build);
    }

    /// <summary>Registers an object that is loaded by path, for example a data asset or a sprite.</summary>
    public void Asset<T>(string path, Func<T?> make) where T : class
    {
        Claim("asset", path);
        ContentStore.AddAsset(path, make);
    }

    /// <summary>Registers a text or binary file that is delivered with the game.</summary>
    public void Text(string path, string file) => Asset(path, () => ContentStore.ReadPackaged(path, file));

    public void Text(string path, Func<byte[]> make) => Asset(path, () => new TextAsset(path, make()));

    private void Claim(string kind, string name)
    {
        if (!_own.Add(kind + ":" + name))
            throw new InvalidOperationException($"The {kind} \"{name}\" is registered twice.");
    }
}
