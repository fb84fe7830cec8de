/*
 * Lends out elements and takes them back for reuse. Get takes an unused element from the stack or
 * has the subclass create one, and Release stores it again or destroys it. Subclasses supply
 * creation and destruction and can react through the two hooks.
 */
namespace Palvane;

/// <summary>Base of object pools. Keeps released elements and reuses the latest one first.</summary>
public abstract class BaseObjectPool<T> : IObjectPool<T> where T : class
{
    private readonly Stack<T> _stack = [];
    private readonly List<T> _objectsInUse = [];

    /// <summary>Number of elements, both in use and unused.</summary>
    public int Count { get; private set; }

    public int Active => Count - Inactive;

    public int Inactive => _stack.Count;

    /// <summary>
    /// Only Release checks this limit; Populate can exceed it, and lowering it leaves stored
    /// elements alone.
    /// </summary>
    public uint MaximumInactiveElements { get; set; }

    public T Get()
    {
        T? element = null;
        // A stored element may have ceased to exist in the meantime. Such entries are discarded
        // until a usable one turns up or the stack is empty.
        while (element is null && _stack.TryPop(out var inactive))
        {
            if (Exists(inactive))
                element = inactive;
            else
                Count--;
        }
        if (element is null)
        {
            element = CreateElement();
            Count++;
        }
        _objectsInUse.Add(element);
        OnObjectTaken(element);
        return element;
    }

    public virtual void Release(T element)
    {
        // Ignores elements that aren't lent out, so releasing one twice can't store it twice.
        if (!_objectsInUse.Remove(element))
            return;
        if ((MaximumInactiveElements > 0 && Inactive >= MaximumInactiveElements) || !Exists(element))
        {
            OnObjectReturned(element);
            DestroyElement(element);
            Count--;
            return;
        }
        _stack.Push(element);
        OnObjectReturned(element);
    }

    /// <summary>Removes the unused elements. Elements in use stay.</summary>
    public virtual void Clear()
    {
        while (_stack.TryPop(out var element))
            DestroyElement(element);
        Count = 0;
    }

    public void Populate(int size)
    {
        // The size is a target for unused elements, not a number to add: with 3 stored,
        // Populate(5) creates 2.
        while (Inactive < size)
        {
            _stack.Push(CreateElement());
            Count++;
        }
    }

    protected abstract T CreateElement();

    protected abstract void DestroyElement(T element);

    protected virtual void OnObjectTaken(T element)
    {
    }

    protected virtual void OnObjectReturned(T element)
    {
    }

    /// <summary>
    /// The type pattern already rules out a null reference, so the comparison relies on
    /// EngineObject's own operator. Elements of other types always exist.
    /// </summary>
    private static bool Exists(T element) => !(element is EngineObject engineObject && engineObject == null);
}
