namespace Palvane;

/// <summary>What a pool tells about its elements; each may be absent.</summary>
public sealed record PoolCallbacks<T>(
    Action<T>? Created = null,
    Action<T>? WillDestroy = null,
    Action<T>? Taken = null,
    Action<T>? Returned = null);
