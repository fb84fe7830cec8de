namespace Palvane;

public interface ISmartProperty<T>
{
    T Value { get; set; }

    event Action<T>? ValueChanged;

    /// <summary>The new value, then the previous one.</summary>
    event Action<T, T>? ValueChangedFrom;
}
