namespace Palvane;

/// <summary>Callbacks of a pool for its elements. All are optional.</summary>
public sealed record PoolCallbacks<T>(
    Action<T>? ObjectCreated = null,
    Action<T>? WillDestroyObject = null,
    Action<T>? ObjectTaken = null,
    Action<T>? ObjectReturned = null);
