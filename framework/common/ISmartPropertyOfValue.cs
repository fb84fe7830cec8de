namespace Palvane;

public interface ISmartProperty<T>
{
    T Value { get; set; }

    event Action<T>? ValueChanged;

    /// <summary>Raised with the new value and the previous one.</summary>
    event Action<T, T>? ValueChangedFrom;
}
