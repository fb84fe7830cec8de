namespace Palvane;

/// <summary>An object or array of a JSON document. Scalar members are stored as observable strings, objects and arrays as trees.</summary>
public class PropertyTree
{
    public const char ConfigTreeSeparatorChar = '/';

    private bool _disableEvents;

    public event Action? ObjectChanged;

    /// <summary>Scalar members, in document order.</summary>
    public OrderedDictionary<string, SmartProperty<string?>> Properties { get; set; } = [];

    /// <summary>Object and array members, in document order.</summary>
    public OrderedDictionary<string, PropertyTree> PropertyTrees { get; set; } = [];

    /// <summary>Whether this tree is a JSON array. Its keys are then the indices.</summary>
    public bool HasSequentialLayout { get; set; }

    public bool ContainsKey(string path) => ContainsPropertyKey(path) || ContainsPropertyTreeKey(path);

    public bool ContainsPropertyKey(string path)
    {
        if (!TrySplit(path, out var first, out var rest))
            return Properties.ContainsKey(path);
        return PropertyTrees.Count > 0 && GetPropertyTree(first) is { } tree && tree.ContainsPropertyKey(rest);
    }

    public bool ContainsPropertyTreeKey(string path)
    {
        if (!TrySplit(path, out var first, out var rest))
            return PropertyTrees.ContainsKey(path);
        return PropertyTrees.Count > 0 && GetPropertyTree(first) is { } tree && tree.ContainsPropertyTreeKey(rest);
    }

    public SmartProperty<string?>? GetProperty(string path)
    {
        if (Properties.TryGetValue(path, out var property))
            return property;
        return TrySplit(path, out var first, out var rest) ? GetPropertyTree(first)?.GetProperty(rest) : null;
    }

    /// <summary>Finds a property by path. Creates the property and the trees on the path if they are missing.</summary>
    public SmartProperty<string?> GetProperty(string path, string? defaultValue)
    {
        if (Properties.TryGetValue(path, out var property))
            return property;
        if (!TrySplit(path, out var first, out var rest))
        {
            property = new SmartProperty<string?>(defaultValue);
            AddProperty(path, property);
            return property;
        }
        if (!PropertyTrees.TryGetValue(first, out var tree))
        {
            tree = new PropertyTree();
            // Replaces a "null" in the document by the subtree that the path needs.
            Properties.Remove(first);
            AddPropertyTree(first, tree);
        }
        return tree.GetProperty(rest, defaultValue);
    }

    public PropertyTree? GetPropertyTree(string path)
    {
        if (PropertyTrees.TryGetValue(path, out var tree))
            return tree;
        if (!TrySplit(path, out var first, out var rest))
            return null;
        if (GetPropertyTree(first) is { } next)
            return next.GetPropertyTree(rest);
        Log.WarningFormat("Requested path {0} cannot be resolved in property tree ", path);
        return null;
    }

    public SmartProperty<string?>? AddProperty(string key, string? value)
    {
        var property = new SmartProperty<string?>(value);
        return TryAdd(key, property) ? property : null;
    }

    public void AddProperty(string key, SmartProperty<string?> property) => TryAdd(key, property);

    public SmartProperty<string?>? AddOrUpdateProperty(string path, string? value)
    {
        if (GetProperty(path) is not { } property)
            return AddProperty(path, value);
        property.Value = value;
        NotifyChange();
        return property;
    }

    public bool RemoveProperty(string key)
    {
        var removed = Properties.Remove(key);
        if (removed)
            NotifyChange();
        return removed;
    }

    public void AddPropertyTree(string key, PropertyTree tree)
    {
        if (key is null)
        {
            Exceptions.Throw(new ArgumentNullException(nameof(key)));
            return;
        }
        if (Properties.ContainsKey(key) || PropertyTrees.ContainsKey(key))
        {
            Exceptions.Throw(new ArgumentException($"A property tree with the same key '{key}' already exists in the property tree."));
            return;
        }
        PropertyTrees.Add(key, tree);
        NotifyChange();
    }

    public bool RemovePropertyTree(string key)
    {
        var removed = PropertyTrees.Remove(key);
        if (removed)
            NotifyChange();
        return removed;
    }

    /// <summary>
    /// Merges another tree into this one. Members that the other tree does not contain stay. New members are shared, not copied.
    /// </summary>
    public virtual void Update(PropertyTree other)
    {
        List<(SmartProperty<string?> Property, string? Previous)> changes = [];
        _disableEvents = true;
        try
        {
            foreach (var (key, tree) in other.PropertyTrees)
                MergeTree(key, tree);
            foreach (var (key, property) in other.Properties)
                MergeProperty(key, property, changes);
        }
        finally
        {
            _disableEvents = false;
        }
        foreach (var (property, previous) in changes)
            property.SendUpdateEvent(previous);
        OnObjectChanged();
    }

    public virtual void OnObjectChanged() => ObjectChanged?.Invoke();

    private void MergeTree(string key, PropertyTree other)
    {
        if (GetPropertyTree(key) is { } own)
        {
            own.Update(other);
            return;
        }
        RemoveProperty(key);
        AddPropertyTree(key, other);
    }

    private void MergeProperty(string key, SmartProperty<string?> other, List<(SmartProperty<string?>, string?)> changes)
    {
        if (PropertyTrees.ContainsKey(key))
        {
            // Only "null" can replace a subtree. A patch uses that to remove an object that an earlier patch had added.
            if (other.Value != "null")
            {
                Log.Warning("The change from PropertyTree to Property is not supported for values other than 'null'!");
                return;
            }
            RemovePropertyTree(key);
            AddProperty(key, other);
        }
        else if (GetProperty(key) is { } own)
        {
            var previous = own.Value;
            if (own.Update(other.Value))
                changes.Add((own, previous));
        }
        else
        {
            AddProperty(key, other);
        }
    }

    private bool TryAdd(string key, SmartProperty<string?> property)
    {
        if (key is null)
        {
            Exceptions.Throw(new ArgumentNullException(nameof(key)));
            return false;
        }
        if (Properties.ContainsKey(key) || PropertyTrees.ContainsKey(key))
        {
            Exceptions.Throw(
                new ArgumentException(
                    $"A property with the same key '{key}' already exists in the property tree. Consider using AddOrUpdateProperty method if you want different behaviour."
                )
            );
            return false;
        }
        Properties.Add(key, property);
        NotifyChange();
        return true;
    }

    private void NotifyChange()
    {
        if (!_disableEvents)
            OnObjectChanged();
    }

    private static bool TrySplit(string path, out string first, out string rest)
    {
        var separator = path.IndexOf(ConfigTreeSeparatorChar);
        first = separator < 0 ? path : path[..separator];
        rest = separator < 0 ? "" : path[(separator + 1)..];
        return separator >= 0;
    }
}
