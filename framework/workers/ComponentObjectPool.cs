/*
 * Adds all its components to one SceneObject, created in the constructor, and leaves the
 * bookkeeping to an inner ObjectPool to which its members forward.
 */
namespace Palvane;

/// <summary>A pool of components of one type on a single object.</summary>
public class ComponentObjectPool<T> : IObjectPool<T> where T : Component
{
    private readonly ObjectPool<T> _pool;

    public ComponentObjectPool()
    {
        SceneObject = new SceneObject($"{GetType()}Root");
        // The delegate binds to SceneObject here, so the object must be created first. Destruction
        // is requested for the component, not for the object that holds it.
        _pool = new ObjectPool<T>(SceneObject.Add<T>, static component => EngineObject.Destroy(component));
    }

    public SceneObject SceneObject { get; }

    public int Count => _pool.Count;

    public int Active => _pool.Active;

    public int Inactive => _pool.Inactive;

    public uint MaximumInactiveElements
    {
        get => _pool.MaximumInactiveElements;
        set => _pool.MaximumInactiveElements = value;
    }

    public T Get() => _pool.Get();

    public void Release(T element) => _pool.Release(element);

    public void Clear() => _pool.Clear();

    public void Populate(int size) => _pool.Populate(size);
}
