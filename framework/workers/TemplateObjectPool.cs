/*
 * Fills a pool with copies of a template, which is passed in or loaded by path from ContentStore.
 * The base class decides when a copy is created, lent, returned or destroyed; the overrides carry
 * that out and report each of these moments to the optional callbacks.
 */
namespace Palvane;

/// <summary>A pool of copies of a template. The pool neither activates nor deactivates the copies.</summary>
public class TemplateObjectPool : BaseObjectPool<SceneObject>
{
    private readonly SceneObject _template;
    private readonly Transform? _parent;
    private readonly bool _applyScale;
    private readonly PoolCallbacks<SceneObject> _callbacks;

    public TemplateObjectPool(
        string path,
        SceneObject? parent = null,
        bool applyScale = false,
        PoolCallbacks<SceneObject>? callbacks = null
    )
        : this(Load(path), parent, applyScale, callbacks)
    {
    }

    public TemplateObjectPool(
        SceneObject? template,
        SceneObject? parent = null,
        bool applyScale = false,
        PoolCallbacks<SceneObject>? callbacks = null
    )
    {
        if (template == null)
            throw new ArgumentNullException(nameof(template), "TemplateObjectPool requires template that is not a null reference.");
        _template = template;
        _parent = parent.OrNone()?.Transform;
        _applyScale = applyScale;
        // An empty set replaces null, so the overrides only have to check the single callbacks.
        _callbacks = callbacks ?? new PoolCallbacks<SceneObject>();
    }

    protected override SceneObject CreateElement()
    {
        var element = EngineObject.Copy(_template, Vector3.Zero, Quaternion.Identity);
        if (_parent != null)
            element.Transform.SetParent(_parent);
        // Follows SetParent, so that a change of parent can't alter the scale written here.
        if (_applyScale)
            element.Transform.LocalScale = _template.Transform.LocalScale;
        // Runs once per copy, when parent and scale are set. For a copy made by Get, ObjectTaken
        // follows; for one made by Populate, it doesn't until the copy is lent.
        _callbacks.ObjectCreated?.Invoke(element);
        return element;
    }

    protected override void DestroyElement(SceneObject element)
    {
        // Called before Destroy, so the callback can still use the copy.
        _callbacks.WillDestroyObject?.Invoke(element);
        EngineObject.Destroy(element);
    }

    protected override void OnObjectTaken(SceneObject element) => _callbacks.ObjectTaken?.Invoke(element);

    protected override void OnObjectReturned(SceneObject element) => _callbacks.ObjectReturned?.Invoke(element);

    /// <summary>
    /// If Exceptions.Throw returns, null goes on to the constructor, which rejects it with an
    /// ArgumentNullException.
    /// </summary>
    private protected static SceneObject? Load(string path)
    {
        var template = ContentStore.Load<SceneObject>(path);
        if (template == null)
            Exceptions.Throw(new ArgumentException($"Resource Load Exception. The resource under {path} can't be found!"));
        return template;
    }
}
