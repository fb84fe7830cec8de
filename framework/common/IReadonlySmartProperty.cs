/*
 * Lets code read a value and follow its changes, not set it.
 */
namespace Palvane;

public interface IReadonlySmartProperty<T>
{
    event Action<T>? ValueChanged;

    T Value { get; }
}
