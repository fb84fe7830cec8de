using Palvane.Utility;

namespace Palvane.Config;

/// <summary>
/// The configuration document. Its sections can be read as typed objects, called nodes, which are updated when the document is patched.
/// </summary>
public partial class Config : PropertyTree
{
    // These dictionaries hold weak references: a node that is no longer used is created again when needed.
    private readonly Dictionary<PropertyTree, WeakReference> _deserializedObjectsReferences = [];
    private readonly Dictionary<string, WeakReference> _defaultObjectsReferences = [];

    public Config()
    {
    }

    /// <summary>Creates a document from a tree. The members are not copied, so the document and the tree share them.</summary>
    public Config(PropertyTree tree)
    {
        Properties = tree.Properties;
        PropertyTrees = tree.PropertyTrees;
        HasSequentialLayout = tree.HasSequentialLayout;
    }

    /// <summary>
    /// Returns the configuration node with this key. Every caller gets the same object. If the document has no such node, the object
    /// contains the default values.
    /// </summary>
    public object? GetDeserializedPropertyTree(Type type, string key)
    {
        if (GetPropertyTree(key) is not { } tree)
            return GetDefaultObject(type, key);
        try
        {
            return DeserializePropertyTree(type, tree);
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "Error while deserializing config for key {0}:\n{1}\n{2}\n{3}. Defaulting values",
                key, error.GetType().Name, error.Message, error.StackTrace);
            return GetDefaultObject(type, key);
        }
    }

    public T? GetDeserializedPropertyTree<T>(string key) where T : class => GetDeserializedPropertyTree(typeof(T), key) as T;

    public T? GetConfigNode<T>(string key) where T : class => GetDeserializedPropertyTree<T>(key);

    /// <summary>Returns the configuration node of a type that is stored under the name of this type.</summary>
    public T? GetConfigNode<T>() where T : class
    {
        if (GetConfigNodeKey<T>() is { } key)
            return GetDeserializedPropertyTree<T>(key);
        Log.ErrorFormat(
            "Unable to retrieve config node key for config node of type '{0}'. Please provide config node explicitly for this type.",
            typeof(T));
        return null;
    }

    public string? GetConfigNodeKey<T>() =>
        typeof(T).IsAssignableTo(typeof(JsonConfigNode)) ? JsonConfigNode.GetConfigKey(typeof(T)) : null;

    /// <summary>Returns the object created from a part of the document, or from the whole document.</summary>
    public object? DeserializePropertyTree(Type type, PropertyTree tree)
    {
        if (!_deserializedObjectsReferences.TryGetValue(tree, out var reference))
            _deserializedObjectsReferences[tree] = reference = new WeakReference(null);
        var known = GetLiveTarget(reference);
        if (known is not null && type.IsInstanceOfType(known))
            return known;
        if (known is not null)
        {
            Log.ErrorFormat(
                "Requested property tree as type '{0}' is incompatible with instance cache (type '{1}'). This error might be caused because an incorrect type or property tree key was selected for getting a deserialized property tree from Config.",
                type.FullName,
                known.GetType().FullName
            );
        }
        reference.Target = DeserializeFromPropertyTree(type, tree);
        return reference.Target;
    }

    /// <summary>Merges a patch into the document and updates the existing nodes.</summary>
    public override void Update(PropertyTree other)
    {
        base.Update(other);
        foreach (var (key, patch) in other.PropertyTrees)
        {
            if (!PropertyTrees.TryGetValue(key, out var tree)
                || !_deserializedObjectsReferences.TryGetValue(tree, out var reference)
                || GetLiveTarget(reference) is not { } node)
                continue;
            try
            {
                UpdateContents(node, patch);
            }
            catch (Exception error)
            {
                Log.ErrorFormat("The configuration node {0} could not take over a patch:\n{1}", key, error);
            }
        }
    }

    public override void OnObjectChanged()
    {
        base.OnObjectChanged();
        if (_deserializedObjectsReferences.TryGetValue(this, out var reference))
            (GetLiveTarget(reference) as IPropertyTreeUpdateWatcher)?.OwnerPropertyTreeUpdated();
    }

    public void ClearWeakReferences() => _deserializedObjectsReferences.Clear();

    private object? GetDefaultObject(Type type, string key)
    {
        if (_defaultObjectsReferences.TryGetValue(key, out var reference) && GetLiveTarget(reference) is { } known)
            return known;
        Log.InfoFormat("Could not find property tree data under {0}. Defaulting values!", key);
        var made = ReflectionUtility.CreateInstance(type);
        _defaultObjectsReferences[key] = new WeakReference(made);
        return made;
    }

    private static object? DeserializeFromPropertyTree(Type type, PropertyTree tree)
    {
        try
        {
            return Json.DeserializeFromPropertyTree(type, tree);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Json deserialization exception.\n{0}", error);
            return null;
        }
    }

    private static object? GetLiveTarget(WeakReference reference) =>
        reference.Target is { } target && !(target is EngineObject engineObject && engineObject == null) ? target : null;
}
