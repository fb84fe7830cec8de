namespace Stage;

/// <summary>An object of a scene: a name, a place in the tree and components.</summary>
public sealed class SceneObject : EngineObject
{
    private static readonly Component[] Empty = [];

    internal Component[] Parts = Empty;
    internal int PartCount;
    internal Scene? Home;
    internal bool UnderConstruction;
    internal bool Placed;
    internal int ChildrenEntered;

    private string _name;
    private int _layer;
    private bool _activeSelf = true;

    /// <summary>
    /// Creates an active object at the position of its parent. Without a parent, it is added to the active scene, at its origin.
    /// </summary>
    public SceneObject(string name, SceneObject? parent = null)
        : this(name, parent, parent?.Transform is RectTransform)
    {
    }

    private SceneObject(string name, SceneObject? parent, bool element)
        : this(name, element ? new RectTransform() : new Transform())
    {
        UnderConstruction = Construction.Running;
        if (parent is not null)
        {
            UnderConstruction = parent.UnderConstruction;
            Transform.Attach(parent.Transform);
        }
        else if (!UnderConstruction)
        {
            Scenes.Active.AddRoot(this);
        }
        else
        {
            Construction.AddRoot(this);
        }
        if (!UnderConstruction)
            Lifecycle.Place(this);
    }

    /// <summary>Creates an object that belongs to no scene yet.</summary>
    internal SceneObject(string name, Transform transform)
    {
        _name = name;
        Transform = transform;
        Append(transform);
    }

    /// <summary>Creates an object with a <see cref="RectTransform"/>.</summary>
    public static SceneObject Element(string name, SceneObject? parent = null) => new(name, parent, true);

    public Transform Transform { get; }

    /// <summary>The transform of an interface element. Throws on other objects.</summary>
    public RectTransform Rect => (RectTransform)Transform;

    public override string Name
    {
        get => _name;
        set
        {
            if (_name == value)
                return;
            _name = value;
            if (Placed)
                Search.Renamed(this);
        }
    }

    public string Tag { get; set; } = "";

    public int Layer
    {
        get => _layer;
        set
        {
            if (_layer == value)
                return;
            _layer = value;
            Subsystems.LayerChanged(this);
        }
    }

    public Scene Scene => Home ?? Scenes.None;

    /// <summary>Whether the object itself is active, regardless of its parents.</summary>
    public bool ActiveSelf => _activeSelf;

    /// <summary>Whether the object and all its parents are active.</summary>
    public bool Active { get; internal set; }

    /// <summary>A unique number that is the same in every load of the scene.</summary>
    public long StableNumber { get; internal set; }

    public ReadOnlySpan<Component> Components => Parts.AsSpan(0, PartCount);

    public SceneObject? Parent => Transform.Parent?.Owner;

    public void SetActive(bool active)
    {
        if (_activeSelf == active)
            return;
        _activeSelf = active;
        if (UnderConstruction || Gone)
            return;
        var parent = Transform.ParentRef;
        if (parent is not null && !parent.Owner.Active)
            return;
        if (active)
            Lifecycle.Activate(this);
        else
            Lifecycle.Deactivate(this);
    }

    internal void SetActiveSilently(bool active) => _activeSelf = active;

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    /// <summary>Adds a component. On an active object, its methods OnCreated and OnEnabled are called immediately.</summary>
    public Component Add(Type type)
    {
        var component = ComponentType.Of(type).Make();
        Append(component);
        if (!UnderConstruction && !Gone)
            Lifecycle.Added(component);
        return component;
    }

    internal void Append(Component component)
    {
        if (PartCount == Parts.Length)
            Array.Resize(ref Parts, Math.Max(2, PartCount * 2));
        Parts[PartCount++] = component;
        component.Owner = this;
        component.Attached();
    }

    internal void Remove(Component component)
    {
        var at = Array.IndexOf(Parts, component, 0, PartCount);
        if (at < 0)
            return;
        // Creates a new array, because other code may be iterating over the old one.
        var left = new Component[Math.Max(2, PartCount - 1)];
        Array.Copy(Parts, left, at);
        Array.Copy(Parts, at + 1, left, at, PartCount - at - 1);
        Parts = left;
        PartCount--;
    }

    public T? Get<T>() where T : class
    {
        for (var i = 0; i < PartCount; i++)
            if (Parts[i] is T found)
                return found;
        return null;
    }

    public List<T> All<T>() where T : class
    {
        var result = new List<T>();
        AddTo(result);
        return result;
    }

    internal void AddTo<T>(List<T> result) where T : class
    {
        for (var i = 0; i < PartCount; i++)
            if (Parts[i] is T found)
                result.Add(found);
    }

    /// <summary>Finds a component of this type on the object itself, or else on the nearest parent that has one.</summary>
    public T? Above<T>(bool inactive = true) where T : class
    {
        for (var at = Transform; at is not null; at = at.ParentRef)
            if ((inactive || at.Owner.Active) && at.Owner.Get<T>() is { } found)
                return found;
        return null;
    }

    public List<T> AllAbove<T>(bool inactive = true) where T : class
    {
        var result = new List<T>();
        for (var at = Transform; at is not null; at = at.ParentRef)
            if (inactive || at.Owner.Active)
                at.Owner.AddTo(result);
        return result;
    }

    /// <summary>Finds the first component of this type on the object itself or its descendants, depth first.</summary>
    public T? Below<T>(bool inactive = false) where T : class
    {
        if (!inactive && !IsSeenActive)
            return null;
        if (Get<T>() is { } found)
            return found;
        var children = Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Owner.Below<T>(inactive) is { } below)
                return below;
        return null;
    }

    public List<T> AllBelow<T>(bool inactive = false) where T : class
    {
        var result = new List<T>();
        AllBelow(result, inactive);
        return result;
    }

    /// <summary>
    /// Finds all components of a type on this object and its descendants, and adds them to the given list. Reusing a list saves memory.
    /// </summary>
    public void AllBelow<T>(List<T> result, bool inactive = false) where T : class
    {
        if (!inactive && !IsSeenActive)
            return;
        AddTo(result);
        var children = Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            children[i].Owner.AllBelow(result, inactive);
    }

    // Objects in a template are never active. For them, this tells whether a copy would be active.
    private bool IsSeenActive => UnderConstruction ? _activeSelf : Active;

    /// <summary>Calls the method with this name on all components of the object that have it.</summary>
    public void Send(string operation, object? argument = null) => Messages.Send(this, operation, argument);

    /// <summary>Keeps this object and everything below it when other scenes are loaded. Only works for objects without a parent.</summary>
    public void KeepAcrossScenes()
    {
        if (Transform.ParentRef is null && !UnderConstruction && !Gone)
            Scenes.Persistent.AddRoot(this);
    }

    /// <summary>The names from the root to this object, for log messages.</summary>
    public string Path => Transform.ParentRef is { } parent ? parent.Owner.Path + "/" + _name : _name;
}
