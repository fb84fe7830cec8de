namespace Stage;

/// <summary>Builds scenes and templates. No component runs before the whole tree is complete.</summary>
public sealed class SceneBuilder
{
    internal SceneBuilder(Scene scene) => Scene = scene;

    public Scene Scene { get; }

    public SceneObject Object(string name, SceneObject? parent = null, Vector3 at = default, Vector3 euler = default, Vector3? scale = null)
    {
        // If the scene is built in advance, the build may pause or end here. Templates are always completed.
        if (Scene.Valid)
            Rehearsal.PauseOrEnd();
        var made = new SceneObject(name, parent);
        if (at != default)
            made.Transform.LocalPosition = at;
        if (euler != default)
            made.Transform.LocalEuler = euler;
        if (scale is { } size)
            made.Transform.LocalScale = size;
        return made;
    }

    /// <summary>Creates an interface element.</summary>
    public SceneObject Element(string name, SceneObject? parent = null) => SceneObject.Element(name, parent);

    /// <summary>Returns a template, so that a component can keep it and copy it during the game.</summary>
    public SceneObject? Template(string path) => ContentStore.Template(path);

    /// <summary>Adds a copy of a template to the scene.</summary>
    public SceneObject Place(string path, Vector3 at = default, Vector3 euler = default, SceneObject? parent = null)
    {
        var template = ContentStore.Template(path) ?? throw new InvalidOperationException($"There is no template \"{path}\".");
        var copy = EngineObject.Copy(template, parent?.Transform);
        copy.Name = template.Name;
        copy.Transform.LocalPosition = at;
        if (euler != default)
            copy.Transform.LocalEuler = euler;
        return copy;
    }

    public T Shared<T>(string name, Func<T> make) where T : class => ContentStore.Shared(name, make);
}
