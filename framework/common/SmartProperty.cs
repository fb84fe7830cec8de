/*
 * Holds one value and tells listeners when it is replaced by a different one. Setting Value runs
 * Update, which compares and stores, and then SendUpdateEvent. Code that must delay the events can
 * call these two itself, but has to save the old value before Update.
 */
namespace Palvane;

/// <summary>A value that raises an event when it changes.</summary>
[FormerlyKnownAs("Palvane.SmartProperty, Core")]
[FormerlyKnownAs("Palvane.SmartProperty, Game")]
public class SmartProperty<T> : IReadonlySmartProperty<T>, IContentUpdateNotifier<T>, ISmartProperty, ISmartProperty<T>
{
    private T _storedValue;
    private Action<ISmartProperty>? _smartPropertyValueChanged;

    public SmartProperty()
        : this(default!)
    {
    }

    public SmartProperty(T value) => _storedValue = value;

    public event Action<T>? ValueChanged;

    public event Action<T, T>? ValueChangedFrom;

    event Action<ISmartProperty>? ISmartProperty.ValueChanged
    {
        add => _smartPropertyValueChanged += value;
        remove => _smartPropertyValueChanged -= value;
    }

    public T Value
    {
        get => _storedValue;
        set
        {
            var previous = _storedValue;
            if (Update(value))
                SendUpdateEvent(previous);
        }
    }

    object? ISmartProperty.Value
    {
        get => _storedValue;
        // Nothing is converted: a boxed int is refused by a property of type long. Null is
        // accepted only where T itself can be null.
        set => Value = value is T || (value is null && default(T) is null)
            ? (T)value!
            : throw new InvalidCastException($"A value of type '{value?.GetType()}' does not fit a property of type '{typeof(T)}'.");
    }

    public object? ContentObject => _storedValue;

    /// <summary>Stores the value without raising events. The caller calls <see cref="SendUpdateEvent"/> itself.</summary>
    public bool Update(T value)
    {
        // An equal value counts as no change. Altering the contents of a stored object and setting
        // it again therefore raises nothing.
        if (EqualityComparer<T>.Default.Equals(_storedValue, value))
            return false;
        _storedValue = value;
        return true;
    }

    public void SendUpdateEvent(T oldValue)
    {
        // The hook runs first, so a subclass can bring its own state up to date before listeners
        // look at it.
        ValueChange();
        ValueChanged?.Invoke(_storedValue);
        ValueChangedFrom?.Invoke(_storedValue, oldValue);
        _smartPropertyValueChanged?.Invoke(this);
    }

    /// <summary>
    /// A missing property converts to the default of T instead of throwing.
    /// </summary>
    public static implicit operator T(SmartProperty<T>? property) => property is null ? default! : property._storedValue;

    public static explicit operator SmartProperty<T>(T value) => new(value);

    public override string ToString() => _storedValue?.ToString() ?? "null";

    /// <summary>Called when the value has changed, before the change events are raised.</summary>
    protected virtual void ValueChange()
    {
    }
}
