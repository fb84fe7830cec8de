/*
 * Puts a typed view on the pool of scene objects. The base classes store and lend whole copies,
 * while Get and Release translate between a copy and its component. The overrides add component
 * callbacks to the object callbacks, looking up the component each time.
 */
namespace Palvane;

/// <summary>A pool of copies of a template. It returns a component of each copy instead of the copy itself.</summary>
public class TemplateObjectPool<T> : TemplateObjectPool where T : Component
{
    private readonly PoolCallbacks<T> _componentCallbacks;

    public TemplateObjectPool(
        string path,
        SceneObject? parent = null,
        bool applyScale = false,
        PoolCallbacks<SceneObject>? callbacks = null,
        PoolCallbacks<T>? componentCallbacks = null)
        : this(Load(path), parent, applyScale, callbacks, componentCallbacks)
    {
    }

    public TemplateObjectPool(
        SceneObject? template,
        SceneObject? parent = null,
        bool applyScale = false,
        PoolCallbacks<SceneObject>? callbacks = null,
        PoolCallbacks<T>? componentCallbacks = null)
        : base(template, parent, applyScale, callbacks)
    {
        // The base constructor has already rejected a null template. The other methods use the
        // component without checking for it, so they depend on this test.
        if (template!.Get<T>() == null)
        {
            Exceptions.Throw(new ArgumentException(
                $"TemplateObjectPool<{typeof(T)}> requires component of {typeof(T)} type attached to template. Validate "));
        }
        // Assigned only after the base constructor has run. That is early enough because the base
        // creates no copies, which would need this field in CreateElement.
        _componentCallbacks = componentCallbacks ?? new PoolCallbacks<T>();
    }

    /// <summary>
    /// Hides the inherited method instead of overriding it: called through a TemplateObjectPool
    /// reference, Get returns the SceneObject.
    /// </summary>
    public new T Get() => base.Get().Get<T>()!;

    public void Release(T component) => Release(component.Object);

    protected override SceneObject CreateElement()
    {
        var element = base.CreateElement();
        _componentCallbacks.ObjectCreated?.Invoke(element.Get<T>()!);
        return element;
    }

    protected override void DestroyElement(SceneObject element)
    {
        // The component callback goes first here, unlike in the other overrides, because the base
        // method destroys the copy.
        _componentCallbacks.WillDestroyObject?.Invoke(element.Get<T>()!);
        base.DestroyElement(element);
    }

    protected override void OnObjectTaken(SceneObject element)
    {
        base.OnObjectTaken(element);
        _componentCallbacks.ObjectTaken?.Invoke(element.Get<T>()!);
    }

    protected override void OnObjectReturned(SceneObject element)
    {
        base.OnObjectReturned(element);
        _componentCallbacks.ObjectReturned?.Invoke(element.Get<T>()!);
    }
}
