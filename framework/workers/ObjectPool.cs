/*
 * Implements the pool with optional delegates, so that a new kind of element needs no subclass.
 */
namespace Palvane;

public class ObjectPool<T> : BaseObjectPool<T> where T : class
{
    private readonly Func<T>? _elementCreator;
    private readonly Action<T>? _elementDestructor;
    private readonly Action<T>? _elementResetter;

    public ObjectPool(Func<T>? creator = null, Action<T>? destructor = null, Action<T>? resetter = null, int initialSize = 0)
    {
        _elementCreator = creator;
        _elementDestructor = destructor;
        _elementResetter = resetter;
        // Must come last, because it calls CreateElement, which reads the delegate stored above.
        Populate(initialSize);
    }

    /// <summary>
    /// Without a creator, T needs a public parameterless constructor; otherwise this throws.
    /// </summary>
    protected override T CreateElement() => _elementCreator is null ? Activator.CreateInstance<T>() : _elementCreator();

    protected override void DestroyElement(T element) => _elementDestructor?.Invoke(element);

    protected override void OnObjectReturned(T element) => _elementResetter?.Invoke(element);
}
