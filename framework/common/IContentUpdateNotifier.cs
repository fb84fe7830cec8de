/*
 * Announces new values without offering a way to read them.
 */
namespace Palvane;

public interface IContentUpdateNotifier<T>
{
    event Action<T>? ValueChanged;
}
