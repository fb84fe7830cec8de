namespace Stage;

/// <summary>
/// An object that is made once and kept by its name. Most scenes have their own meshes, so a mesh is released when no scene has asked for
/// it for a while.
/// </summary>
internal sealed class SharedThing(object thing, int load)
{
    /// <summary>
    /// A mesh is kept for this many loads after it was last asked for, so that players who go back and forth need not wait for it again.
    /// </summary>
    private const int KeptLoads = 3;

    private object? _held = thing;

    /// <summary>Still finds a released mesh as long as a template uses it.</summary>
    private WeakReference? _left;

    private int _askedAt = load;

    /// <summary>Returns the object, or null if it was destroyed or removed from memory.</summary>
    public object? Ask(int now)
    {
        _askedAt = now;
        _held ??= _left?.Target;
        return Held;
    }

    public object? Held => _held is EngineObject { Gone: true } ? null : _held;

    public void Age(int now)
    {
        if (now <= _askedAt + KeptLoads || _held is not (Mesh or Mesh[]))
            return;
        _left = new WeakReference(_held);
        _held = null;
    }
}
