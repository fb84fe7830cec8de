namespace Palvane;

/// <summary>What a pool tells about its elements; each may be absent.</summary>
public sealed record PoolCallbacks<T>(
    Action<T>? ObjectCreated = null,
    Action<T>? WillDestroyObject = null,
    Action<T>? ObjectTaken = null,
    Action<T>? ObjectReturned = null);
